/**
 * What others in the realm do while the player looks at it: the blows that fall on a boss, the sales of a rare package. The
 * server pushes it to those who have joined its channel.
 *
 *     followChannel(this, `boss2@${id}`, { boss: (blow: Blow) => this.onBlow(blow) }, () => this.askAnew());
 *
 * Called in `onCreate`, it ends as soon as the view (or page) leaves the stage. Each handler hears a field of pushes and of
 * replies. `missed` is called when a lost line is back: nobody has told what happened meanwhile.
 */
import type { Box } from '#engine/display/box';
import { addEventListener, removeEventListener } from '#framework/events';
import { evtd } from '#framework/evtd';
import { noop } from '#framework/helpers/shared';
import { network } from './network.ts';
import { route } from './route.ts';

declare module '#framework/protocol' {
  interface Requests {
    'game.handler.switchChannel': { ask: { channel: string; switch: 0 | 1; inZone: boolean }; reply: object };
  }
}

type Handlers = Record<string, (value: never) => unknown>;

interface Follower {
  channel: string;
  handlers: Handlers;
}

/** One view may open before another of its kind has closed: the last one leaves the channel. */
const followers = new Set<Follower>();
const isFollowed = (name: string) => [...followers].some(({ channel }) => channel === name);
const isHeard = (field: string) => [...followers].some(({ handlers }) => field in handlers);

const turn = (channel: string, to: 0 | 1): void =>
  network.request(route.switchChannel, { channel, switch: to, inZone: true });

function tell(field: string, value: unknown): void {
  for (const { handlers } of [...followers]) handlers[field]?.(value as never);
}

export function followChannel(owner: Box, channel: string, handlers: Handlers, missed: () => unknown = noop): void {
  const follower = { channel, handlers };
  const onReturn = () => {
    turn(channel, 1); // the new line has joined nothing
    missed();
  };
  if (!isFollowed(channel)) turn(channel, 1);
  followers.add(follower);
  for (const field of Object.keys(handlers)) network.setPostHandler(field, (value) => tell(field, value));
  addEventListener(evtd.RECONN_SUCCESS, onReturn, follower);
  owner.once('leaveStage', () => {
    followers.delete(follower);
    removeEventListener(evtd.RECONN_SUCCESS, onReturn, follower);
    for (const field of Object.keys(handlers)) if (!isHeard(field)) network.removePostHandler(field);
    if (!isFollowed(channel)) turn(channel, 0);
  });
}
