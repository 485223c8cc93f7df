/** What the channel's adapter follows of the player's document. */
import { config } from '#framework/config';
import type { RemoteObject } from '#framework/remote';
import type { DataSource, Watcher } from '#framework/values/dataSource';
import { channelSdk } from '#net/channelSdk';

/** By the path, the value without one, and the operation that is told. */
const FOLLOWED = [
  ['level', 0, 'on_level_change'],
  ['mainPowerClient', 0, 'on_power_change'],
  ['stage.stageId', 0, 'on_stage_change'],
  ['vip', 0, 'on_vip_change'],
  ['nvip', 0, 'on_nvip_change'],
  ['title', 0, 'on_title_change'],
  ['counter.today.onlineTime', 0, 'on_onlineTime_change'],
  ['killGeneral', {}, 'on_killGeneral_change'],
  ['stat.rexp', 0, 'on_recharge_change'],
  ['corps.corpId', undefined, 'on_corps_change'],
  ['card.1.endTime', 0, 'on_card1_change'],
  ['card.3.endTime', 0, 'on_card3_change'],
  ['card.11.endTime', 0, 'on_card11_change'],
  ['card.12.endTime', 0, 'on_card12_change'],
  ['card.13.endTime', 0, 'on_card13_change'],
  ['counter.recruitAcer', 0, 'on_damond_recrit_hero'],
  ['aquest.41.0', 0, 'on_claim_100_hero'],
] as const;

type Watch = <T>(source: DataSource<T>, watcher: Watcher<T>) => void;

/** `watch` ends with the session. */
export function registerSDKLinster(remote: RemoteObject, watch: Watch): void {
  // Without the SDK nothing is watched, so the adapter is not touched.
  if (!config.useSdk) return;
  for (const [path, fallback, operation] of FOLLOWED) {
    // The type argument does not describe the values: the fallbacks are numbers, an object and
    // undefined. A player without a corps, for instance, is reported with undefined.
    const source = remote.source<string>(path, fallback);
    // The value is read when the watcher runs, not when it is added. User hands in its own #watch,
    // which asks for a first call at once, so the adapter hears the current values at the login
    // and the changes after it.
    watch(source, () => channelSdk().invoke_inst(operation, source.value));
  }
}
