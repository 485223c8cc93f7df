/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';

/** It only runs: the hub has its page. */
export class MagicStoreManager extends NoopActivity {}
