/**
 * The player's office: how far he is with its deeds, and whether its reward waits.
 *
 * @namespace title
 */
import { SceneBattle } from '#battle/view/sceneBattle';
import { classByName, createByName } from '#engine/registry';
import { CallbackList } from '#framework/actions/callbackList';
import { director } from '#framework/director';
import { kuser } from '#framework/kuser';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { Compose } from '#framework/values/compose';
import { BASIC_PROPS, type BasicProp, type BasicProps } from '#items/propertyKeys';
import { lasting, lastingWatch } from '#player/lasting';
import { getQuestState, type QuestRecords, QuestState } from '#player/quests/questState';
import type { ItemCount } from '#ui/rows/items';
import type { View } from '#ui/view';

export const OPEN_KEY = 'title';

/** A deed that an office asks for. */
export interface TitleQuestRow {
  id: number;
  /** the progress that completes it */
  count: number;
  desc: string;
  /** a row of "forward" */
  forward?: number;
}

declare module '#framework/tables' {
  interface Tables {
    questTitle: TitleQuestRow;
  }
}

declare module '#ui/pictures/playerImages' {
  interface TitleRow {
    id: number;
    iconMax: string;
    /** rows of "questTitle": all of them lead to the next office */
    quest?: readonly number[];
    fixedReward?: readonly ItemCount[];
  }
}

declare module '#framework/protocol' {
  interface PlayerDocument {
    /** progress of deeds, by their ids; -1 for those that are done */
    questTitle: Record<string, number[]>;
    /** by office */
    titleData: Record<string, { isClaim: boolean }>;
  }
  interface Requests {
    'game.handler.upgradeTitle': { ask: object; reply: object };
    'game.handler.claimTitleReward': { ask: { titleLv: number }; reply: { reward?: ItemCount[] } };
  }
}

declare module '#framework/kuser' {
  interface User {
    title: Title;
  }
}

export const titleRow = (id: number) => table.get('title', id, null);
export const currentTitle = (): number => kuser.remote.fetch('title', 1);

const questsOf = (title: number): readonly number[] => titleRow(title)?.quest ?? [];

/** What is not lifted is 0; an office that lifts nothing has no keys at all. */
const bonusOf = (bonus: BasicProps | undefined): Partial<Record<BasicProp, number>> =>
  bonus ? Object.fromEntries(BASIC_PROPS.map((key) => [key, bonus[key] ?? 0])) : {};

/** Amounts by which an office lifts the heroes. */
export const getTitleProperty = (id: number) => bonusOf(titleRow(id)?.property);
/** Fractions by which an office lifts the heroes. */
export const getTitleProperty2 = (id: number) => bonusOf(titleRow(id)?.property_r);

export class Title {
  /** deeds of the present office */
  readonly upQuest: Compose<readonly [done: number, all: number]>;
  /** all of them are done: the next office waits */
  readonly upGradeup: Compose<boolean>;
  /** the reward of the present office waits; the first offices do not call for it */
  readonly upIsClaim: Compose<boolean>;
  /** how much there is to do */
  readonly upTitle: Compose<number>;
  /** what the player is told after his fight */
  readonly callBackList = new CallbackList();

  private readonly states = new Map<string, QuestState>();

  constructor() {
    const { remote, redot } = kuser;
    const title = remote.source('title', 1);
    const records = remote.source('questTitle', {});
    const data = remote.source('titleData', {});
    const isHighest = !titleRow(title.value + 1);

    this.upQuest = lasting(
      new Compose({ title, records }, ({ title: id }) => {
        const quests = questsOf(id);
        return [quests.filter(isDone).length, quests.length] as const;
      }),
    );
    this.upGradeup = lasting(
      new Compose({ quests: this.upQuest }, ({ quests: [done, all] }) => all > 0 && done === all),
    );
    this.upIsClaim = lasting(
      new Compose(
        { title, data },
        (now) => now.title >= getConst('TITLE_REDOT_NEED', 6) && !now.data[now.title]?.isClaim,
      ),
    );
    this.upTitle = lasting(
      new Compose(
        { up: this.upGradeup, claim: this.upIsClaim },
        ({ up, claim }) => Number(!isHighest && up) + Number(claim),
      ),
    );
    redot.title = this.upTitle;

    for (const id of Object.keys(records.value)) this.states.set(id, getQuestState(id, 'questTitle'));
    lastingWatch(records, (quests) => this.watchQuests(quests), false);
  }

  /** One notice at a time: those that are left come with the next change. */
  private watchQuests(_records: QuestRecords): void {
    const title = currentTitle();
    for (const [i, id] of questsOf(title).entries()) {
      const before = this.states.get(String(id));
      const state = getQuestState(id, 'questTitle');
      if (before !== undefined && before !== state && state === QuestState.CLAIMED) {
        this.states.set(String(id), state);
        this.tell(title, i + 1, id);
        return;
      }
      this.states.set(String(id), state);
    }
  }

  private tell(title: number, place: number, quest: number): void {
    const show = () => {
      if (classByName(NOTICE)) director.scene.push(createByName<View>(NOTICE, title, place, quest));
    };
    if (director.scene?.baseView instanceof SceneBattle) this.callBackList.push(show);
    else show();
  }
}

const NOTICE = 'interior.WidgetTitleQuestComplete';

const isDone = (id: number): boolean => getQuestState(id, 'questTitle') === QuestState.CLAIMED;
