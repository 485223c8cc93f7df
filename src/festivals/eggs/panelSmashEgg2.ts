/** @namespace campaign */
import { Draw } from '#activity/draws/draw';
import type { Box } from '#engine/display/box';
import { numberedParts } from '#engine/skins/parts';
import { Label } from '#engine/text/label';
import { director } from '#framework/director';
import { str, str_t } from '#framework/strings';
import { duration2hhmmss } from '#framework/time/durations';
import { postReward } from '#items/rewards/postReward';
import { followChannel } from '#net/followChannel';
import { network } from '#net/network';
import { route } from '#net/route';
import type { Announcement } from '#social/banners/records';
import { resolveReferences } from '#social/chat/specialMessages';
import { emptyBox } from '#ui/emptyBox';
import { showMessage } from '#ui/messages/prompts';
import { panel } from '#ui/panel';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import { PanelSmashEgg2From } from './panelSmashEgg2From.ts';
import { ALL_EGGS } from './records.ts';
import type { SmashEgg2Activity } from './smashEgg2.ts';

/** Its channel, the field in which the lucky are told, and where their log is kept. */
const LUCK = 'smashEgg';
/**
 * Shown by the panel itself before anything is asked, not compared with a reply.
 */
const NO_HAMMER = 4012;
/**
 * Used when the settings name no number of hammers for the button, or name 0.
 */
const FOR_ALL = 5;
/**
 * The letter size of a line of luck.
 */
const LETTERS = 19;

/** Three eggs, hammers, and the luck of others. */
export class PanelSmashEgg2 extends panel('PanelSmashEgg2') {
  private readonly draw = new Draw(this);

  constructor(private readonly activity: SmashEgg2Activity) {
    super();
  }

  /**
   * In the order of the server's numbers: place 0 is egg 0 in requests and in the record.
   */
  private get eggs() {
    return [this.wgEgg0, this.wgEgg1, this.wgEgg2];
  }

  /**
   * Hammers are bound and stay current, but the eggs are drawn once and then change only with a
   * blow, so that a record arriving early doesn't open a shell before its time.
   */
  override onCreate(): void {
    const { activity, lbHammer, btnAll } = this;
    tap(this.btnClose, () => this.close());
    tap(this.btnRule, () => director.scene.push(new PanelRule('helpSmashEgg2')));
    tap(this.btnRecharge, () => this.showSources());
    tap(btnAll, () => this.smashAll());
    for (const [egg, place] of numberedParts<Box>(this, 'gpTouch', [0, 1, 2])) tap(place, () => this.smashOne(egg));
    for (const [i, egg] of this.eggs.entries()) egg.setResId(i);
    this.drawEggs();
    this.registerActTimer(activity.endTime, this.lbTime, null, true, (rest) => duration2hhmmss(rest, 1));
    const forAll = activity.cdata.customCfg?.onekey || FOR_ALL;
    this.bindWithFunc(activity.dsHammers, (hammers) => {
      lbHammer.text = str('lbSurplus', hammers);
      // With the default of 5 the button shows at 5 hammers and is gone at 4.
      btnAll.visible = hammers >= forAll;
    });
    // Luck that comes in while the panel is open goes on top, at place 0, whereas the log is added
    // line by line at the bottom.
    followChannel(this, LUCK, { [LUCK]: (luck: Announcement) => this.tell(luck, 0) }, () => this.readLuck());
    this.readLuck();
  }

  /**
   * Truthy is broken here, the opposite of the golden eggs.
   */
  private drawEggs(): void {
    for (const [i, egg] of this.eggs.entries()) {
      if (this.activity.getEggState(i)) egg.setBreak();
      else egg.setLive();
    }
  }

  private showSources(): void {
    director.scene.push(new PanelSmashEgg2From(this.activity));
  }

  /** He hears that he has none, and where they come from. */
  private hasHammer(): boolean {
    if (this.activity.dsHammers.value > 0) return true;
    showMessage(NO_HAMMER);
    this.showSources();
    return false;
  }

  /**
   * A broken egg is passed over before the hammers are looked at, so tapping a shell brings no
   * message. The draw then checks for a hammer, asks, plays the blow and shows the gift.
   */
  private smashOne(egg: number): void {
    const { activity, eggs } = this;
    if (activity.getEggState(egg)) return;
    let isLucky = false;
    this.draw.begin({
      may: () => this.hasHammer(),
      ask: (done) => activity.doSmashEgg(egg, done),
      play: ({ win }, end) => {
        isLucky = !!win;
        eggs[egg].playSmash(() => {
          // The record must be read now and not at the tap. If [1, 1, 0] has become [0, 0, 0]
          // after a blow on egg 2, that egg counts as whole again and all three are refreshed; if
          // it is [1, 1, 1], nothing more happens.
          end();
          // all three were broken, and new ones lie there
          if (!activity.getEggState(egg)) for (const one of eggs) one.playRefresh();
        });
      },
      show: (reward) => postReward(reward, null, false, isLucky),
    });
  }

  /**
   * No single blow is played, as the reply may cover several rounds of eggs. They are drawn from
   * the record as it stands afterwards, and the draw ends at once.
   */
  private smashAll(): void {
    this.draw.begin({
      may: () => this.hasHammer(),
      ask: (done) => this.activity.doSmashEgg(ALL_EGGS, done),
      play: (_reply, end) => {
        this.drawEggs();
        end();
      },
    });
  }

  // Others' luck

  private readLuck(): void {
    // The list is emptied first, because the reply only adds to it.
    emptyBox(this.gpLucky);
    this.sc.scrollV = 0;
    network.request(route.getHistoryNotice, { type: LUCK }, ({ code, historyNotice = {} }) => {
      // The panel may have been closed while the request was under way.
      if (code || !this.onStage) return;
      // Newest first; an entry without a time counts as 0 and so goes to the end.
      const told = Object.values(historyNotice).sort((a, b) => (b.ts ?? 0) - (a.ts ?? 0));
      for (const { msg } of told) this.tell(msg);
    });
  }

  /** Who was lucky, and with what. */
  tell(luck: Announcement, place = this.gpLucky.children.length): void {
    // Only a list of a key and its values can be told; plain text and an empty list are passed
    // over.
    if (typeof luck === 'string' || !luck.length) return;
    const line = Object.assign(new Label(), { size: LETTERS, width: this.sc.width, align: 'center' });
    // The references are resolved in place, so this works on a copy and leaves the announcement as
    // it came.
    const entry = [...luck] as const;
    resolveReferences(entry as unknown as unknown[]);
    const [key, ...values] = entry;
    str_t(line, key, ...values);
    this.gpLucky.addChildAt(line, place);
  }
}
