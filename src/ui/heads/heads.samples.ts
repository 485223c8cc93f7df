/*
 * Builds sample groups to look at: players' heads, the title button, the hero filters and the rank
 * badges. Each function returns a container filled with widgets in different states, which are set
 * through their methods or directly on their parts.
 */
import { Group } from '#engine/display/group';
import { getItemQualityFrame, getItemRareFrame } from '../pictures/itemImages.ts';
import { WidgetHeroCountyFiliter, WidgetHeroStarFiliter } from './heroFilters.ts';
import { WidgetRankFlag } from './widgetRankFlag.ts';
import { WidgetTitleBtn } from './widgetTitleBtn.ts';
import { WidgetUserHead, WidgetUserHead1 } from './widgetUserHead.ts';

export const heads = () => {
  const tiles = Object.assign(new Group(), { flow: 'tiles', columns: 3, gap: 40 });
  const add = (head: WidgetUserHead) => tiles.addChild(head);
  add(new WidgetUserHead()).setUserBasic({ userId: '1', nickName: '常山子龙', avatarId: 630011, vip: 3, nvip: 7 });
  // `findHeadFrame` counts the absent `vip` as 0, so only variants that ask for `nvip` or for
  // nothing are open to this player.
  add(new WidgetUserHead()).setUserBasic({ userId: '2', nickName: '听雨楼', avatarId: 630005, nvip: 7 });
  add(new WidgetUserHead()).setSystem();
  add(new WidgetUserHead()).setEmpty();
  const named = { userId: '3', nickName: '观沧海之东临碣石', avatarId: 630023, headFrameId: 2, zoneId: 1 };
  add(new WidgetUserHead1()).setUserBasic(named);
  return tiles;
};

/** What waits there for the player: nothing, quests that are done, a promotion, a hero. */
export const title = () => {
  const row = Object.assign(new Group(), { flow: 'row', gap: 72 });
  const add = (show?: (button: WidgetTitleBtn) => unknown) => {
    const button = row.addChild(new WidgetTitleBtn());
    if (show) button.once('enterStage', () => show(button)); // when it has shown what is true of this player
  };
  add();
  add(({ gpDb, lbTitle, imgTitleDot }) => {
    lbTitle.text = '3/3';
    gpDb.visible = imgTitleDot.visible = true;
  });
  add(({ gpBuble2 }) => {
    gpBuble2.visible = true;
  });
  add(({ gpBuble, imBubleIcon, imBubleFrame, imBubleRare }) => {
    gpBuble.visible = true;
    imBubleIcon.source = 'head-zhaoyun_png';
    imBubleFrame.source = getItemQualityFrame(7);
    imBubleRare.source = getItemRareFrame(3);
  });
  return row;
};

export const filters = () => {
  const column = Object.assign(new Group(), { flow: 'column', gap: 40 });
  const factions = column.addChild(new WidgetHeroCountyFiliter());
  factions.setUpFliter(() => [], String);
  // No list is set up, so the filter works on its empty default; the choice still moves the mark
  // to (3 - 2) * 83 = 83, the place of quality 8.
  column.addChild(new WidgetHeroStarFiliter()).onSelectHeroType(3);
  return column;
};

export const ranks = () => {
  const row = Object.assign(new Group(), { flow: 'row', gap: 24 });
  // Up to 3 the place is drawn; 4 is the first that appears as a number, and 1280 shows a wide
  // one.
  for (const rank of [1, 2, 3, 4, 1280]) row.addChild(new WidgetRankFlag()).setRank(rank);
  return row;
};
