/** For the gallery: games of luck whose server answers what the sample says. */
import type { Reply } from '#net/reply';
import type { Activity } from '../model/activity.ts';

/** By what is asked: the command, or its `type`. Whatever is not named gets no answer. */
export function answerDraws<A extends Activity>(activity: A, replies: Record<string, () => object>): A {
  const requestOnce = (args: unknown, done?: (reply: Reply) => unknown): boolean => {
    const { type } = (typeof args === 'object' ? args : { type: args }) as { type: string };
    const reply = replies[type]?.();
    if (reply) done?.({ code: 0, ...reply } as Reply);
    return true;
  };
  return Object.assign(activity, { requestOnce });
}
