/**
 * A package around one hero. The player may see him fight before.
 *
 * @namespace campaign
 */
import { NoopActivity } from '#activity/model/activity';

export class HeroPackage extends NoopActivity {}
