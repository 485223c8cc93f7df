/** The chapel's captives: who waits there, and who lets himself be won over. */
import { code } from '#framework/code';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair } from '#server/bag';
import { captivesOf } from '#server/captives';
import { whole } from '#server/checks';
import { did } from '#server/deeds';
import { type History, writeDown } from '#server/history';
import { privilegesOf } from '#server/privileges';
import { spendPoints } from '#server/recovery';
import { stateOf, type World } from '#server/world';

/**
 * The key that stands for the first captive; the others go by the time they leave.
 */
const FIRST = -1;
/** When he is asked for the second time, the first one of all agrees. */
const SURE = 2;

const wonOver = stateOf('wonOver', (_world: World): History<{ nickName: string; cid: number }> => ({}));

/** The first captive, as long as he waits. */
const firstOf = ({ firstNPoach: first }: PlayerDocument) => (first && first.times < SURE ? first : undefined);

export default {
  [route.queryPoachHero]: answer({}, ({ player, world }) => ({
    poachHeroInfo: Object.fromEntries([...captivesOf(player, world.now())].map(([leaves, cid]) => [leaves, { cid }])),
  })),

  [route.poachHero]: answer({ key: whole, onekey: whole }, ({ payload, player, document, world }) => {
    const { key, onekey } = payload;
    const now = world.now();
    const captives = captivesOf(player, now);
    // Once the first one is won this is undefined, and the map has nobody under -1 either, so
    // asking again fails below.
    const first = key === FIRST ? firstOf(document) : undefined;
    const cid = first?.cid ?? captives.get(key);
    const terms = cid === undefined ? null : table.get('poachHero', cid, null);
    // Whatever can be refused is refused before the loop, where points are spent.
    if (!cid || !terms || document.title < terms.titleLv) return { code: code.FAIL };
    if (onekey && !privilegesOf(document, now)<boolean>('CaptureOneClick')) return { code: code.FAIL };

    const [[item, count]] = terms.cost;
    let hasCome = false;
    // Without `onekey` the body runs once; with it, until he agrees or the points run out.
    for (let asked = 0; !hasCome && (onekey || !asked); asked++) {
      const short = spendPoints(document, item, count, now);
      // A shortage is an answer only if nothing has been paid yet. After three paid questions the
      // fourth just ends the loop, and the reply is an empty reward.
      if (short && !asked) return short;
      if (short) break;
      if (first) first.times++;
      // The first captive draws a chance at his first question; when his count goes from 1 to 2 he
      // agrees without a draw.
      hasCome = first?.times === SURE || Math.random() < terms.textChance;
    }
    if (!hasCome) return { reward: [] };
    // Setting the count to SURE makes firstOf pass him over, even if luck won him at the first
    // question. Any other captive leaves the map, so neither can be won twice.
    if (first) first.times = SURE;
    else captives.delete(key);
    const reward: ItemPair[] = [[cid, 1]];
    grant(document, reward);
    did(document, 'callUp');
    writeDown(wonOver(world), now, { nickName: document.nickName, cid });
    return { reward, capture: [] }; // the client asks anew who is there
  }),

  [route.queryHistoryPoach]: answer({}, ({ world }) => ({ historyPoachInfo: { ...wonOver(world) } })),
} satisfies Routes;
