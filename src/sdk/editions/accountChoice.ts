import { reportError } from '#framework/debug/crash';
import { getErrorString } from '#framework/debug/errors';
import { useHttps } from '#framework/plat/environment';
import { sendToNative } from '#framework/plat/native';
import { platform } from '#framework/platform';
import { leaveAccount } from '#player/logout';
import type { Message, Token, TokenDone } from '../adapter.ts';
import { KexCode } from '../codes.ts';
import { openPanel } from '../openPanel.ts';

type Hears = (answer: Message) => unknown;

/** Editions whose players choose with which kind of account they log in. */
export class AccountChoice {
  /** the last one that was chosen; the shell tries it first, without a word */
  private loginType = '';

  /** `panel`: where the player chooses */
  constructor(private readonly panel: string) {}

  /** `known` hears the shell's answer when there was nothing to choose, `chosen` the one after a choice. */
  login(known: Hears, chosen: Hears, failed: TokenDone): void {
    sendToNative('sdkLogin', { type: this.loginType }, (answer) => {
      if (answer.code === KexCode.OK) known(answer);
      else this.choose(chosen, failed);
    });
  }

  /** The panel stays until the shell accepts an account. */
  private choose(chosen: Hears, failed: TokenDone): void {
    let isDone = false;
    const onChoice = (type: string) => {
      this.loginType = type;
      sendToNative('sdkLogin', { type }, (answer) => {
        if (answer.code !== KexCode.OK || isDone) return;
        isDone = true;
        chosen(answer);
        void opened.then((panel) => panel?.close());
      });
    };
    const opened = openPanel(this.panel, onChoice).catch((failure) => {
      reportError(getErrorString(failure));
      failed(KexCode.LOGIN_ERROR);
      return undefined;
    });
  }

  /** The login screen that follows asks the player anew. */
  change(): void {
    this.loginType = '';
    leaveAccount();
  }
}

/** What the account service wants to know of an account that was chosen. `ports`: those of the report host */
export function chosenToken({ token: Token, userId, UN, ADID }: Message, ports: readonly [number, number]): Token {
  return { Token, userId, Port: ports[useHttps() ? 0 : 1], UN, MAC: platform.macAddress, ADID };
}
