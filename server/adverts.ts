/**
 * What players get for adverts, by the type that the client names: the features share one route. The client's word is no
 * proof that one was watched, so each feature keeps to what it has offered.
 */
import type { AdvertReply } from '#ui/device/adverts';
import type { Call } from './answer.ts';

interface Watched extends Call<unknown> {
  args: Record<string, unknown>;
}

type Answer = (watched: Watched) => AdvertReply & { code?: number };

const offers = new Map<string, Answer>();

export function answerAdvert(type: string, answer: Answer): void {
  offers.set(type, answer);
}

export const advertFor = (type: string): Answer | undefined => offers.get(type);
