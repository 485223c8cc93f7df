/**
 * What the director shows. The view stack and the views belong to the floor above, which names its classes here:
 *
 *     declare module '#framework/director/types' {
 *       interface Shown { scene: Scene; view: View }
 *     }
 */
import type { Box } from '#engine/display/box';
import type { Touch } from '#engine/touch';

// biome-ignore lint/suspicious/noEmptyInterface: the floor above fills it
export interface Shown {}

/** What the director itself needs of a view. */
export interface DirectedView extends Box {
  /** `go` is called when the view agrees to be replaced */
  tryClose(go: () => void): void;
}

/** What the director itself needs of a view stack. */
export interface DirectedScene {
  readonly display: Box;
  readonly layerFloat: Box;
  readonly baseView: DirectedView;
  readonly topView?: object;
  readonly topViewName?: string;
  create(): void;
  update(): void;
  destroy(): void;
  /** the screen has a new size */
  resize(): void;
  /** runs `call` once the scene is created */
  byCreate(call: () => unknown): void;
  /** hears every tap first, and may keep it from everybody */
  passTap(touch: Touch): void;
  findLastViewByName(name: string): object | null;
}

export type GameScene = Shown extends { scene: infer Scene extends DirectedScene } ? Scene : DirectedScene;
export type GameView = Shown extends { view: infer View extends DirectedView } ? View : DirectedView;

/** The indication that the network is slow. */
export interface WaitWidget extends Box {
  onUpdate(): void;
}
