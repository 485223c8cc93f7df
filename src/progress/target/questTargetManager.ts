/**
 * The one quest at a time that leads the player through the game.
 *
 * @namespace quest
 */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import { lastingWatch } from '#player/lasting';
import { getQuestState, QuestState } from '#player/quests/questState';

declare module '#ui/heads/widgetTitleBtn' {
  interface QuestTargetRow {
    desc: string;
    /** tells "3/5" in place of a word */
    showProgress?: number | boolean;
    /** a row of "forward" */
    forward?: number;
    order?: number;
    /** the quest before it */
    prev?: number;
  }
}

const NONE = -1;
const byOrder = (a: number, b: number): number => orderOf(a) - orderOf(b) || a - b;
const orderOf = (id: number): number => table.get('questTarget', id).order ?? 0;

export class QuestTargetManager {
  readonly type = 'questTarget';
  readonly open = new DataSource(true);
  /** the reward of one of them waits */
  readonly dot = new DataSource(false);
  /** its id; -1 when there is none */
  readonly showQuest = new DataSource(NONE);
  readonly showQuestProgress = new DataSource<number | undefined>();

  constructor() {
    lastingWatch(kuser.remote.source(this.type, {}), (quests) => this.choose(quests));
  }

  private choose(quests: Readonly<Record<string, readonly number[]>>): void {
    const states = Object.keys(quests).map((id) => [Number(id), getQuestState(id, this.type)] as const);
    const isOpen = (state: QuestState) => state === QuestState.ACHIEVED || state === QuestState.NOACHIEVE;
    const [first = NONE] = states.flatMap(([id, state]) => (isOpen(state) ? id : [])).sort(byOrder);
    this.dot.value = states.some(([, state]) => state === QuestState.ACHIEVED);
    this.showQuest.value = first;
    this.showQuestProgress.value = quests[first]?.[0];
  }
}

declare module '#framework/kuser' {
  interface User {
    questTarget: QuestTargetManager;
  }
}
