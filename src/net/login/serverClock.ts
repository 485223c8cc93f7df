import { drawGate } from '#framework/gate';
import { setServerTime } from '#framework/time/serverTime';
import type { Reply } from '../reply.ts';
import { route } from '../route.ts';
import { Client, type Payload } from '../wire/client.ts';

/** A gate's answer carries the server's time. */
export function takeServerTime({ serverTime, timeZone }: Payload | Reply): void {
  if (typeof serverTime === 'number' && typeof timeZone === 'number') setServerTime(serverTime, timeZone);
}

/** Asks a gate for it, beside the connection that the player has. Without an answer the clock goes on as it does. */
export function askServerTime(): void {
  const client = new Client();
  const [host, port] = drawGate();
  client.init({ host, port }, (accepted) => {
    if (!accepted) return;
    client.request(route.queryEntry, {}, (reply) => {
      takeServerTime(reply);
      client.disconnect();
    });
  });
}
