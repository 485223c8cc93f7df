import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { time2second } from '#framework/time/dates';
import { getServerLocalDate } from '#framework/time/serverDay';

/** Mon Dec 21 2020 09:05:00, as the server's wall clock shows it. */
export function serverClock(): string {
  const now = getServerLocalDate();
  const zone = pub.language === 'en' ? '(UTC-4)' : '';
  return str('lbServerTime', `${now.toDateString()} ${time2second(now.getTime())}${zone}`);
}
