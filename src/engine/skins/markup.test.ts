/*
 * Checks that readSkin turns markup into the plain nodes of a skin, and throws on text that isn't
 * exactly one skin.
 */
import { expect, test } from 'vitest';
import { readSkin } from './markup.ts';

test('a text is read as the skins of the content are', () => {
  // The brace inside "a}b" makes the first JSON attempt fail, so the reader must try the next
  // closing brace.
  const text = `
    <skin width={640}>
      <image source="panel_png" when={{"down":{"y":2}}} enabled />
      <misc:Brackets id="box" only={["up", "a}b"]}><label text="1 > 0" size={32} /></misc:Brackets>
    </skin>`;
  expect(readSkin(text)).toEqual({
    tag: 'skin',
    props: { width: 640 },
    children: [
      { tag: 'image', props: { source: 'panel_png', enabled: true }, when: { down: { y: 2 } } },
      {
        ...{ tag: 'misc:Brackets', id: 'box', only: ['up', 'a}b'] },
        children: [{ tag: 'label', props: { text: '1 > 0', size: 32 } }],
      },
    ],
  });
});

// The label and the doubled skin are well formed, but the root must be one skin with nothing
// behind it.
test.each(['<skin', '<skin><label></skin', '<label />', '<skin /><skin />', '<skin width={6 />', '<skin>words</skin>'])(
  'no skin: %s',
  (text) => expect(() => readSkin(text)).toThrow('No skin at'),
);
