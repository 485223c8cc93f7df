/** @namespace interior */
import { PanelCloud } from '#city/clouds/panelCloud';
import { PanelAdvEvent } from '#city/stage/loot/panelAdvEvent';
import { row } from '#engine/skins/skinned';
import { code } from '#framework/code';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str_t } from '#framework/strings';
import { table } from '#framework/table';
import { postReward2 } from '#items/rewards/postReward';
import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { showMessage } from '#ui/messages/prompts';
import { findAncestor } from '#ui/placing';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import { eventOf, ownId, typeEnum, type VisitAreaRow } from './encounters.ts';
import { openThing } from './openThing.ts';
import { PanelChapelLookEvent3 } from './panelChapelLookEvent3.ts';
import { showFinds } from './showFinds.ts';
import { TabChapelLook } from './tabChapelLook.ts';

const SCALE = 0.75;

/** A place in the land. */
export class WidgetChapelLookItem extends row<VisitAreaRow>()('WidgetChapelLookItem') {
  constructor() {
    super();
    tap(this.btnFind, this.visit, this);
  }

  override dataChanged(): void {
    const { id, titleLv, zoneOpenTime = 0, preview } = this.data;
    const hasOffice = office() >= titleLv;
    // Both the title and the age of the server have to suffice. The label names the title first,
    // and the day only when the title is already high enough.
    const isOpen = hasOffice && kuser.dsOpenDay.value >= zoneOpenTime;
    showFinds(this.lsReward, preview, SCALE);
    this.imgBg.source = `zzt_baner0${id}_png`;
    this.btnFind.visible = isOpen;
    this.lbLock.visible = !isOpen;
    if (!hasOffice) str_t(this.lbLock, 'lbChapelLookUnlock', table.get('title', titleLv).name);
    else if (!isOpen) str_t(this.lbLock, 'lbOpenServerNdayAfter', zoneOpenTime);
  }

  private visit(): void {
    const page = findAncestor(this, TabChapelLook);
    const { id, titleLv } = this.data;
    // The flag sits on the page and not on the row, so one visit under way blocks all the places
    // at once.
    if (!page || page.isAway) return;
    // the bag does not know what time has brought back
    if (kuser.interiorManger.upLookForCount.dsCounter.value <= 0) showMessage(code.DOUNTVISIT_COUNT);
    else if (office() < titleLv) showMessage(code.DONTGET_TITLE);
    else
      page.isAway = requestOnce(route.lookfor, { id }, (reply) => {
        // A failed reply frees the page at once; after a good one it stays blocked until arrive
        // runs.
        page.isAway = !reply.code;
        if (reply.code) {
          page.queryVisitList(); // when the line was cut, he may have met somebody unseen
          return;
        }
        const { capture = [], reward, evtId, result } = reply;
        delete reply.reward; // it is shown when the visit is over
        if (capture.length) director.scene.push(new PanelAdvEvent(null, capture));
        const things = result?.evts ?? {};
        // The thing just met is taken to be the one with the highest key: of 3 and 7 it is 7. With
        // no things Math.max gives -Infinity, and the lookup below yields undefined.
        const newest = Math.max(...Object.keys(things).map(Number));
        const thing = things[newest];
        // The event named in the reply decides first, then that of the newest thing. If neither
        // has a row the visit counts as noEvent, and the reward is given without a panel in
        // between.
        const type = eventOf(evtId)?.type ?? eventOf(thing?.id)?.type ?? typeEnum.noEvent;
        // Handed to the clouds to be called later. Only then is the page free again and the
        // outcome shown: a story for noEvent, otherwise the newest thing.
        const arrive = () => {
          page.isAway = false;
          const met = type === typeEnum.noEvent ? tell(evtId) : thing && openThing(thing.id, newest, ownId());
          if (!met) postReward2(reward);
          else
            met.byDestroy(() => {
              // The reward waits until the story or thing has been closed. A story leaves nothing
              // behind in the slots, so only the other types need the list again.
              postReward2(reward);
              if (type !== typeEnum.noEvent) page.queryVisitList();
            });
        };
        director.scene.push(new PanelCloud(arrive));
      });
  }
}

/**
 * Title 1 stands in while the account has none.
 */
const office = (): number => kuser.remote.fetch('title', 1);

function tell(eventId: number | undefined): View | undefined {
  // Without an id, or without a row for it, there is no story to wait for, and the caller posts
  // the reward right away.
  if (eventId === undefined || !eventOf(eventId)) return undefined;
  const story = new PanelChapelLookEvent3(eventId);
  director.scene.push(story);
  return story;
}
