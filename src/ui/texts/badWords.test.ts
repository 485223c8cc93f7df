/*
 * Checks how banned words are masked and how their list is loaded. The list is module state, so
 * the hook empties it after each test, and the loading test replaces the global fetch with a mock
 * that answers with the packed file from disk.
 */
import { readFileSync } from 'node:fs';
import { afterEach, expect, test, vi } from 'vitest';
import { containBadWord, correctBadWord, loadBadWords, setBadWords } from './badWords.ts';

afterEach(() => {
  setBadWords('');
  vi.unstubAllGlobals();
});

// Only the first place of a word counts, so the second "bad" in "xbadybad" stays. "bad and foul"
// is one span of twelve characters, cut to six stars.
test.each([
  ['bad', 'b a d', '*****'],
  ['bad', 'xbadybad', 'x***ybad'],
  ['bad\nfoul', 'bad and foul', '******'],
  ['bad', 'ba4d', 'ba4d'],
  ['bad', 'BAD', 'BAD'],
  ['bad', 'say b，a？d。', 'say *****。'],
  ['b-d', 'b-d', 'b-d'],
  ['贼', '曹贼！', '曹*！'],
  [' bad \r\n\n', 'bad', '***'],
  ['bad', '', ''],
])('with the words %j, %j becomes %j', (words, text, masked) => {
  setBadWords(words);
  expect(correctBadWord(text)).toBe(masked);
  expect(containBadWord(text)).toBe(masked !== text);
});

test('the list is fetched and unpacked; without one every text passes', async () => {
  const answer = vi.fn().mockResolvedValue(new Response(readFileSync('public/badwords.lz', 'utf8')));
  vi.stubGlobal('fetch', answer);
  await loadBadWords();
  expect(answer.mock.lastCall?.[0]).toBe('./badwords.lz');
  expect(correctBadWord('低价代 练')).toBe('低价***');

  for (const failure of [new Response('<html>'), new Response('', { status: 404 })]) {
    // A load that throws keeps the words there were, so the list from above has to go first.
    setBadWords('');
    answer.mockResolvedValue(failure);
    await loadBadWords();
    expect(containBadWord('代练')).toBe(false);
  }
});
