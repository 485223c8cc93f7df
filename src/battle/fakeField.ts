/** For samples: a battlefield on which something happens that no record tells. */
import { director } from '#framework/director';
import { SceneBattle } from './view/sceneBattle.ts';

export class FakeField extends SceneBattle {
  constructor(private readonly play: (field: FakeField) => unknown) {
    super(1);
  }

  override onCreate(): void {
    super.onCreate();
    this.play(this);
  }
}

export const onField = (play: (field: FakeField) => unknown) => director.changeScene(new FakeField(play), true);
