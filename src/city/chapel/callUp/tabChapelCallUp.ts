/** @namespace interior */
import { classByName, createByName } from '#engine/registry';
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { str, str_t } from '#framework/strings';
import { time2minute2 } from '#framework/time/dates';
import { duration2hhmmss } from '#framework/time/durations';
import { OneSecond } from '#framework/time/serverTime';
import { network } from '#net/network';
import { route } from '#net/route';
import { findAncestor } from '#ui/placing';
import { PanelRule } from '#ui/rules/panelRule';
import type { TabViewBase } from '#ui/tabs/tabViewBase';
import { tap } from '#ui/tap';
import { View } from '#ui/view';
import { ViewAgent } from '#ui/viewAgent';
import type { PoachEntry } from '../interiorManger.ts';
import { Parade } from './parade.ts';

const LOG = 'interior.PanelCaptureLog';

/** The chapel's page of captives, who may be asked to stay. */
export class TabChapelCallUp extends widget('TabChapelCallUp') implements TabViewBase {
  private readonly agent = new ViewAgent(this);
  /**
   * Field initialisers run right after super(), so gpModel has to be there by then.
   */
  private readonly parade = new Parade(this.gpModel);

  constructor() {
    super();
    // The log panel is known by its name alone and not imported; where no such class is
    // registered, its button stays hidden.
    this.bnLog.visible = !!classByName(LOG);
    tap(this.bnRule, () => director.scene.push(new PanelRule('HelpCapture')));
    tap(this.bnLog, () => director.scene.push(createByName<View>(LOG)));
  }

  getMainView(): View | null {
    return findAncestor(this, View);
  }

  onCreate(): void {
    const { agent } = this;
    const { upPrestige, upMaxCount, upSd } = kuser.interiorManger;
    str_t(this.lbTips, 'lbChapelCallTips');
    // A new office changes no captive, but the rows compare it with titleLv to choose between
    // button and lock, so the same list is set again.
    agent.bindWithFunc(kuser.remote.source('title', 1), () => this.showHeroes(upSd.value), false);
    agent.bindWithFunc(upSd, (heroes) => this.showHeroes(heroes));
    agent.bindWithFunc(upPrestige.dsCounter, () => this.showCount(), false);
    agent.bindWithFunc(upMaxCount, () => this.showCount());
    agent.bindTimerCountDown(upPrestige.dsTimer, (seconds) => {
      this.lbCd.text = str('lbCapTureCdTime', duration2hhmmss(Math.max(seconds, 0) * OneSecond));
    });
    this.setLog();
  }

  /**
   * The parade keeps itself going, each step calling the next, and would outlast the page if it
   * were not cleared here.
   */
  onDestroy(): void {
    this.parade.clear();
  }

  private showHeroes(heroes: readonly PoachEntry[]): void {
    if (!heroes.length) {
      this.scContent.stop();
      this.scContent.scrollV = 0;
    }
    this.imCamp.visible = !heroes.length;
    // The copy gives the list a new array even when an entry was changed in place, as after a
    // refusal. A single null makes one row, which shows the empty camp.
    this.lsContent.data = heroes.length ? [...heroes] : [null];
    // Only the cids are handed over, so a refusal, which changes cdTime alone, does not disturb
    // the walk.
    this.parade.show(heroes.map(({ cid }) => cid));
  }

  private showCount(): void {
    const { upPrestige, upMaxCount } = kuser.interiorManger;
    const count = upPrestige.dsCounter.value;
    this.lbCount.text = `${count}/${upMaxCount.value}`;
    // The countdown shows only below the maximum: at 150/200 it is there, at 200/200 or above it
    // is gone.
    this.lbCd.visible = upMaxCount.value > count;
  }

  /** Whom somebody has won over last. */
  setLog(): void {
    // Emptied first, so that the line stays blank when the request fails or nobody was won over.
    this.lbLog.text = '';
    network.request(route.queryHistoryPoach, {}, ({ code, historyPoachInfo = {} }) => {
      const times = Object.keys(historyPoachInfo).map(Number);
      if (code || !times.length) return;
      // The entries are keyed by their time, so the greatest key is the latest capture: of 100 and
      // 250 it is 250, which then finds its entry again.
      const newest = Math.max(...times);
      const { nickName, cid } = historyPoachInfo[newest];
      str_t(this.lbLog, 'captureLog2', time2minute2(newest), nickName, cid);
    });
  }
}
