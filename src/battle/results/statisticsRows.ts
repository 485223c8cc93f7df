/**
 * A player of the statistics, and his heroes.
 *
 * @namespace battle
 */
import type { Image } from '#engine/display/image';
import { row } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { getAvatarSource } from '#ui/pictures/playerImages';
import { getItemIcon } from '#ui/rows/items';
import { shortName } from '#ui/rows/players';
import { tap } from '#ui/tap';
import { hoverNotice } from '#ui/tooltips/hoverNotice';
import { IrBattleStatisticsRole } from './irBattleStatisticsRole.ts';

/** `a`, `d`, `h`: damage dealt, damage taken, life restored; with `t` the most that anybody has. */
export interface StatisticsRow {
  hid: number;
  lv: number;
  star: number;
  a: number;
  d: number;
  h: number;
  at: number;
  dt: number;
  ht: number;
}

export interface StatisticsBlock {
  win: boolean;
  hds: StatisticsRow[];
  /** the player himself */
  isUser?: boolean;
  icon?: string;
  lv?: number;
  name?: string;
  /** an enemy is shown as this hero of his, as long as nothing else is said */
  hid?: number;
}

const LOOKS = {
  won: { flag: 'ZD-ZB-QZ01_png', level: 'ZD-TXUI01-01_png' },
  lost: { flag: 'ZD-ZB-QZ02_png', level: 'ZD-TXUI01-02_png' },
};

export class WgtBattleStatisticsPlayer extends row<StatisticsBlock>()('WgtBattleStatisticsPlayer') {
  constructor() {
    super();
    const heads: [Image, string][] = [
      [this.ima, 'lbBattleInfoa'],
      [this.imd, 'lbBattleInfod'],
      [this.imh, 'lbBattleInfoh'],
    ];
    for (const [head, text] of heads) tap(head, () => hoverNotice(head, text));
    this.ls.itemRenderer = IrBattleStatisticsRole;
  }

  override dataChanged(): void {
    const { win, hds } = this.data;
    const look = win ? LOOKS.won : LOOKS.lost;
    this.imFlag.source = look.flag;
    this.imLvBg.source = look.level;
    const { icon, lv, name } = this.person();
    this.imIcon.source = icon;
    this.lbLv.text = String(lv ?? '');
    this.lbName.text = shortName(name);
    this.ls.data = hds;
  }

  private person(): Pick<StatisticsBlock, 'icon' | 'lv' | 'name'> {
    const { isUser, hid, hds, icon, lv, name } = this.data;
    const { data } = kuser.remote;
    if (isUser) return { icon: getAvatarSource(data), lv: data.level, name: data.nickName };
    const hero = hds.find((row) => row.hid === hid);
    return { icon: icon ?? (hero && getItemIcon(hero.hid)), lv: lv ?? hero?.lv, name };
  }
}
