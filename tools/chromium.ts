/** Where Chromium is: the setting BROWSER, else the first of the usual names on the path. */
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The first one has no windows, and needs half the time for the same pages. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];

export function findChromium(): string | undefined {
  if (process.env.BROWSER) return process.env.BROWSER;
  const folders = (process.env.PATH ?? '').split(delimiter);
  return folders.flatMap((folder) => NAMES.map((name) => join(folder, name))).find(isProgram);
}

function isProgram(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/**
 * Without a graphics card a picture takes longer than all the rest of a frame, so who does not look at it runs this in the
 * page. Whoever looks now and then sets `isSeen` there meanwhile.
 */
export function leaveDrawingOut(): void {
  const page = globalThis as { isSeen?: boolean };
  for (const name of ['drawElements', 'drawArrays', 'drawElementsInstanced', 'drawArraysInstanced'] as const) {
    const draw = WebGL2RenderingContext.prototype[name] as (...args: unknown[]) => void;
    WebGL2RenderingContext.prototype[name] = function (...args: unknown[]) {
      if (page.isSeen) draw.apply(this, args);
    };
  }
}

/** For who never looks: what would be drawn need not reach the process that draws. Runs in the page. */
export function leavePicturesOut(): void {
  const uploads = [
    'texImage2D',
    'texSubImage2D',
    'texStorage2D',
    'bufferData',
    'bufferSubData',
    'generateMipmap',
  ] as const;
  for (const name of uploads) WebGL2RenderingContext.prototype[name] = () => {};
}
