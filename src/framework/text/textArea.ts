/**
 * A document of titles and paragraphs, one below the other.
 *
 * @namespace kstd
 */
import { Box } from '#engine/display/box';
import { Group } from '#engine/display/group';
import { BitmapLabel } from '#engine/text/bitmapLabel';
import { Label, type StyledText } from '#engine/text/label';
import { TextScheme } from './documentScheme.ts';
import { blocksOf, flowOf, ownText, parseMarkup } from './markup.ts';

export interface TextBlock {
  /** `title`, `p` or `br` */
  type: string;
  /** a template */
  text?: string;
  font?: number;
  /** resource name of a bitmap font */
  bitmap?: string;
  /** shown only in areas with the same filter */
  filter?: string;
}

/** What a label of either kind shows. */
type Content = { runs: StyledText[] } | { font: string; text: string };

const GAP = 8;

export class TextArea extends Group {
  filter = '*';
  /** the font of what names none */
  defFont = 1;
  /** of an empty line */
  lineHeight = 42;

  constructor() {
    super();
    this.flow = 'column';
    this.gap = GAP;
    this.align = 'stretch';
  }

  /** Markup: <text><title>…</title><p font="401">…</p><br/></text> */
  set text(markup: string) {
    this.xml = parseMarkup(markup);
  }

  set xml(document: Document) {
    const { filter, defFont } = this;
    const blocks = blocksOf(document, filter).map((block) => {
      const bitmap = block.getAttribute('bitmap');
      return this.makeBlock(block.tagName, () =>
        bitmap ? { font: bitmap, text: ownText(block) } : { runs: flowOf(block, filter, String(defFont)) },
      );
    });
    this.show(blocks, 0);
  }

  set jsonData(data: readonly TextBlock[]) {
    const blocks = data
      .filter(({ filter }) => !filter || filter === this.filter)
      .map(({ type, text, font = this.defFont, bitmap }) =>
        this.makeBlock(type, () =>
          bitmap ? { font: bitmap, text: text ?? '' } : { runs: new TextScheme(text, font).genFlow() },
        ),
      );
    this.show(blocks, this.lineHeight);
  }

  private makeBlock(type: string, read: () => Content): Box {
    if (type === 'br') return Object.assign(new Box(), { height: this.lineHeight - GAP });
    if (type !== 'title' && type !== 'p') throw new Error(`TextArea: unsupported tag. <${type}>`);
    const align = type === 'title' ? 'center' : 'left';
    const content = read();
    return 'font' in content
      ? Object.assign(new BitmapLabel(), { align, ...content })
      : Object.assign(new Label(), { wrap: true, lineSpacing: GAP, align, ...content });
  }

  private show(blocks: Box[], below: number): void {
    for (const child of this.removeChildren()) child.destroy();
    this.paddingBottom = below;
    this.addChild(...blocks);
  }
}
