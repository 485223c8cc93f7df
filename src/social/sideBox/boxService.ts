/** The publisher's side-box service, and how its answers fill the box. No field of them is sure to be there. */
import { isRecord } from '#framework/helpers/records';
import { log } from '#framework/log';
import type { BoxEntry, BoxLayout } from './boxRes.ts';
import type { BoxGame } from './publisherSdk.ts';

type Answer = Record<string, unknown>;

interface BoxRequest {
  url: string;
  data: Record<string, unknown>;
  header?: 'json';
  method?: 'POST';
}

const FORM = 'application/x-www-form-urlencoded;charset=UTF-8';

/** A GET carries its data in the address. Nothing comes back when that fails, or is no JSON. */
export async function request({ url, data, header, method }: BoxRequest): Promise<Answer | undefined> {
  const fields = new URLSearchParams(Object.entries(data).map(([name, value]) => [name, `${value ?? ''}`]));
  const isPost = method === 'POST';
  const body = header === 'json' ? JSON.stringify(data) : `${fields}`;
  try {
    const answer = await fetch(isPost ? url : `${url}&${fields}`, {
      method: isPost ? 'POST' : 'GET',
      headers: { 'Content-Type': header === 'json' ? 'application/json' : FORM },
      body: isPost ? body : undefined,
    });
    const reply: unknown = answer.ok ? await answer.json() : undefined;
    return isRecord(reply) ? reply : undefined;
  } catch (failure) {
    log('omPage.request:', String(failure));
    return undefined;
  }
}

/** 0 for what is no number. */
const count = (value: unknown): number => (Number.isFinite(Number(value)) ? Number(value) : 0);

const text = (value: unknown): string => (typeof value === 'string' || typeof value === 'number' ? `${value}` : '');

const entries = (list: unknown): BoxEntry[] =>
  (Array.isArray(list) ? list : []).filter(isRecord).map(({ url, name, clickItem }) => ({
    url: text(url),
    name: text(name),
    clickItem: isRecord(clickItem) ? (clickItem as unknown as BoxGame) : undefined,
  }));

/** Takes over what the publisher has set. */
export function configure({ boxIcon, account, vip, gameCenter, qr }: BoxLayout, answer: Answer): void {
  boxIcon.url = text(answer.basics_image_url);

  account.url = text(answer.public_code);
  account.textConf.text = text(answer.follow_down_words).replaceAll('\\n', '\n');
  account.listConf.data = entries(answer.follow_gift_list);

  vip.url = text(answer.vip_customer_service);
  vip.textConf.text = text(answer.vip_wx);
  vip.listConf.data = entries(answer.vip_box_list);
  vip.vipRuleData.recharge = count(answer.x);
  vip.vipRuleData.totalRecharge = count(answer.y);
  vip.notVipNote = text(answer.notVipNote) || vip.notVipNote;

  gameCenter.url = text(answer.game_center_image_url);
  qr.bgConf.url = text(answer.vip_customer_service_not_add);
  qr.imgConf.url = text(answer.vip_qrcode);
}

const VALID = 1001;

/** What the player has paid, and whether that makes him a VIP. Nothing when the answer is not valid. */
export function readVipData({ status, todayPrice, allPrice, is_vip }: Answer) {
  if (Number(status) !== VALID) return undefined;
  return { userRecharge: count(todayPrice), userTotalRecharge: count(allPrice), isVip: count(is_vip) !== 0 };
}
