/** Guilds, by their id. */
export interface Corps {
  cid: string;
  name: string;
  icon: string;
  level: number;
  /**
   * A plain number that nothing here derives from a list of members, so whoever changes the
   * membership has to change this as well.
   */
  memberCount: number;
  leaderName: string;
  totalPower: number;
  setting: { auto: boolean; applyLv: number; declaration: string; notice: string };
}

export const corps: Corps[] = [
  {
    cid: '1',
    name: '江东子弟',
    icon: '1_1',
    level: 6,
    memberCount: 1,
    leaderName: '江东富甲',
    totalPower: 1_490_000,
    setting: { auto: false, applyLv: 20, declaration: '同舟共济', notice: '' },
  },
];
