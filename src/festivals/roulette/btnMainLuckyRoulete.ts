/** @namespace campaign */
import { widget } from '#engine/skins/skinned';
import { tween } from '#engine/tween';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { kuser } from '#framework/kuser';
import { tapAloud } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { ROULETTE_FREE_ITEM, ROULETTE_TYPE } from './records.ts';
import { RouletteManage } from './rouletteManage.ts';

const ROULETTE = 28;
const [FADES, RESTS] = [200, 500];

/** In the city, as long as the drum stands there. A word on it blinks while a beat is free. */
export class BtnMainLuckyRoulete extends widget('BtnMainLuckyRoulete') {
  private readonly agent = new ViewAgent(this);

  constructor() {
    super();
    tapAloud(this, () => dispatchEvent(def.OPEN_ACTIVITY, ROULETTE));
  }

  onCreate(): void {
    const { agent, imFree } = this;
    const roulette = kuser.activityMan.getActivity(ROULETTE);
    // Without a roulette of this class the button stays hidden and nothing is bound. The check
    // also lets the lines below use the fields of RouletteManage.
    const isThere = roulette instanceof RouletteManage;
    this.showing = isThere;
    if (!isThere) return;
    agent.bind(roulette.open, this, 'showing', Boolean);
    agent.bind(roulette.up, this.imDot, 'visible', Boolean);
    // `hasFree` rests on two things that change apart, the count of free beats and the free item
    // in the bag, so each of them calls this.
    const showFree = () => {
      imFree.visible = roulette.hasFree;
    };
    agent.bindWithFunc(roulette.dsCount1, showFree);
    agent.bindWithFunc(kuser.inventory.getItemClass(ROULETTE_FREE_ITEM[ROULETTE_TYPE.SENIOR]).cntSrc, showFree);
    // One blink takes 900 ms: 200 down to half, 200 back, 500 at rest. It loops even while the
    // word is hidden, since `showFree` changes only `visible`.
    tween(imFree).to({ alpha: 0.5 }, FADES).to({ alpha: 1 }, FADES).wait(RESTS).loop();
  }
}
