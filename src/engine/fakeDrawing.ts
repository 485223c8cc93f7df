import type { Stage } from './stage.ts';

const DRAWS = ['drawElements', 'drawArrays', 'drawElementsInstanced', 'drawArraysInstanced'] as const;

/**
 * For tests and benches: leaves the drawing itself out. Without a graphics card it takes longer than all else together, and
 * every page waits for it. Who reads pixels still finds the whole picture.
 */
export function skipDrawing({ renderer, root }: Stage): void {
  const { gl } = renderer;
  const { readPixels } = gl;
  const skip = () => {
    for (const name of DRAWS) gl[name] = () => {};
  };
  gl.readPixels = (...place: unknown[]) => {
    for (const name of DRAWS) Reflect.deleteProperty(gl, name);
    renderer.render(root);
    Reflect.apply(readPixels, gl, place);
    skip();
  };
  skip();
}
