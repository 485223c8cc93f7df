/**
 * What two pages tell of a hero beside his name: his power and what he is.
 *
 * @namespace hero2
 */
import type { Parts } from '#engine/skins/parts';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import type { Reply } from '#net/reply';
import { checkIsOpen } from '#ui/locks';
import { getCountryFlagByHid } from '#ui/pictures/factionImages';
import { getJobImage } from '#ui/pictures/heroImages';
import { Redot } from '#ui/plugins/redot';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';
import { getContryTextByHid, getJobText } from '#ui/texts/heroTexts';
import { itoa } from '#ui/texts/numberTexts';
import { HoverCountry } from '#ui/tooltips/hoverHero';
import { setHover } from '#ui/tooltips/setHover';
import { HeroDetailType } from '../figures/heroIdle.ts';
import type { MyHero } from '../own/myHero.ts';
import { sortHeroChange } from '../own/sortHeroChange.ts';
import { canChooseHero, chooseHero } from './chooseHero.ts';
import { HeroOnStage } from './heroOnStage.ts';
import { showMainProperties } from './mainProperties.ts';

type Shown =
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

export interface HeroSummary extends Pick<Parts<'TabHeroLevel'>, Shown> {}

export class HeroSummary extends HeroOnStage {
  /**
   * Both dots are installed once and stay with their buttons; `showButtons` only changes what they
   * are bound to.
   */
  private readonly nextFormDot = new Redot(10, 10);
  private readonly changeDot = new Redot(10, 10);

  /**
   * Wired once for the life of the page. The handlers read `heroData` when the tap comes, so they
   * need no renewal when another hero is shown.
   */
  protected override skinned(): void {
    this.nextFormDot.install(this.btnUpQuality);
    this.changeDot.install(this.btnChange);
    tap(this.btnChange, () => this.changeHero());
    tap(this.imgContry, () => setHover(this.imgContry, new HoverCountry()));
    tap(this.btnInfo, () => dispatchEvent(def.OPEN_HERO_DETAIL, HeroDetailType.MyHero, this.heroData?.sid));
    tap(this.btnUpQuality, () => this.openNextForm());
  }

  /** Somebody else takes his place. */
  private changeHero(): void {
    // The sid is taken before the picker opens, so the choice replaces the hero who was shown at
    // the tap, even if the page has moved on since.
    const { sid } = this.heroData ?? {};
    if (!sid) return;
    const host = this.getMainView();
    const change = (chosen: MyHero) => {
      const answer = ({ code }: Reply) => {
        // Any code but zero means that the change was refused: the team stays, and neither the
        // panel nor the tutorial hears of it.
        if (code) return;
        host.updateHeroSelect();
        dispatchEvent(def.GUIDE_ACTIVIE); // his gear is still with the other one
      };
      // The chosen one gets the place that the replaced hero holds at this moment, in the team
      // that the host shows when the choice is made.
      kuser.embattle.setEmbattle(chosen.sid, kuser.embattle.getEmbattleSlot(sid), answer, host.curEmIdx);
    };
    chooseHero(kuser.embattle.getEngageCandidates(sid), change, sortHeroChange);
  }

  private openNextForm(): void {
    doForward(NEXT_FORM, this.heroData?.sid, (hasChanged?: boolean) => {
      // The answer can come after the page is gone, or when it shows another player's hero. The
      // list is rebuilt because it still holds the hero as he was before.
      if (hasChanged && this.isOwn && !this.destroyed) this.getMainView().updateHeroSlot(true);
    });
  }

  override updateView(): void {
    // Has to come first: it sets `hero` and `heroData`, which both steps below read, and clears
    // the bindings that `showButtons` makes anew.
    super.updateView();
    this.showButtons();
    this.showFacts();
  }

  /** What leads nowhere is not there. */
  private showButtons(): void {
    const { myHero } = this;
    this.btnChange.visible = !!myHero && canChooseHero();
    this.btnInfo.visible = !!myHero && isAnswered(def.OPEN_HERO_DETAIL);
    // Without an `upTarget` there is no next form: the button is hidden and its dot stays unbound,
    // whatever `upQuality` says. With one, the lock still decides whether the button is seen.
    const hasNextForm = !!myHero?.iData?.upTarget;
    this.btnUpQuality.visible = hasNextForm && checkIsOpen('upQuality');
    // Both start from zero, since a dot that gets no binding below would keep the value of the
    // hero before.
    this.nextFormDot.value = 0;
    this.changeDot.value = 0;
    if (myHero) this.agent.bind(myHero.upReplace, this.changeDot, 'value');
    if (myHero && hasNextForm) this.agent.bind(myHero.upQuality, this.nextFormDot, 'value');
  }

  private showFacts(): void {
    // With no hero the power reads as zero, texts are empty and pictures have no source, so
    // nothing of the last one stays on the page.
    const { hero } = this;
    this.lbPower.text = itoa(hero?.getProperty().power ?? 0, true);
    this.blLevel.text = hero ? str('lbLevel', hero.data.level) : '';
    this.lbContry.text = hero ? getContryTextByHid(hero.cid) : '';
    this.imgContry.source = hero ? getCountryFlagByHid(hero.cid) : undefined;
    this.lbJob.text = hero ? getJobText(hero.uData?.job ?? 0) : '';
    this.imgJob.source = hero ? getJobImage(hero.uData?.job ?? 0) : undefined;
    showMainProperties(this, hero);
  }
}
