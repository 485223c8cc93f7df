/** @namespace login */
import { code } from '#framework/code';
import { director } from '#framework/director';
import { i18n } from '#framework/i18n';
import { query } from '#framework/query';
import { getLoginAgent } from '#net/loginAgent';
import type { Reply } from '#net/reply';
import { ScaleMode, Z } from '#ui/layers';
import { toastRaw } from '#ui/messages/toast';
import { panel } from '#ui/panel';
import { tap } from '#ui/tap';
import { SceneLogin } from './sceneLogin.ts';
import { LOGIN_MUSIC } from './sceneParts.ts';

/** Asks for an account and its password before the login screen, in builds without a channel SDK. */
export class SceneLoginCensor extends panel('SceneLoginCensor', {
  zOrder: Z.BASE,
  scaleMode: ScaleMode.FULL_SCREEN,
  mask: false,
  sound: LOGIN_MUSIC,
}) {
  override onCreate(): void {
    tap(this.bnLogin, this.onLogin, this);
  }

  onLogin(): void {
    const user = this.txUser.text.trim();
    const password = this.txPassword.text.trim();
    if (!user) toastRaw('请输入用户名~');
    else if (!password) toastRaw('请输入密码~');
    else this.check(user, password);
  }

  /** The server gives its realms only to accounts that it accepts. */
  private check(user: string, password: string): void {
    const agent = getLoginAgent();
    const onAnswer = (reply: Reply) => {
      if (this.destroyed) return;
      this.bnLogin.enabled = true;
      if (reply.code) {
        toastRaw(typeof reply.msg === 'string' ? reply.msg : (i18n.LOGIN_ERRORS[reply.code] ?? i18n.ERROR_SERVER));
        reply.code = code.OK; // the player has been told
      } else {
        query.user = user;
        director.changeScene(new SceneLogin());
      }
    };
    this.bnLogin.enabled = false;
    agent.useAccount(user, password);
    agent.connect((result) => (result.code ? onAnswer(result) : agent.queryServerList(onAnswer)));
  }
}
