/**
 * Members of a line-up.
 *
 * @namespace recommend
 */
import { row } from '#engine/skins/skinned';
import { removeTweens, tween } from '#engine/tween';
import { pub } from '#framework/pub';
import { table } from '#framework/table';
import { changeStr2Lines } from '#ui/textBreaks';
import { setItemQualityColor } from '#ui/texts/textStyles';
import { ViewAgent } from '#ui/viewAgent';

export interface Member {
  id: number;
  scale?: number;
  /** his reward waits */
  showBox?: boolean;
  /** nobody has met him */
  missing?: boolean;
  /** the kind of his name's colours */
  nameColorIter?: number;
}

const LINES = 2;
const LINE_WIDTH = 125;
const ENGLISH_SIZE = 20;

/**
 * The box over a member pulses while his reward waits. `pulse` runs when the data changes and when
 * the icon enters the stage, because either may come first; `rest` ends the loop as the icon
 * leaves.
 */
export class HeroIconRecommend1 extends row<Member>()('HeroIconRecommend1') {
  constructor() {
    super();
    this.on('leaveStage', this.rest, this);
    this.on('enterStage', this.pulse, this);
  }

  override dataChanged(): void {
    const { id, scale = 1, showBox = false, missing, nameColorIter = 2 } = this.data;
    const { name, quality } = table.get('item', id);
    // The scale is set even when none is given, so a reused icon does not keep the former member's
    // size.
    Object.assign(this, { scaleX: scale, scaleY: scale });
    this.gpLevel.visible = false;
    this.hib.setHeroSpecial(id);
    if (missing) this.hib.unavailable();
    // The smaller size must be set before the name is broken into lines, as the break is worked
    // out for this label.
    if (pub.language === pub.Language.en) this.lbName.size = ENGLISH_SIZE;
    this.lbName.text = changeStr2Lines(this.lbName, name, LINES, LINE_WIDTH);
    setItemQualityColor(this.lbName, quality, nameColorIter);
    this.widgetStar.setStar(quality);
    this.gpBox.visible = showBox;
    this.pulse();
  }

  private pulse(): void {
    // Resting first keeps a second loop from being laid over one that is running.
    this.rest();
    if (!this.gpBox.visible || !this.onStage) return;
    tween(this.gpBox).to({ scaleX: 1.1, scaleY: 1.1 }, 400).to({ scaleX: 1, scaleY: 1 }, 300).loop();
  }

  private rest(): void {
    removeTweens(this.gpBox);
    // A tween cut short may leave the box at 1.05, say, so its size is put back by hand.
    Object.assign(this.gpBox, { scaleX: 1, scaleY: 1 });
  }
}

const NAME_COLORS = 1;
const CIRCLE_AFTER = 250;

/** Grey until he steps out in his colours. */
export class HeroIconRecommend2 extends row<{ id: number; show?: boolean }>()('HeroIconRecommend2') {
  private readonly agent = new ViewAgent(this);

  override dataChanged(): void {
    const { id, show } = this.data;
    this.hiGrey.data = { id, missing: true, nameColorIter: NAME_COLORS };
    this.hiLit.data = { id, nameColorIter: NAME_COLORS };
    // With `show` in the data only the grey icon is seen until `show()` is called; without it the
    // coloured one is there at once.
    this.hiLit.visible = !show;
  }

  show(): void {
    this.hiLit.visible = true;
    this.agent.getTweenGroupControl(this.tgShow).play();
    // The circle starts 250 ms after the entrance has begun, and then repeats without end.
    this.agent.setTimeout(() => this.agent.getTweenGroupControl(this.tgCircle).loop(), this, CIRCLE_AFTER);
  }
}
