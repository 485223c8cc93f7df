import { steadyClock } from '#engine/clock';
import { log } from '#framework/log';
import { editionSettings } from '#framework/plat/editionSettings';
import { sendToNative, setNativeListener } from '#framework/plat/native';
import { platform } from '#framework/platform';
import { OneMinute, OneSecond } from '#framework/time/serverTime';
import { ADV_TYPE } from '#ui/device/advertTypes';
import type { Message } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { StorePlatform } from './storePlatform.ts';

declare module '#framework/plat/editionSettings' {
  interface EditionSettings {
    /** identifiers at the advert network; a placement without one has no adverts */
    adverts?: Partial<Record<'ios' | 'android', Partial<Record<keyof typeof ADV_TYPE, string>>>>;
  }
}

type AdvertDone = (answer: Message) => unknown;

/** For so long an advert can be shown after it has come. */
const FRESH = 45 * OneMinute;
/** In place of that moment: the advert has been used up. */
const SHOWN = -1;
/** The network wants to show another one. */
const AGAIN = -100;

/** One after the other, a minute each, as an advert takes a while to come. */
const AHEAD = [
  ...[ADV_TYPE.recruit_hero, ADV_TYPE.recruit_equip, ADV_TYPE.shop, ADV_TYPE.levelShop, ADV_TYPE.seven],
  ...[ADV_TYPE.chapel, ADV_TYPE.chapel, ADV_TYPE.adventure, ADV_TYPE.gladior, ADV_TYPE.levelShop, ADV_TYPE.wintreasure],
];
const FIRST_AHEAD = 30 * OneSecond;

/** The player may watch these again soon. */
const RECRUITING = [ADV_TYPE.recruit_hero, ADV_TYPE.recruit_equip];
const RECRUIT_PAUSE = 25 * OneMinute;

/** How many are looked at to find one that has run out. */
const MOST_LOOKED_AT = 4;

/** An edition whose shell shows adverts that are rewarded when they are watched to the end. */
export abstract class AdvertPlatform extends StorePlatform {
  /** identifiers by placement */
  readonly advDict: Partial<Record<number, string>> = {};
  /** by placement: until when the advert that has come is fresh, by the device's clock */
  private readonly _advDict: Partial<Record<number, number>> = {};
  /** by placement: who waits for the advert */
  private readonly _advCallBack: Partial<Record<number, AdvertDone>> = {};
  private _flagInitAdv = false;

  constructor() {
    super();
    const ids = editionSettings().adverts?.[platform.platName as 'ios' | 'android'] ?? {};
    for (const [placement, id] of Object.entries(ids)) {
      if (id) this.advDict[ADV_TYPE[placement as keyof typeof ADV_TYPE]] = id;
    }
    setNativeListener('sdkLoadWatchAdv', (answer) => this.onAdvLoad(answer));
  }

  initAdvLoad(): void {
    if (this._flagInitAdv) return;
    this._flagInitAdv = true;
    for (const [i, placement] of AHEAD.entries()) this.loadLater(placement, FIRST_AHEAD + i * OneMinute);
  }

  private loadLater(placement: ADV_TYPE, delay: number): void {
    steadyClock.setTimeout(() => this.loadAdvVideo(placement), null, delay);
  }

  /** `force`: 1 replaces the one that the shell may have. Only the last who waits for a placement hears of its advert. */
  loadAdvVideo(placement: ADV_TYPE, force: 0 | 1 = 0, done?: AdvertDone): void {
    const before = this._advCallBack[placement];
    this._advCallBack[placement] = done;
    before?.({ code: KexCode.FAIL });
    const id = this.advDict[placement];
    if (id) sendToNative('sdkLoadWatchAdv', { id, force });
    else this.answer(placement, { code: KexCode.FAIL });
  }

  onAdvLoad(answer: Message): void {
    const [found] = Object.entries(this.advDict).find(([, id]) => id === answer.aduitID) ?? [];
    if (!found) return;
    const placement = Number(found);
    if (answer.code === KexCode.OK) this._advDict[placement] = Date.now() + FRESH;
    this.answer(placement, answer);
  }

  private answer(placement: ADV_TYPE, answer: Message): void {
    const done = this._advCallBack[placement];
    delete this._advCallBack[placement];
    done?.(answer);
  }

  /** `done` hears 0 when the advert was watched to the end, and nothing when none has come. */
  watchAdvVideo(placement: ADV_TYPE, done: AdvertDone): void {
    if ((this._advDict[placement] ?? SHOWN) <= Date.now()) {
      this.loadAndWatch(placement, 0, done);
      return;
    }
    sendToNative('sdkWatchAdv', { id: this.advDict[placement] }, (answer) => {
      done(answer);
      if (answer.code === AGAIN) this.loadAndWatch(placement, 1, done);
      else if (answer.code === KexCode.OK && RECRUITING.includes(placement)) this.loadLater(placement, RECRUIT_PAUSE);
    });
    this._advDict[placement] = SHOWN;
  }

  private loadAndWatch(placement: ADV_TYPE, force: 0 | 1, done: AdvertDone): void {
    this.loadAdvVideo(placement, force, ({ code }) => {
      if (code === KexCode.OK) this.watchAdvVideo(placement, done);
      else log('广告加载失败');
    });
  }

  /** Replaces one that has run out. */
  updateAdv(): void {
    const known = Object.entries(this._advDict).slice(0, MOST_LOOKED_AT);
    const old = known.find(([, until = SHOWN]) => until !== SHOWN && until <= Date.now());
    if (old) this.loadAdvVideo(Number(old[0]), 1);
  }
}
