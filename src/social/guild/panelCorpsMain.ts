/** @namespace corps */

import type { Button } from '#engine/display/button';
import { showShare } from '#engine/display/showShare';
import { classByName } from '#engine/registry';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { addEventListener, dispatchEvent } from '#framework/events';
import { above, kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import type { AnySource } from '#framework/values/dataSource';
import { ScaleMode } from '#ui/layers';
import { toast } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { Redot } from '#ui/plugins/redot';
import { setPressBigger } from '#ui/pressBigger';
import { PanelRule } from '#ui/rules/panelRule';
import { tap } from '#ui/tap';
import type { View } from '#ui/view';
import { emblemOf } from '../emblems/emblems.ts';
import { noticeNow, PanelEditCorpsNotice } from './editors.ts';
import { PanelCorpsLog } from './panelCorpsLog.ts';
import { PanelCorpsManage } from './panelCorpsManage.ts';
import { PanelCorpsRank } from './panelCorpsRank.ts';

const MUSIC = 100_018;
const BACK_BAR = -1;
/** On lower screens, such as tablets, they would sit before the flag. */
const ROOM_FOR_GUESTS = 1280;
const LOW_FLAG = 0.75;

/** What the hall shows. */
const ATTRIBUTES = [
  ...['icon', 'level', 'exp', 'name', 'members', 'setting', 'txt', 'totalPower', 'memberCount', 'leaderName'],
  ...['guess', 'tanhe'],
];

/** The shop where contributions are spent: `store.ARMYSHOP`. */
const SHOP = 'armyShop';

/** The guild's own ground, from which its members reach all that they do together. */
export class PanelCorpsMain extends panel('PanelCorpsMain', {
  scaleMode: ScaleMode.FULL_SCREEN,
  mask: false,
  title: 'corps',
  sound: MUSIC,
  bottom: BACK_BAR,
}) {
  override resize(): void {
    super.resize();
    // A height of 1280 still keeps the guests and the full flag; at 1279 they are hidden and the
    // flag shrinks to 0.75.
    const hasRoom = this.height >= ROOM_FOR_GUESTS;
    this.gpGuests.visible = hasRoom;
    this.gpFlag.scaleX = this.gpFlag.scaleY = hasRoom ? 1 : LOW_FLAG;
  }

  /**
   * Data that is already at hand is shown at once, and a fresh copy is requested besides. The
   * listener is added before that request, so a change it brings about is not missed.
   */
  override onCreate(): void {
    const { corps } = kuser;
    this.lead(this.bnManage, () => this.watched(new PanelCorpsManage()), corps.upApply);
    this.lead(this.bnShop, () => dispatchEvent(def.OPEN_STORE, SHOP), above.storeManager.shopCanBuy[SHOP]);
    this.lead(this.bnDonate, () => this.openNamed('corps.PanelCorpsDonate'), corps.upDonate);
    this.lead(this.bnQuiz, () => this.openNamed('corps.PanelCorpsLuckybag'), corps.upLuckybag);
    this.lead(this.bnPVE, () => this.openNamed('corps.PanelCorpsDungeon2'), corps.upDungeon);
    this.lead(this.bnLog, () => this.open(new PanelCorpsLog()));
    this.lead(this.bnRank, () => this.open(new PanelCorpsRank()));
    this.lead(this.bnInfo, () => director.scene.push(new PanelRule('lbCorpsLevelInfo')));
    this.lead(this.bnImpeach, () => {
      // Looked up at the moment of the tap, not when the hall opens, so a vote that has begun
      // since then is found. No record, no vote and no end time all count as 0 and lead to the
      // confirmation.
      const isVoting = (corps.cda?.tanhe?.endTime ?? 0) > 0;
      this.openNamed(isVoting ? 'corps.PanelImpeachVote' : 'corps.PanelImpeachConfirm');
    });
    // The editor opens only while the guild's state has a truthy value; otherwise the tap does
    // nothing.
    this.lead(this.bnModifyNotice, () => corps.state.value && this.watched(new PanelEditCorpsNotice()));
    for (const button of [this.bnCity, this.bnHeroStage]) this.lead(button, () => toast('lbCorpsFunctionNoOpen'));
    for (const door of [this.bnDonate, this.bnQuiz, this.bnPVE, this.bnShop]) setPressBigger(door);
    this.getTweenGroupControl(this.wind).play();
    addEventListener(def.events.CorpsChange, this.updateCorpsInfo, this);
    corps.updateMyCorps(ATTRIBUTES);
    if (corps.cda) this.updateCorpsInfo();
    this.bnModifyNotice.visible = false;
  }

  /**
   * Joins a button to what it opens. With a source of news it also gets a red dot that follows the
   * source; Number() lets flags and counts share this path, as true becomes 1 and false 0.
   */
  private lead(button: Button, go: () => unknown, news?: AnySource): void {
    tap(button, go);
    if (!news) return;
    const dot = new Redot();
    dot.install(button);
    this.bindWithFunc(news, (value) => {
      dot.value = Number(value);
    });
  }

  /** Whoever is sent away from the hall leaves what he has opened there, too. */
  private open(view: View): void {
    // Tied to the closing of the hall before the view is pushed, so there is no moment at which
    // the view is open without that tie.
    this.byClose(() => director.scene.withdraw(view));
    director.scene.push(Object.assign(view, { initiator: this }));
  }

  /**
   * Looks the panel up by its registered name, so this module need not import it. A name that is
   * not registered ends in a message instead of an error.
   */
  openNamed(name: string): void {
    const Panel = classByName(name) as (new () => View) | undefined;
    if (Panel) this.open(new Panel());
    else toast('lbCorpsFunctionNoOpen');
  }

  /** What it changes is shown as soon as it is gone. */
  private watched(view: View): void {
    // The hall may be gone before the view is, and then there are no labels left to fill.
    view.byDestroy(() => this.destroyed || this.updateCorpsInfo());
    this.open(view);
  }

  updateCorpsInfo(): void {
    const { cda } = kuser.corps;
    if (!cda) return;
    // Attributes arrive only when they are asked for, so each may be absent from a record that
    // exists. The defaults let the hall be drawn from a partial one.
    const { name = '', icon = '1_1', level = 1, exp = 0, members = {} } = cda;
    const { dye, sign } = emblemOf(icon);
    // The player's own rank. When no row is found, the rank label stays empty and the notice
    // button is hidden.
    const position = table.get('corpsPosition', members[kuser.remote.data.userId]?.pos, null);
    // The row for the guild's level gives the experience that the level takes and the most members
    // it may have. The fallback of 1 keeps the division for the progress bar from failing: 50 of
    // 200 fills a quarter.
    const { groupExp = 1, memberCount = 0 } = table.get('corps', level, null) ?? {};
    this.lbName.text = name;
    // The dye is padded to two digits to match the names of the pictures: "3" gives gh_qz03_png.
    // The sign goes in as it is.
    this.imgFlagDB.source = `gh_qz${dye.padStart(2, '0')}_png`;
    this.imgFlag.source = `army_icon_pt_${sign}_png`;
    this.lbMine.text = position?.status ?? '';
    this.lbLeader.text = cda.leaderName ?? '';
    this.lbTotalPower.text = num2str(cda.totalPower ?? 0);
    showShare(this.imProgress, exp / groupExp);
    this.lbLevel.text = pub.language === pub.Language.en ? `${level}` : str('lbLevel', level);
    // Two different counts share a name here: the one of the record says how many belong to the
    // guild, the one from the table how many may. Without the first, the members themselves are
    // counted.
    this.lbMember.text = `${cda.memberCount ?? Object.keys(members).length}/${memberCount}`;
    this.lbNotice.text = noticeNow();
    this.bnModifyNotice.visible = !!position?.setJoin;
  }
}
