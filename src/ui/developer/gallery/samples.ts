/**
 * Finds the samples of the gallery: whatever the files `*.samples.ts` export. docs/gallery.md says how to write one.
 *
 * @namespace ktest
 */

export interface Sample {
  /** Answers with a view or a widget to look at, or shows something by itself. */
  (): unknown;
  /** when a picture of it shows most, in milliseconds; a view has opened after 700 */
  seenAfter?: number;
}

/** A build has none of them: each would be a file of its own, and part all others into hundreds. */
const files = Object.entries(
  import.meta.env.DEV ? import.meta.glob<Record<string, Sample>>('/src/**/*.samples.ts') : {},
);

const found = new Map<string, Promise<Map<string, Sample>>>();

async function find(folder: string): Promise<Map<string, Sample>> {
  const load = async ([file, load]: (typeof files)[number]) => {
    const widget = file.replace(/^\/src\/|\.samples\.ts$/g, '');
    return Object.entries(await load()).map(([name, sample]) => [`${widget}/${name}`, sample] as const);
  };
  const wanted = files.filter(([file]) => file.startsWith(`/src/${folder}`));
  return new Map((await Promise.all(wanted.map(load))).flat());
}

/** All samples by name, such as `ui/common/panelBuyCount/noneLeft`, or those below a folder. */
export function findSamples(folder = ''): Promise<Map<string, Sample>> {
  const samples = found.get(folder) ?? find(folder);
  found.set(folder, samples);
  return samples;
}
