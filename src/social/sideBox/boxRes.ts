/**
 * Where everything stands in the publisher's side-box, on a page of 750 x 1334, and what he fills it with.
 *
 * @namespace omPage
 */
import type { TextStyle } from '#engine/text/style';
import type { BoxGame } from './publisherSdk.ts';

export interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** What a tap on a control runs. */
export type BoxOperation = 'switchBasePage' | 'copyWx' | 'showNotVipToast' | 'showQr' | 'closeQr';

/** A picture, or without one a place that hears taps. */
export interface ControlConf extends Place {
  url?: string;
  functionName?: BoxOperation;
}

export interface TextConf extends Partial<Place>, TextStyle {
  text: string;
  lineSpacing?: number;
}

export interface BoxEntry {
  url: string;
  name: string;
  /** what a tap opens */
  clickItem?: BoxGame;
}

export interface ListConf extends Place {
  rowHeight: number;
  /** how many stand side by side */
  inRow: number;
  imageSize: number;
  text: TextStyle & { size: number };
  scrolls?: boolean;
  data: BoxEntry[];
}

const PLUM = 0xa85feb;

/** As it is before the publisher has said anything. */
export const createBoxRes = () => ({
  boxIcon: { x: 0, y: 200, width: 102, height: 111, url: '', functionName: 'switchBasePage' } as ControlConf,
  closeIcon: { x: 560, y: 515, width: 35, height: 145, functionName: 'switchBasePage' } as ControlConf,
  account: {
    url: '',
    textConf: {
      text: '',
      x: 50,
      y: 590,
      width: 550,
      height: 140,
      lineSpacing: 12,
      size: 23,
      textColor: PLUM,
    } as TextConf,
    listConf: {
      ...{ x: 0, y: 740, width: 530, height: 130 },
      ...{ rowHeight: 130, inRow: 4, imageSize: 90, text: { size: 23, textColor: PLUM }, data: [] },
    } as ListConf,
  },
  vip: {
    url: '',
    textConf: { text: '', x: 380, y: 320, width: 150, height: 30, size: 21, textColor: PLUM } as TextConf,
    listConf: {
      ...{ x: 20, y: 544, width: 520, height: 95 },
      ...{ rowHeight: 95, inRow: 5, imageSize: 60, text: { size: 18, textColor: PLUM }, data: [] },
    } as ListConf,
    vipBtnConf: { x: 340, y: 423, width: 102, height: 38, url: '', functionName: 'copyWx' } as ControlConf,
    normalBtnConf: { x: 340, y: 423, width: 102, height: 38, url: '', functionName: 'showNotVipToast' } as ControlConf,
    qrBtnConf: { x: 305, y: 470, width: 210, height: 20, functionName: 'showQr' } as ControlConf,
    notVipNote: '请先获取vip资格',
    /** what makes a VIP, within a day or in all, and what the player has paid */
    vipRuleData: { recharge: 2000, totalRecharge: 6000, userRecharge: 0, userTotalRecharge: 0 },
    text2Conf: { x: 40, y: 900, width: 600, height: 55, size: 20, textColor: 0xf78c8b },
  },
  gameCenter: {
    url: '',
    listConf: {
      ...{ x: 20, y: 220, width: 480, height: 700 },
      ...{ rowHeight: 180, inRow: 3, imageSize: 135, text: { size: 25, textColor: 0x370e0f }, scrolls: true, data: [] },
    } as ListConf,
  },
  qr: {
    bgConf: { x: 142, y: 409, width: 466, height: 515, url: '' } as ControlConf,
    imgConf: { x: 292, y: 469, width: 163, height: 163, url: '' } as ControlConf,
    closeBtnConf: { x: 562, y: 409, width: 40, height: 40, functionName: 'closeQr' } as ControlConf,
  },
  tabBar: { x: 0, y: 970, width: 560, height: 90, tabs: ['account', 'vip', 'gameCenter'] as const },
});

export type BoxLayout = ReturnType<typeof createBoxRes>;
