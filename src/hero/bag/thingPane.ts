/** What a thing of the bag is and does, on a slip of paper beside the cells. */
import type { Box } from '#engine/display/box';
import { classByName, createByName } from '#engine/registry';
import { widget } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { isAnswered } from '#framework/answered';
import { def } from '#framework/def';
import { director } from '#framework/director';
import { dispatchEvent } from '#framework/events';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { Ground } from '#framework/text/quality';
import type { WidgetItemShow } from '#items/cells/ownedCells';
import type { EquipRecord, Listed } from '#items/records';
import { getRareImgLabel, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import { checkIsWear } from '#ui/rows/wearing';
import { tap } from '#ui/tap';
import { getJobText } from '#ui/texts/heroTexts';
import { itoa } from '#ui/texts/numberTexts';
import { getPropName, getPropStr } from '#ui/texts/propertyTexts';
import { setItemQualityColor } from '#ui/texts/textStyles';
import type { View } from '#ui/view';
import { HeroDetailType } from '../figures/heroIdle.ts';
import type { MyHero } from '../own/myHero.ts';
import { getArmorNumProp } from '../properties/armorProps.ts';
import { calcRunicAllPropMul } from '../properties/runicProps.ts';
import type { Thing } from './pages.ts';

/**
 * The panel is found by this name in the registry, so it may be absent: classByName is asked
 * before anything is opened or offered.
 */
const EQUIPMENT_DETAILS = 'hero2.PanelArmorDetails';

/**
 * Sets the words and their colour together. The colour follows the quality and is chosen for a
 * paper ground, so a name that changes also loses the colour of the thing before it.
 */
const named = (label: Label, text: string, quality: number): void => {
  label.text = text;
  setItemQualityColor(label, quality, Ground.paper);
};

/** The wide colon would leave a hole in English. */
const beforeValue = (name: string): string => `${name}${pub.language === 'en' ? ':' : '：'}`;

export class ThingPane extends widget('WidgetInventorySelect') {
  protected thing?: Thing;

  /**
   * Taps are bound once, while there is no thing yet. The first pair reads this.thing at the
   * moment of the tap, so an emptied pane does nothing and a newly selected thing is the one that
   * opens. Calling lookAtItem through this lets a subclass decide what opens.
   */
  constructor() {
    super();
    for (const part of [this.widgetItem, this.bnLook]) tap(part, () => this.thing && this.lookAtItem(this.thing));
    for (const part of [this.widgetArmor, this.bnArmorLook]) tap(part, this.lookAtArmor, this);
  }

  /** Opens the details of what is no equipment, if there are any. */
  protected lookAtItem(_thing: Thing): void {}

  /**
   * The check for the panel is needed here even though showArmor hides bnArmorLook without it,
   * because the picture in widgetArmor can be tapped as well.
   */
  private lookAtArmor(): void {
    if (!this.thing || !classByName(EQUIPMENT_DETAILS)) return;
    director.scene.push(createByName<View>(EQUIPMENT_DETAILS, this.thing.sid));
  }

  protected lookAtHero({ sid }: Thing): void {
    dispatchEvent(def.OPEN_HERO_DETAIL, HeroDetailType.MyHero, sid);
  }

  protected lookAtRune({ sid }: Thing): void {
    dispatchEvent(def.OPEN_RUNIC_DETAIL, sid);
  }

  // What it is

  /** All but equipment; one of the groups tells more of it. */
  private showGeneral(thing: Thing, name: string, facts: Box, withStars = true): void {
    const { cdata } = thing;
    this.gpItem.visible = true;
    this.gpArmor.visible = false;
    // The flag goes on a copy, so the thing itself keeps its dot wherever else it is shown.
    (this.widgetItem as WidgetItemShow).setData({ ...thing, hideDot: true });
    named(this.lbName, name, cdata.quality);
    this.imRare.source = getRareImgLabel(cdata, RARE_LABEL_TYPE.NAME);
    this.widgetStar.visible = withStars;
    this.widgetStar.setStar(cdata.quality);
    // The groups are compared by identity, so facts has to be one of these three; it becomes
    // visible and the other two are hidden.
    for (const group of [this.gpHeroProp, this.gpRunicProp, this.gpItemProp]) group.visible = group === facts;
  }

  /**
   * lbWear is shared with runes and gems, so it is hidden here or the wearer of the last one would
   * stay.
   */
  protected showItem(thing: Thing): void {
    this.showGeneral(thing, thing.cdata.name, this.gpItemProp, false);
    this.lbDesc.text = thing.cdata.desc ?? '';
    this.lbWear.visible = false;
  }

  protected showHero(thing: Thing, hero: MyHero, name: string): void {
    this.showGeneral(thing, name, this.gpHeroProp);
    // Values that the hero lacks count as 0. Only one kind of attack and defence is shown, the
    // physical pair if isPhy is set and the magic pair otherwise.
    const { phyAtk = 0, phyDef = 0, magAtk = 0, magDef = 0, hpMax = 0 } = hero.getProperty();
    this.lbAtk.text = itoa(hero.isPhy ? phyAtk : magAtk, true);
    this.lbDef.text = itoa(hero.isPhy ? phyDef : magDef, true);
    this.lbHp.text = getPropStr('hpMax', hpMax);
    this.lbJob.text = getJobText(hero.uData?.job ?? 0);
    this.lbWear.visible = false;
  }

  /**
   * The counterpart of showGeneral: it swaps the two groups the other way round. It leaves
   * lbArmorWear alone, so the caller must set or hide that label afterwards.
   */
  protected showArmor(thing: Thing): void {
    const { cdata } = thing;
    this.gpItem.visible = false;
    this.gpArmor.visible = true;
    (this.widgetArmor as WidgetItemShow).setData(thing);
    named(this.lbArmorName, cdata.name, cdata.quality);
    this.imArmorRare.source = getRareImgLabel(cdata, RARE_LABEL_TYPE.NAME);
    this.widgetArmorStar.setStar(cdata.quality);
    this.bnArmorLook.visible = !!classByName(EQUIPMENT_DETAILS);
    this.bnEnhance.text = str('lbItemDevelop');
    // attack of both kinds is the same
    const lifts = Object.entries(getArmorNumProp(thing as Listed<EquipRecord>)).filter(
      ([key, value]) => value && value > 0 && key !== 'magAtk',
    );
    // Two lines at most, in the order of the entries. From phyAtk 120, magAtk 120, hpMax 0 only
    // phyAtk is left, so the first line shows it and the second is blanked; a third lift would not
    // be shown.
    for (const [i, [name, value]] of [
      [this.lbProp0, this.lbValue0],
      [this.lbProp1, this.lbValue1],
    ].entries()) {
      const [key, amount = 0] = lifts[i] ?? [];
      name.text = key ? `${getPropName(key)}:` : '';
      value.text = key ? getPropStr(key, amount) : '';
    }
  }

  protected showRune(thing: Thing): void {
    this.showGeneral(thing, thing.cdata.name, this.gpRunicProp);
    const lifts = Object.entries(calcRunicAllPropMul(thing.cdata, thing.level, thing.order));
    // The last entry that is not zero is shown, as a percentage. With phyAtk 0.1 and hpMax 0 that
    // is phyAtk; if all are zero, both labels are emptied.
    const [key, value = 0] = lifts.findLast(([, value]) => value) ?? [];
    this.lbPropName.text = key ? beforeValue(getPropName(key)) : '';
    this.lbPropValue.text = key ? toPercent(value) : '';
    // Gems use the same group and may have switched this part on, so it is switched off again for
    // a rune.
    this.gpAllProp.showing = false;
  }

  protected showGem(thing: Thing): void {
    const { name, prop = {}, allProp } = thing.cdata;
    this.showGeneral(thing, name, this.gpRunicProp);
    const lifts = Object.entries(prop);
    const [key, value = 0] = lifts.at(-1) ?? [];
    // Several lifts share one general name and show the value of the last. With phyAtk 30 and
    // magAtk 30 the name comes from lbPropAtk and the value is magAtk's 30. One lift goes by its
    // own name, and none leaves both labels empty.
    const called = lifts.length > 1 ? str('lbPropAtk') : key && getPropName(key);
    this.lbPropName.text = called ? beforeValue(called) : '';
    this.lbPropValue.text = key ? getPropStr(key, value) : '';
    this.gpAllProp.showing = !!allProp;
    this.lbAllProp.text = toPercent(allProp ?? 0);
  }

  /** Who wears it; of a hero who is gone nothing is said. */
  protected showWearer(label: Label, thing: Thing): MyHero | undefined {
    // A thing can be marked as worn while its hero is not among the player's heroes. Then the
    // label is hidden and undefined is returned, which callers use to tell the two cases apart.
    const wearer = checkIsWear(thing) ? kuser.heroManage.heroes[thing.heroSid ?? ''] : undefined;
    label.visible = !!wearer;
    label.text = wearer ? str('armorSelectText1', wearer.getHeroName()) : '';
    return wearer;
  }

  /** Whether a rune has details to look at. */
  protected get hasRuneDetails(): boolean {
    return isAnswered(def.OPEN_RUNIC_DETAIL);
  }

  /** Buttons that lead nowhere are better not there. */
  protected get canTrainArmor(): boolean {
    return !!classByName('hero2.PanelArmorTrain');
  }
}
