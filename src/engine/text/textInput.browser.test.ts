/*
 * Drives a text input through a real page: taps go in through the stage, typing goes into the
 * page's own input laid over the canvas, and the checks compare the two. What is typed runs from
 * the page's event through the cleaning of forbidden characters into `text`, and only then to
 * `change`. The field gets its place while the stage draws, so the tests that measure its position
 * draw after the tap.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { describeLive, watchLive } from '../live.ts';
import { TestStage } from '../testStage.ts';
import { resetTextDefaults, textDefaults } from './style.ts';
import { TextInput } from './textInput.ts';

let screen: TestStage;

beforeEach(async () => {
  screen = await TestStage.open();
  watchLive(true);
});

// An open field counts as live until it is closed, so the stage goes first. Watching stops before
// the check, so that a failure does not carry it into the next test.
afterEach(() => {
  screen.close();
  const left = describeLive();
  watchLive(false);
  expect(left).toEqual([]);
});

/**
 * `props` come last and win over the common box; an explicit `undefined` takes the fixed width or
 * height away, so that the text decides it.
 */
function show(props: Partial<TextInput>): TextInput {
  const input = Object.assign(new TextInput(), { x: 50, y: 100, width: 200, height: 60 }, props);
  return screen.stage.root.addChild(input);
}

/** The page's own input, which a tap has brought up. */
const onPage = () => document.querySelector('input, textarea') as HTMLInputElement | null;

/** As the browser does it: the text is there before the event. */
function type(text: string, isComposing = false): void {
  const element = onPage() as HTMLInputElement;
  // 'end' leaves the caret behind the new text, so calls in a row go on from there. A change by
  // script raises no event, hence the one sent by hand.
  element.setRangeText(text, element.selectionStart ?? 0, element.selectionEnd ?? 0, 'end');
  element.dispatchEvent(new InputEvent('input', { isComposing }));
}

test('a tap opens the page’s own input at the same place, and a touch elsewhere closes it', () => {
  const input = show({ text: '子龙', maxChars: 12, keyboard: 'numeric' });
  screen.tap(150, 130);
  screen.stage.draw();
  const element = onPage() as HTMLInputElement;
  expect([document.activeElement, element.value, element.maxLength, element.inputMode]).toEqual([
    element,
    '子龙',
    12,
    'numeric',
  ]);
  const { left, top, width, bottom } = element.getBoundingClientRect();
  // One line is only as high as its letters need and stands in the middle of the box from 100 to
  // 160, so it lies inside at both ends.
  expect([left, width, top > 100, bottom < 160]).toEqual([50, 200, true, true]);
  element.setSelectionRange(0, 0);
  type('赵');
  expect(input.text).toBe('赵子龙');
  screen.tap(150, 400);
  expect([onPage(), input.text]).toEqual([null, '赵子龙']);
});

test('it stands there also when the design changes on the same screen', () => {
  show({ text: '子龙' });
  screen.stage.setContent({ contentHeight: 500, scaleMode: 'fixedHeight' });
  // The new design is shown 1.2 times as large: the point 150, 130 is now at 180, 156, left goes
  // from 50 to 60 and the width from 200 to 240.
  screen.tap(180, 156);
  screen.stage.draw();
  const { left, width } = (onPage() as HTMLInputElement).getBoundingClientRect();
  expect([Math.round(left), Math.round(width)]).toEqual([60, 240]);
});

test('only allowed characters stay, with the caret where it was, and only settled text counts', () => {
  const input = show({ text: 'ab', restrict: '^ \n\t' });
  const heard: string[] = [];
  input.on('change', () => heard.push(input.text));
  input.text = 'abc'; // by code: nobody hears it
  screen.tap(150, 130);
  const element = onPage() as HTMLInputElement;
  element.setSelectionRange(1, 1);
  // The page now holds 'a x bc' with the caret at 4. Cleaning the part before the caret gives
  // 'ax', so the caret goes to 2.
  type(' x ');
  expect([input.text, element.value, element.selectionStart]).toEqual(['axbc', 'axbc', 2]);
  // While composing, nothing is cleaned or taken over: the page runs ahead and `text` waits for
  // `compositionend`.
  type("zhao'", true);
  expect([input.text, element.value]).toEqual(['axbc', "axzhao'bc"]);
  element.value = 'ax赵bc';
  element.dispatchEvent(new CompositionEvent('compositionend'));
  expect(heard).toEqual(['axbc', 'ax赵bc']);
  // The blank is cleaned away again, which leaves the text as it was, so no `change` follows.
  type(' ');
  expect(heard.length).toBe(2);
});

test('a listener may put another text in the place of what was typed', () => {
  const count = show({ text: '1', restrict: '0-9' });
  count.on('change', () => {
    if (Number(count.text) > 20) count.text = '20';
  });
  screen.tap(150, 130);
  onPage()?.setSelectionRange(1, 1);
  type('5');
  expect(count.text).toBe('15');
  // 150 is over 20, so the listener sets '20' while `change` is still being raised; the setter
  // passes it on to the page and raises no second `change`.
  type('0');
  expect([count.text, onPage()?.value]).toEqual(['20', '20']);
});

test('code can give it the focus, also before it was ever drawn, and it lets go when it leaves the stage', () => {
  const input = show({ multiline: true, text: '一\n二' });
  // Without a canvas the wish is only remembered; the first drawing fulfils it.
  input.focus();
  expect(onPage()).toBeNull();
  screen.stage.draw();
  expect(onPage()?.value).toBe('一\n二');
  screen.stage.root.removeChild(input);
  expect(onPage()).toBeNull();
});

test('a password is neither drawn nor measured', () => {
  const [secret, dots] = [show({ password: true, width: undefined }), show({ width: undefined })];
  secret.text = 'WWW';
  dots.text = '•••';
  expect(secret.width).toBe(dots.width);
  // Both inputs lie at the same place and the later one is on top, so this tap opens the plain
  // one. Once that is hidden, the next tap must close its field and reach the password below.
  screen.tap(60, 130);
  dots.visible = false;
  screen.tap(60, 130);
  expect(onPage()?.type).toBe('password');
});

test('one line stays one line where labels break theirs', () => {
  textDefaults.wrap = true;
  try {
    const text = 'a long line of words '.repeat(4);
    const [line, area] = [false, true].map((multiline) => show({ text, multiline, height: undefined }));
    screen.stage.draw();
    expect([line.height < 40, area.height > 60]).toEqual([true, true]);
  } finally {
    resetTextDefaults();
  }
});
