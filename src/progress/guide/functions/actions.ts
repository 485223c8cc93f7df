/**
 * What the tutorial's script can do. Each acts on the view on top, and does nothing when that is another one.
 *
 * @namespace guide
 */
import { decode } from '#battle/record/decode';
import { clock } from '#engine/clock';
import { classByName, createByName } from '#engine/registry';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { network } from '#net/network';
import { route } from '#net/route';
import type { View } from '#ui/view';
import type { PlayWay } from './positions.ts';
import { topViewOf } from './topView.ts';

/** A hub is still opening. */
const SCROLL_DELAY = 500;

/**
 * The columns of a stage row that lead to its county, and so to the map.
 */
interface Stage {
  state: number;
  county: number;
}

export const guideCallFunc = {
  goto: ([event, argument]: [string, unknown?]) => dispatchEvent(event, argument),

  closeTopView() {
    const { scene } = director;
    const view = scene.topView;
    // The base view is left open, even when it is the one on top.
    if (view && view !== scene.baseView) view.closeAll();
  },

  playWayScroller([key]: [number]) {
    const hub = topViewOf<PlayWay>('playWay.PanelPlayWay');
    // A missing hub and a key it does not know both end up as -1.
    const index = hub?.getGuideIndex(key) ?? -1;
    if (!hub || index === -1) return;
    // The player may have left within the delay, so the hub scrolls only if it is still on top.
    clock.setTimeout(() => director.getTopView() === hub && hub.toScrollIndex(index), null, SCROLL_DELAY);
  },

  SceneMainTowerScroll([target]: [string]) {
    topViewOf<{ onFixScroller(target: string): void }>('main.SceneMainTower')?.onFixScroller(target);
  },

  embatleGuide(places: [from?: number, to?: number] = []) {
    topViewOf<{ doGuide(from?: number, to?: number): void }>('embattle.PanelEmbattle')?.doGuide(...places);
  },

  worldMapGuide() {
    topViewOf<{ doGuide(): void }>('adventure.PanelAdvWorld')?.doGuide();
  },

  setTempData([key, ...values]: [string, ...unknown[]]) {
    // Values are kept as a list even when there is just one; `checkTempData` unwraps a list of
    // one. A key alone stores nothing.
    if (values.length) kuser.guide?.setTempData(key, values);
  },

  hideTopView() {
    const view = director.getTopView();
    // The view stays open and on top, only unseen.
    if (view) view.visible = false;
  },

  /** A fight against an army that the script chooses. */
  toGuideAdvBattle(aid: number) {
    // `aid` comes as a plain number, not in a list as the other arguments here do.
    network.request(route.farmBoss, { type: 1, aid }, ({ code, data }) => {
      if (code || !data || !classByName('adventure.SceneAdvBattle')) return;
      // The player's own stage, or 1 if there is none, decides the map; the army comes from the
      // server's answer.
      const stage = table.getFromGroup<Stage>('stage', 1, kuser.remote.fetch<string>('stage.stageId', 1) as number);
      const { mapId } = table.getFrom<{ mapId: number }>('county', undefined, 1, stage.state, stage.county);
      director.changeScene(createByName<View>('adventure.SceneAdvBattle', mapId, decode(data), true, stage));
    });
  },

  // The beginning hides the secret part of the maze and the end shows it again. Either does
  // nothing unless the maze is on top.
  mazeSecretBegin: () => showSecretMaze(false),
  mazeSecretEnd: () => showSecretMaze(true),
};

function showSecretMaze(visible: boolean): void {
  const maze = topViewOf<{ gpSecret: { visible: boolean } }>('maze.PanelMaze');
  if (maze) maze.gpSecret.visible = visible;
}
