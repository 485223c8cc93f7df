/**
 * The build configuration. These are the defaults; start-up, page parameters, the remote files and the native shell
 * change some keys during the run.
 *
 * @namespace global
 */
export interface Config {
  /** address of the side service's arena-battle store */
  arenaBattle: string;
  /** battle replay logs every event while `debug` is on too */
  battleLog: boolean;
  /** the native shell's build, for the login screen */
  buildVersion: string;
  /** where all content comes from; ends with a slash */
  cdnRoot: string;
  /** log to the engine console, check assertions, throw failures again in place of reporting them */
  debug: boolean;
  /** host and port of the gates; one is drawn for each connection */
  gateList: [host: string, port: number][];
  /** the tutorial is created at login */
  guide: boolean;
  noticeUrl: string;
  /** address of the side service's battle store */
  queryBattle: string;
  /** address of the side service's player records */
  queryUser: string;
  /** purchases go through the channel SDK, when it is in use */
  realPay: boolean;
  resourceRoot: string;
  resourceUrl: string;
  /** where skins in files of their own lie, below `cdnRoot`; all others come in the theme */
  themeRoot: string;
  themeUrl: string;
  /** the channel SDK is in use */
  useSdk: boolean;
  /** version of the client's resources */
  version: string;
  /** the in-game console may be opened */
  withConsole: boolean;
  kexAppId: string;
  /** the edition when the page names none */
  kexSDK: string;
  kexKecId: string;
  /** address of the account service's script */
  kexjs: string;
  /** shown on the login screen when present */
  copyRight?: string;
  publisText?: string;
}

const SIDE_SERVICE = 'http://127.0.0.1:4300';

export const config: Config = {
  arenaBattle: `${SIDE_SERVICE}/arenaBattle`,
  battleLog: false,
  buildVersion: '',
  cdnRoot: './',
  debug: false,
  gateList: [['127.0.0.1', 4001]],
  guide: true,
  noticeUrl: 'resource/notice/default.notice.json',
  queryBattle: `${SIDE_SERVICE}/battle`,
  queryUser: `${SIDE_SERVICE}/userinfo`,
  realPay: false,
  resourceRoot: 'resource/',
  resourceUrl: 'resource/default.res.json?v=1.3.16.29',
  themeRoot: '',
  themeUrl: 'resource/skin/default.thm.json?v=1.3.16.29',
  useSdk: false,
  version: '1.3.16.29',
  withConsole: false,
  kexAppId: '101',
  kexSDK: '',
  kexKecId: '100',
  kexjs: '',
};
