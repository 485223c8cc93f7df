/** @namespace omPage */
import { Group } from '#engine/display/group';
import { editionSettings, secureAddress } from '#framework/plat/editionSettings';
import { type BoxEntry, createBoxRes } from './boxRes.ts';
import { configure, request } from './boxService.ts';
import { attemptCall, type OmGame, wxHost } from './publisherSdk.ts';

declare module '#framework/plat/editionSettings' {
  interface EditionSettings {
    /** `domain`: where its service is, a folder of the page's own or a whole address; the others are pictures */
    sideBox?: { domain: string; copyButton: string; vipButton: string };
  }
}

const QUERY = '/index.php?g=Wap&m=MiniGame&a=';
const SWITCHED_ON = '1';

/** What the publisher has in his side-box. There is one box at a time. */
export class BoxContent extends Group {
  static omGame: OmGame;
  static gameWidth: number;
  static gameHeight: number;
  static readonly pageWidth = 750;
  static readonly pageHeight = 1334;
  /** the next page of games; -1 when there are no more */
  static page: number;
  static readonly count = 12;
  static isVip: boolean;
  static BoxRes = createBoxRes();

  static get domain(): string {
    return secureAddress(editionSettings().sideBox?.domain ?? '');
  }

  static showToast(title: string, icon = 'none'): void {
    if (title) wxHost().showToast?.({ title, icon });
  }

  /** the publisher has switched it on */
  isOn = false;
  private isFetching = false;

  constructor(omGame: OmGame, width: number = BoxContent.pageWidth, height: number = BoxContent.pageHeight) {
    super();
    const BoxRes = createBoxRes();
    const { copyButton = '', vipButton = '' } = editionSettings().sideBox ?? {};
    BoxRes.vip.vipBtnConf.url = copyButton;
    BoxRes.vip.normalBtnConf.url = vipButton;
    Object.assign(BoxContent, { omGame, gameWidth: width, gameHeight: height, page: 0, isVip: false, BoxRes });
  }

  async initGameData(): Promise<void> {
    const { omGame, BoxRes } = BoxContent;
    if (!omGame.openId && !(await attemptCall(() => omGame.omLogin().then(() => true)))) return;
    const answer = await this.getConfgData();
    if (answer?.on !== SWITCHED_ON) return;
    configure(BoxRes, answer);
    BoxRes.gameCenter.listConf.data = await this.getBoxList();
    this.visible = this.isOn = true;
  }

  async getConfgData(): Promise<Record<string, unknown> | undefined> {
    const { app_version: version, channel } = BoxContent.omGame;
    const reply = await request({ url: `${BoxContent.domain}${QUERY}sidebarApi`, data: { version, channel } });
    return reply?.msg as Record<string, unknown> | undefined;
  }

  getVipData(): Promise<Record<string, unknown> | undefined> {
    const { role_id, app_version: version, channel } = BoxContent.omGame;
    return request({ url: `${BoxContent.domain}${QUERY}sidebarApiRoleId`, data: { role_id, version, channel } });
  }

  /** The next games. A failure ends nothing: they are asked for again. */
  async getBoxList(): Promise<BoxEntry[]> {
    const { page, count, omGame } = BoxContent;
    if (page < 0 || this.isFetching) return [];
    this.isFetching = true;
    const reply = await attemptCall(() => omGame.omGetBoxList({ page, count }));
    this.isFetching = false;
    if (!reply) return [];
    const games = reply.data?.data ?? [];
    BoxContent.page = games.length ? page + 1 : -1;
    return games.map((game) => ({ url: game.icon, name: game.title, clickItem: game }));
  }
}
