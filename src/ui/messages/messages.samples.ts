/*
 * Ready-made message views with sample texts. Questions and toasts are pushed to the current scene
 * at once, while `advert` and `waiting` only hand back a new view.
 */
import { alertRaw } from './alert.ts';
import { PanelAdvAlert } from './panelAdvAlert.ts';
import { toastRaw } from './toast.ts';
import { WidgetLoad } from './waitWidget.ts';

export const question = () =>
  alertRaw(null, null, {
    id: 1,
    TITLE: '提示',
    TEXT: '确定要花费500元宝，把这位武将的等级重置吗？返还的材料会直接放入行囊。',
    LBNO: '',
    LBCLOSE: '1',
    closeTime: 30,
  });
export const notice = () => alertRaw(null, null, { id: 2, TITLE: '提示', TEXT: '网络连接超时，点击重新连接游戏' });
/**
 * `forEach` also passes index and array, which `toastRaw` ignores as it takes the text alone.
 */
const someToasts = () =>
  [
    '已分解3件白品装备',
    '元宝不足',
    '恭喜主公升到43级，解锁【竞技场】',
    '退出军团后24小时内不能加入别的军团，48小时内不能回到本军团',
  ].forEach(toastRaw);
export const toasts = Object.assign(someToasts, { seenAfter: 300 });
export const advert = () => new PanelAdvAlert('lbtWinTreasureAdvTimes', undefined);
export const waiting = () => new WidgetLoad();
