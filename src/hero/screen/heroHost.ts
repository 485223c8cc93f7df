/**
 * Panels whose pages show one hero. There are several: the player's own heroes, somebody else's, one hero alone. A page
 * finds the one it lies in by `getMainView`, and asks it for the hero and for those who stand by him.
 *
 * @namespace hero2
 */
import { kuser } from '#framework/kuser';
import { View } from '#ui/view';
import type { EmbattleSlot } from '../icons/slotIcons.ts';
import type { OtherPlayer } from '../lists/otherPlayer.ts';
import type { HeroData } from '../model/hero.ts';
import { getMyOtherAssist, getMyOtherEmbattle } from '../model/otherHeroData.ts';
import type { EnabledFetters, OtherAssist, OtherEmbattle, Talents } from '../records.ts';

/** The pages of the player's own heroes, in the order of their tabs. */
export enum HeroTab {
  GENARL,
  LEVEL,
  RANK,
  SKILL,
  GEM,
  RUNIC,
  AWAKEN,
}

/** Whose hero a page shows. */
export enum PanelHeroType {
  myHero,
  otherPlayer,
  single,
}

export class HeroHost extends View {
  /** whose heroes these are, when they are not the player's own */
  otherPlayer?: OtherPlayer;
  /** the team that is shown */
  curEmIdx = 0;
  /** its places */
  _heroList: EmbattleSlot[] = [];

  /** Of the player's own heroes it is the record that the mirror holds. */
  get heroData(): HeroData | null {
    return null;
  }

  // Those who stand by him: always the team that fights, also while the other one is shown

  get otherEmbattle(): OtherEmbattle {
    return getMyOtherEmbattle();
  }
  get otherAssist(): OtherAssist {
    return getMyOtherAssist();
  }
  get otherFetter(): EnabledFetters {
    return kuser.remote.fetch('fettEn', {});
  }
  get otherTalent(): Talents {
    return kuser.remote.fetch('talent', {});
  }

  /** Shows the same place again, with `rebuild` also whoever stands in the team now. */
  updateHeroSlot(_rebuild = false, _team?: number): void {}

  /** The team has changed, or another one is to be shown. */
  updateHeroSelect(_team?: number): void {}
}
