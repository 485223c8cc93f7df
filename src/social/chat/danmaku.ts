/** @namespace chat */
import { widget } from '#engine/skins/skinned';
import type { Label } from '#engine/text/label';
import { removeTweens, tween } from '#engine/tween';
import { reportError } from '#framework/debug/crash';
import { above, kuser } from '#framework/kuser';
import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { getVipImage } from '#ui/pictures/playerImages';
import { ViewAgent } from '#ui/viewAgent';
import { CHAT_CHANNEL, type ChatRecord, SUB_CORPS_RECRUIT, SUB_FRIEND_RECRUIT } from './records.ts';
import { fetchSpeakers, isOwn, nameOf, positionOf, speaker } from './speakers.ts';
import { showNews, wordsOf } from './words.ts';

const LONG_LANGUAGE_SIZE = 21;
const WAY = 16;
const RISES_MS = 200;

/** What was said last, in one line. */
export class Danmaku extends widget('Danmaku') {
  private readonly agent = new ViewAgent(this);

  setData(record: ChatRecord): void {
    // Blanked first, so nothing of an earlier line shows while the speakers are being fetched.
    for (const label of [this.lbPosition, this.lbTitle, this.lbName, this.lbText]) write(label, '');
    this.gpVip.showing = false;
    this.lbChannel.text = str(`ChatChannel${record.type}`);
    if (pub.isLongLauage) this.lbChannel.size = LONG_LANGUAGE_SIZE;
    // A line from the system has no player behind its `from`, so only an addressee is left to
    // fetch.
    const people = [record.system ? undefined : record.from, record.to].filter((id) => id !== undefined);
    // The answer can come after the strip is gone, and its labels must not be touched then.
    if (people.length) fetchSpeakers(people, () => this.destroyed || this.updateData(record));
    else this.updateData(record);
  }

  onCreate(): void {
    // Starts at 16 and glides to 0 within 200 ms.
    this.y = WAY;
    tween<Danmaku>(this).to({ y: 0 }, RISES_MS, 'quadOut');
  }

  onDestroy(): void {
    // A strip can be replaced before those 200 ms are over, and the tween would go on moving it.
    removeTweens(this);
  }

  updateData(record: ChatRecord): void {
    const { from = '', to = '', system } = record;
    const channel = kuser.chat.getChannelType(record);
    // A player's guild line closes the strip when `cda` is not set; a system line in the same
    // channel is still shown.
    if (channel === CHAT_CHANNEL.CORPS && !system && !above.corps?.cda) {
      this.agent.close();
      return;
    }
    if (channel === CHAT_CHANNEL.PRIVATE) {
      // Names the other side in both directions: the addressee of an own line, else the speaker.
      if (isOwn(from)) this.setUser(to, 'DanmakuPrivateChatTo');
      else this.setUser(from, 'DanmakuPrivateChat');
    } else if (channel === CHAT_CHANNEL.WORLD || (channel === CHAT_CHANNEL.CORPS && !system)) {
      this.setUser(from, 'DanmakuUserName');
      // Only the guild has positions; the empty text hides the label through `write`.
      const position = channel === CHAT_CHANNEL.CORPS ? positionOf(from) : '';
      write(this.lbPosition, position && str('DanmakuChannelName', position));
    }
    this.showWords(record);
  }

  private showWords(record: ChatRecord): void {
    const { sub, message, param, system } = record;
    // The words' label was hidden by `setData` and stays so; channel and name remain.
    if (sub === SUB_FRIEND_RECRUIT) return;
    // Reports the lacking field and goes on, so the line is still shown.
    if (sub === SUB_CORPS_RECRUIT && !param) reportError('[BLOCK]军团招募通知，缺少param字段');
    this.lbText.showing = true;
    // News has no `sub` and its message may come in parts, which `showNews` lays out in the label;
    // the rest becomes plain text.
    if (sub === undefined && !system) showNews(this.lbText, message, false);
    else this.lbText.text = wordsOf(record);
  }

  /**
   * `key` names the text that the player's name is put into. Without a known `vip` level 0 is
   * looked up, and the badge's group shows only if there is a picture.
   */
  setUser(userId: string, key: string): void {
    const badge = getVipImage(speaker(userId).vip ?? 0);
    this.gpVip.showing = !!badge;
    this.imVip.source = badge;
    write(this.lbName, str(key, nameOf(userId)));
  }
}

/** What is empty leaves no gap in the line. */
function write(label: Label, text: string): void {
  label.text = text;
  label.showing = !!text;
}
