/**
 * One form of a hero with all his numbers. They are worked out once, and do not follow later changes.
 *
 * @namespace hero2
 */
import type { Group } from '#engine/display/group';
import type { ItemTap } from '#engine/lists/list';
import type { Scroller } from '#engine/lists/scroller';
import { widget } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { dispatchEvent } from '#framework/events';
import { evtd } from '#framework/evtd';
import { numCount, toPercent } from '#framework/helpers/numbers';
import { getCStr } from '#framework/lookups';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { itemTap, tap } from '#ui/tap';
import { getJobText } from '#ui/texts/heroTexts';
import { itoa } from '#ui/texts/numberTexts';
import { getPropStr } from '#ui/texts/propertyTexts';
import { setHover } from '#ui/tooltips/setHover';
import { ViewAgent } from '#ui/viewAgent';
import { HeroDetailType } from '../figures/heroIdle.ts';
import { changeOtherHeroData2Hero } from '../lists/otherPlayer.ts';
import { FetterState } from '../model/fetters.ts';
import type { Hero } from '../model/hero.ts';
import { getOrginCid } from '../origin.ts';
import { HoverOthersSkill } from '../parts/hoverSkill.ts';
import { WidgetFetter } from '../parts/widgetFetter.ts';
import { calcAllArmorBreachMul, calcAllArmorRefineMul } from '../properties/armorProps.ts';
import { getAllHeroAssistPro } from '../properties/assistProps.ts';
import { calcHeroEmbattleProp } from '../properties/calcHeroProp.ts';
import { calcAllGemMul, getActiveFetter } from '../properties/otherProps.ts';
import type { PropVector } from '../records.ts';
import type { SkillRow } from '../rows.ts';
import type { DetailContext } from './detailContext.ts';
import { type ShownSkill, SkillIconSimple } from './skillIconSimple.ts';
import { type ShownForm, WidgetHeroDisplay } from './widgetHeroDisplay.ts';

/**
 * Builds the whole view in its constructor from one context, which holds a hero record and what
 * surrounds it. The record is turned into a `Hero` for names and looks, while the numbers come
 * from a separate calculation over the raw record. The show methods then read the same context and
 * hero, so `myHero` has to be set before any of them runs. Forms and skills are passed as data to
 * two lists whose rows draw themselves; fetters are added as children directly.
 */
declare module '#ui/rows/items' {
  interface UnitRow {
    /** what he is good at */
    typeDesc?: string;
  }
}

/**
 * Indexed by country. Place 0 serves a hero whose row is absent, so the pictures begin at 1, and a
 * new country needs its entry at the end.
 */
const LAND = ['', 'W-YXXQ-map01_png', 'W-YXXQ-map02_png', 'W-YXXQ-map03_png', 'W-YXXQ-map04_png'];
/** Where many tiers are to be seen, the strip begins a little later. */
const [MANY, SCROLLED] = [2, 40];

/**
 * The value label has to be the third child of the group in the skin; reordering the children
 * there would write to the wrong one.
 */
const write = (fact: Group, text: string) => Object.assign(fact.children[2] as Label, { text });

export class WidgetHeroDetail extends widget('h2HeroDetail') {
  readonly myHero: Hero;
  private readonly agent = new ViewAgent(this);

  /**
   * Both calculations take the four surroundings in this same order, so `around` is built once and
   * spread twice.
   */
  constructor(private readonly context: DetailContext) {
    super();
    const { otherHero, playerLevel, title, otherEmbattle, otherAssist, otherFetter, otherTalent } = context;
    const around = [otherEmbattle, otherAssist, otherFetter, otherTalent] as const;
    this.myHero = changeOtherHeroData2Hero(otherHero, playerLevel, title, ...around);
    this.showHero();
    this.showNumbers(calcHeroEmbattleProp(playerLevel, title, otherHero, ...around, true));
    this.showBonuses();
    this.showSkills();
    this.showFetters();
    tap(this.btnAquire, () => dispatchEvent(evtd.SHOW_ITEM_FROM, otherHero.cid));
  }

  /**
   * Falls to 0 for a hero without an item row; star steps, skills and the heading all use this one
   * value.
   */
  private get quality(): number {
    return this.myHero.iData?.quality ?? 0;
  }

  private showHero(): void {
    const { myHero, quality } = this;
    const { cid, awakenLv = 0, level } = this.context.otherHero;
    this.imBg.source = LAND[myHero.uData?.country ?? 0];
    this.nameTag.setHero(cid, myHero.getFullName(), 'flag', awakenLv);
    this.widgetStar.setStar(quality);
    this.lbLevel.text = String(level);
    this.lbJob.text = getJobText(myHero.uData?.job ?? 0);
    this.lbHeroSpec.text = str('prestigeSurrenderHeroType', myHero.uData?.typeDesc ?? '');
    this.lsHero.itemRenderer = WidgetHeroDisplay;
    this.lsHero.data = this.tiers();
  }

  /** He looks different from the first star of each tier on. */
  private tiers(): ShownForm[] {
    // Starting at 0 skips the leading steps that have no star yet, since the plain form is put in
    // front below. Steps must come in rising order, because each is compared only with the one
    // before it.
    let last = 0;
    const steps = Object.values(table.getGroup('heroStar', this.quality) ?? {}).filter(({ star }) => {
      const isNew = star !== last;
      last = star;
      return isNew;
    });
    // Steps 1 to 5 with stars 0, 0, 1, 1, 2 keep ids 3 and 5, which gives the forms 0, 3 and 5. A
    // quality without steps shows form 0 alone.
    return [0, ...steps.map(({ id }) => id)].map((star) => ({ heroItem: this.myHero, star }));
  }

  /**
   * Relies on the list data set in the constructor. Two forms or fewer leave the strip where it
   * is; from three on it is moved.
   */
  onCreate(): void {
    if (this.lsHero.data.length <= MANY) return;
    // The move waits for a zero-delay timer, so it happens after `onCreate` has returned. The list
    // must sit directly inside the scroller, as its parent is what gets scrolled.
    this.agent.setTimeout(() => Object.assign(this.lsHero.parent as Scroller, { scrollH: SCROLLED }), null, 0);
  }

  /**
   * Attack and defence each have one place, so a physical hero shows his physical pair and any
   * other hero his magical pair.
   */
  private showNumbers(props: PropVector): void {
    const { isPhy } = this.myHero;
    this.lbBase.text = [str('starNumber', this.quality), str('lbBaseAttr')].join(pub.isLongLauage ? ' ' : '');
    write(this.gpHp, itoa(props.hpMax, true));
    write(this.gpAtk, itoa(isPhy ? props.phyAtk : props.magAtk, true));
    write(this.gpDef, itoa(isPhy ? props.phyDef : props.magDef, true));
    write(this.gpSpeed, String(props.atkSpd));
    this.lbCrtRat.text = getPropStr('crtRat', props.crtRat);
    this.lbAtcRat.text = getPropStr('atcRat', props.atcRat);
    this.lbHitRat.text = getPropStr('hitRat', props.hitRat);
    this.lbEvdRat.text = getPropStr('evdRat', props.evdRat);
    this.lbAddDmg.text = getPropStr('addDmg', props.addDmg);
    this.lbSubDmg.text = getPropStr('subDmg', props.subDmg);
  }

  /**
   * Refining and breaking through are combined into one share before it becomes a percentage;
   * assistants and gems each keep a line of their own.
   */
  private showBonuses(): void {
    const { otherHero, otherAssist } = this.context;
    const gear = numCount(calcAllArmorRefineMul(otherHero), calcAllArmorBreachMul(otherHero), '+');
    this.lbRefineMul.text = `${getCStr('lbProp')}+${toPercent(gear)}`;
    this.lbAssistMul.text = `${str('lbBaseAttr')}+${toPercent(getAllHeroAssistPro(otherAssist).rate)}`;
    this.lbGemMul.text = `${getCStr('lbProp')}+${toPercent(calcAllGemMul(otherHero))}`;
  }

  private showSkills(): void {
    const { quality, context } = this;
    const { skills = {} } = context.otherHero;
    // A result of 0 or undefined makes the cell show the unlock text instead of a level.
    const levelOf = (id: number, { star, playerLevel = 0 }: SkillRow) => {
      if (!star && !playerLevel) return skills[id] || 1; // nothing has to open it
      // A skill that needs player level 30 counts as locked at 25, even if the record holds a
      // level for it. One opened by a star alone needs level 0 here, so the record decides.
      return context.playerLevel >= playerLevel ? skills[id] : 0;
    };
    // `flatMap` lets an unknown or hidden skill vanish without leaving a gap in the list.
    const shown = (this.myHero.uData?.skills ?? []).flatMap((cid): ShownSkill[] => {
      const row = table.get('skill', cid, null);
      if (!row || row.hide) return [];
      // With `LackHero` every skill is shown at level 1 and no unlock condition is looked at.
      return [{ cid, quality, level: context.type === HeroDetailType.LackHero ? 1 : levelOf(cid, row) }];
    });
    this.lsSkills.itemRenderer = SkillIconSimple;
    this.lsSkills.data = shown;
    itemTap(this.lsSkills, ({ item, itemRenderer }: ItemTap<ShownSkill>) =>
      setHover(itemRenderer, new HoverOthersSkill({ quality, id: item.cid, lv: item.level })),
    );
  }

  /**
   * Fetters are grouped under the origin cid, so the cid of the record is converted first. Each
   * one is either on or ready here; being active is decided by the record and its surroundings.
   */
  private showFetters(): void {
    const { otherHero, otherFetter } = this.context;
    const active = getActiveFetter(otherHero, otherFetter);
    const fetters = table.getGroup('fetter', getOrginCid(otherHero.cid)) ?? {};
    for (const id of Object.keys(fetters).sort()) {
      const state = active.includes(Number(id)) ? FetterState.on : FetterState.ready;
      const cell = this.gpFetter.addChild(new WidgetFetter());
      cell.data = { gid: fetters[id].mid, id: Number(id), state };
    }
  }
}
