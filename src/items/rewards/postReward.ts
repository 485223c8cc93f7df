/**
 * Shows what the server has given the player. Replies and pushes with a reward come here by themselves: who shows one in
 * another way takes it out of the reply.
 *
 *     const panel = postReward(reply.reward);
 *     delete reply.reward;
 *     panel?.byDestroy(() => this.goOn());
 *
 * @namespace inventory
 */

import { code } from '#framework/code';
import { ITEM_CLASS } from '#framework/def/items';
import { director } from '#framework/director';
import { when } from '#framework/events';
import { evtd } from '#framework/evtd';
import { noop } from '#framework/helpers/shared';
import { above } from '#framework/kuser';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { table } from '#framework/table';
import { network } from '#net/network';
import { reformReward } from '#ui/common/awards';
import { alert } from '#ui/messages/prompts';
import type { ItemCount } from '#ui/rows/items';
import { revealStarHeroes } from './newHeroes.ts';
import { knownOf, PanelAlertReward } from './panelAlertReward.ts';
import { type RewardNote, raiseNotes, resetReward, ToastReward, ToastReward2, ToastReward3 } from './toastReward.ts';

type Reward = readonly ItemCount[] | null | undefined;

/** How a reward is shown. Without wishes it is a pop-up. */
type Wishes = [
  /** of notes */
  layer?: number | null,
  /** notes in place of the pop-up */
  asNotes?: boolean,
  lucky?: boolean,
  star?: boolean,
  /** its things fly into the bag when the pop-up closes */
  needAni?: boolean,
];

/** What the player sees of it: each thing once, in as many stacks as it takes. */
function tidy(reward: readonly ItemCount[]): ItemCount[] {
  return reformReward(knownOf(reward));
}

/** The pop-up alone. */
export function postReward4(reward: Reward, ...wishes: Wishes): PanelAlertReward | null {
  const [layer, asNotes = false, lucky = false, _star, needAni = false] = wishes;
  const things = reward ? tidy(reward) : [];
  if (!things.length || revealStarHeroes(things)) return null;
  resetReward();
  if (asNotes) {
    raiseNotes(things, ToastReward2, { first: -250, step: 40, stays: 0 }, layer);
    return null;
  }
  const panel = new PanelAlertReward(things, lucky, needAni);
  director.scene.push(panel);
  return panel;
}

export function postReward(reward: Reward, ...wishes: Wishes): PanelAlertReward | null {
  const panel = postReward4(reward, ...wishes);
  if (panel) offerGifts(panel.reward);
  return panel;
}

const HEROES: readonly number[] = [ITEM_CLASS.Hero, ITEM_CLASS.StarHero];

/** The offers that come with a hero, by his quality. */
const GIFTS = new Map([
  [7, 7],
  [8, 10],
]);

function offerGifts(reward: readonly ItemCount[]): void {
  let offered = false;
  for (const [id] of reward) {
    const { class: kind, quality } = table.get('item', id);
    const gift = HEROES.includes(kind) ? GIFTS.get(quality) : undefined;
    if (gift && above.eventTimeLimit?.createGift(gift, false, true)) offered = true;
  }
  if (offered) above.eventTimeLimit?.openPanel();
}

function postNotes(reward: Reward, Note: new () => RewardNote, layer?: number | null): void {
  if (!reward) return;
  const things = tidy(reward);
  if (revealStarHeroes(things)) return;
  resetReward();
  sound.play(sounds.reward);
  raiseNotes(things, Note, { first: -80, step: 45, stays: 1500 }, layer);
}

export const postReward2 = (reward: Reward, layer?: number | null): void => postNotes(reward, ToastReward, layer);
export const postReward3 = (reward: Reward, layer?: number | null): void => postNotes(reward, ToastReward3, layer);

export function rechargeReward(reward: Reward): void {
  postReward(reward);
}

/** He has paid while he was away. */
export function toastOfflinePay(): void {
  alert(noop, noop, code.OFFLINE_PAY);
}

when(evtd.LOGIN, () => {
  network.setPostHandler('reward', (reward: Reward) => postReward(reward, null, false, false, false, true));
  network.setPostHandler('floatReward', (reward: Reward) => postReward2(reward));
  network.setPostHandler('rechargeReward', rechargeReward);
  network.setPostHandler('onOfflinePay', toastOfflinePay);
});
