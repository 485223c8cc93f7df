/** @namespace campaign */
import { Activity } from '#activity/model/activity';

/** It only runs. */
export class MultiplesRecharge extends Activity {
  override onActive(): void {}
  override onShow(): void {}
  override onDisable(): void {}
  override onOpenPanel(): void {}
}
