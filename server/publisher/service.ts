/**
 * The maker's account service for the editions of publishers, and the host that hears how far players come. A publisher's
 * token names the account; that is all there is to prove here.
 */
import notices from '#content/documents/notices';
import { OneSecond } from '#framework/time/serverTime';
import { recordOf } from '#net/wire/body';
import { SdkCode } from '#sdk/codes';
import { isIdNumber } from '#sdk/idNumber';
import { openBillOf, settle } from '../selling.ts';
import { type Account, stateOf, type World } from '../world.ts';
import { BILL_INVALID, settlePurchase, settleReceipts } from './receipts.ts';
import { ageOf, identityOf, openSession, type Session, sessionOf } from './sessions.ts';

type Payload = Record<string, unknown>;

interface Ask {
  payload: Payload;
  world: World;
}

/** This server listens to its own machine only. */
const IP = '127.0.0.1';

const LOGIN_REFUSED = 240;

/** Most of what tests want to know; a server that runs for long forgets the rest. */
const MOST_HEARD = 200;

/** What was reported, for tests. */
export const heardOf = stateOf('reports', (_world: World) => [] as [path: string, payload: Payload][]);

/** The bills that were opened last, by the ids of their goods. */
const orderedBy = stateOf('ordered', (_account: Account) => new Map<number, string>());

/** For those who are logged in. */
const known =
  (answer: (ask: Ask, session: Session) => Payload) =>
  (ask: Ask): Payload => {
    const session = sessionOf(ask.world, ask.payload.session);
    return session ? answer(ask, session) : { code: SdkCode.sessionInvalid };
  };

const answers: Record<string, (ask: Ask) => Payload> = {
  'init/': () => ({
    serverGroup: 'local',
    args: { public: { needCheckPolicy: true, version: '', ip: IP, initConfig: { gameId: 'yanhai' } } },
  }),

  'login/'({ payload, world }) {
    const { account: named, userId, token, edition } = recordOf(payload.token) ?? {};
    const account = named ?? userId ?? token; // each channel has its word for it, and a script may have a bare text
    // accounts with a password are no publisher's
    if (typeof account !== 'string' || !account || !world.admits(account, undefined)) return { code: LOGIN_REFUSED };
    return {
      session: openSession(world, account, typeof edition === 'string' ? edition : undefined),
      age: ageOf(world, world.account(account)),
      ip: IP,
      cinfo: {},
      white: false,
    };
  },

  'refresh/': known(() => ({})),

  update_idcard: known(({ payload, world }, { account }) => {
    const number = String(payload.id_card);
    if (!payload.name || !isIdNumber(number)) return { code: LOGIN_REFUSED };
    const [, year, month, day] = /^.{6}(.{4})(..)(..)/.exec(number) as RegExpExecArray;
    identityOf(account).born = Date.UTC(Number(year), Number(month) - 1, Number(day));
    return { age: ageOf(world, account) };
  }),

  'pay/': known(({ payload, world }, { account }) => {
    const billNo = String(payload.billno);
    const bill = openBillOf(world, billNo);
    if (!bill || ![...account.players.values()].includes(bill.player)) return { code: BILL_INVALID };
    const { id, pay, amount = 1 } = bill.order.row;
    const name = `商品 ${id}`;
    orderedBy(account).set(id, billNo);
    return {
      // each edition's shell knows these by names of its own
      ...{ cpOrderNo: billNo, orderId: billNo, orderid: billNo, id: billNo, extra: billNo },
      ...{ cost: pay, money: pay, amount: pay, amt: pay, rechargeAmount: pay, count: 1 },
      ...{ subject: name, itemName: name, pname: name, productName: name, pdes: `${name} ${amount}` },
      ...{ goodsId: id, itemId: id, pid: id, productId: id, pidName: name, rate: 10, cid: 'sample' },
      ...{ cp_order_id: billNo, order_name: name, product_id: id },
      ...{ cp_pay_sign: 'sample', cp_pay_time: Math.floor(world.now() / OneSecond) },
      args: { id: billNo, cost: pay, itemName: name, pid: id, itemDesc: `${name} ${amount}` },
      ...{ guid: bill.player.document.userId, game_area: String(bill.player.document.zoneId), gamesign: 'sample' },
    };
  }),

  pay: known(({ payload, world }) => settlePurchase(world, payload)),
  'channelOp/bill': ({ payload, world }) => settleReceipts(world, payload.receipts),

  /** A publisher says that it has the money. Some know only the account and the goods. */
  paid({ payload, world }) {
    const { billno, account, productId } = payload;
    const billNo = String(billno ?? orderedBy(world.account(String(account))).get(Number(productId)));
    if (!openBillOf(world, billNo)) return { code: BILL_INVALID };
    settle(world, billNo);
    return {};
  },

  gm_info: () => ({ gmInfo: '客服：桃园驿馆' }),
  'find_game_user/': known((_, { account }) => ({
    data: [...account.players.values()].map(({ document }) => ({ _id: document.userId, channelUserId: account.name })),
  })),
  'get_friends/': () => ({ data: [] }),
  platform_info: () => ({}),
  'queryChannel/': () => ({ ch: 'local' }),
};

const SERVICE = '/sdk/';
const REPORTS = /^(fish\/.+|preRegister|\/trap)$/;
/** What comes from a channel names the game and itself: "pay/101/100". */
const OF_CHANNEL = /^(pay|channelOp)\/[^/]+\/[^/]+/;

/** Nothing when the path is not the service's. */
export function answerPublisher(payload: Payload, { world }: { world: World }, pathname: string): Payload | undefined {
  const path = pathname.startsWith(SERVICE) ? pathname.slice(SERVICE.length).replace(OF_CHANNEL, '$1') : pathname;
  if (path === '/getNotice') return noticeOf(payload.fileName);
  if (!REPORTS.test(path))
    return Object.hasOwn(answers, path) ? { code: 0, ...answers[path]({ payload, world }) } : undefined;
  const heard = heardOf(world);
  heard.push([path, payload]);
  if (heard.length > MOST_HEARD) heard.shift();
  return { code: 0 };
}

const NO_NOTICE = { code: 1 };

/** `fileName`: channel, language, and what all have: "local.en.notice.json" */
function noticeOf(fileName: unknown): Payload {
  const [, language] = /^\w*\.(\w+)\.notice\.json$/.exec(String(fileName)) ?? [];
  const notice = new Map(Object.entries(notices)).get(`notice/${language}.notice.json`);
  return notice ? { code: 0, content: JSON.stringify(notice) } : NO_NOTICE;
}
