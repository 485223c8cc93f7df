/**
 * A player of a fight between several: who he is, how strong, and the factions that he leads.
 *
 * @namespace com
 */
import { Component } from '#engine/display/component';
import type { Parts } from '#engine/skins/parts';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getArmyPower } from '#hero/properties/power';
import { dbUserBasic } from '#player/records/playerRecords';
import { getAvatarSource } from '#ui/pictures/playerImages';
import { getArmyBossArmy } from '#ui/rows/armies';
import { getItemIcon } from '#ui/rows/items';
import { getPower, shortName } from '#ui/rows/players';
import type { UnitRecord } from '../record/record.ts';

const MAX_AGE_SEC = 100;
/** Places from here on belong to the second team of a side. */
export const SECOND = 5;

export interface WidgetBattle10V10Head extends Parts<'WidgetBattle10V10Head'> {}

/** The enemy's skin is the other way round. */
export class WidgetBattle10V10Head extends Component {
  userId?: string;
  /** in place of the player's own */
  nickName?: string;
  /** he fights with both of his teams */
  private hasBoth = false;

  constructor(skin = 'WidgetBattle10V10Head') {
    super(skin);
  }

  setData(userId: string, units: readonly UnitRecord[], nickName?: string): void {
    this.userId = userId;
    this.nickName = nickName;
    this.hasBoth = units.some(({ pos }) => pos < SECOND) && units.some(({ pos }) => pos >= SECOND);
    dbUserBasic.request([userId], MAX_AGE_SEC, () => this.updateUserInfo());
    this.updateUserInfo();
    this.widgetCounty.setUnitDatas(units);
  }

  updateUserInfo(): void {
    const user = this.userId && dbUserBasic.get(this.userId);
    if (!user) return;
    const power = getPower(user, this.hasBoth) || getPower(user);
    this.show(this.nickName ?? user.nickName ?? '', user.level, getAvatarSource(user), power);
  }

  setArmy(...armyIds: number[]): void {
    const boss = getArmyBossArmy(armyIds[0]);
    const power = armyIds.reduce((sum, id) => sum + getArmyPower(id), 0);
    if (boss) this.show(table.get('unit', boss.heroId).name, boss.level, getItemIcon(boss.heroId), power);
    this.widgetCounty.setArmy(...armyIds);
  }

  /** The player himself. */
  setUser(both = false): void {
    const { remote, embattle } = kuser;
    const { nickName, level } = remote.data;
    this.show(shortName(nickName), level, getAvatarSource(remote.data), embattle.dsEmbattlePower2team.value);
    this.widgetCounty.setEmabttle(embattle.otherEmbattle, both ? embattle.otherEmbattles : undefined);
  }

  private show(name: string, level = 1, head: string | undefined, power: number): void {
    this.lbName.text = name;
    this.lbLevel.text = String(level);
    this.imgHead.source = head;
    this.blPower.text = num2str(power);
  }
}
