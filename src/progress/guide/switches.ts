/**
 * What others tell the tutorial, and the developers' switches.
 *
 * @namespace guide
 */
import { def } from '#framework/def';
import { director } from '#framework/director';
import { setViewState, viewState } from '#framework/director/viewState';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { log } from '#framework/log';
import { table } from '#framework/table';
import * as locks from '#ui/locks';
import { GuideManager } from './guideManager.ts';
import { GUIDE_STATE } from './states.ts';

/** What a view shows now, such as its chosen tab. */
export function setViewStateData(view: object, state: number): void {
  // Setting the state that a view already has ends here, so choosing the same tab twice raises no
  // event.
  if (viewState(view) === state) return;
  setViewState(view, state);
  log('setViewStateData', state);
  // A view below the top one only stores its state; followers of the event hear of the top view
  // alone.
  if (director.getTopView() === view) dispatchEvent(def.TOP_VIEW_STATE_CHANGE);
}

locks.setViewStateData.fill(setViewStateData);

/**
 * A group that is already running jumps to the step. Otherwise it is added, but only if "guide"
 * has a row for this gid and cid. While the tutorial is switched off nothing happens.
 */
export function setGuideId(gid: number, cid: number, update = false): void {
  const { guide } = kuser;
  const item = guide?.findItem(gid);
  if (item) item.jump(cid);
  else if (table.getFromGroup('guide', gid, cid, null)) guide?.addItem(gid, cid);
  if (update) guide?.update();
}

export function setGuideSwitch(on: boolean): void {
  if (!on) {
    // The manager is reset while it is still at hand; after the next line the functions here treat
    // the tutorial as off.
    GuideManager.reset();
    kuser.guide = undefined;
  } else if (!kuser.guide) {
    kuser.guide = GuideManager.getInstance();
    kuser.guide.update();
  }
}

/** The display stands still, and takes no taps. */
export function setGuideWaiting(on: boolean): void {
  const { guide } = kuser;
  if (!guide) return;
  // 0 stands for no waiting; otherwise the value is the gid of the selected step. If nothing is
  // shown, switching on changes nothing.
  if (!on) guide.waiting.value = 0;
  else if (guide.state !== GUIDE_STATE.FIND && guide.selected) guide.waiting.value = guide.selected.gid;
}
