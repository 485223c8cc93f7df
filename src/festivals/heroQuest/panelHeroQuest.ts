/** @namespace campaign */
import { ITEM_CLASS } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { getCStr } from '#framework/lookups';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import { duration2dhms } from '#framework/time/durations';
import { getServerTime, OneSecond } from '#framework/time/serverTime';
import type { DataSource } from '#framework/values/dataSource';
import { createUIDisplay } from '#hero/figures/figures';
import { requestEachOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { panel } from '#ui/panel';
import type { ItemRow } from '#ui/rows/items';
import { tap } from '#ui/tap';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { openNewHeroDetail } from '#ui/tooltips/hoverItem';
import type { HeroQuest } from './heroQuest.ts';
import type { WidgetHeroQuest } from './widgetHeroQuest.ts';
import './widgetHeroQuest.ts';

/**
 * Item classes that count as a hero when the prize is picked from the rewards.
 */
const HEROES: readonly number[] = [ITEM_CLASS.Hero, ITEM_CLASS.StarHero];
const CLAIMED = -1;

/** The quests, and the hero who comes along after the last one. */
export class PanelHeroQuest extends panel('PanelHeroQuest', { tapOutsideClose: true, bottom: 0 }) {
  constructor(private readonly activity: HeroQuest) {
    super();
  }

  override onCreate(): void {
    const { activity, gpQuest } = this;
    this.lbClose.text = getCStr('lbClickClose', '点击空白处关闭窗口');
    // The row widgets come with the skin, so quest i goes to child i. Quests beyond the last child
    // are skipped without an error.
    activity.questList.forEach((quest, i) => {
      (gpQuest.children[i] as WidgetHeroQuest | undefined)?.setData(quest, activity);
    });
    this.showPrize();
    tap(this.bnClose, () => this.close());
    this.setInterval(this.showTime, this, OneSecond);
    // The first tick comes a second later, so the time is written once now.
    this.showTime();
  }

  private showPrize(): void {
    const { activity, btnClaim } = this;
    const { heroQuestId: qid } = activity;
    // With no hero quest the portrait stays empty and the button gets neither a binding nor a tap
    // handler.
    if (!qid) return;
    const { fixedReward = [], count } = table.getFromGroup('activityReward', activity.id, qid);
    // Rewards are id and amount pairs, and other items among them are ignored. If several heroes
    // are given, the last is shown.
    const heroes = fixedReward.map(([id]) => table.get('item', id)).filter((item) => HEROES.includes(item.class));
    const hero = heroes.at(-1);
    if (hero) this.showHero(hero);
    // The trailing .0 picks the progress out of the quest's record, with 0 while there is none.
    this.bindWithFunc(kuser.remote.source<string>(`questActivity.${qid}.0`, 0) as DataSource<number>, (progress) => {
      btnClaim.text = str(progress === CLAIMED ? 'lbQuestClaimed' : 'lbClaim');
      // Claiming needs no case of its own here, since -1 lies below any positive count. With a
      // count of 3, progress 2 disables the button, 3 enables it, and -1 disables it again under
      // the claimed text.
      btnClaim.enabled = progress >= count;
    });
    tap(btnClaim, () => requestEachOnce(route.claimQuestActivity, { actId: activity.id, qid }));
  }

  private showHero(item: ItemRow): void {
    const { id, source, star, quality, name } = item;
    // A hero item may name another id as its source, which is then drawn. The details opened below
    // use the same fallback, so both must change together.
    this.gpAni.addChild(createUIDisplay(source || id, quality, 1, star));
    this.lbName.text = name;
    setItemQualityColor(this.lbName, quality, Ground.picture);
    this.widgetStar.setStar(quality);
    tap(this.btnLook, () => openNewHeroDetail(source || id, star ?? 0, item));
  }

  private showTime(): void {
    // Both times are in the same unit and compared directly; at 0 or below the label says that the
    // activity is over.
    const left = this.activity.endTime - getServerTime();
    this.lbTimes.text = left > 0 ? str('actLeftTime', duration2dhms(left)) : str('lbActivityEnd');
  }
}
