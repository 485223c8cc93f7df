/** The road into the game: gate, realm list, login, reconnect. */
import { code } from '#framework/code';
import { route } from '#net/route';
import { realms } from '#server/accounts/realms';
import { answerAnyone, type Handler, type Visit } from '#server/answer';
import { type Checked, either, filled, optional, text, whole } from '#server/checks';
import { ROOT } from '#server/document';
import { sessionOf } from '#server/publisher/sessions';
import { tellPaidAway } from '#server/selling';
import { forgetMissed, tellMissed } from '#server/telling';
import { todayOf } from '#server/today';
import { TIME_ZONE } from '#server/wallClock';
import type { Account } from '#server/world';

/**
 * What the client knows of the account: the session that the publisher's service has given it. Without one this server
 * takes the bare name, and the password where one is set.
 */
const credentials = { token: optional(text), id: optional(filled), password: optional(text), language: optional(text) };
const withRealm = { ...credentials, zone: either(filled, whole) };

const refused = { code: code.SDK_LOGIN_FAIL, msg: '账号或密码错误' };

/** The account, when session or password is right; from then on the connection speaks for it. */
function accountOf({ payload, connection, world }: Visit<Checked<typeof credentials>>): Account | undefined {
  const { token, id, password } = payload;
  const session = sessionOf(world, token);
  if (token !== undefined) connection.account = session?.account;
  else if (id === undefined || !world.admits(id, password)) return undefined;
  else connection.account = world.account(id);
  connection.hasPublisher = token !== undefined;
  connection.edition = session?.edition;
  return connection.account;
}

export default {
  [route.queryEntry]: answerAnyone({}, ({ world }) => ({
    ...world.connector,
    serverTime: world.now(),
    timeZone: TIME_ZONE,
  })),

  [route.queryServer]: answerAnyone(credentials, (visit) => {
    const account = accountOf(visit);
    if (!account) return refused;
    const accounts = [...account.players].map(([sid, { document, lastLogin }]) => ({
      sid,
      uid: document.userId,
      lastLogin,
    }));
    return { servers: realms(visit.world.now()), accounts };
  }),

  [route.login]: answerAnyone(withRealm, (visit) => {
    const account = accountOf(visit);
    if (!account) return refused;
    const player = visit.world.playerOf(account, String(visit.payload.zone));
    if (!player) return { code: code.REMOTE_NO_SERVER };
    const now = visit.world.now();
    player.document.offline = { time: player.lastLogout ? now - player.lastLogout : 0 };
    player.language = visit.payload.language;
    visit.world.enter(player, visit.connection);
    forgetMissed(player);
    todayOf(player, player.document, now);
    return { init: { remote: player.document, userData: player.userData, createTime: player.createTime } };
  }),

  [route.reconnect]: answerAnyone(withRealm, (visit) => {
    const player = accountOf(visit)?.players.get(String(visit.payload.zone));
    if (!player) return { code: code.FAIL };
    visit.world.enter(player, visit.connection);
    todayOf(player, player.document, visit.world.now());
    visit.connection.afterReply(() => {
      tellMissed(player);
      tellPaidAway(player);
    });
    return { remote: { [ROOT]: player.document } }; // some replies and pushes may have been lost with the connection
  }),
} satisfies Record<string, Handler>; // what an account consists of is between it and the server
