import type { Activity } from '#activity/model/activity';
import type { Label } from '#engine/text/label';
import { str } from '#framework/strings';
import { duration2hhmmss2 } from '#framework/time/durations';
import { getServerTime } from '#framework/time/serverTime';
import { findAncestor } from '#ui/placing';
import { TimeLeft } from '#ui/widgets/timeLeft';

/** When it begins, or how long it lasts. What has no end shows nothing. True while it goes on. */
export function tellTime({ beginTime, endTime }: Activity, label: Label): boolean {
  const now = getServerTime();
  const [isAhead, isEndless] = [now < beginTime, endTime < 0];
  (findAncestor(label, TimeLeft) ?? label).showing = isAhead || !isEndless;
  if (isAhead) label.text = str('lbOpenTimeCountdown', duration2hhmmss2(beginTime - now));
  else if (isEndless) return true;
  else if (now < endTime) label.text = str('lbEndCountdown') + duration2hhmmss2(endTime - now);
  else label.text = str('lbActivityEnd');
  return !isAhead && now < endTime;
}
