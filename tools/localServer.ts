/** A game server for the page that this process is about to serve. */
import { mkdirSync, writeFileSync } from 'node:fs';
import type { Config } from '#framework/config';
import { type GameServer, type ServerOptions, startServer } from '#server/start';
import { sampleEditions } from './sampleEditions.ts';

/** Starts it, and has Vite's configuration tell the page where it is. Each command has a settings file of its own. */
export async function startLocalServer(command: string, options?: ServerOptions): Promise<GameServer> {
  const server = await startServer(options);
  const { host, port } = server;
  const settings: Partial<Config> = {
    debug: true,
    realPay: true, // publishers' editions ask the one that is played here
    editions: sampleEditions,
    gateList: [[host, port]],
    queryUser: `http://${host}:${port}/userinfo`,
  };
  mkdirSync('build', { recursive: true });
  writeFileSync(`build/${command}.json`, JSON.stringify(settings));
  process.env.SETTINGS ??= `build/${command}.json`;
  return server;
}
