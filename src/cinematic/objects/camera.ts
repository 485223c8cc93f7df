/*
 * Lets scripts steer the camera that the current battle view already owns. There is no `createFn`,
 * so `<new>` must carry `import` to obtain it; the operations then act on that shared camera.
 */
import type { Camera } from '#battle/view/camera';
import { operation } from '../attributes.ts';
import type { ObjClass } from '../objClasses.ts';
import { battleView } from './field.ts';

/**
 * As an action it passes `done` on, so the frame waits for the camera; `objCall` supplies none.
 */
const topos = operation({ pos: 'pos', dur: 'number' }, (camera: Camera, { pos, dur }, done) =>
  camera.toPosition(pos, dur, done),
);
const toscale = operation({ scale: 'number', dur: 'number' }, (camera: Camera, { scale, dur }, done) =>
  camera.toScale(scale, dur, done),
);

/** Its places are those of the world, which reaches beyond the battlefield. */
export const camera: ObjClass<Camera> = {
  className: 'camera',
  importFn: () => battleView().world.camera,
  actions: { topos, toscale },
  methods: {
    topos,
    toscale,
    shock: operation({ delay: 'number', dur: 'number' }, (camera: Camera, { delay, dur }) =>
      camera.scheduleShock(delay, dur),
    ),
    pos: operation({ pos: 'pos' }, (camera: Camera, { pos }) => {
      camera.position = pos;
    }),
    auto: operation({ flag: 'boolean' }, (_camera: Camera, { flag }) => {
      battleView().autoCamera = flag;
    }),
  },
};
