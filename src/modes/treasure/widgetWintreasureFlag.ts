/** @namespace wintreasure */
import { widget } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { num2str } from '#framework/text/shortNumber';
import { getIcon } from '#ui/icons';
import { getItemIcon } from '#ui/rows/items';
import { tapAloud } from '#ui/tap';
import { HoverItem } from '#ui/tooltips/hoverItem';
import { setHover } from '#ui/tooltips/setHover';
import { ViewAgent } from '#ui/viewAgent';
import type { ShrineRow } from './records.ts';

/** By the victories that they ask for. */
const PLATES: Readonly<Record<number, string | undefined>> = {
  2: 'DBQB-BaoX2-TPWR',
  3: 'DBQB-BaoX2-01',
  5: 'DBQB-BaoX2-05',
  6: 'DBQB-BaoX4-TPWR',
  8: 'DBQB-BaoX2-02',
  9: 'DBQB-BaoX6-TPWR',
  10: 'DBQB-BaoX2-10',
  15: 'DBQB-BaoX2-15',
  25: 'DBQB-BaoX2-04',
};

/** A shrine on the bridge, with the finest thing that lies in it. */
export class WidgetWintreasureFlag extends widget('WidgetWintreasureFlag') {
  private readonly agent = new ViewAgent(this);
  private quest?: ShrineRow;

  constructor() {
    super();
    tapAloud(this.gpClick, this.onClaim, this);
  }

  setData(questId: number): void {
    const quest = table.get('questTreasure', questId);
    // The first entry of the reward stands for the whole shrine, so the list must not be empty.
    const [[item, count]] = quest.fixedReward;
    this.quest = quest;
    this.imIcon.source = getItemIcon(item);
    this.lbCnt.text = num2str(count);
    this.imgFlag.source = getIcon(PLATES[quest.count]);
    this.agent.present(() => this.follow(quest));
  }

  private follow({ id, count }: ShrineRow): void {
    // Drops the former binding, so that a widget given another shrine doesn't follow both.
    this.agent.clearBind();
    // A shrine without an entry counts as 0. For one that takes 6 victories, -1 shows it as
    // emptied, 0 to 5 show neither mark, and 7 shows the dot.
    this.agent.bindWithFunc(kuser.wintreasure.questTreasureDs, ({ [id]: progress = 0 }) => {
      this.imClaimed.visible = progress < 0;
      this.imDot.visible = progress >= count;
    });
  }

  /**
   * Claims the shrine if it waits at the moment of the tap. Otherwise, whether too few victories
   * or already emptied, it shows a tooltip for the first item of the reward.
   */
  onClaim(): void {
    const { quest } = this;
    // Nothing to claim or tell before setData has run.
    if (!quest) return;
    const { wintreasure } = kuser;
    if (wintreasure.waiting.includes(quest.id)) wintreasure.onClaim(quest.id);
    else setHover(this, new HoverItem(quest.fixedReward[0][0]));
  }
}
