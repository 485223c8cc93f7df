/** @namespace embattle */
import { classByName, createByName } from '#engine/registry';
import { row } from '#engine/skins/skinned';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { Ground } from '#framework/text/quality';
import type { Answer } from '#net/reply';
import { emptyBox } from '#ui/emptyBox';
import { panel } from '#ui/panel';
import { tap, tapOnce } from '#ui/tap';
import { getPropName } from '#ui/texts/propertyTexts';
import { setItemQualityColor } from '#ui/texts/textStyles';
import type { View } from '#ui/view';
import { getAssistActiveFetterNum } from '../bonds/partners.ts';
import { HeroDetailType } from '../figures/heroIdle.ts';
import type { MyHero } from '../own/myHero.ts';
import { getHeroAssistPro } from '../properties/assistProps.ts';
import { getHeroAssistProRate } from '../properties/getHeroAssistProRate.ts';
import { IrAssistProp } from './irAssistProp.ts';

/**
 * Both are looked up by name when needed, and the button that leads there is hidden unless both
 * classes are registered.
 */
const STAR_PANEL = 'hero2.PanelHeroUpRank';
const STAR_PAGE = 'hero2.TabHeroRank';

/**
 * What a row needs to act by itself: whom to call, to which place, and how to close the picker
 * around it.
 */
interface Candidate {
  hero: MyHero;
  slot: number;
  close(): void;
}

/**
 * Counted against the player's own team as it stands now.
 */
const fettersOf = ({ sid }: MyHero) => getAssistActiveFetterNum(sid, kuser.embattle.otherEmbattle);

/** Whoever wakes most bonds first, then whoever lends most. */
function inOrder(heroes: readonly MyHero[], current: string | undefined): MyHero[] {
  // Worked out once for each hero, not at every comparison. The order of the marks is the order of
  // importance: standing there, bonds, rate, quality, star, level, and the id to settle what is
  // left.
  const marks = new Map(
    heroes.map((hero) => {
      const { cid, data, iData } = hero;
      const rate = getHeroAssistProRate(cid, data.star);
      // 1 for whoever stands in the place and 0 for the others; as the first mark it outweighs all
      // the rest.
      const isCurrent = Number(hero.sid === current);
      return [hero, [isCurrent, fettersOf(hero), rate, iData?.quality ?? 0, data.star, data.level, cid]];
    }),
  );
  const marksOf = (hero: MyHero) => marks.get(hero) ?? [];
  // Sorts a copy, so the list handed in keeps its order.
  return [...heroes].sort((a, b) => {
    const [own, others] = [marksOf(a), marksOf(b)];
    // The first mark that differs decides, and the larger one goes first: [0, 2, 9] against [0, 3,
    // 1] differs at index 1, and 3 - 2 is positive, so the second hero comes before the first.
    // Equal marks give -1 here and leave the two as they were.
    const first = own.findIndex((mark, i) => mark !== others[i]);
    return first < 0 ? 0 : others[first] - own[first];
  });
}

/** Who could assist in a place. */
export class PanelSelectAssist extends panel('PanelSelectAssist') {
  constructor(
    private readonly slot: number,
    private readonly current?: string,
  ) {
    super();
  }

  override onCreate(): void {
    const { slot, current } = this;
    const candidates = kuser.embattle.getEngageCandidates(current) as MyHero[];
    const standing = kuser.heroManage.heroes[current ?? ''] as MyHero | undefined;
    // Added so that he can be sent away from here; `inOrder` brings him from the end to the front.
    if (standing) candidates.push(standing);
    // Passed to the rows, which may call it when an answer comes late; a picker that is already
    // destroyed is then left alone.
    const close = () => this.destroyed || this.close();
    this.lsCom.itemRenderer = IrWidgetSelectAssist;
    this.lsCom.data = inOrder(candidates, current).map((hero): Candidate => ({ hero, slot, close }));
    tapOnce(this.bnClose, this.close, this);
  }
}

export class IrWidgetSelectAssist extends row<Candidate>()('IrWidgetSelectAssist') {
  constructor() {
    super();
    // The row's data is read at the tap, so the handler set up once in the constructor serves
    // whichever hero the row holds.
    tap(this.bnEmbattle, () => kuser.embattle.setAssist(this.data.hero.sid, this.data.slot, this.answer));
    tap(this.bnEmbattleDown, () => kuser.embattle.unAssist(this.data.hero.sid, this.answer));
    tap(this.bnUpLevel, () => this.raise());
    tap(this.hi, () => this.lookAt());
    this.bnUpLevel.visible = !!classByName(STAR_PANEL) && !!classByName(STAR_PAGE);
  }

  private get answer(): Answer {
    // Taken when the request is made, so the answer closes the right picker whatever the row holds
    // by then.
    const { close } = this.data;
    // A code other than 0 is handed back and the picker stays open for another try; otherwise it
    // closes.
    return ({ code }) => code || close();
  }

  private raise(): void {
    const { hero, close } = this.data;
    // Closes the picker first, so the next view does not lie on top of it.
    close();
    director.scene.push(createByName<View>(STAR_PANEL, hero));
  }

  private lookAt(): void {
    // Without anybody to answer the event the tap does nothing.
    if (isAnswered(def.OPEN_HERO_DETAIL))
      dispatchEvent(def.OPEN_HERO_DETAIL, HeroDetailType.MyHero, this.data.hero.sid);
  }

  override dataChanged(): void {
    const { hero } = this.data;
    const { cid, data } = hero;
    const quality = hero.iData?.quality ?? 0;
    this.hi.setHero(hero);
    this.lbName.text = hero.getFullName();
    setItemQualityColor(this.lbName, quality, Ground.paper);
    this.gpisUp.visible = hero.dsIsAssist.value;
    // The opposite of the mark above: whoever assists already cannot be called again. Both are
    // read once, not bound, so they change only when the row gets its data anew.
    this.bnEmbattle.visible = !hero.dsIsAssist.value;
    // Looked up by quality and then star; a missing entry gives +0.
    this.lbStar.text = `+${table.getFromGroup('heroStar', quality, data.star, null)?.rank ?? 0}`;
    this.showGains(cid, data.star);
    const fetters = fettersOf(hero);
    this.gpActive.showing = fetters > 0;
    this.lbActiveNum.text = `+${fetters}`;
  }

  private showGains(cid: number, star: number): void {
    const { base, rate } = getHeroAssistPro(cid, star);
    // Rows are added one by one below, so those of the former hero have to go first.
    emptyBox(this.gpPro);
    const add = (name: string, value: string | number) => this.gpPro.addChild(new IrAssistProp()).setProp(name, value);
    for (const [prop, value = 0] of Object.entries(base)) add(getPropName(prop), value);
    // The share of the basic values comes last and is added even when it is 0.
    add(str('lbBaseAttr'), toPercent(rate));
  }
}
