/** @namespace vis */
import { clock } from '#engine/clock';
import { widget } from '#engine/skins/skinned';
import { Ground } from '#framework/text/quality';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { TweenGroupControl } from '#ui/tweenGroupControl';

/** The banner of a great blow. The unit places it above the hero, on the world's content; it goes by itself. */
export class SkillName extends widget('SkillName') {
  constructor(headImage: string, nameImage: string, heroName: string, quality: number) {
    super();
    this.imHead.source = headImage;
    this.imName.source = nameImage;
    this.lbHeroName.text = heroName;
    setItemQualityColor(this.lbHeroName, quality, Ground.paper);
    const control = new TweenGroupControl(this.open);
    control.play(0, () =>
      clock.callLater(() => {
        control.destroy();
        this.removeFromParent();
        this.destroy({ children: true });
      }),
    );
  }
}
