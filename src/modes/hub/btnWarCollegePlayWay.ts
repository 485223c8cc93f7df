/** @namespace warCollege */
import { widget } from '#engine/skins/skinned';
import { kuser } from '#framework/kuser';
import { str } from '#framework/strings';
import { OneSecond } from '#framework/time/serverTime';
import { checkIsOpen, getUnlockTx } from '#ui/locks';
import { tapAloud } from '#ui/tap';
import { ViewAgent } from '#ui/viewAgent';
import { enterAct, timeOf } from './actDoor.ts';
import { actOf, BATTLEFIELD, TOURNAMENT_GEM, TOURNAMENT_RUNE } from './acts.ts';

type Kind = typeof TOURNAMENT_GEM | typeof TOURNAMENT_RUNE | typeof BATTLEFIELD;

/** The state of the skin, and the dot. */
const looks: Readonly<Record<Kind, [state: string, dot: string]>> = {
  [TOURNAMENT_GEM]: ['gem', TOURNAMENT_GEM],
  [TOURNAMENT_RUNE]: ['rune', TOURNAMENT_RUNE],
  [BATTLEFIELD]: ['war', 'battleField'],
};

/** The standard of a contest, with the time until it begins or ends. */
export class BtnWarCollegePlayWay extends widget('BtnWarCollegePlayWay') {
  private readonly agent = new ViewAgent(this);

  /**
   * The kind serves twice in the tap: as the type that finds the act and as the key that tells
   * whether the feature is open.
   */
  setData(kind: Kind): void {
    const [state, dot] = looks[kind];
    this.currentState = state;
    tapAloud(this.bnEntry, () => enterAct(kind, kind));
    this.agent.present(() => this.follow(kind, dot));
  }

  private follow(kind: Kind, dot: string): void {
    const { agent, imDot, gpLock, lbLock } = this;
    // Read once for each run of this method: the lock is not watched while the standard is shown.
    const isOpen = checkIsOpen(kind);
    gpLock.visible = !isOpen;
    // An empty text falls through to the general words too.
    lbLock.text = getUnlockTx(kind) || str('lbFunNotOpen');
    imDot.visible = false;
    if (!isOpen) {
      this.lbTime.text = '';
      return;
    }
    // A dot may have no source; then it stays hidden, as set above.
    const news = kuser.redot[dot];
    if (news) {
      agent.bindWithFunc(news, (value) => {
        imDot.visible = !!value;
      });
    }
    // The act is looked up at each tick, so one that comes or goes meanwhile changes the text
    // within a second, as does the turn from beginning to ending.
    const countDown = () => {
      const act = actOf(kind);
      this.lbTime.text = act ? timeOf(act).join('\n') : '';
    };
    agent.setInterval(countDown, this, OneSecond);
    // The first tick is a second away; this fills the label until then.
    countDown();
  }
}
