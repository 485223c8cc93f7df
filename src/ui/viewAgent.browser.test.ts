/*
 * Checks the agent's lifecycle, its guard on bindings of list rows and its countdown against a
 * test stage whose clock moves only when frames are played. Callbacks push what they hear into the
 * shared array `heard`, so one comparison proves both which calls came and in what order. Stage,
 * array and data source are made anew before each test. Afterwards the stage is closed and nothing
 * may be left alive.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Box } from '#engine/display/box';
import { ItemRenderer } from '#engine/lists/itemRenderer';
import { describeLive, watchLive } from '#engine/live';
import { TestStage } from '#engine/testStage';
import { Label } from '#engine/text/label';
import { changeRow } from '#framework/fakeTables';
import { appendToConsole, consoleCreated } from '#framework/log';
import { getServerTime } from '#framework/time/serverTime';
import { DataSource } from '#framework/values/dataSource';
import { ViewAgent } from './viewAgent.ts';

let screen: TestStage;
let heard: unknown[];
let coins: DataSource<number>;

class Widget extends Box {
  readonly agent = new ViewAgent(this);
  onCreate(): void {
    heard.push('on');
  }
  onDestroy(): void {
    heard.push('off');
  }
}

const show = <B extends Box>(box: B): B => screen.stage.root.addChild(box);
/**
 * Fifty frames count as one second, so 0.6 s plays 30 frames.
 */
const seconds = (count: number) => screen.frames(count * 50);
const hear = (text: string) => () => heard.push(text);

beforeEach(async () => {
  screen = await TestStage.open();
  heard = [];
  coins = new DataSource(1);
  watchLive(true);
});

afterEach(() => {
  screen.close();
  // Read after the stage has closed, because some tests leave a component on it, and before
  // watching is switched off. The expectation comes last so that a failure still leaves the watch
  // off.
  const left = describeLive();
  watchLive(false);
  expect(left).toEqual([]);
});

test('a component lives while it is on the stage, and what it took ends with each visit', () => {
  const widget = new Widget();
  const onUpdate = vi.fn();
  // Must be set before the widget is shown, as the agent looks for `onUpdate` on entering the
  // stage.
  Object.assign(widget, { onUpdate });
  widget.agent.retCall = (value) => heard.push(value);
  widget.agent.setRetVal('returned');
  for (const visit of ['first', 'second']) {
    widget.agent.present(hear('replaced'));
    widget.agent.present(hear(visit));
    show(widget);
    widget.agent.bindWithFunc(coins, (count, initial) => heard.push([count, initial]));
    widget.agent.setInterval(hear('interval'), null, 500);
    seconds(0.6);
    widget.agent.close();
    // The second `present` replaced the first, and the waiting call runs before `onCreate`. Within
    // 600 ms the 500 ms interval fires once.
    expect(heard.splice(0)).toEqual([visit, 'on', [1, true], 'interval', 'off']);
    coins.dispatch();
    seconds(1);
    // Neither the dispatch nor another second reaches the ended binding and interval; only the
    // deferred return value arrives.
    expect(heard.splice(0)).toEqual(['returned']);
  }
  // Two visits of 30 frames each; the seconds off the stage add nothing.
  expect(onUpdate).toHaveBeenCalledTimes(60);
});

test('a row of a list binds only while it is presented', () => {
  const lines: string[] = [];
  consoleCreated.fill(() => true);
  appendToConsole.fill((line) => lines.push(line));
  class Row extends ItemRenderer {
    readonly agent = new ViewAgent(this);
    override dataChanged(): void {
      const hears = (name: string) => (count: number) => heard.push(`${name} ${count}`);
      this.agent.bindWithFunc(coins, hears('outside'));
      this.agent.present(() => {
        this.agent.present(() => this.agent.bindWithFunc(coins, hears('inner')));
        this.agent.bindWithFunc(coins, hears('outer'));
      });
    }
  }
  const row = Object.assign(new Row(), { data: coins });
  expect(heard).toEqual([]);
  show(row);
  // The nested `present` runs at once, ahead of the line after it. On its return the outer
  // permission is restored, otherwise the outer binding would be refused.
  expect(heard).toEqual(['inner 1', 'outer 1']);
  expect(lines).toEqual(['[ERROR]MemoryLeakProtect: ItemRenderer绑定数据, 必须在agent.present回调中进行.']);
  consoleCreated.fill();
  appendToConsole.fill();
});

test('a countdown ends at zero and calls back, which may begin the next one', () => {
  changeRow('str', 'lbEndCountdown2', { TEXT: '{0} left' });
  const { agent } = show(new Widget());
  const label = new Label();
  // Drops the 'on' that showing the widget has pushed.
  heard = [];
  agent.registerActTimer(getServerTime() - 5, label, undefined, hear('over'));
  // An end already past shows zero and calls back at once. The undefined key falls back to the
  // default text, while null below shows the bare time.
  expect([label.text, heard.splice(0)]).toEqual(['00:00:00 left', ['over']]);
  agent.registerActTimer(getServerTime() + 1000, label, null, () => {
    agent.registerActTimer(getServerTime() + 60_000, label);
  });
  expect(label.text).toBe('00:00:01');
  seconds(1);
  // The countdown begun inside the callback must survive the end of the one that called it.
  expect(label.text).toBe('00:01:00 left');
  seconds(1);
  expect([label.text, heard]).toEqual(['00:00:59 left', []]);
});
