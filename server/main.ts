/**
 * Starts the local game server: `npx tsx server/main.ts [folder of the built page]`.
 * ACCOUNT_PASSWORDS may hold passwords as JSON, by account name. REALM_DAY: the day of the first realm, whose events run then.
 */
import { startServer } from './start.ts';

const { host, port } = await startServer({
  port: 4001,
  sidePort: 4300,
  page: process.argv[2],
  isLively: true,
  passwords: JSON.parse(process.env.ACCOUNT_PASSWORDS ?? '{}'),
  day: Number(process.env.REALM_DAY) || undefined,
});

console.info(`The game server listens to ws://${host}:${port}, for this machine only.`);
console.info('Any account name logs in: early, midway, rich and loyal have a player, every other one begins afresh.');
