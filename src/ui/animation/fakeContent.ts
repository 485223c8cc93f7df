/** For tests: a small skeleton and a small atlas of clips, loaded as the real ones are. */
import type { ClipAtlas } from '#engine/clips/clipAtlas';
import type { Catalogue } from '#engine/resources/catalogue';
import { resources } from '#engine/resources/resources';
import type { SkeletonJson } from '#engine/skeleton/format';

const asJson = (content: object) =>
  ({ type: 'json', url: `data:,${encodeURIComponent(JSON.stringify(content))}` }) as const;

/** Squares of 10 pixels side by side. Each name has a picture of its own, as files do. */
function asSheet(name: string, colors: string[]) {
  const canvas = Object.assign(document.createElement('canvas'), { width: colors.length * 10, height: 10 });
  const brush = canvas.getContext('2d') as CanvasRenderingContext2D;
  colors.forEach((color, i) => {
    brush.fillStyle = color;
    brush.fillRect(i * 10, 0, 10, 10);
  });
  return { type: 'image', url: `${canvas.toDataURL()}#${name}` } as const;
}

function put(entries: Catalogue['resources']): void {
  resources.useCatalogue({ version: '', resources: entries, groups: {} }, '');
}

/** Ten frames a second. "hit" takes one second, "idle" two and then begins anew. Its slot "body" shows red or green. */
export function putSkeleton(name: string, figure = name): void {
  const skeleton: SkeletonJson = {
    frameRate: 10,
    armature: [
      {
        name: figure,
        bone: [{ name: 'root' }],
        slot: [{ name: 'body', parent: 'root' }],
        skin: [{ slot: [{ name: 'body', display: [{ name: 'red' }, { name: 'green' }] }] }],
        animation: [
          { name: 'idle', duration: 20, playTimes: 0 },
          { name: 'hit', duration: 10, playTimes: 1 },
        ],
      },
    ],
  };
  const square = { y: 0, width: 10, height: 10 };
  put({
    [`${name}_ske_json`]: asJson(skeleton),
    [`${name}_tex_json`]: asJson({
      SubTexture: [
        { name: 'red', x: 0, ...square },
        { name: 'green', x: 10, ...square },
      ],
    }),
    [`${name}_tex_png`]: asSheet(name, ['#f00', '#0f0']),
  });
}

/** Each clip has ten frames, one every 100 ms. */
export function putClips(atlas: string, ...clips: string[]): void {
  const frames: [number, number, number][] = Array.from({ length: 10 }, (_, i) => [i % 2, -5, -5]);
  const description: ClipAtlas = {
    pictures: [
      [0, 0, 10, 10],
      [10, 0, 10, 10],
    ],
    clips: Object.fromEntries(clips.map((name) => [name, { frameRate: 10, frames }])),
  };
  put({ [`${atlas}_json`]: asJson(description), [`${atlas}_png`]: asSheet(atlas, ['#f00', '#0f0']) });
}
