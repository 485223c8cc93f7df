/** Tells the screens of the floors above which features are open. */
import { checkIsOpen as lockPort, getUnlockTx as textPort } from '#ui/locks';
import { checkIsOpen } from './checkIsOpen.ts';
import { getUnlockTx } from './rules.ts';

lockPort.fill(checkIsOpen);
textPort.fill((key) => getUnlockTx(key));
