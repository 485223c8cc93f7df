/**
 * What the stage scene is made of: the markers on the way, the sign above it, the calls to fight.
 *
 * @namespace adventure
 */
import { Button } from '#engine/display/button';
import type { Image } from '#engine/display/image';
import { skinned, widget } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getCurrPrivilege } from '#player/privilege';
import { Armature } from '#ui/animation/armature';
import { emptyBox } from '#ui/emptyBox';
import { getIcon } from '#ui/icons';
import { ViewAgent } from '#ui/viewAgent';
import type { StageLine } from './lines.ts';

export class BtnAdvFast extends skinned(Button, 'BtnAdvFast') {
  set bg(source: string) {
    this.imBg.source = source;
  }

  /** It glows. */
  playAni(): void {
    // Takes away an earlier glow first, so that repeated calls do not pile them up.
    this.stopAni();
    const glow = new Armature('anniuguang');
    glow.play('newAnimation', 0);
    this.gpAni.addChild(glow);
  }

  stopAni(): void {
    emptyBox(this.gpAni);
  }
}

/**
 * A stage with a higher id than the player's is ahead, one with a lower id is passed. His own is
 * current until isPassLast is set and passed from then on, so a way can have no current marker.
 */
export enum MarkerState {
  ahead,
  passed,
  current,
}

/** The picture of a boss, by kind; `G` as long as he holds the place. */
const BOSSES: Record<number, string | undefined> = { 1: undefined, 2: 'BOSS_0' };
const LAST_BOSS = 'BOSS_1';

export class WidgetAdvStage extends widget('WidgetAdvStage') {
  stageId = 0;

  constructor() {
    super();
    // Anchored in the middle, so that the position given to a marker is its centre and the scale
    // of 0.9 shrinks it around that point.
    Object.assign(this, { anchorX: this.width / 2, anchorY: this.height / 2, scaleX: 0.9, scaleY: 0.9 });
  }

  setState(line: StageLine, stageId: number, state: MarkerState): void {
    const { bossType, openLv = 0 } = table.getFromGroup('stage', line, stageId);
    // `in` tells a listed kind without a picture from an unlisted one: 1 gives no boss, 2 gives
    // BOSS_0, any other value gives BOSS_1.
    const boss = bossType in BOSSES ? BOSSES[bossType] : LAST_BOSS;
    this.stageId = stageId;
    this.imgState.source = state === MarkerState.ahead ? 'G-GQ-Didian02_png' : 'G-GQ-Didian01_png';
    this.imgStage.visible = state !== MarkerState.ahead && !boss;
    this.imgBoss.visible = !!boss;
    // A boss of kind 2 shows BOSS_0G_png both ahead and on the current stage, and BOSS_0_png once
    // passed.
    if (boss) this.imgBoss.source = `${boss}${state === MarkerState.passed ? '' : 'G'}_png`;
    // Only the current stage can show a lock. With openLv 20 it is there at level 19 and gone at
    // 20; a row without openLv counts as 0 and never locks.
    this.gpLock.visible = state === MarkerState.current && openLv > kuser.remote.fetch('level', 1);
    if (this.gpLock.visible) this.lbLock.text = str('lbStageLock', openLv);
  }
}

/** The player stands here. */
export class WidgetAdvHead extends widget('WidgetAdvHead') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    // Anchored at the middle of its lower edge, so x and y say where the foot of the head is.
    Object.assign(this, { anchorX: this.width / 2, anchorY: this.height });
  }

  onCreate(): void {
    this.agent.bind(kuser.avatarSrc, this.imgAvatar, 'source');
  }

  playAni(): void {
    this.stopAni();
    // Moves the content inside, not the widget: StageWay tweens the widget itself along the way
    // and removes those tweens without stopping this one. The round ends at 0, where it began, so
    // the loop does not jump.
    tween(this.gpContent).to({ y: 5 }, 300).to({ y: -5 }, 600).to({ y: 0 }, 300).loop();
  }

  stopAni(): void {
    // The tween goes first, then the reset, so that the next playAni starts from rest.
    removeTweens(this.gpContent);
    this.gpContent.y = 0;
  }
}

/** What an hour brings, and the privilege that adds to it. */
const RATES = new Map<number, string>([
  [def.ITEM_GOLD, 'stageCoinPlus'],
  [def.ITEM_HERO_EXP, 'stageHeroPlus'],
  [def.ITEM_USER_EXP, 'stageExpPlus'],
]);

const SIGNS: Record<StageLine, string> = { 1: 'GJ_SUI_02_png', 2: 'GJ_SUI_022_png' };

export class WidgetAdvTitle extends widget('WidgetAdvTitle') {
  constructor() {
    super();
    // what hangs from the screen's edge begins there, also where all around it begins below a notch
    Object.assign(this, { horizontalCenter: 0, top: -director.notchSize });
    // With a notch of 40 the widget begins 40 higher, is 40 taller, and its content moves down by
    // 40, so the content stays where it was.
    this.height += director.notchSize;
    this.gpUI.top = (this.gpUI.top ?? 0) + director.notchSize;
  }

  setStage(line: StageLine, stageId: number): void {
    const { name, state, fixedReward } = table.getFromGroup('stage', line, stageId);
    const where = `${table.getFromGroup('state', line, state).name}\n${name}`;
    this.imTitle.source = SIGNS[line];
    this.lbTitle.text = line === 2 ? `${getCStr('lbStageType2_1')}-${where}` : where;
    const privilege = getCurrPrivilege();
    // Rewards without an entry in RATES are dropped before the slots are filled, so the shown ones
    // close up from the first slot and the slots left over are hidden.
    const rates = fixedReward.filter(([item]) => RATES.has(item));
    this.gpReward.children.forEach((slot, i) => {
      const rate = rates[i];
      slot.visible = !!rate;
      if (!rate) return;
      const [item, amount] = rate;
      // Relies on the order in the skin: the picture is the slot's first child, the label its
      // second.
      const [icon, label] = slot.children as [Image, Label];
      icon.source = getIcon(table.get('item', item).mIcon);
      const more = privilege.get(RATES.get(item) ?? '') ?? 0;
      // A base of 100 with a privilege of 0.2 gives 120. Products can fall just short of a whole
      // number, as 100 * 1.15 gives 114.99999999999999, so exact has to come before the floor.
      label.text = str('arenaTreasureH', num2str(Math.floor(exact(amount * (1 + more)))));
    });
  }
}
