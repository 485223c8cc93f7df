/** @namespace campaign */
import { NoopActivity } from '#activity/model/activity';

/** It only runs. */
export class MultiplesRecharge extends NoopActivity {}
