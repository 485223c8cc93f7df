/*
 * Lets a connection join or leave the channel it names: a `switch` of 1 joins, 0 leaves, and the
 * reply is empty either way.
 */
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { joinChannel, leaveChannel } from '#server/channels';
import { filled, flag, oneOf } from '#server/checks';

export default {
  [route.switchChannel]: answer({ channel: filled, switch: oneOf(0, 1), inZone: flag }, ({ payload, connection }) => {
    const { channel, switch: to } = payload;
    if (to) joinChannel(connection, channel);
    else leaveChannel(connection, channel);
    return {};
  }),
} satisfies Routes;
