/** For whom a row of prizes is: the flag of a single place, or from where to where. Without `to` it has no end. */
import type { Box } from '#engine/display/box';
import type { Group } from '#engine/display/group';
import type { Label } from '#engine/text/label';
import { getCStr } from '#framework/lookups';
import type { WidgetRankFlag } from '#ui/heads/widgetRankFlag';

const LONG = 8;

interface PrizeParts {
  widgetRank: Pick<WidgetRankFlag, 'setRank'> & Box;
  /** holds a label for each text */
  gpLabel: Group;
}

export function showPlaces({ widgetRank, gpLabel }: PrizeParts, from: number, to?: number): void {
  const isSingle = from === to;
  widgetRank.visible = isSingle;
  gpLabel.visible = !isSingle;
  if (isSingle) {
    widgetRank.setRank(from);
    return;
  }
  const texts = to ? [`${from}`, '~', `${to}`] : [`${from}`, getCStr('lbNameAfter', '名以后')];
  for (const [i, label] of (gpLabel.children as Label[]).entries()) label.text = texts[i] ?? ' ';
  gpLabel.scaleX = gpLabel.scaleY = texts.join('').length > LONG ? 0.7 : 0.8;
}
