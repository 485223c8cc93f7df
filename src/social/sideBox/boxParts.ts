/** What the pages of the side-box are put together from. */
import { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { Image } from '#engine/display/image';
import { Label } from '#engine/text/label';
import { tapAloud } from '#ui/tap';
import type { BoxEntry, ControlConf, ListConf, TextConf } from './boxRes.ts';
import type { BoxGame } from './publisherSdk.ts';

/**
 * Turns the plain settings of pictures, controls, texts and lists into display objects. The pieces
 * build on one another: a list makes its entries, and an entry takes a picture and, if it has a
 * name, a caption. What a tap does is handed in by the caller, so nothing here depends on the
 * pages.
 */
export function createImage(url: string, place: object = {}): Image {
  const image = new Image();
  image.source = url;
  return Object.assign(image, place);
}

/**
 * functionName is taken out so that it is not copied onto the display object; the caller passes
 * what a tap runs.
 */
export function createControl({ url, functionName, ...place }: ControlConf, run?: () => unknown): Box {
  const control = url ? createImage(url, place) : Object.assign(new Box(), place);
  if (run) tapAloud(control, run);
  return control;
}

/** None for an empty text. */
export function createLabel(conf: TextConf): Label | undefined {
  return conf.text ? Object.assign(new Label(), { wrap: conf.width !== undefined }, conf) : undefined;
}

const BELOW_CAPTION = 5;
/** In a list that scrolls this much is left between two entries. */
const GAP = 10;

/**
 * A scrolling list 480 wide with 3 in a row gives 160 - 10 = 150 for each entry.
 */
const entryWidth = ({ width, inRow, scrolls }: ListConf): number => Math.floor(width / inRow) - (scrolls ? GAP : 0);

export function createEntry(
  { url, name, clickItem }: BoxEntry,
  conf: ListConf,
  open: (game: BoxGame) => unknown,
): Group {
  const { rowHeight, imageSize, text } = conf;
  const entry = Object.assign(new Group(), { width: entryWidth(conf), height: rowHeight });
  entry.addChild(createImage(url, { width: imageSize, height: imageSize, horizontalCenter: 0, top: 0 }));
  const caption = createLabel({ ...text, text: name });
  if (caption) {
    Object.assign(caption, { maxWidth: entry.width, shrink: true, horizontalCenter: 0 });
    // Counted up from the foot: a row of 180 with text of 25 puts the caption at 150.
    entry.addChild(Object.assign(caption, { y: rowHeight - text.size - BELOW_CAPTION }));
  }
  if (clickItem) tapAloud(entry, () => open(clickItem));
  return entry;
}

/** As wide as its entries, so that they stand in the middle of the list's place. */
export function createList(conf: ListConf, open: (game: BoxGame) => unknown): Group {
  const { y, width, height, data } = conf;
  // Three entries of 104 in a width of 520 take 312, so the list starts at 104.
  const taken = data.length * entryWidth(conf);
  const list = Object.assign(new Group(), { flow: 'row', x: Math.floor((width - taken) / 2), y, width: taken, height });
  for (const entry of data) list.addChild(createEntry(entry, conf, open));
  return list;
}
