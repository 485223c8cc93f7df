/** @namespace misc */
import { port } from '#engine/port';
import { widget } from '#engine/skins/skinned';
import { def } from '#framework/def';
import { dispatchEvent } from '#framework/events';
import { above, kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { sound } from '#framework/sound';
import { sounds } from '#framework/sound/sounds';
import { table } from '#framework/table';
import type { AnySource } from '#framework/values/dataSource';
import { getIcon } from '../icons.ts';
import { getItemQualityFrame, getItemRareFrame } from '../pictures/itemImages.ts';
import { getMilitary } from '../pictures/playerImages.ts';
import { tap } from '../tap.ts';
import { ViewAgent } from '../viewAgent.ts';
import { showArmature } from '../widgets/showArmature.ts';

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** how far the player is with a quest; below 0 once its reward is claimed */
    questTarget?: Record<string, number[]>;
  }
}

/** A quest that leads through the game; the quests add their members. */
export interface QuestTargetRow {
  id: number;
  /** the progress that completes it */
  count: number;
}

declare module '#framework/tables' {
  interface Tables {
    questTarget: QuestTargetRow;
  }
}

/** Whether the reward of a quest was claimed: `guide.checkQuestGotReward`. */
export const questGotReward = port((_table: string, _id: number): boolean => false);

const CLAIMED = -1;

/** The way to the player's title, with what calls for a visit there. */
export class WidgetTitleBtn extends widget('WidgetTitleBtn') {
  readonly agent = new ViewAgent(this);

  constructor() {
    super();
    tap(this, () => {
      sound.play(sounds.tap);
      dispatchEvent(def.OPEN_INTERIOR, 'title');
    });
  }

  onCreate(): void {
    const { agent } = this;
    const { interiorManger: interior, title } = above;
    const { remote } = kuser;
    showArmature(this.gpDb, 'JWTX-001');
    agent.bindWithFunc(remote.source('title', 1), (id) => this.showTitle(id));
    agent.bindWithFunc(title.upQuest, (quests) => this.showQuests(quests));
    agent.bind(interior.upOutSide, this.imgTitleDot, 'visible', Boolean);

    const quest = remote.source(`questTarget.${captureQuest()}`);
    for (const source of [quest, interior.upSd, title.upGradeup] as AnySource[]) {
      agent.bindWithFunc(source, () => this.showBubbles(), false);
    }
    this.showBubbles();
  }

  private showTitle(id: number): void {
    this.imgTitle.source = getMilitary(id);
    this.gpMission.visible = !!table.get('title', id + 1, null);
  }

  private showQuests(quests: readonly [done: number, needed: number] | null): void {
    this.lbTitle.text = quests ? quests.join('/') : '';
    this.gpDb.visible = !!quests && quests[0] >= quests[1];
  }

  /** One of them at most: a hero who waits in the chapel, or a promotion. */
  private showBubbles(): void {
    const hero = isCaptureOpen() && above.interiorManger.upSd.value[0]?.cdata;
    this.gpBuble.visible = !!hero;
    this.gpBuble2.visible = !hero && above.title.upGradeup.value;
    if (!hero) return;
    this.imBubleIcon.source = getIcon(hero.icon);
    this.imBubleFrame.source = getItemQualityFrame(hero.quality);
    this.imBubleRare.source = getItemRareFrame(hero.rare);
  }
}

const captureQuest = () => getConst('captureQuestNeed', 1);

/** The quest that opens the chapel to heroes is done. */
function isCaptureOpen(): boolean {
  const id = captureQuest();
  const progress = kuser.remote.fetch(`questTarget.${id}`)?.[0] ?? CLAIMED;
  return progress === CLAIMED ? questGotReward('questTarget', id) : progress >= table.get('questTarget', id).count;
}
