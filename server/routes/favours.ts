/** Thanks for what a player does in his publisher's edition, each once. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneHour } from '#framework/time/serverTime';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant } from '#server/bag';
import { data, whole } from '#server/checks';
import { ageOf } from '#server/publisher/sessions';
import { eachMorning } from '#server/today';
import '#social/channel/thanks';
import { isChoice, mostOf, type Question } from '#social/channel/questions';
import type { ItemCount } from '#ui/rows/items';

type Favour = 'idReward' | 'follow' | 'sendDesktop' | 'needsReward';

/**
 * The flag on the document is the whole memory of a favour. It is looked at first and set with the
 * grant, so a second request gets SHARE_REWARD_CLAIM and adds nothing to the bag.
 */
function thank(document: PlayerDocument, favour: Favour, reward: readonly ItemCount[]) {
  if (document[favour]) return { code: code.SHARE_REWARD_CLAIM };
  document[favour] = true;
  grant(document, reward);
  return { reward };
}

const FOR_ANSWERS: readonly ItemCount[] = [[itemIds.ITEM_DIAMOND, 50]];

const rewardOf = (name: string) => getConst<readonly ItemCount[]>(name, []);

/** It has all that must be there, and nothing that cannot be. */
function isAnswered(question: Question, given: unknown): boolean {
  // For a written answer selectNum is the greatest length of the text. Where the question is
  // optional an empty string passes, but an answer left out altogether does not, as undefined is
  // no string.
  if (!isChoice(question)) {
    return typeof given === 'string' && given.length <= question.selectNum && (!!given || !question.must);
  }
  // Choices are indexes into select: with four options 0 to 3 pass, and 4 or -1 fail. A repeated
  // choice fails too, since in [2, 2] the second 2 is first found at index 0.
  const { select = [], must } = question;
  return (
    Array.isArray(given) &&
    given.length <= mostOf(question) &&
    (given.length > 0 || !must) &&
    given.every((choice, i) => Number.isInteger(choice) && choice in select && given.indexOf(choice) === i)
  );
}

// Count and time go together, so the first share of a day has neither a limit used up nor an hour
// to wait for.
eachMorning('shares', (document) => {
  delete document.dailyShare;
});

export default {
  [route.claimIdReward]: answer({}, ({ document, connection, world }) => {
    if (!connection.account || ageOf(world, connection.account) < 0) return { code: code.FAIL };
    return thank(document, 'idReward', rewardOf('ID_CARD_REWARD'));
  }),

  [route.claimFollowReward]: answer({}, ({ document }) => thank(document, 'follow', rewardOf('FOLLOW_REWARD'))),

  [route.claimDesktopReward]: answer({}, ({ document }) => thank(document, 'sendDesktop', rewardOf('DESKTOP_REWARD'))),

  [route.dailyShare]: answer({}, ({ document, world }) => {
    const now = world.now();
    const { count = 0, lastTime = 0 } = document.dailyShare ?? {};
    if (count >= getConst('SHARE_COUNT_LIMIT', 3)) return { code: code.SHARE_REWARD_LIMIT };
    if (now < lastTime + getConst('SHARE_COUNT_TIME', 1) * OneHour) return { code: code.SHARE_TIME_LIMIT };
    document.dailyShare = { count: count + 1, lastTime: now };
    const rewards = Object.values(table.getAll('shareReward') ?? {});
    // The count from before this share picks the row, and the last row serves for all further
    // shares: with two rows, the counts 0, 1 and 2 take the rows 0, 1 and 1.
    const { fixReward: reward } = rewards[Math.min(count, rewards.length - 1)];
    grant(document, reward);
    return { reward };
  }),

  [route.studyNeeds]: answer({ ask: data, version: whole }, ({ payload, document }) => {
    const questions = Object.values(table.getGroup('questionnaire', payload.version) ?? {});
    const given = new Map(Object.entries(payload.ask ?? {}));
    // An unknown version has no questions, and every() is true of an empty list, so the length
    // must be asked as well.
    const isComplete =
      questions.length > 0 && questions.every((question) => isAnswered(question, given.get(`${question.id}`)));
    // One flag serves all versions, so a player is rewarded for a single questionnaire.
    return isComplete ? thank(document, 'needsReward', FOR_ANSWERS) : { code: code.FAIL };
  }),
} satisfies Routes;
