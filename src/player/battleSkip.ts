/** What the skip button of battles needs to know of the player, and of the server. */
import { isGranted, privilegeSource, spendSkipItem } from '#ui/plugins/skipRights';
import { network } from '#net/network';
import { route } from '#net/route';
import { getCurrPrivilege, getPrivilegeSource } from './privilege.ts';

isGranted.fill((privilege) => !!getCurrPrivilege().get(privilege));
privilegeSource.fill(getPrivilegeSource);
spendSkipItem.fill((answer) => network.request(route.skipBattle, {}, ({ code }) => answer(code)));
