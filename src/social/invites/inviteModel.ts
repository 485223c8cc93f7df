/** @namespace invite */
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { DataSource } from '#framework/values/dataSource';
import { lastingWatch } from '#player/lasting';
import { QuestState, stateOf } from '#player/quests/questState';
import type { InviteQuests } from './records.ts';

declare module '#framework/kuser' {
  interface User {
    inviteModel: InviteModel;
  }
}

/** Says whether there is something to invite for, and whether a reward waits. */
export class InviteModel {
  /**
   * 1 while at least one quest is achieved and not yet claimed, otherwise 0. Shared as
   * `kuser.redot.inviteMain`.
   */
  readonly upMian = new DataSource(0);
  /**
   * 1 while at least one quest is unclaimed, otherwise 0; without quests it is 0.
   */
  readonly dsShowInvite = new DataSource(0);
  readonly dsQuestInvite = kuser.remote.source('inviteQuest', {});

  constructor() {
    kuser.redot.inviteMain = this.upMian;
    kuser.open.dsShowInvite = this.dsShowInvite;
    lastingWatch(this.dsQuestInvite, (quests) => this.recount(quests));
  }

  /**
   * Works both flags out anew from all quests. A quest without a table row needs an infinite
   * count, so no progress achieves it: 50 for such an id shows the invitation but raises no dot.
   */
  private recount(quests: InviteQuests): void {
    const states = Object.entries(quests).map(([id, [progress]]) =>
      stateOf(progress, table.get('inviteQuest', id, null)?.count ?? Number.POSITIVE_INFINITY),
    );
    this.upMian.value = Number(states.includes(QuestState.ACHIEVED));
    this.dsShowInvite.value = Number(states.some((state) => state !== QuestState.CLAIMED));
  }
}
