/** @namespace campaign */
import { widget } from '#engine/skins/skinned';
import { tween } from '#engine/tween';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { tapAloud } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';

const ROULETTE = 28;
const [FADES, RESTS] = [200, 500];

/** In the city, as long as the drum stands there. */
export class BtnMainLuckyRoulete extends widget('BtnMainLuckyRoulete') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    tapAloud(this, () => dispatchEvent(def.OPEN_ACTIVITY, ROULETTE));
  }

  onCreate(): void {
    const roulette = kuser.activityMan.getActivity(ROULETTE);
    this.showing = !!roulette;
    if (!roulette) return;
    this.agent.bind(roulette.open, this, 'showing', Boolean);
    this.agent.bind(roulette.up, this.imDot, 'visible', Boolean);
    tween(this.imFree).to({ alpha: 0.5 }, FADES).to({ alpha: 1 }, FADES).wait(RESTS).loop();
  }
}
