/** Page parameters by which developers have the server fight a battle as soon as they are in the game. */
import { port } from '#engine/port';
import { toPercent } from '#framework/helpers/numbers';
import { warn } from '#framework/log';
import { query } from '#framework/query';
import { network } from '#net/network';
import { route } from '#net/route';
import { alert } from '#ui/messages/alert';
import { toastRaw } from '#ui/messages/toast';

/** Players by their ids, and the formation that they bring. */
interface Party {
  team: { uids: string[] };
  emb: string;
}

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.toBattle': { ask: { attack: number[]; defend: number[] }; reply: { data?: unknown } };
    'game.handler.testTeam': { ask: { att: Party; def: Party }; reply: { data?: unknown } };
    'game.handler.simu': {
      ask: { attId: number; defId: number; times: number; tp?: string };
      /** servers name the record of a single fight either way */
      reply: { battle?: unknown; data?: unknown; win?: number };
    };
  }
}

const missing = () => warn('This build has no battles');

/** What battles bring. */
export const battleTools = {
  /** of the server's record */
  decode: port((record: unknown): unknown => record),
  replay: port((_record: unknown): void => missing()),
  /** of one or two players a side, each side by their ids */
  replayTeams: port((_record: unknown, _attackers: readonly string[], _defenders: readonly string[]): void =>
    missing(),
  ),
  previewSkill: port((): void => missing()),
};

interface Replays {
  toTestBattle(record: unknown): void;
  toTest10V10Battle(record: unknown, attackers: readonly string[], defenders: readonly string[]): void;
}

const MESSAGE = 1;

const listsOf = (text: string): string[][] => text.split('-').map((list) => list.split(','));

/** True when the player is not to go on to the city. */
export function askDeveloperQueries(scene: Replays): boolean {
  const { bt, bt10V10, vs } = query;
  if (bt) {
    const [attack, defend] = listsOf(bt).map((ids) => ids.map(Number));
    network.request(route.toBattle, { attack, defend }, ({ data }) => scene.toTestBattle(data));
    return false;
  }
  if (bt10V10) {
    const sides = listsOf(bt10V10);
    const [att, def] = sides.map((uids) => ({ team: { uids }, emb: 'main_1' }));
    network.request(route.testTeam, { att, def }, ({ data }) => {
      scene.toTest10V10Battle(battleTools.decode(data), sides[0], sides[1]);
    });
  } else if (vs) simulate(vs, scene);
  return !!(bt10V10 || vs);
}

function simulate(wish: string, scene: Replays): void {
  const [attId, defId, times, tp] = wish.split(',');
  toastRaw('战斗请求已经发出, 请等待结果');
  const fight = { attId: Number(attId), defId: Number(defId), times: Number(times), tp };
  network.request(route.testBattle, fight, ({ battle, win }) => {
    if (battle) scene.toTestBattle(battleTools.decode(battle));
    else alert(null, null, MESSAGE, `胜率=${toPercent(Number(win))}`);
  });
}
