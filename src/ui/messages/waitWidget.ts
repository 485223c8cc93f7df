/**
 * Turns while the network is slow, and offers to reconnect when it stays so.
 *
 * @namespace kui
 */
import { clock } from '#engine/clock';
import { port } from '#engine/port';
import { widget } from '#engine/skins/skinned';
import { director } from '#framework/director';
import * as ports from '#framework/director/ports';
import { addEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { i18n } from '#framework/i18n';
import { OneSecond } from '#framework/time/serverTime';
import { alertRaw } from './alert.ts';

/** The connection, as far as waiting goes. */
export const session = {
  hasLoggedIn: port((): boolean => false),
  /** somebody still waits for the server */
  isAwaited: port((): boolean => true),
  reconnect: port((answered: () => void): void => answered()),
};

const PATIENCE = 10;

/** @namespace global */
export class WidgetLoad extends widget('WidgetLoad') {
  private elapsed = 0;
  private alerted = false;

  constructor() {
    super();
    this.horizontalCenter = 0;
    this.verticalCenter = 0;
    this.setSize(director.width, director.height);
    this.touchEnabled = true; // nobody taps on while an answer is awaited
  }

  protected override enterStage(): void {
    this.elapsed = 0;
    this.alerted = false;
    this.lbProgress.text = '1%';
  }

  onUpdate(): void {
    this.imgSpin.angle += 100 * director.tickSec;
    this.elapsed += director.tickSec / clock.speed; // a fight may run faster, the server doesn't
    this.lbProgress.text = `${Math.ceil(99 * (1 - 1 / (this.elapsed + 1)))}%`;
    if (this.elapsed > PATIENCE && !this.alerted && session.hasLoggedIn()) this.offerReconnection();
  }

  private offerReconnection(): void {
    this.alerted = true;
    director.showLoad(false);
    const reconnect = () => {
      director.showLoad(true);
      session.reconnect(() => director.showLoad(false));
    };
    const { LABEL_OK: LBYES, NET_TIMEOUT_DESC: TEXT, NET_TIMEOUT_TITLE: TITLE } = i18n;
    const offer = alertRaw(reconnect, null, { id: 23, TYPE: 2, TITLE, TEXT, LBYES });
    if (!offer) return;
    // the connection may come back by itself, or the answer after all
    addEventListener(evtd.RECONN_SUCCESS, offer.close, offer);
    offer.setInterval(() => session.isAwaited() || offer.close(), null, OneSecond);
  }
}

let shown: WidgetLoad | undefined;

/** The one widget of the run. */
export function getWgLoad(): WidgetLoad {
  shown ??= new WidgetLoad();
  return shown;
}

ports.getWgLoad.fill(getWgLoad);
