/** For tests: a game that begins on an empty battlefield. */
import { FakeGame, useSkins } from '#ui/fakeGame';
import { SceneBattle } from './view/sceneBattle.ts';

export async function openField(): Promise<{ game: FakeGame; field: SceneBattle }> {
  await useSkins();
  let field!: SceneBattle;
  const game = await FakeGame.open(() => {
    field = new SceneBattle(1);
    return field;
  });
  return { game, field };
}
