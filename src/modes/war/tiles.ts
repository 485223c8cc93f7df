/** @namespace battlefield */
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { exact } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { str } from '#framework/strings';
import { getServerTime } from '#framework/time/serverTime';
import { Armature } from '#ui/animation/armature';
import { emptyBox } from '#ui/emptyBox';
import { setAnchorCenter } from '#ui/placing';
import { ViewAgent } from '#ui/viewAgent';
import type { BuildingItem, GroundItem } from './board.ts';
import { CAMP, Drawn, TileType } from './records.ts';
import { protectedUntil, tileAt } from './rules.ts';

const { BLUE, RED } = CAMP;

const [SMOKE, SWORDS] = ['ZhanCDH-YWU', 'ZhanCDH-JQJ'];

const FALLS = 160;

/**
 * Which camp holds the tile, whether it is `me` or `select`, and the fights on it each drive a
 * part of their own, so a renderer given other data is wholly redrawn.
 */
export class IrBattlefieldBgGrid extends row<GroundItem>()('IrBattlefieldBgGrid') {
  override dataChanged(): void {
    const { camp, me, select, fights = [] } = this.data;
    this.currentState = camp === BLUE ? 'blue' : camp === RED ? 'red' : 'empty';
    this.imMe.visible = !!me;
    if (me) this.imMe.source = camp === BLUE ? 'ZC-GJGL01_png' : 'ZC-GJGL02_png';
    this.imSelect.visible = !!select;
    this.imFight.visible = fights.length > 0;
    const both = fights.length > 1 ? '-2' : '';
    // Only the first camp picks the digit, and a second entry adds the suffix: [BLUE] gives
    // ZhangC-GJXZ02_png, [RED] ZhangC-GJXZ03_png and [BLUE, RED] ZhangC-GJXZ02-2_png. Without
    // fights the old picture stays set, but hidden.
    if (fights.length) this.imFight.source = `ZhangC-GJXZ0${fights[0] === BLUE ? 2 : 3}${both}_png`;
  }

  /**
   * The tween of `fall` runs on gpFelt and not on the tile itself, so it is gpFelt that has to be
   * named here.
   */
  protected override leaveStage(): void {
    super.leaveStage();
    removeTweens(this.gpFelt);
  }

  /** Somebody has taken the tile: fresh felt falls onto the table. */
  fall(): void {
    const { gpFelt } = this;
    // With its anchor in the centre the felt shrinks towards the middle of the tile, not towards a
    // corner.
    setAnchorCenter.call(gpFelt);
    // A second fall within the 160 of the first would otherwise leave two tweens pulling at the
    // same scale.
    removeTweens(gpFelt);
    tween(gpFelt).set({ scaleX: 1.2, scaleY: 1.2 }).to({ scaleX: 1, scaleY: 1 }, FALLS, 'quadIn');
  }
}

/**
 * Only an outpost has a state for no camp; bases and camps count as red whenever they are not
 * blue. A type that is missing here is drawn as 'empty'.
 */
const states: Record<number, (camp?: number) => string> = {
  [TileType.OUTPOST]: (camp) => (camp === BLUE ? 'blueOutpost' : camp === RED ? 'redOutpost' : 'outpost'),
  [Drawn.BASE_CENTRE]: (camp) => (camp === BLUE ? 'blueBase' : 'redBase'),
  [Drawn.CAMP]: (camp) => (camp === BLUE ? 'blueCamp' : 'redCamp'),
};

/** The sides of a base, over which its middle is drawn. */
const SIDES = [Drawn.BASE_CENTRE - 1, Drawn.BASE_CENTRE + 1];

export class IrBattlefieldBuilding extends row<BuildingItem>()('IrBattlefieldBuilding') {
  private readonly agent = new ViewAgent(this);
  private timeout?: number;

  override dataChanged(): void {
    const { type, camp, fights = [] } = this.data;
    this.currentState = states[type]?.(camp) ?? 'empty';
    // The armatures of the last drawing go first, else they would pile up with each change of
    // data.
    emptyBox(this.gpDb);
    if (fights.length && !SIDES.includes(type)) this.showFight();
    // A timer begun for earlier data would hide the shield of the new one before its time.
    this.agent.clearTimeout(this.timeout);
    this.data.protect = this.imShield.visible = false;
    this.agent.present(() => this.showShield());
  }

  /**
   * A camp smokes only when an enemy is adjacent, and then shows swords too. Other types smoke in
   * every fight, and get swords on the same condition.
   */
  private showFight(): void {
    const { type, adjacentEnemy } = this.data;
    if (type !== Drawn.CAMP) this.play(SMOKE, type === TileType.FIELD ? 'newAnimation' : 'YW');
    else if (adjacentEnemy) this.play(SMOKE, 'YW');
    if (adjacentEnemy) this.play(SWORDS, 'DaiJi01');
  }

  private play(name: string, animation: string): void {
    this.gpDb.addChild(new Armature(name)).play(animation, 0);
  }

  private showShield(): void {
    const { data } = this;
    const begin = kuser.activityMan?.getActivity(data.actid)?.beginTime;
    // An activity that is not found or has no begin leaves 0, and so no shield. With 5000 left,
    // the shield shows and is taken away 5000 later.
    const rest = begin ? protectedUntil(begin) - getServerTime() : 0;
    if (!tileAt(data).protect || rest <= 0) return;
    data.protect = this.imShield.visible = true;
    this.imShield.source = `ZhanC-BaoHu0${data.camp}_png`;
    this.timeout = this.agent.setTimeout(
      () => {
        data.protect = this.imShield.visible = false;
      },
      null,
      rest,
    );
  }
}

export interface Gain {
  type: 1 | 2 | 3 | 4;
  value: number;
}

/** Of the health regained in ten minutes, in percent. */
export const inTenMinutes = (recovery: number): number =>
  exact((100 * recovery * 600) / getConst('WAR_HP_RECOVER_DISTANCE', 60));

/**
 * The way back through Number drops trailing zeros: 12.50 becomes 12.5.
 */
const rounded = (value: number, places: number): number => Number(exact(value).toFixed(places));

const gains: Record<Gain['type'], { key: string; icon?: string; show(value: number): string }> = {
  1: { key: 'lbBfScoreAdd', show: (value) => `${value}` },
  2: {
    ...{ key: 'lbBfHpAdd0', icon: 'W-YX-HXSD_png' },
    // A recovery of 0.01 reads as 10 at the default distance of 60: 100 * 0.01 * 600 / 60.
    show: (value) => str('lbBfHpRecorveTx', rounded(inTenMinutes(value), 2)),
  },
  3: { key: 'lbBfAtkAdd0', icon: 'W-YX-ICAT_png', show: (value) => `${rounded(100 * value, 4)}%` },
  4: { key: 'lbBfDefAdd0', icon: 'W-YX-ICFY_png', show: (value) => `${rounded(100 * value, 4)}%` },
};

export class IrBattlefieldOccupyProp extends row<Gain>()('IrBattlefieldOccupyProp') {
  override dataChanged(): void {
    const { type, value } = this.data;
    const { key, icon, show } = gains[type];
    this.lbName.text = str(key);
    // Type 1 has no icon, and the undefined clears what an earlier gain left in the picture.
    this.imIcon.source = icon;
    this.lbValue.text = `+${show(value)}`;
  }
}
