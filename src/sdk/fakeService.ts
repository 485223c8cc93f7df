/** The account service for tests: it keeps what it is asked, and answers by path. */
import { vi } from 'vitest';
import type { Message } from './adapter.ts';

export class FakeService {
  readonly asked: [path: string, body: Message][] = [];
  /** By the path after "/sdk/", or the whole one of the report host. What is not named answers code 0. */
  answers: Record<string, Message | undefined> = { 'login/': { code: 0, session: 'session' } };
  isAway = false;

  constructor() {
    vi.stubGlobal('fetch', async (address: string, { body }: { body: string }) => {
      const path = new URL(address).pathname.replace('/sdk/', '');
      this.asked.push([path, JSON.parse(body)]);
      if (this.isAway) throw new Error('no line');
      return new Response(JSON.stringify(this.answers[path] ?? { code: 0 }));
    });
  }

  /** What it was asked under a path. */
  heard(path: string): Message[] {
    return this.asked.flatMap(([asked, body]) => (asked === path ? [body] : []));
  }
}
