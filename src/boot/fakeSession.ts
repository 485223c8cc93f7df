/** For tests in Node: a login to a local server, on the same road as in the game. */
import { expect, vi } from 'vitest';
import { clock } from '#engine/clock';
import { config } from '#framework/config';
import { clearEventListener } from '#framework/events';
import { setQuery } from '#framework/query';
import { firstView } from '#framework/screens';
import { localTimeZone, setServerTime } from '#framework/time/serverTime';
import { getLoginAgent, resetLoginAgent } from '#net/loginAgent';
import { network } from '#net/network';
import type { Reply } from '#net/reply';
import { getUser, renewUser } from '#player/getUser';
import type { LoginInit } from '#player/model/user';
import { type GameServer, type ServerOptions, startServer } from '#server/start';
import '#server/testing';

const { gateList, queryUser } = config;

/** From now on time stands still, but for `eventually`. */
export async function openRealm(options?: ServerOptions): Promise<GameServer> {
  vi.useFakeTimers({ toFake: ['performance'] });
  renewUser(); // another file may have left one of its own
  const server = await startServer(options);
  config.gateList = [[server.host, server.port]];
  config.queryUser = `http://${server.host}:${server.port}/userinfo`;
  firstView.fill(() => ({}) as never);
  return server;
}

export async function closeRealm(server: GameServer): Promise<void> {
  clearEventListener();
  getUser().destroy();
  renewUser();
  resetLoginAgent();
  network.reset();
  await server.close();
  Object.assign(config, { gateList, queryUser });
  firstView.fill();
  setQuery({});
  clock.reset();
  vi.useRealTimers();
  setServerTime(Date.now(), localTimeZone);
}

/** Lets time pass until it is so. */
export async function eventually(holds: () => unknown): Promise<void> {
  for (let i = 0; i < 5000 && !holds(); i++) {
    vi.advanceTimersByTime(10);
    clock.advance();
    await new Promise((resolve) => setTimeout(resolve, 1));
  }
  expect(holds()).toBeTruthy();
}

/** What the model is made of, once everything is loaded. */
export async function enterRealm(user: string): Promise<LoginInit> {
  setQuery({ user });
  const agent = getLoginAgent();
  let reply: Reply | undefined;
  agent.connect(() => {
    agent.login('1', (answer) => {
      reply = answer;
    });
  });
  await eventually(() => reply);
  return reply?.init as LoginInit;
}
