/**
 * Requests and replies in the log. Its lines leave the device with every crash report, so what could be used in the
 * player's name is taken out first; tokens and passwords never pass the log itself.
 */
import { config } from '#framework/config';
import { deepCopy } from '#framework/helpers/records';
import { log, logGroup, logGroupEnd } from '#framework/log';
import { route as routes } from '../route.ts';

const HIDDEN = '***';

/** What a channel tells of its player, and the device's address. */
const PRIVATE_FIELDS = ['cinfo', 'mac'];

/** Whoever reads a gift code can use it. */
const PRIVATE_ROUTES: readonly string[] = [routes.claimCoupon, routes.claimCoupon2];

export function logRequest(title: string, route: string, payload: object): void {
  logGroup(title);
  log(route, snapshot(shownPayload(route, payload)));
  logGroupEnd();
}

export function logReply(title: string, reply: unknown): void {
  logGroup(title);
  log(snapshot(reply));
  logGroupEnd();
}

export function logHttp(title: string, ...parts: unknown[]): void {
  logGroup(title);
  for (let i = 0; i < parts.length; i += 2) log(parts[i], parts[i + 1]);
  logGroupEnd();
}

function shownPayload(route: string, payload: object): unknown {
  if (PRIVATE_ROUTES.includes(route)) return HIDDEN;
  const fields = Object.entries(payload);
  return Object.fromEntries(fields.map(([name, value]) => [name, PRIVATE_FIELDS.includes(name) ? HIDDEN : value]));
}

/** The developers' console shows a record as it is when they look, not as it was. */
function snapshot(value: unknown): unknown {
  return config.debug ? deepCopy(value) : value;
}
