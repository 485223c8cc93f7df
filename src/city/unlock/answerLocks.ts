/** Tells the screens of the floors above which features are open. */
import { checkIsOpen as lockPort } from '#ui/locks';
import { checkIsOpen } from './checkIsOpen.ts';

lockPort.fill(checkIsOpen);
