/** Who has logged in through a publisher: the game server hears of a session, and asks here whose it is. */
import { randomUUID } from 'node:crypto';
import { type Account, stateOf, type World } from '../world.ts';

export interface Session {
  account: Account;
  /** of the client; nobody has to tell it */
  edition?: string;
}

const sessionsOf = stateOf('sessions', (_world: World) => new Map<string, Session>());

/** When he was born, once he has proven it. */
export const identityOf = stateOf('identity', (_account: Account) => ({ born: undefined as number | undefined }));

export function openSession(world: World, name: string, edition?: string): string {
  const id = randomUUID();
  sessionsOf(world).set(id, { account: world.account(name), edition });
  return id;
}

export const sessionOf = (world: World, id: unknown): Session | undefined => sessionsOf(world).get(String(id));

const YEAR = 365.2425 * 24 * 3600 * 1000;
const UNPROVEN = -1;

export function ageOf(world: World, account: Account): number {
  const { born } = identityOf(account);
  return born === undefined ? UNPROVEN : Math.floor((world.now() - born) / YEAR);
}
