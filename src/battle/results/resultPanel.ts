/** What the ends of all fights share: the sign and its light, who has won here before, and the way to the statistics. */
import type { Box } from '#engine/display/box';
import type { Group } from '#engine/display/group';
import type { Image } from '#engine/display/image';
import type { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { director } from '#framework/director';
import { noop } from '#framework/helpers/shared';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { table } from '#framework/table';
import { Armature } from '#ui/animation/armature';
import { fetchAhead } from '#ui/animation/fetchAhead';
import { playOnce } from '#ui/animation/playOnce';
import { resourcesOf } from '#ui/animation/skeletonNames';
import { OpeningScreen } from '#ui/openingScreen';
import { tap } from '#ui/tap';
import type { BestPass, WidgetBattleBestPass } from '../vis/widgetBattleBestPass.ts';
import { PanelBattleStatistics, type StatisticsRecord } from './panelBattleStatistics.ts';

const GROUND = ['wings_jpg', 'rays_png'];
const SIGN = { won: 'victoy', lost: 'defeat' };
/** So long the field is still seen, and the last blow with it. */
const OPENS = 500;
const SLIDE = 200;
const TURN = 5000;
const BUTTON = 500;

/** Beyond the right edge, from where most things slide in. */
export const ASIDE = 800;
/** from one reward to the next */
export const APART = 300;

/** What the end shows and sounds like, so that it is there with the last blow. */
export function fetchResult(isWon: boolean): void {
  const outcome = isWon ? 'won' : 'lost';
  const jingle = table.get('sound', sounds[outcome], null)?.res;
  fetchAhead([...GROUND, ...resourcesOf(SIGN[outcome]), ...(jingle ? [jingle] : [])]);
}

export class ResultPanel extends OpeningScreen {
  declare readonly imBg: Box;
  /** panels that only tell of defeats have neither light nor winner */
  declare readonly imLight?: Image;
  declare readonly gpAni: Group;
  declare readonly wgtPass?: WidgetBattleBestPass;
  declare readonly lbNotice: Label;
  declare readonly bnBattleInfo: Box;

  /** false until everything has shown */
  tapAble = false;
  /** of the one who has won here: his two teams count */
  t2 = false;
  /** what the statistics tell; without it there is no button for them */
  ibsd?: StatisticsRecord;

  /** The sign plays alone; then comes what it is about. */
  protected playSign(isWon: boolean, done: () => unknown): void {
    for (const part of [this.wgtPass, this.imLight, this.lbNotice, this.bnBattleInfo]) {
      if (part) part.visible = false;
    }
    tap(this.imBg, () => this.tapAble && this.close());
    tap(this.bnBattleInfo, () => this.ibsd && director.scene.push(new PanelBattleStatistics(this.ibsd)));
    this.lowerGround(this.imBg, OPENS);
    sound.play(isWon ? sounds.won : sounds.lost);
    playOnce(this, this.gpAni.addChild(new Armature(isWon ? SIGN.won : SIGN.lost)), 'born', done);
  }

  protected turnLight(): void {
    const { imLight } = this;
    if (!imLight) return;
    imLight.visible = true;
    tween(imLight).to({ angle: 360 }, TURN).loop();
  }

  /** Unseen too: the hems of its band run on beyond the screen. */
  protected putAside(group: Box, horizontalCenter = ASIDE): void {
    Object.assign(group, { horizontalCenter, alpha: 0 });
  }

  protected slideIn(group: Box, done: () => unknown = noop): void {
    tween(group).to({ horizontalCenter: 0, alpha: 1 }, SLIDE).call(done);
  }

  /** Who could show how to win here. */
  protected showBestPass(best: BestPass | undefined): void {
    const { wgtPass } = this;
    if (!best?.userId || !wgtPass) {
      this.allAnimOver();
      return;
    }
    wgtPass.setData(best, this.t2);
    wgtPass.fadeOut(() => this.allAnimOver());
  }

  protected allAnimOver(): void {
    const { bnBattleInfo } = this;
    this.tapAble = true;
    this.lbNotice.visible = true;
    if (!this.ibsd) return;
    Object.assign(bnBattleInfo, { visible: true, scaleX: 0.3, scaleY: 0.3 });
    tween(bnBattleInfo).to({ scaleX: 1, scaleY: 1 }, BUTTON, 'backOut');
  }

  override onDestroy(): void {
    if (this.imLight) removeTweens(this.imLight);
  }
}
