/** @namespace corps */
import type { ItemTap } from '#engine/lists/list';
import { def } from '#framework/def';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { panel } from '#ui/panel';
import { placeBelowHead } from '#ui/placing';
import { itemTap } from '#ui/tap';
import type { GuildPlace, LeaderBoard } from './leaderBoard.ts';
import { WidgetCorpsPveRank } from './widgetCorpsPveRank.ts';

const PLACES = 10;
const FRESH_SEC = 1;

/** What stands below the list of the player's own guild: its place, and what is counted. */
type Own = [place: string, caption: string, value: string];

/**
 * One ranking: its label, the board that supplies the places, and three ways to fill the line
 * below the list, for a guild with a place, a guild without one, and a player without a guild.
 */
interface Tab {
  name: string;
  board: LeaderBoard;
  ofOwn(place: GuildPlace): Own;
  /** it has no place */
  ofUnranked(reason: string): Own;
  ofStranger(reason: string): Own;
}

/**
 * A function and not a constant, so that texts and boards are looked up when a panel is created
 * and not when the module loads.
 */
const tabs = (): Tab[] => [
  {
    name: getCStr('lbCorpsPowerRank', '军团战力'),
    board: kuser.corpsPower,
    ofOwn: ({ pos, val }) => [str('lbBelongLegionRank', pos), str('lbTotalPower', ''), num2str(Number(val))],
    ofUnranked: (reason) => [str('lbBelongLegionRank', reason), str('lbTotalPower', ''), ''],
    ofStranger: (reason) => [str('lbLegionRank', reason), str('lbTotalPower', reason), ''],
  },
  {
    name: getCStr('lbCorpsLevelRank', '军团等级'),
    board: kuser.corpsLevel,
    ofOwn: ({ pos, val }) => {
      // The board may tell the level as a plain value or inside an object. 7 and an object with
      // level 7 both give 7; an object without a level gives 1.
      const level = typeof val === 'object' ? (val.level ?? 1) : val;
      return [str('lbBelongLegionRank', pos), str('lbLegionLevel', ''), str('lbLevel', num2str(Number(level)))];
    },
    ofUnranked: (reason) => [str('lbBelongLegionRank', reason), str('lbLegionLevel', str('lbLevel', '1')), ''],
    ofStranger: (reason) => [str('lbBelongLegionRank', reason), str('lbLegionLevel', reason), ''],
  },
];

/** Which guilds are the strongest, and which have come furthest. */
export class PanelCorpsRank extends panel('PanelCorpsRank', { excludeKey: def.EXCLUDE_PANEL, bottom: 0 }) {
  /**
   * One set for the life of the panel. The same objects serve as the data of the tab bar, and load
   * compares them by identity, so they must not be built again.
   */
  private readonly tabs = tabs();

  override resize(): void {
    super.resize();
    placeBelowHead(this);
  }

  override onCreate(): void {
    this.ls1.itemRenderer = WidgetCorpsPveRank;
    this.tbRank.data = this.tabs;
    itemTap(this.tbRank, ({ item }: ItemTap<Tab>) => this.load(item));
    this.tbRank.selectedIndex = 0;
    this.load(this.tabs[0]);
  }

  /**
   * The line of the player's own guild is hidden until the answer is there, so it never shows the
   * values of the tab that was left.
   */
  private load(tab: Tab): void {
    this.gpRankNormal.visible = false;
    tab.board.request(FRESH_SEC, () => {
      // Whoever changes tabs quickly has several requests under way. An answer is used only if its
      // tab is still the selected one.
      if (!this.destroyed && this.tbRank.selectedItem === tab) this.show(tab);
    });
  }

  private show(tab: Tab): void {
    const { board } = tab;
    // Each place is copied before it gets the name of its board, so the ladder itself stays
    // unchanged. The array is new as well, and fillRank can work on it freely.
    const places: (GuildPlace | null)[] = board.topLadder.map((place) => ({ ...place, board: board.board }));
    board.fillRank(places, PLACES);
    this.ls1.data = places;
    const { ownId } = kuser.corps;
    if (!ownId) {
      this.showOwn(tab.ofStranger(getCStr('lbGuildNull', '未加入军团')));
      return;
    }
    // The guild is looked for among the top places first, then in the player's own part of the
    // board. On these ladders uid is compared with the id of a guild, not of a player.
    const own = [...board.topLadder, ...board.myLadder].find(({ uid }) => uid === ownId);
    this.showOwn(own ? tab.ofOwn(own) : tab.ofUnranked(getCStr('dungeonRank3', '未上榜')));
  }

  private showOwn([place, caption, value]: Own): void {
    this.gpRankNormal.visible = true;
    this.lbRank.text = place;
    this.lbDataName.text = caption;
    this.lbData.text = value;
  }
}
