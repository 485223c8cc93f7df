/** Where a login goes. */
import { isDebugBuild } from './build.ts';
import { config } from './config.ts';
import { randomPick } from './helpers/random.ts';
import { error } from './log.ts';
import { query } from './query.ts';

export type Gate = readonly [host: string, port: number];

/**
 * A gate of the build, drawn anew for each connection. The page parameters `host` and `port` choose another one, but a
 * link must not send a player's login to a stranger: unless the build is a developers' one, they can only choose among
 * the build's gates and the page's own host.
 */
export function drawGate(): Gate {
  const drawn = randomPick(config.gateList) ?? ['', 0];
  const asked: Gate = [query.host || drawn[0], Number.parseInt(query.port ?? '', 10) || drawn[1]];
  if (isDebugBuild || asked[0] === globalThis.location?.hostname || isListed(asked)) return asked;
  error('Gate refused: ', asked.join(':'));
  return drawn;
}

const isListed = ([host, port]: Gate): boolean => config.gateList.some((gate) => gate[0] === host && gate[1] === port);
