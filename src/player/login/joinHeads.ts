/** Gives the heads on the screens what is known of their players and realms. */
import { fetchUserBasic } from '#ui/heads/widgetUserHead';
import { serverNameShort } from '#ui/rows/players';
import { dbUserBasic } from '../records/playerRecords.ts';
import { queryServerNameShort } from './realmNames.ts';

serverNameShort.fill((zoneId) => queryServerNameShort(zoneId ?? ''));

fetchUserBasic.fill((userId, maxAgeSec, done) => {
  dbUserBasic.request([userId], maxAgeSec, () => done(dbUserBasic.get(userId)));
});
