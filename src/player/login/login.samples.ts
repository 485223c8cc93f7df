/*
 * Builds the login panels with made-up content, one function for each sample. Nothing is pushed
 * onto a scene here; the caller gets the panel and shows it. The realm list takes the longer way
 * through initRealms, so its data has the shape the real panel receives.
 */
import { code } from '#framework/code';
import { PanelAlertServ } from './panelAlertServ.ts';
import { PanelCensorRegisterNotice } from './panelCensorRegisterNotice.ts';
import { PanelLoginAccount } from './panelLoginAccount.ts';
import { PanelLoginNotice } from './panelLoginNotice.ts';
import { PanelRealmList } from './panelRealmList.ts';
import { initRealms } from './realmList.ts';
import { RealmState } from './realmState.ts';
import { PanelCensorAlert } from './sdkAlert.ts';

export const notice = () => new PanelLoginNotice();
export const policy = () => new PanelCensorRegisterNotice('游戏隐私政策', 'resource/notice/policy2.json');
export const refused = () => new PanelAlertServ({ code: code.REQUEST_FORBIN });
export const limited = () => new PanelCensorAlert('今日的游戏时间已经用完，请休息一下，明天再来。');
export const account = () => new PanelLoginAccount();

export const realms = () => {
  // Name and state go by the same i % 4, so sid 3, with i = 2, is closed.
  const servers = Array.from({ length: 130 }, (_, i) => ({
    sid: String(i + 1),
    n: ['桃园结义', '虎牢关前', '官渡之战', '赤壁烽火'][i % 4],
    state: [RealmState.Normal, RealmState.Hot, RealmState.Closed, RealmState.Preview][i % 4],
  }));
  const accounts = [{ sid: '1', uid: '100001', lastLogin: 1 }];
  let panel: PanelRealmList | undefined;
  // The panel is returned right below, so this counts on the callback running before initRealms
  // returns.
  initRealms({ code: code.OK, servers, accounts }, (data) => {
    if (data) panel = new PanelRealmList(data);
  });
  return panel;
};
