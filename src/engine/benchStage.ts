/** For benches: a stage of 400 × 600 pixels that draws a frame when it is told to. */
import { skipDrawing } from './fakeDrawing.ts';
import { Stage } from './stage.ts';

export async function openStage(): Promise<Stage> {
  const host = document.createElement('div');
  Object.assign(host.style, { position: 'fixed', left: 0, top: 0, width: '400px', height: '600px' });
  document.body.append(host);
  const options = { contentWidth: 400, contentHeight: 600, scaleMode: 'fixedWidth', frameRate: 30 } as const;
  const stage = await Stage.open(host, options);
  skipDrawing(stage);
  return stage;
}
