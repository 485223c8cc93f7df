/**
 * A package around one hero. The player may see him fight before.
 *
 * @namespace campaign
 */
import { Activity } from '#activity/model/activity';

export class HeroPackage extends Activity {
  override onActive(): void {}
  override onShow(): void {}
  override onDisable(): void {}
  override onOpenPanel(): void {}
}
