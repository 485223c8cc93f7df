import { requestOnce } from '#net/requestOnce';
import { route } from '#net/route';
import { tryWatchAdvVideo } from '#ui/device/adverts';
import type { ADV_TYPE } from '#ui/device/advertTypes';
import { goodsIn } from '../goods.ts';
import type { GoodsEntry } from '../shops.ts';

/** Other goods may come while the advert runs: it is for this one, wherever it lies by then. */
export function watchForGood(placement: ADV_TYPE, sid: string, { group, id }: Pick<GoodsEntry, 'group' | 'id'>): void {
  tryWatchAdvVideo(placement, ({ code }) => {
    const index = goodsIn(sid).findIndex((entry) => entry.group === group && entry.id === id);
    if (!code && index >= 0) requestOnce(route.watchAdv, { type: 'shop', args: { sid, index, count: 1 } });
  });
}
