/*
 * Builds ready-made instances of the summon views with fixed data: both pages of the main panel, a
 * single and a tenfold result, and the box for automatic replacement set to one pool. Each export
 * is a function, so nothing is built before it is called.
 */
import { heroNamed } from '#content/tables/cast';
import type { ItemCount } from '#ui/rows/items';
import { PanelRecruitMain, RecruitTab } from './panelRecruitMain.ts';
import { PanelRecruitReward2 } from './panelRecruitReward2.ts';
import { RECRUIT_TYPE } from './pools.ts';
import { WidgetAutoRecruit } from './widgetAutoRecruit.ts';

const called = (...names: string[]): ItemCount[] => names.map((name) => [heroNamed(name), 1]);

export const heroPage = () => new PanelRecruitMain();
export const equipPage = () => new PanelRecruitMain(RecruitTab.EQUIP);
export const one = () => new PanelRecruitReward2(called('zhugeliang'), [[159, 1]], false, 3, 4);
export const ten = () =>
  new PanelRecruitReward2(
    called(
      ...['gongsunzan', 'xiahouyuan', 'jiangwei', 'lusu', 'xunyu'],
      ...['xuchu', 'xiaoqiao', 'huanggai', 'machao', 'lvbu'],
    ),
    [[159, 10]],
    true,
    3,
    4,
  );

export const payInstead = () => {
  const box = new WidgetAutoRecruit();
  box.setType(RECRUIT_TYPE.ACT_Hero);
  return box;
};

// payInstead is not in this list and so carries no seenAfter.
for (const sample of [heroPage, equipPage, one, ten]) Object.assign(sample, { seenAfter: 9000 });
