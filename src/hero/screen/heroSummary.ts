/**
 * What two pages tell of a hero: his figure before the lamp, his name, his power and what he is.
 *
 * @namespace hero2
 */
import type { Group } from '#engine/display/group';
import type { Parts } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import type { Reply } from '#net/reply';
import { checkIsOpen } from '#ui/locks';
import { Redot } from '#ui/plugins/redot';
import { tap } from '#ui/tap';
import { HoverCountry } from '#ui/tooltips/hoverHero';
import { setHover } from '#ui/tooltips/setHover';
import { getCountryFlagByHid } from '#ui/util/factionImages';
import { doForward } from '#ui/util/forward';
import { getJobImage } from '#ui/util/heroImages';
import { getContryTextByHid, getJobText } from '#ui/util/heroTexts';
import { itoa } from '#ui/util/numberTexts';
import { HeroDetailType } from '../lists/heroIdle.ts';
import type { Hero, HeroData } from '../model/hero.ts';
import type { MyHero } from '../own/myHero.ts';
import { sortHeroChange } from '../own/sortHeroChange.ts';
import { canChooseHero, chooseHero } from './chooseHero.ts';
import { PanelHeroType } from './heroHost.ts';
import { TabHeroView } from './tabHeroView.ts';

type Shown =
  | 'gpAvatar'
  | 'gpName'
  | 'nameTag'
  | 'widgetStar'
  | 'lbPower'
  | 'blLevel'
  | 'lbContry'
  | 'imgContry'
  | 'imgJob'
  | 'lbJob'
  | 'gpHp'
  | 'gpAtk'
  | 'gpDef'
  | 'btnUpQuality'
  | 'btnChange'
  | 'btnInfo';

const NEXT_FORM = 308;
const SIZE = 0.85;
const TALLEST = 320;
/** How far he rises out of the board. */
const RISE = 16;

export interface HeroSummary extends Pick<Parts<'TabHeroLevel'>, Shown> {}

export class HeroSummary extends TabHeroView {
  protected heroData: HeroData | null = null;
  protected hero: Hero | null = null;
  private figure?: Group;
  private looks = '';
  private readonly nextFormDot = new Redot(10, 10);
  private readonly changeDot = new Redot(10, 10);

  protected override skinned(): void {
    this.nextFormDot.install(this.btnUpQuality);
    this.changeDot.install(this.btnChange);
    tap(this.btnChange, () => this.changeHero());
    tap(this.imgContry, () => setHover(this.imgContry, new HoverCountry()));
    tap(this.btnInfo, () => dispatchEvent(def.OPEN_HERO_DETAIL, HeroDetailType.MyHero, this.heroData?.sid));
    tap(this.btnUpQuality, () => this.openNextForm());
  }

  protected get isOwn(): boolean {
    return this.type === PanelHeroType.myHero;
  }

  /** The hero as the player's own, with his dots. */
  protected get myHero(): MyHero | undefined {
    return this.isOwn ? kuser.heroManage.heroes[this.heroData?.sid ?? ''] : undefined;
  }

  /** Somebody else takes his place. */
  private changeHero(): void {
    const { sid } = this.heroData ?? {};
    if (!sid) return;
    const host = this.getMainView();
    const change = (chosen: MyHero) => {
      const answer = ({ code }: Reply) => code || host.updateHeroSelect();
      kuser.embattle.setEmbattle(chosen.sid, kuser.embattle.getEmbattleSlot(sid), answer, host.curEmIdx);
    };
    chooseHero(kuser.embattle.getEngageCandidates(sid), change, sortHeroChange);
  }

  private openNextForm(): void {
    doForward(NEXT_FORM, this.heroData?.sid, (hasChanged?: boolean) => {
      if (hasChanged && this.isOwn && !this.destroyed) this.getMainView().updateHeroSlot(true);
    });
  }

  override updateView(): void {
    const host = this.getMainView();
    this.agent.clearBind();
    this.heroData = host.heroData;
    const { heroData } = this;
    this.hero = this.myHero ?? (heroData && host.otherPlayer?.getHero(heroData.cid)) ?? null;
    this.showButtons();
    this.showFigure();
    this.showFacts();
  }

  /** What leads nowhere is not there. */
  private showButtons(): void {
    const { myHero } = this;
    this.btnChange.visible = !!myHero && canChooseHero();
    this.btnInfo.visible = !!myHero && isAnswered(def.OPEN_HERO_DETAIL);
    const hasNextForm = !!myHero?.iData?.upTarget;
    this.btnUpQuality.visible = hasNextForm && checkIsOpen('upQuality');
    this.nextFormDot.value = 0;
    this.changeDot.value = 0;
    if (myHero) this.agent.bind(myHero.upReplace, this.changeDot, 'value');
    if (myHero && hasNextForm) this.agent.bind(myHero.upQuality, this.nextFormDot, 'value');
  }

  private showFigure(): void {
    const { hero } = this;
    const { cid = 0, star = 0, awakenLv = 0 } = hero?.data ?? {};
    this.gpName.visible = !!hero;
    if (hero) {
      this.nameTag.setHero(cid, hero.getFullName(), 'flag', awakenLv);
      this.widgetStar.setStar(hero.iData?.quality ?? 0);
    }
    const looks = hero ? `${cid} ${star} ${awakenLv}` : '';
    if (looks === this.looks) return;
    this.looks = looks;
    this.leave(this.figure);
    this.figure = hero?.createUIDisplayStandard(star, SIZE, TALLEST, true);
    if (this.figure) this.rise(this.figure);
  }

  private leave(figure: Group | undefined): void {
    if (!figure) return;
    removeTweens(figure);
    tween(figure)
      .to({ alpha: 0 }, 140, 'quadIn')
      .call(() => figure.destroy({ children: true }));
  }

  private rise(figure: Group): void {
    this.gpAvatar.addChild(figure);
    Object.assign(figure, { y: RISE, alpha: 0 });
    tween(figure).to({ y: 0, alpha: 1 }, 220, 'backOut');
  }

  onDestroy(): void {
    for (const figure of this.gpAvatar.children) removeTweens(figure);
  }

  private showFacts(): void {
    const { hero } = this;
    const has = hero?.getProperty();
    const [attack, defence] = hero?.isPhy ? (['phyAtk', 'phyDef'] as const) : (['magAtk', 'magDef'] as const);
    this.lbPower.text = itoa(has?.power ?? 0, true);
    this.blLevel.text = hero ? str('lbLevel', hero.data.level) : '';
    this.lbContry.text = hero ? getContryTextByHid(hero.cid) : '';
    this.imgContry.source = hero ? getCountryFlagByHid(hero.cid) : undefined;
    this.lbJob.text = hero ? getJobText(hero.uData?.job ?? 0) : '';
    this.imgJob.source = hero ? getJobImage(hero.uData?.job ?? 0) : undefined;
    for (const [box, value] of [
      [this.gpHp, has?.hpMax],
      [this.gpAtk, has?.[attack]],
      [this.gpDef, has?.[defence]],
    ] as const) {
      (box.getChildAt(2) as Label).text = num2str(value ?? 0, true);
    }
  }
}
