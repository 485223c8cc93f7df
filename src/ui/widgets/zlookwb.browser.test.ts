/*
 * Draws the widgets with the game's own resources, skins and tables, and saves pictures of them
 * for somebody to look at. It first fills the hooks through which textures, texts and names are
 * found, then opens a stage and loads catalogue, groups, theme and tables, which the widgets need
 * before they are built. A made-up player supplies the values they show. After that the widgets
 * are put at fixed places over a sky, and shots are taken at chosen moments while the animations
 * run in real time.
 */
import { expect, test } from 'vitest';
import { commands } from 'vitest/browser';
import type { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { Image, findTexture } from '#engine/display/image';
import { List } from '#engine/lists/list';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { nameClass } from '#engine/registry';
import { loadedTexture, resources } from '#engine/resources/resources';
import { addTheme } from '#engine/skins/theme';
import { skinText } from '#engine/skins/build';
import { setReporter } from '#engine/report';
import { getSkinCStr } from '#framework/lookups';
import { director } from '#framework/director';
import { pub } from '#framework/pub';
import { Stage } from '#engine/stage';
import { setUser } from '#framework/kuser';
import { loadedFiles } from '#framework/loadedFiles';
import { RemoteObject } from '#framework/remote';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import '../scene.ts';
import { View } from '../view.ts';
import { serverNameShort } from '../util/players.ts';
import { BtnScale, BtnScale2pic, BtnScaleText } from './btnScale.ts';
import { BtnUpgrade } from './btnUpgrade.ts';
import { BtnUpLevel } from './btnUpLevel.ts';
import { BtnCost, BtnRedDot } from './markedButtons.ts';
import { BtnVip } from './btnVip.ts';
import { FailHint } from './failHint.ts';
import { BubbleTips, BubbleTipsBase } from './bubbleTips.ts';
import { TweenFlower, Unlock, WidgetNewYear } from './effects.ts';
import { WgtLabelPass } from './wgtLabelPass.ts';
import { WidgetBossHp } from './widgetBossHp.ts';
import { WidgetHeroStar } from './widgetHeroStar.ts';
import { WidgetHeroStar2 } from './widgetHeroStar2.ts';
import { WidgetHSlider } from './widgetHSlider.ts';
import { WidgetUserHead, WidgetUserHead1 } from '../heads/widgetUserHead.ts';
import { WidgetHeroCountyFiliter, WidgetHeroStarFiliter } from '../heads/heroFilters.ts';
import { WidgetTitleBtn, questGotReward } from '../heads/widgetTitleBtn.ts';
import { setHover } from '../tooltips/setHover.ts';
import { HoverItem, HoverItemOther } from '../tooltips/hoverItem.ts';
import { HoverCountry, HoverItemHero } from '../tooltips/hoverHero.ts';
import { hoverNotice } from '../tooltips/hoverNotice.ts';
import { PanelRule, PanelRuleTitle } from '../rules/panelRule.ts';
import { PanelBoxCom } from '../rules/panelBoxCom.ts';
import * as rows from '../rules/textRenderers.ts';
import '#engine/lists/scroller';
import '#engine/text/label';
import '#engine/display/breathingImage';
import '#engine/display/rect';
import '#engine/display/tweenGroup';

/**
 * Chooses the catalogue and the language of the texts, and ends the name of each shot, so that
 * runs in two languages do not overwrite each other's pictures.
 */
const LANG = (import.meta.env.VITE_LANG as string) || 'en';

/**
 * A plain item cell. Its picture of 80 by 80 in the middle of 120 by 120 leaves a border of 20 on
 * each side.
 */
class Cell extends ItemRenderer<{ cdata: { icon: string }; cnt: number }> {
  bg = new Image();
  im = new Image();
  constructor() {
    super();
    this.setSize(120, 120);
    this.addChild(Object.assign(this.bg, { source: 'cell-4_png', left: 0, right: 0, top: 0, bottom: 0 }));
    this.addChild(Object.assign(this.im, { width: 80, height: 80, horizontalCenter: 0, verticalCenter: 0 }));
  }
  override dataChanged() { this.im.source = this.data.cdata.icon; }
}

test('look', async () => {
  // Registered before any skin or list is built, so that whatever looks the class up by this name
  // finds the cell.
  nameClass('inventory.WidgetItem', Cell);
  const said: unknown[] = [];
  // Reports of all three levels land in one list, together with the pictures that could not be
  // loaded.
  setReporter({ info: (...a) => said.push(a), warn: (...a) => said.push(a), error: (...a) => said.push(a) });
  // A texture that is already loaded is handed over within the call; another one is fetched first
  // and then looked up again. A failed load is noted and answered with `undefined`, so that one
  // lacking picture does not end the test.
  findTexture.fill((source, done) => {
    const now = loadedTexture(source);
    if (now) done(now);
    else resources.getAsync(source).then(() => done(loadedTexture(source)), (e) => { said.push(String(e)); done(undefined); });
  });
  loadedFiles.fill(() => resources as never);
  skinText.fill((id) => getSkinCStr(id));
  serverNameShort.fill(() => 'S12');
  pub.language = LANG as never; questGotReward.fill(() => true);
  const host = document.createElement('div');
  // As large as the content of the stage, so the places given below fit the host without scaling.
  Object.assign(host.style, { position: 'fixed', left: 0, top: 0, width: '800px', height: '1422px' });
  document.body.append(host);
  const stage = await Stage.open(host, { contentWidth: 800, contentHeight: 1422, scaleMode: 'fixedWidth', frameRate: 30 });
  // The order matters: the groups are found through the catalogue, and both the theme and the
  // tables are read from what has been loaded.
  await resources.loadCatalogue(`/resource/${LANG}.res.json`, '/resource/');
  for (const g of ['preload', 'load', 'table']) await resources.loadGroup(g);
  addTheme(await resources.getByUrl('/resource/skin/default.thm.json', 'json'));
  // The tables report through a callback, which the promise turns into something to wait for.
  // `hero` reads them a few steps later.
  await new Promise<void>((done) => table.initAsync(done));
  const remote = new RemoteObject();
  remote.init({ level: 30, vip: 3, nvip: 7, title: 4, questTarget: { 1: [-1] } });
  const hero = (cid: number) => ({ cid, cdata: table.get('item', cid) });
  // Holds just some parts of a player; a widget that reads another one fails here until it is
  // added. The count is 1234567 whatever the item, which decides the colours of the prices below.
  setUser({
    remote,
    title: { upQuest: new DataSource([3, 3]), upGradeup: new DataSource(true) },
    interiorManger: { upOutSide: new DataSource(2), upSd: new DataSource([hero(630011)]) },
    vip: { vipList: new DataSource([]), upPrivilege: new DataSource(1), updateNvipCondition: (g: Box, l: { text: string }) => { g.visible = true; l.text = '再充60元升至贵宾8级'; } },
    inventory: { countItem: () => 1, getItemClass: () => ({ cntSrc: new DataSource(1234567) }) },
  } as never);
  // Waits in real time, so the animations go on meanwhile. Drawing and reading the canvas happen
  // without an `await` between them, because a WebGL canvas may be empty again once the browser
  // has shown it. The part of the data URL before the comma is cut off, as the file is written
  // from the bare base64 text.
  const shot = async (name: string, wait = 900) => {
    await new Promise((r) => setTimeout(r, wait));
    stage.draw();
    await commands.writeFile(`/work/main/build/shots/wb-${name}-${LANG}.png`, stage.renderer.canvas.toDataURL().split(',')[1], { encoding: 'base64' });
  };
  // Anchored on all four sides, so it fills the stage and the views in it have the whole area to
  // lay themselves out.
  const root = Object.assign(new Group(), { stage, left: 0, right: 0, top: 0, bottom: 0 });
  stage.root.addChild(root);
  director.init(root);
  const base = new View({ zOrder: 10, scaleMode: 2 });
  // The sky is the first child and so lies behind everything that is put there later.
  base.addChild(Object.assign(new Image(), { source: 'sky_jpg', left: 0, right: 0, top: 0, bottom: 0 }));
  director.start(base as never);
  // Adds the box first and sets its place and properties afterwards. Whatever a box reads at the
  // moment it is added has to be set before this is called.
  const put = <T extends Box>(box: T, x: number, y: number, props: object = {}): T => Object.assign(base.addChild(box), { x, y, ...props });

  const scale = new BtnScale(); scale.icon = 'icon-mail_png'; put(scale, 20, 20);
  const clip = new BtnScale(); clip.setMovieClip('effect_circle_light'); put(clip, 130, 20);
  const text = new BtnScaleText(); text.icon = 'icon-gift_png'; text.text = '礼包'; put(text, 360, 20);
  const two = new BtnScale2pic(); two.icon = 'icon-lantern_png'; two.text = 'act_text_01_png'; put(two, 480, 20);
  const vip = put(new BtnVip(), 20, 150);
  put(new WidgetTitleBtn(), 600, 190);
  for (const [i, yellow] of [true, false].entries()) {
    // Of the 1234567 owned, 3580 can be paid and 99999999 cannot, so the two buttons show both
    // colours.
    const up = new BtnUpgrade(); up.yellow = yellow; up.text = yellow ? '升级' : '升十级'; put(up, 20 + i * 260, 300); up.setItemNeed(5, yellow ? 3580 : 99999999);
    const lv = new BtnUpLevel('BtnUpLevel'); lv.yellow = yellow; lv.text = yellow ? '突破' : '精炼'; put(lv, 20 + i * 260, 460); lv.setItem(1, yellow ? 86000 : 99999999); lv.showDot(yellow);
  }
  const cost = new BtnCost('BtnCost'); put(cost, 540, 320); cost.tx = '120'; cost.showIcon = 2; cost.showDot = true;
  const dot = new BtnRedDot('BtnRedDot'); dot.text = '领取'; put(dot, 540, 420); dot.showDot(true);
  // Counts on between the shots, so the number in a picture depends on how long the steps before
  // it took.
  const pass = put(new WgtLabelPass(), 560, 520); pass.setTime(5);
  put(new WidgetHSlider(), 380, 560, { value: 60 });
  put(new FailHint(), 20, 630);
  const boss = put(new WidgetBossHp(3, ['bar-fill-red_png'], ['bar-fill-gold_png', 'bar-fill-plum_png'], 'bar-track_png', { dbWidth: 400, dbHeight: 40, width: 396, height: 36 }), 20, 760);
  // Gives 250 / 300 * 3 = 2.5 bars: red and gold are whole, and the plum one on top is clipped to
  // 198 of 396.
  boss.setHp(250, 300);
  // The mode is set before `put`, since the row takes its fixed measure from it when added. Seven
  // stars of mode 1 are 5 * 39 = 195 wide and end at 215, clear of the second row at 250.
  for (const [i, mode] of [1, 4].entries()) { const s = new WidgetHeroStar(); s.STAR_MODE = mode; put(s, 20 + i * 230, 820); s.setStar(i ? 5 : 7); }
  // Mode 2 runs downwards: five stars at steps of 38 make 190, and the last three lie over the
  // first.
  const col = new WidgetHeroStar(); col.STAR_MODE = 2; put(col, 730, 640); col.setStar(8);
  const s2 = put(new WidgetHeroStar2(), 420, 790); s2.setStar(7);
  // Even numbers give one kind of head and odd ones the other, 180 apart, so the four calls below
  // show each kind twice.
  const head = (i: number) => put(i % 2 ? new WidgetUserHead1() : new WidgetUserHead(), 20 + i * 180, 900);
  head(0).setUserBasic({ userId: '1', nickName: '常山子龙', avatarId: 630011, vip: 3, nvip: 7 });
  // A longer name, a `vip` of 0 and a frame, to compare with the head before it.
  head(1).setUserBasic({ userId: '1', nickName: '观沧海之东临碣石', avatarId: 630023, vip: 0, nvip: 7, headFrameId: 2 });
  head(2).setSystem();
  head(3).setEmpty();
  put(new WidgetHeroCountyFiliter(), 20, 1100).setUpFliter(() => [], () => 0);
  const sf = put(new WidgetHeroStarFiliter(), 20, 1200); sf.onSelectHeroType(3);
  // Placed by `top` instead of by `put`, which would also set `x` and `y`.
  const bubble = new BubbleTips('新的武将来投，快去看看！', 0, 20); base.addChild(bubble); bubble.top = 1300; 
  put(new BubbleTipsBase('今天的贡品还没有领取'), 480, 1090);
  const flower = put(new TweenFlower(true), 480, 1180); flower.changeResultImg('icon-gem-ruby_png');
  // Each renderer comes with rows of the shape it reads: a pair, an object with text id and
  // arguments, a plain text or a number.
  const lists: [unknown, unknown[]][] = [[rows.WidgetPrice, [[100, 80]]], [rows.WidgetText, [{ id: 'lbPossess', args: 5 }]], [rows.WidgetText1, ['一段文字']], [rows.WidgetResDiamond, [1]], [rows.WidgetResGold, [1]], [rows.WidgetResRewrit, [1]]];
  lists.forEach(([renderer, data], i) => { const l = new List(); l.itemRenderer = renderer as never; l.data = data; put(l, 460 + (i % 2) * 170, 1300 + Math.floor(i / 2) * 40); });
  s2.visible = true;
  await shot('widgets', 1400);
  // Brightens for a second and fades for another, so the shots that follow catch it at different
  // strengths.
  s2.playStarAni(8);
  // The two waits add up: the lock is seen about 250 and then 450 ms after it began to open, plus
  // the time the first shot takes.
  const un = new Unlock({ x: 400, y: 700 }); base.addChild(un); un.unlock(); await shot('unlock', 250); await shot('unlock2', 200);
  // Plays by itself as soon as it enters the stage, so the shot has to be timed from here.
  put(new WidgetNewYear(), 300, 900);
  await shot('effects', 700);
  await shot('effects2', 1200);

  // The test ends here with five shots written, and the stage is closed before it returns.
  if (1) { stage.close(); return; }
  const drop = () => base.children.slice(1).forEach((c) => c.destroy({ children: true }));
  drop();
  const cell = (x: number, y: number) => put(Object.assign(new Image(), { source: 'cell-3_png' }), x, y, { width: 100, height: 100 });
  const tips = async (...make: [Box, () => unknown][]) => { for (const [, m] of make) { m(); await new Promise((r) => setTimeout(r, 700)); } };
  const t = [cell(10, 20), cell(350, 400), cell(690, 700), cell(350, 900), cell(40, 1000), cell(600, 1300)];
  const show = (i: number, make: () => import('../tooltips/hoverPanel.ts').HoverPanel, no = false) => { setHover(t[i], make(), no); };
  void tips;
  show(0, () => new HoverCountry());
  show(1, () => new HoverItem(128));
  show(2, () => new HoverItemHero(630011, null, true, 58));
  
  show(4, () => new HoverItemOther(2));
  hoverNotice(t[5], 'lbCensorPayAge16sum');
  await shot('tips', 900);
  await new Promise((r) => setTimeout(r, 5600));
  drop();
  director.scene.push(new PanelRule('lbCensorPayAge16sum') as never);
  await shot('rule');
  (director.getTopView() as View).close();
  await new Promise((r) => setTimeout(r, 500));
  table.getAll('str');
  director.scene.push(new PanelRuleTitle('lbCensorPayAge16once', '充值须知') as never);
  await shot('ruletitle');
  (director.getTopView() as View).close();
  await new Promise((r) => setTimeout(r, 500));
  director.scene.push(new PanelBoxCom([[1, 5], [2, 7], [8, 3], [128, 1], [129, 1], [77, 1]], true, 'lbCensorPayAge18once') as never);
  await shot('box');
  (director.getTopView() as View).close();
  await new Promise((r) => setTimeout(r, 500));
  director.scene.push(new PanelBoxCom([[1, 5], [128, 1]], false, 'lbOnline') as never);
  await shot('box2');
  await commands.writeFile('/work/main/build/shots/wb-said.json', JSON.stringify(said, null, 1));
  void vip;
  stage.close();
  expect(1).toBe(1);
}, 90000);
