/** Who knows whom when the server begins. */
import type { HeartState } from '#player/friendship';
import { residentNamed } from '../town/people.ts';

const [midway, rich] = ['100001', '100002'];
const [closest, traveller, child] = ['听雨楼', '云游客', '阿斗'].map((name) => residentNamed(1, name));

/**
 * Each pair stands here once and counts for both sides; listing it again in reverse would give
 * both a friend twice.
 */
const friendships = [
  [midway, rich],
  [midway, closest],
  [midway, traveller],
  [rich, closest],
];

/**
 * For midway this gives rich, closest and traveller, in the order of the pairs; an id in no pair
 * gets an empty list.
 */
export const friendsAtFirst = (id: string): string[] =>
  friendships.flatMap((pair) => (pair.includes(id) ? pair.filter((other) => other !== id) : []));

export const applicantsAtFirst = (id: string): string[] => ([midway, rich].includes(id) ? [child] : []);

/** One has sent a heart already. */
export const heartsAtFirst = (): Record<string, HeartState> => ({ [closest]: { giveHeart: 1, receiveHeart: 1 } });
