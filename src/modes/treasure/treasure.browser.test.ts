import { afterEach, expect, test, vi } from 'vitest';
import { FakeScreen } from '#player/fakeScreen';
import { dbUserBasic, type UserBasic } from '#player/records/playerRecords';
import { PanelWintreasureLog, type WidgetWintreasureLog } from './panelWintreasureLog.ts';

let screen: FakeScreen;
afterEach(() => screen.close());

test('the newest fight comes first, and a late record stays off the row of somebody else', async () => {
  const history = { a: { uid: '7', rid: 1, ts: 5, win: false }, b: { uid: '8', rid: 2, ts: 9, win: true } };
  screen = await FakeScreen.open({ bt4Treasure: { history } });
  const answers: (() => void)[] = [];
  vi.spyOn(dbUserBasic, 'request').mockImplementation((_keys, _age, done) => {
    answers.push(() => done({ code: 0 }));
  });
  vi.spyOn(dbUserBasic, 'get').mockImplementation(
    (uid) => ({ userId: `${uid}`, nickName: `player ${uid}`, level: 30, mainPower: 12_345 }) as UserBasic,
  );
  const panel = screen.push(new PanelWintreasureLog());
  const [row, other] = panel.lsLog.rows as WidgetWintreasureLog[];
  expect([panel.lbTips.visible, row.imResultBg.source, other.imResultBg.source]).toEqual([
    ...[false, 'atk_win_png', 'atk_lose_png'],
  ]);
  const [late] = answers;
  row.data = { ...row.data, uid: '9' };
  late();
  expect(row.lbName.text).toBe('');
  answers.at(-1)?.();
  expect([row.lbName.text, row.lbLevel.text]).toEqual(['player 9', '30']);
});
