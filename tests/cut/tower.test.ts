/*
 * Hands `cutAtEachMessage` one named way: an event, then two taps ending in the sweep.
 */
import { cutAtEachMessage } from './cutAtEachMessage.ts';

cutAtEachMessage({
  'a sweep of the tower': [
    { event: 'openKillGeneral' },
    '~/killGeneral.PanelKillGeneral/lsKillGeneral/0/bnEntry',
    '~/killGeneral.PanelKillGeneralInfo/bnSweep',
  ],
});
