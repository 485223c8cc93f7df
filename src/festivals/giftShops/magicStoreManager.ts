/** @namespace campaign */
import { Activity } from '#activity/model/activity';

/** It only runs: the hub has its page. */
export class MagicStoreManager extends Activity {
  override onActive(): void {}
  override onShow(): void {}
  override onDisable(): void {}
  override onOpenPanel(): void {}
}
