/** `npm start`: the page from its sources and a game server, in one process. What is saved shows in the open page. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { createServer } from 'vite';
import { readyAccounts } from '../server/accounts/ready.ts';
import { startServer } from '../server/start.ts';
import type { Config } from '../src/framework/config.ts';

/** Where the page finds the server. Vite's configuration reads it. */
const SETTINGS = 'build/start.json';

/** What the page fetches from its own address, and the server has. */
const SERVED = ['/config.json', '/serverConfig.json'];

const { host, port } = await startServer({ passwords: JSON.parse(process.env.ACCOUNT_PASSWORDS ?? '{}') });
const target = `http://${host}:${port}`;
const settings: Partial<Config> = { gateList: [[host, port]], queryUser: `${target}/userinfo` };
mkdirSync('build', { recursive: true });
writeFileSync(SETTINGS, JSON.stringify({ debug: true, ...settings }));
process.env.SETTINGS ??= SETTINGS;

const page = await createServer({
  clearScreen: false,
  server: { host, proxy: Object.fromEntries(SERVED.map((path) => [path, target])) },
});
await page.listen();

const accounts = Object.entries(readyAccounts(Date.now())).map(
  ([name, { document }]) => `${name} (level ${document.level})`,
);
console.info(`
  Page      ${page.resolvedUrls?.local[0]}
  Accounts  ${accounts.join(', ')}; any other name begins afresh
  Server    ${target}, for this machine only
`);
