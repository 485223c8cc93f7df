/**
 * A rune that one of the player's heroes wears: what it has become, and what can be done with it.
 *
 * @namespace hero2
 */
import type { Box } from '#engine/display/box';
import { director } from '#framework/director';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { Ground } from '#framework/text/quality';
import { ALL_PROPS, BASIC_PROPS } from '#items/propertyKeys';
import type { HeroRecord, Listed, RunicRecord } from '#items/records';
import { panel } from '#ui/panel';
import { getRareImgLabel, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import { getItemQualityFrame } from '#ui/pictures/itemImages';
import { tap } from '#ui/tap';
import { getPropStr } from '#ui/texts/propertyTexts';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { Picked } from '../bag/widgetInventorySelect.ts';
import { getRunicScore } from '../equipment/scores.ts';
import { levelOf } from '../growth/runeLevels.ts';
import { fillLines, type Line, linesOf } from '../parts/propertyLines.ts';
import { PanelSelectItem } from '../picker/panelSelectItem.ts';
import { getRunicRankAddConst, getRunicRankMulConst } from '../properties/runicProps.ts';
import { Runic_Table } from '../properties/runicTable.ts';
import { scaleProp } from '../properties/vectors.ts';
import { PanelRunicGrow, RunicTab } from './panelRunicGrow.ts';
import { RUNIC_RANK_LEVE } from './ranks.ts';
import { type SetStep, WidgetRunicSkillDetail } from './setRows.ts';

/**
 * Each block of properties has room for this many lines; `orNothing` cuts off the rest.
 */
const LINES = 2;
/**
 * Room kept free below the content, added to the panel's height.
 */
const BUTTONS = 130;

type Rune = Listed<RunicRecord>;
/**
 * Takes a key it does not need, to fit where `getPropStr` fits too.
 */
const percent = (_key: string, value: number): string => toPercent(value);

/**
 * `updateRunic` fills the whole panel and runs again after each visit to the growth panel; only
 * the score follows the inventory by itself. `selectCb` is not called here but handed on to the
 * picker, which opens in place of this panel.
 */
export class PanelRunicDetail extends panel('PanelEquipDetail') {
  constructor(
    private readonly sid: string,
    private readonly slotId: number,
    private readonly heroSid: string,
    private readonly selectCb: (choice?: { sid: string }) => unknown,
  ) {
    super();
  }

  /**
   * Looked up anew each time, so a refresh sees the level and rank of now. The rune has to be in
   * the inventory whenever `updateRunic` runs.
   */
  private get rune(): Rune {
    return kuser.inventory.getItem(this.sid) as Rune;
  }

  override onCreate(): void {
    this.lbTitle.text = getCStr('lbRunicDetail', '');
    this.lbRefineTips.text = str('lbRunicNoRefine');
    this.btnEntrance.text = getCStr('lbButtonUpLevel', '');
    this.btnRefine.text = getCStr('lbButtonAdvance', '');
    this.lbEntrance.text = getCStr('upgradeLevel', '');
    this.lbRefine.text = getCStr('lbAdvance', '');
    // Parts of the skin that a rune has no use for.
    for (const part of [this.bnRule, this.btnTakeOff, this.gpBreach] as Box[]) part.showing = false;
    this.bindWithFunc(kuser.remote.source(`inventory.${this.sid}`), () => {
      this.lbScore.text = str('lbScore3', getRunicScore(null, this.sid));
    });
    this.lsSuit.itemRenderer = WidgetRunicSkillDetail;
    this.updateRunic();
    tap(this.btnEntrance, () => this.grow());
    tap(this.btnRefine, () => this.grow(RunicTab.RANK));
    tap(this.btnChange, () => this.replace());
  }

  private grow(page = RunicTab.UPGRADE): void {
    const growth = new PanelRunicGrow(this.sid, page);
    // Growth lies on top of this panel, which may itself be gone by the time growth ends; then
    // there is nothing left to refresh.
    growth.byDestroy(() => !this.destroyed && this.updateRunic());
    director.scene.push(growth);
  }

  private replace(): void {
    // Everything is taken out of the panel before it closes, so the picker depends on nothing of a
    // closed panel.
    const { sid, slotId, heroSid, selectCb } = this;
    const hero = kuser.heroManage.heroes[heroSid].data;
    const candidates = kuser.runicManager.getWearCandidates(slotId, hero, sid);
    this.close();
    const picker = new PanelSelectItem(Picked.runic, candidates, heroSid, sid);
    picker.setRetCall(selectCb);
    director.scene.push(picker);
  }

  updateRunic(): void {
    const { cdata } = this.rune;
    const level = levelOf(this.rune);
    this.lbName.text = cdata.name;
    setItemQualityColor(this.lbName, cdata.quality, Ground.paper);
    this.imRare.source = getRareImgLabel(cdata, RARE_LABEL_TYPE.NAME);
    this.imFrame.source = getItemQualityFrame(cdata.quality, 1);
    this.imIcon.source = cdata.icon;
    this.widgetStar.setStar(cdata.quality);

    const base = linesOf(cdata.shuxingPct, percent);
    // Both pairs of labels are written even if the rune has fewer properties: a missing line
    // empties its pair, so no old text stays.
    for (const [i, [name, value]] of [
      [this.lbAttName0, this.lbAtt0],
      [this.lbAttName1, this.lbAtt1],
    ].entries()) {
      const [called, amount = ''] = base[i] ?? [];
      name.text = called ? `${called}:` : '';
      value.text = amount;
    }
    // A block without lines shows the first base property at 0% instead of a gap; a rune without
    // base properties leaves it empty.
    const nothing: Line[] = base.length ? [[base[0][0], toPercent(0)]] : [];
    const orNothing = (told: Line[]) => (told.length ? told.slice(0, LINES) : nothing);

    this.lbEntranceLv.text = `${level}`;
    // The first level brings no growth: the factor is 0 at level 1 and 4 at level 5.
    const grown = scaleProp(cdata.growPct, level - 1, BASIC_PROPS);
    fillLines(this.gpEntranceAttr, orNothing(linesOf(grown, percent)));
    this.showRank(this.rune, orNothing);
    this.showSet(cdata.setId ?? 0, cdata.quality);
    // Comes last, because the lists filled above and the hidden suit decide how tall the content
    // is. Content at 100 with a height of 500 makes 730.
    this.height = this.gpContent.y + this.gpContent.height + BUTTONS;
  }

  private showRank({ cdata, order }: Rune, orNothing: (told: Line[]) => Line[]): void {
    // Below this quality the tip takes the place of the rank's lines and button, and the rank
    // itself stays blank.
    const mayRise = cdata.quality >= RUNIC_RANK_LEVE;
    this.lbRefineTips.visible = !mayRise;
    this.gpRefineAttr.visible = mayRise;
    this.btnRefine.visible = mayRise;
    this.lbRefineLv.text = mayRise ? `${order}` : '';
    const amounts = linesOf(getRunicRankAddConst(cdata, order), getPropStr, ALL_PROPS);
    const fractions = linesOf(getRunicRankMulConst(cdata, order), percent, ALL_PROPS);
    // Amounts go before fractions and only two lines are kept, so a rank with two amounts shows
    // none of its fractions.
    fillLines(this.gpRefineAttr, orNothing([...amounts, ...fractions]));
  }

  /** Here only runes of the very same quality count. */
  private showSet(setId: number, quality: number): void {
    const { treasure } = kuser.heroManage.heroes[this.heroSid].data as HeroRecord;
    // Goes through what this hero wears, the rune itself included. A sid that is not in the
    // inventory simply does not count.
    const cnt = Object.values(treasure).filter(({ sid }) => {
      const row = kuser.inventory.getItem(sid)?.cdata;
      return row?.setId === setId && row.quality === quality;
    }).length;
    // The steps of the set for this quality alone; an unknown set, or a rune without one, gives no
    // rows and hides the block.
    const rows = Object.values(Runic_Table[setId] ?? {}).flatMap((byQuality) => byQuality[quality] ?? []);
    this.gpSuit.showing = rows.length > 0;
    // All steps share one count: with 3 worn, a step for 2 gets need 2 and cnt 3, a step for 4
    // gets need 4 and cnt 3.
    this.lsSuit.data = rows.map(({ id, count }): SetStep => ({ setId, id, need: count, cnt }));
    this.lbSuitName.text = `${rows[0]?.name ?? ''}${getCStr('lbSuit')}`;
  }
}
