/*
 * Builds two things to look at: the panel for an invite code, and a list of invite rows whose
 * quests are first put into the player's data and then read back through the model.
 */
import { List } from '#engine/lists/list';
import { kuser } from '#framework/kuser';
import { PanelInviteCode } from './panelInviteCode.ts';
import { WidgetInviteItem } from './widgetInviteItem.ts';

export const inviteCode = () => new PanelInviteCode();

/** One waits for its reward, one has begun, one is claimed. */
export const invites = () => {
  kuser.remote.receive({ inviteQuest: { 1: [1], 2: [2], 3: [-1] } });
  const quests = Object.entries(kuser.inviteModel.dsQuestInvite.value);
  return Object.assign(new List(), {
    gap: 8,
    itemRenderer: WidgetInviteItem,
    data: quests.map(([key, value]) => ({ key, value })),
  });
};
