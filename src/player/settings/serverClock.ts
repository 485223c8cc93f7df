import { pub } from '#framework/pub';
import { str } from '#framework/strings';
import { time2second } from '#framework/time/dates';
import { getServerLocalDate } from '#framework/time/serverDay';
import { getServerZone } from '#framework/time/serverTime';

/** Mon Dec 21 2020 09:05:00, as the server's wall clock shows it; with its zone for players all over the world. */
export function serverClock(): string {
  const now = getServerLocalDate();
  const zone = pub.language === 'en' ? ` ${zoneText(getServerZone())}` : '';
  return str('lbServerTime', `${now.toDateString()} ${time2second(now.getTime())}${zone}`);
}

/** (UTC+8), (UTC-3:30) */
function zoneText(minutesWest: number): string {
  const [hours, minutes] = [Math.floor(Math.abs(minutesWest) / 60), Math.abs(minutesWest) % 60];
  return `(UTC${minutesWest > 0 ? '-' : '+'}${hours}${minutes ? `:${minutes}` : ''})`;
}
