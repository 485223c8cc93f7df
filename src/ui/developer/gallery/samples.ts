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

const files =
  __DEBUG_BUILD__ || import.meta.env.DEV ? import.meta.glob<Record<string, Sample>>('/src/**/*.samples.ts') : {};

let found: Promise<Map<string, Sample>> | undefined;

async function find(): Promise<Map<string, Sample>> {
  const samples = new Map<string, Sample>();
  for (const [file, load] of Object.entries(files)) {
    const widget = file.replace(/^\/src\/|\.samples\.ts$/g, '');
    for (const [name, sample] of Object.entries(await load())) samples.set(`${widget}/${name}`, sample);
  }
  return samples;
}

/** All samples by name, such as `ui/common/panelBuyCount/noneLeft`. */
export function findSamples(): Promise<Map<string, Sample>> {
  found ??= find();
  return found;
}
