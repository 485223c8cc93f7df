/*
 * Shows the panel that sells for things with a made-up record, once with stock left and once with
 * higher counts. The counts are handed to tell shortly after the panel enters the stage, in place
 * of a server's answer.
 */
import { runOffer } from '#activity/offers/offerSample';
import { packageIds } from '#content/tables/ids';
import { type PanelZoneLimitPackage, PanelZoneLimitPackage2 } from './panelZoneLimitPackage.ts';
import type { RealmRecord, Sold } from './records.ts';
import type { ZoneLimitPackage } from './zoneLimitPackage.ts';

function open(sold: Sold): PanelZoneLimitPackage {
  // Mixes claimed and unclaimed milestones, so that flags in different states can be seen.
  const record: RealmRecord = { count: 128, claim: { 1: 1, 3: 5 }, reward: { 2: { 100: 1 } }, rclaim: { 1: 1 } };
  const panel = new PanelZoneLimitPackage2(runOffer<ZoneLimitPackage>(packageIds.realm, record));
  panel.once('enterStage', () => panel.setTimeout(() => panel.tell(sold), null, 1));
  return panel;
}

export const realmPackages = () => open({ 1: 95, 2: 152, 3: 301 });
export const realmSoldOut = () => open({ 1: 100, 2: 200, 3: 400 });

for (const sample of [realmPackages, realmSoldOut]) Object.assign(sample, { seenAfter: 1500 });
