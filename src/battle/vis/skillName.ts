/** @namespace vis */
import { Component } from '#engine/display/component';

/**
 * The banner of a great blow. The unit places it above the hero, on the world's content; it goes by itself.
 * Still to be written: nothing is seen of it yet.
 */
export class SkillName extends Component {
  constructor(
    readonly headImage: string,
    readonly nameImage: string,
    readonly heroName: string,
    readonly quality: number,
  ) {
    super();
  }
}
