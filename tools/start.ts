/** `npm start`: the page from its sources and a game server, in one process. What is saved shows in the open page. */
import { setTimeout as sleep } from 'node:timers/promises';
import { createServer } from 'vite';
import { readyAccounts } from '../server/accounts/ready.ts';
import { contentReady } from './content-plugin.ts';
import { followRules } from './followRules.ts';
import { startLocalServer } from './localServer.ts';
import { followSources } from './sourceList.ts';

/** What the page fetches from its own address, and the server has. */
const SERVED = [
  '/config.json',
  '/config2.json',
  '/serverConfig.json',
  '/sdk/',
  '/trap',
  '/getNotice',
  '/share/',
  '/box/',
];

const passwords = JSON.parse(process.env.ACCOUNT_PASSWORDS ?? '{}');
const day = Number(process.env.REALM_DAY) || undefined;
const server = await startLocalServer('start', { passwords, day, isLively: true });
const { host, port } = server;
const target = `http://${host}:${port}`;

followSources('src');
const page = await createServer({
  clearScreen: false,
  experimental: { bundledDev: true }, // the browser would ask for each of many hundred files
  server: { host, proxy: Object.fromEntries(SERVED.map((path) => [path, target])) },
});
// a page that is still open from yesterday asks for everything as soon as somebody listens
await contentReady(page);
await page.listen();
followRules(server, page.config);
while (!page.environments.client.bundledDev?.hasBuildOutput) await sleep(50);

const accounts = Object.entries(readyAccounts(Date.now())).map(
  ([name, { document }]) => `${name} (level ${document.level})`,
);
console.info(`
  Page      ${page.resolvedUrls?.local[0]}
  Accounts  ${accounts.join(', ')}; any other name begins afresh
  Server    ${target}, for this machine only
`);
