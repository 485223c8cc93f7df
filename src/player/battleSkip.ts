/** What the skip button of battles needs to know of the player, and of the server. */
import { network } from '#net/network';
import { route } from '#net/route';
import { isGranted, privilegeSource, spendSkipItem } from '#ui/plugins/skipRights';
import { getCurrPrivilege, getPrivilegeSource } from './privilege.ts';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.skipBattle': { ask: object; reply: object };
  }
}

isGranted.fill((privilege) => !!getCurrPrivilege().get(privilege));
privilegeSource.fill(getPrivilegeSource);
spendSkipItem.fill((answer) => network.request(route.skipBattle, {}, ({ code }) => answer(code)));
