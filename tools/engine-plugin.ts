/**
 * Leaves out of a build what PixiJS carries along and this client never runs: a second renderer on plain canvases, videos,
 * SVG, its own loading of files, layers for screen readers and page elements. Players would load it before all else.
 */
import { basename } from 'node:path';
import type { Plugin } from 'vite';

/** Each has a class or function that bears its name. */
const UNUSED = [
  'CanvasFilterSystem',
  'CanvasGraphicsContextSystem',
  'CanvasGraphicsPipe',
  'CanvasNineSliceSpritePipe',
  'GpuUboSystem',
  'ParticleBuffer',
  'SVGParser',
  'spritesheetAsset',
  'VideoSource',
];

/** What would be loaded together in browsers and workers; `manageImports: false` keeps it from running (stage.ts). */
const COLLECTIONS = ['browserAll', 'webworkerAll'];

const STUB = '\0unused:';

export const lightEngine: Plugin = {
  name: 'light-engine',
  apply: 'build',
  enforce: 'pre',
  resolveId(id, importer) {
    const name = basename(id, '.mjs');
    // what only the lists of all exports name is left out anyway
    const isAsked = importer?.includes('/pixi.js/') && !importer.endsWith('/index.mjs');
    return isAsked && [...UNUSED, ...COLLECTIONS].includes(name) ? STUB + name : undefined;
  },
  load(id) {
    if (!id.startsWith(STUB)) return undefined;
    const name = id.slice(STUB.length);
    // an extension of nothing
    return COLLECTIONS.includes(name) ? '' : `export class ${name} { static extension = { type: [] } }`;
  },
};
