/** @namespace misc */
import { Group } from '#engine/display/group';

/** Around the label that tells what is left of an event: without an end, all of it is gone. */
export class TimeLeft extends Group {}
