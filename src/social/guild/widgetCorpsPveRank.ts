/** @namespace rank */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { num2str } from '#framework/text/shortNumber';
import { dbGuild } from '#player/records/playerRecords';
import '#ui/heads/widgetRankFlag';
import '../emblems/emblems.ts';
import type { GuildPlace } from './leaderBoard.ts';
import { roomOf } from './limits.ts';

/** Any card will do. */
const ANY_AGE = -1;

/** A guild among guilds, by its power or its level. */
export class WidgetCorpsPveRank extends row<GuildPlace | null>()('WidgetCorpsPveRank') {
  /**
   * The place and score are drawn at once, while the guild's card is fetched and its group stays
   * hidden until the answer comes. By then the list may have given this row another place or
   * destroyed it, so the answer counts only if data is still the same object. Index 0 shows rank 1
   * without imBg, index 1 shows rank 2 with it. A null place shows imNull and asks for nothing.
   */
  override dataChanged(): void {
    const { data, gpGuild, gpPower, gpLevel } = this;
    const isPower = data?.board === 'corpsPower';
    this.wgFlag.setRank(this.itemIndex + 1);
    this.imBg.visible = this.itemIndex % 2 === 1;
    this.imNull.visible = !data;
    gpGuild.visible = false;
    gpPower.visible = isPower;
    gpLevel.visible = !!data && !isPower;
    if (!data) return;
    this.lbScore.text = isPower ? num2str(Number(data.val)) : '';
    this.lbLevel.text = '';
    dbGuild.request([data.uid], ANY_AGE, () => this.data === data && !this.destroyed && this.showCard(data.uid));
  }

  /**
   * Fields the card lacks fall back to level 1, no members and empty names.
   */
  private showCard(uid: string): void {
    const { name = '', level = 1, memberCount = 0, leaderName = '', icon } = dbGuild.get(uid);
    this.gpGuild.visible = true;
    this.lbName.text = name;
    this.lbPeoNum.text = str('lbCorpsPeoNum', memberCount, roomOf(level));
    this.lbLeader.text = str('lbRegimentalCommander', leaderName);
    this.lbLevel.text = str('lbLevel', level);
    if (icon) this.corpsIcon.setCorps({ icon });
  }
}
