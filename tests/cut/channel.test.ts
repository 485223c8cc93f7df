/*
 * Registers five favours that an edition of the game may ask of its player. They need a special
 * entrance: EDITION goes into the page's query, and logIn runs before game.enter().
 */
import { EDITION, proveIdentity } from '../edition.ts';
import type { Game } from '../game.ts';
import { hasAllNames } from '../inPage.ts';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

/** An edition that asks for every favour, with a player who does each of them. */
const ASK_FOR_ALL = `{
  const yes = () => true;
  const does = (...args) => args.at(-1)(0);
  Object.assign(kex.inst, { support_follow: yes, is_followed: (done) => done(true), support_active_share: yes, share: does });
  Object.assign(kex.inst, { support_send_to_desktop: yes, send_to_desktop: does, need_answer: yes });
}`;

/**
 * The order matters: ASK_FOR_ALL writes to kex.inst, so it waits for the page's names, and it is
 * in place before the identity is proved.
 */
async function logIn(game: Game): Promise<void> {
  await game.page.waitForFunction(hasAllNames);
  await game.page.evaluate(ASK_FOR_ALL);
  await proveIdentity(game);
}

cutAtEachMessage(
  {
    'an identity': [{ event: 'idCardOpen' }, 'btnClaim'],
    'a follower': [{ event: 'follow' }, 'btnClaim'],
    'a share': [{ event: 'share' }, 'btnShare'],
    'a shortcut': [{ event: 'sendDesktop' }, 'btnClaim'],
    answers: [{ event: 'questionnaire' }, 'gpContent/0/gpSelect/0', 'gpContent/1/gpSelect/0', 'btnSummit'],
  },
  undefined,
  undefined,
  { query: EDITION, logIn },
);
