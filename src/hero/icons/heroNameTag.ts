/** @namespace hero2 */
import { widget } from '#engine/skins/skinned';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { CountryFlagType, getHeroCountryFlag } from '#ui/pictures/factionImages';
import { getRareImgLabel, RARE_LABEL_TYPE } from '#ui/pictures/heroImages';
import { setItemQualityColor } from '#ui/texts/textStyles';

const LONG_WORDS = 28;
/** The flag of what belongs to nobody. */
const NO_FACTION = 4;

/** How rarity is told: on a small tag, or on a flag after the name. */
export type RarityMode = 'tag' | 'flag' | 'hide';

/** A hero's name with his faction, his rarity and how often he has awakened. */
export class HeroNameTag extends widget('h2HeroNameTag') {
  constructor() {
    super();
    if (pub.isLongLauage) this.lbName.size = LONG_WORDS;
  }

  setHero(cid: number, name: string | null = null, mode: RarityMode = 'tag', awakenLv: number | null = 0): void {
    const [item, unit] = [table.get('item', cid, null), table.get('unit', cid, null)];
    this.imFlag.source = getHeroCountryFlag(unit?.country ?? NO_FACTION, CountryFlagType.ROUND);
    if (!unit) {
      this.lbName.text = str('lbNoUnit');
      return;
    }
    setItemQualityColor(this.lbName, item?.quality ?? 0);
    this.lbName.text = name ?? unit.name ?? '';
    this.imgRare.showing = mode === 'tag' && !!item?.rare;
    this.imgRare.source = getRareImgLabel(item, RARE_LABEL_TYPE.NAME);
    this.imgRareFlag.showing = mode === 'flag' && !!item?.rare;
    this.imgRareFlag.source = getRareImgLabel(item, RARE_LABEL_TYPE.FLAG);
    this.imAwaken.showing = !!awakenLv;
    if (awakenLv) this.imAwaken.source = `YX-JXIcon${String(awakenLv).padStart(2, '0')}_png`;
  }
}
