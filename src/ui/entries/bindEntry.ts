/**
 * Gives a button what its row says: the tap, the red dot, tags, countdowns, lights and hints.
 *
 * @namespace kui
 */
import type { Box } from '#engine/display/box';
import { dispatchEvent } from '#framework/events';
import { above, kuser } from '#framework/kuser';
import { error, warn } from '#framework/log';
import { Compose } from '#framework/values/compose';
import { type AnySource, DataSource } from '#framework/values/dataSource';
import { CircleLight } from '../plugins/circleLight.ts';
import { DownTime } from '../plugins/downTime.ts';
import { DownTimeForever } from '../plugins/downTimeForever.ts';
import { EntryHover } from '../plugins/entryHover.ts';
import { ImgTag } from '../plugins/imgTag.ts';
import { Redot } from '../plugins/redot.ts';
import { tap } from '../tap.ts';
import { duration2ActShow } from '../texts/remainingTime.ts';
import { argsOf, type EntryEffect, type EntryRow } from './entryRow.ts';

export type OnTap = (row: EntryRow) => unknown;

/** A button as others find it. */
export interface EntryButton extends Box {
  /** the id of its row */
  ord?: number;
  /**
   * The row of the latest binding, the same object and not a copy.
   */
  _cdata_?: EntryRow;
}

/** `onTap` takes the place of the row's event. */
export function bindEntry(button: EntryButton, row: EntryRow, onTap?: OnTap | null): void {
  button._cdata_ = row;
  // The row is read at the moment of the tap, so a changed event or changed arguments count
  // without a new binding.
  tap(button, () => {
    if (onTap) onTap(row);
    else if (row.event) dispatchEvent(row.event, ...argsOf(row));
  });
  if (row.redot) addRedot(button, row, row.redot);
  if (row.btnEff) addEffect(button, row, row.btnEff);
  // Made a string so that the number 1 and the text "1" both mean a light that is always on.
  if (row.cirLight) addLight(button, `${row.cirLight}`);
  if (row.hover) addHover(button, row, row.hover);
}

/**
 * An unknown key costs the button its dot and nothing else; the warning names the key.
 */
function addRedot(button: EntryButton, row: EntryRow, key: string): void {
  const source = kuser.redot[key];
  if (!source) {
    warn(`setEntry: redot not found(${key})`);
    return;
  }
  const [top, right] = row.redOff ?? [0, 0];
  const dot = new Redot(top, right, row.redType ?? Redot.TYPE_DOT);
  dot.install(button);
  dot.bindHost(holdBack(source, row));
}

/** Off until the player has come far enough. Where he has, the source itself will do. */
function holdBack(dot: AnySource, { redotLevel = 0, redotStage = 0 }: EntryRow): AnySource {
  // Without a stage manager the stage is a fixed 0, so a row with a redotStage above 0 keeps its
  // dot off until it is bound again.
  const sources = {
    dot,
    level: kuser.remote.source('level', 1),
    stage: above.stageManager?.passStage1 ?? new DataSource(0),
  };
  const { level, stage } = sources;
  // Checked once, at binding: from then on the limits are not looked at again, which suits values
  // that only grow.
  if (level.value >= redotLevel && stage.value >= redotStage) return dot;
  // False until both limits are reached, then the source's own value, so that a dot with a number
  // still gets its count. With limits 10 and 5, level 10 and stage 4 give false; stage 5 lets a
  // count of 3 through.
  return new Compose<unknown, typeof sources>(
    sources,
    ({ dot, level, stage }) => level >= redotLevel && stage >= redotStage && dot,
  );
}

function addEffect(button: EntryButton, row: EntryRow, effect: EntryEffect): void {
  const { type, src = '' } = effect;
  // Only timer2 and timer3 use this. For "timer" the same field is a key of kuser.remote, and for
  // "tag" it goes to the ImgTag.
  const moving = kuser.timer[src];
  if (type === 'tag') addTag(button, effect);
  else if (type === 'timer') countDown(button, Number(kuser.remote.fetch(src)));
  else if (type === 'timer2') {
    // A missing source gives NaN, which is not above 0, so no countdown is installed then either.
    if (Number(moving?.value) > 0) countDown(button, Number(moving?.value));
  } else if (type === 'timer3') {
    // The source itself is handed over, so the countdown follows later changes; the two types
    // above read their end once.
    if (moving) new DownTimeForever(moving, true, duration2ActShow).install(button);
  } else error('Entry: bad btnEff id=', row.group, ',', row.order);
}

const countDown = (button: EntryButton, end: number) => new DownTime(end, true, duration2ActShow).install(button);

function addTag(button: EntryButton, { src = '', top, left, bottom, right, scale, open }: EntryEffect): void {
  const tag = new ImgTag(src, top, left, bottom, right, scale);
  tag.install(button);
  if (!open) {
    tag.show = true;
    return;
  }
  // One key or a list of them will do; keys that nobody has registered drop out.
  const flags = [open].flat().flatMap((key) => kuser.open[key] ?? []);
  // One flag that is on is enough to show the tag.
  if (flags.length) tag.showBindWithDs(new Compose<boolean, AnySource[]>(flags, (values) => values.some(Boolean)));
}

function addLight(button: EntryButton, key: string): void {
  const light = new CircleLight();
  light.install(button);
  const source = kuser.cirLight[key];
  // The key "1" wins even over a source registered under that name.
  if (key === '1') light.show = true;
  else if (source) light.showBindDs(source);
}

function addHover(button: EntryButton, { hoverFont, hoverOff }: EntryRow, key: string): void {
  const hover = new EntryHover();
  hover.install(button);
  const source = kuser.hover[key];
  if (source) hover.showBindDs(source, hoverFont, hoverOff);
}
