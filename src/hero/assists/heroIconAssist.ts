/**
 * A place of the assists: somebody and what he lends, free, or waiting for a level.
 *
 * @namespace embattle
 */
import { widget } from '#engine/skins/skinned';
import { toPercent } from '#framework/helpers/numbers';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import type { HeroRecord } from '#items/records';
import { Redot } from '#ui/plugins/redot';
import { ViewAgent } from '#ui/viewAgent';
import { getHeroAssistPro } from '../properties/assistProps.ts';
import type { AssistHero } from '../records.ts';

const DOT_TOP = 15;

export class HeroIconAssist extends widget('HeroIconAssist') {
  isOtherPlayer = false;
  private readonly agent = new ViewAgent(this);
  private readonly dot = new Redot(DOT_TOP);

  constructor() {
    super();
    this.dot.install(this);
  }

  /** A hero, or the id of one in the bag. */
  setData(
    hero: AssistHero | string | null | undefined,
    unlockLevel: number,
    playerLevel = kuser.remote.fetch('level', 1),
  ): void {
    const held = typeof hero === 'string' ? kuser.inventory.getItem<HeroRecord>(hero) : hero;
    const isLocked = !held && unlockLevel > playerLevel;
    this.hi.visible = !!held;
    this.gpPro.visible = false;
    this.gpLock.visible = isLocked;
    this.gpAdd.visible = !held && !isLocked;
    if (held) this.showHero(held);
    if (isLocked) this.lbLock.text = str('lbUnlockLv', unlockLevel);
    this.follow();
  }

  private showHero(hero: AssistHero): void {
    this.hi.setHeroData(hero);
    const { rate } = getHeroAssistPro(hero.cid, hero.star);
    this.gpPro.visible = rate > 0;
    this.lbAdd.text = `+${toPercent(rate)}`;
  }

  /** Somebody could be called to a free place. */
  private follow(): void {
    this.agent.clearBind();
    this.dot.value = 0;
    if (this.isOtherPlayer || !this.gpAdd.visible) return;
    this.agent.present(() => this.agent.bind(kuser.embattle.upAssist, this.dot, 'value'));
  }
}
