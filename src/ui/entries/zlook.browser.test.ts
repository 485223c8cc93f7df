/*
 * Puts the entry strips, the plug-ins and the tabs on one stage, with loaded resources and tables,
 * and saves a screenshot to be looked at. The hooks are filled first, then the stage opens,
 * resources, theme and tables load, and a made-up player is set. Widgets are built only after
 * that, because entry buttons read both the tables and `kuser`. Flags and red dots come from
 * proxies that answer whatever key a row names.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { Box } from '#engine/display/box';
import { Component } from '#engine/display/component';
import { Group } from '#engine/display/group';
import { Image, findTexture } from '#engine/display/image';
import { Scroller } from '#engine/lists/scroller';
import { TabBar } from '#engine/lists/tabBar';
import { ViewStack } from '#engine/lists/viewStack';
import { loadedTexture, resources } from '#engine/resources/resources';
import { addTheme } from '#engine/skins/theme';
import { skinText } from '#engine/skins/build';
import { getSkinCStr } from '#framework/lookups';
import { Stage } from '#engine/stage';
import { setUser } from '#framework/kuser';
import { loadedFiles } from '#framework/loadedFiles';
import { RemoteObject } from '#framework/remote';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import { getServerTime } from '#framework/serverTime';
import { setEntry, setEntrys } from './setEntry.ts';
import { Redot } from '../plugins/redot.ts';
import { DownTime } from '../plugins/downTime.ts';
import { DiscountTag } from '../plugins/discountTag.ts';
import { CircleLight } from '../plugins/circleLight.ts';
import { Finger } from '../plugins/finger.ts';
import { ImgTag } from '../plugins/imgTag.ts';
import { WidgetSkip } from '../plugins/widgetSkip.ts';
import { WidgetEntryHover } from '../plugins/widgetEntryHover.ts';
import { TabPageManager } from '../tabs/tabPageManager.ts';
import { ComTab } from '../tabs/comTab.ts';
import { ComTabShort } from '../tabs/comTabShort.ts';
import { ComTabShortIcon } from '../tabs/comTabShortIcon.ts';
import { CampaignTab } from '../tabs/campaignTab.ts';
import { BtnTabIr } from '../tabs/btnTabIr.ts';

/**
 * Picks the catalogue, the labels of the long tabs and the name of the screenshot.
 */
const LANG = 'zh_cn';
test('look', async () => {
  // A loaded texture is handed over at once, within the call. Any other is fetched first, and a
  // failed fetch still calls `done`, with undefined.
  findTexture.fill((source, done) => {
    const now = loadedTexture(source);
    if (now) done(now);
    else resources.getAsync(source).then(() => done(loadedTexture(source)), () => done(undefined));
  });
  loadedFiles.fill(() => resources as never);
  skinText.fill((id) => getSkinCStr(id));
  const host = document.createElement('div');
  // As wide and as high as the content below, so one unit of the stage is one pixel of the page.
  Object.assign(host.style, { position: 'fixed', left: 0, top: 0, width: '800px', height: '1422px' });
  document.body.append(host);
  const stage = await Stage.open(host, { contentWidth: 800, contentHeight: 1422, scaleMode: 'fixedWidth', frameRate: 30 });
  await resources.loadCatalogue(`/resource/${LANG}.res.json`, '/resource/');
  for (const g of ['preload', 'load', 'table']) await resources.loadGroup(g);
  addTheme(await resources.getByUrl('/resource/skin/default.thm.json', 'json'));
  // `initAsync` reports by callback; the promise holds the test until the rows are there, which
  // `setEntry` reads while it makes buttons.
  await new Promise<void>((done) => table.initAsync(done));
  await resources.getAsync('words_json');
  // Each read makes a new source, so a value set on one is not seen by the next reader. The 1
  // turns a flag on and, for a row with several pictures, chooses the first: index 1 - 1 = 0. The
  // same proxy serves as `hover`, where the key inventory gives a text.
  const sources = new Proxy({}, { get: (_, key) => (key === 'inventory' ? new DataSource('有宝箱可开') : new DataSource(1)) });
  const remote = new RemoteObject();
  remote.init({ level: 30, vip: 3 });
  // The red dot of mail holds 7, those of other keys 1. The timer ends far enough ahead to be
  // still running when the picture is taken.
  setUser({
    remote, open: sources, redot: new Proxy({}, { get: (_, k) => new DataSource(k === 'mail' ? 7 : 1) }), hover: sources, cirLight: {}, dsCreateDay: new DataSource(3), dsOpenDay: new DataSource(3),
    timer: { mazeSecret: new DataSource(getServerTime() + 5000000) },
    inventory: { countItem: () => 1, getItemClass: () => ({ cntSrc: new DataSource(1) }) },
  } as never);
  const root = stage.root;
  const bg = Object.assign(new Image(), { source: 'city-back_jpg', width: 800, height: 1422 });
  root.addChild(bg);
  const put = <T extends Box>(box: T, props: object): T => Object.assign(root.addChild(box), props);
  const strip = (props: object) => put(new Group(), { flow: 'row', gap: 0, ...props }) as Group;
  // The strips start at 10, 160, 310, 460 and 610; a button's picture is 120 high, which leaves 30
  // between them.
  const [a, b, c, d, e] = [0, 1, 2, 3, 4].map((i) => strip({ x: 4, y: 10 + i * 150 }));
  // Seven pictures of 100 make 700, which fits the width of 800. If the first group had nine
  // buttons, the last two would stand in `b`, behind those of its own group.
  setEntrys([a, b], ['topMain', 'topMain2'], 7);
  setEntry(c, 'topMainLeft');
  setEntry(d, 'bottomExtend');
  setEntry(e, 'bottomRight');
  const all = strip({ x: 460, y: 310 });
  setEntry(all, 'topMain0');
  // plug-ins on a plain cell
  const row = strip({ x: 250, y: 620, gap: 24 });
  const cell = () => { const b = new Image(); Object.assign(b, { source: 'cell-4_png', width: 96, height: 96 }); return row.addChild(b); };
  for (const n of [7, 42, 150]) { const r = new Redot(-8, -8, Redot.TYPE_DOT_NUM); r.install(cell()); r.value = n; }
  const t = cell(); new DownTime(getServerTime() + 4000000, true).install(t);
  const t2 = cell(); const f = new Finger(20, 20); f.install(t2); f.show = true;
  const row2 = strip({ x: 250, y: 750, gap: 24 });
  const cell2 = () => { const b = new Image(); Object.assign(b, { source: 'cell-2_png', width: 96, height: 96 }); return row2.addChild(b); };
  const dt = new DiscountTag(5, -10, -10); dt.install(cell2()); dt.show = true;
  const cl = new CircleLight(); cl.install(cell2()); cl.show = true;
  const it = new ImgTag('tab_double_png', -12, -10); it.install(cell2()); it.show = true;
  const skip = put(new WidgetSkip(() => 0, 'x'), { x: 600, y: 740, visible: true });
  // The parts of the second one are switched by hand, so both looks are in the picture without a
  // condition that brings them about.
  const skip2 = put(new WidgetSkip(() => 0, 'x'), { x: 20, y: 740, visible: true }); skip2.gpCost.visible = false; skip2.lbSkipCondition.visible = true;
  const h2 = put(new WidgetEntryHover(true), { x: 500, y: 850 }); h2.setText('可以合成武将了');
  // tabs
  const tabs = (renderer: never, y: number, items: object[], select = 1, scroll = true) => {
    // Each style of tab gets a bar of its own under a manager. The pages are plain components in a
    // tiny stack near the lower edge, as the bar is what counts here.
    const sc = put(new Scroller(), { x: 20, y, horizontal: true, vertical: false, width: 760 });
    const bar = sc.addChild(new TabBar());
    Object.assign(bar, { gap: 8, itemRenderer: renderer });
    const vs = put(new ViewStack(), { x: 0, y: 1400, width: 10, height: 10 });
    const m = new TabPageManager(bar, vs);
    for (const it of items) m.addTabPage(it, Component as never);
    m.validNow(); m.onSelectTab(select);
  };
  const long = LANG === 'en' ? ['Enhance', 'Achievement Rewards', 'Battlefield', 'Daily Quest'] : ['强化', '日常任务', '成就任务', '战场奖励'];
  // The third tab alone gets true for its red dot, the others null.
  tabs(ComTab as never, 960, long.map((name, i) => ({ name, redotValue: i === 2 || null })));
  tabs(ComTabShort as never, 1050, long.concat('觉醒').map((name, i) => ({ name, redotValue: i === 0 || null })));
  tabs(ComTabShortIcon as never, 1140, ['icon-chest-', 'icon-chest-', 'icon-chest-'].map((icon) => ({ icon })));
  const bars = put(new TabBar(), { x: 460, y: 1140, gap: 8, itemRenderer: BtnTabIr });
  bars.data = [{ skin: 'BtnTab2', text: '魏国', select: true, showDot: true }, { skin: 'BtnTab2', text: '蜀国', lock: true }];
  tabs(CampaignTab as never, 1240, ['icon-calendar', 'icon-gift', 'icon-scroll', 'icon-potion', 'icon-gold', 'icon-shop'].map((icon, i) => ({ icon, label: ['签到', '七日嘉年华', '成长基金', '御膳', '兑换', '商店'][i], redotValue: i === 0 || null })));
  // Pictures that were not loaded yet arrive later through `findTexture`; without the wait they
  // could be absent from the screenshot.
  await new Promise((r) => setTimeout(r, 1500));
  await page.screenshot({ path: `/tmp/look-${LANG}.png` });
  stage.close();
  expect(1).toBe(1);
}, 60000);
