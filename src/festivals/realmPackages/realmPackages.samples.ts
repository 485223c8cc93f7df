import { runOffer } from '#activity/offers/offerSample';
import { packageIds } from '#content/tables/ids';
import { director } from '#framework/director';
import { PanelZoneLimitPackage } from './panelZoneLimitPackage.ts';
import type { RealmRecord, Sold } from './records.ts';

function open(sold: Sold): void {
  const record: RealmRecord = { count: 128, claim: { 1: 1, 3: 5 }, reward: { 2: { 100: 1 } }, rclaim: { 1: 1 } };
  runOffer(packageIds.realm, record).openPanel();
  const [panel] = director.scene.findViews(PanelZoneLimitPackage);
  panel?.tell(sold);
}

export const realmPackages = () => open({ 1: 95, 2: 152, 3: 301 });
export const realmSoldOut = () => open({ 1: 100, 2: 200, 3: 400 });
