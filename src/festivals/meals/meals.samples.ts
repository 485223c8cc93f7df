/*
 * Makes two samples of the welfare hub by writing meal times into the player's data: one with a
 * meal served now, one with both still to come.
 */
import { PanelWelfare } from '#activity/hubs/namedHubs';
import { mealIds, mealsId } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { OneHour, OneSecond } from '#framework/time/serverTime';

/** The first one is served now, or both are to come. */
function hub(isServed: boolean): PanelWelfare {
  const hour = new Date().getHours();
  const [noon, evening] = mealIds;
  const at = (from: number) => {
    // setHours carries hours beyond 23 into the next day: 24 + 11 becomes 11 o'clock tomorrow,
    // which is still to come at whatever hour the sample is opened.
    const b = new Date().setHours(from, 0, 0, 0) / OneSecond;
    return { b, e: b + (2 * OneHour) / OneSecond };
  };
  const meals = isServed
    ? { [noon]: at(hour), [evening]: at(hour + 6) }
    : { [noon]: at(24 + 11), [evening]: at(24 + 17) };
  // Merged into the activities already there, so that the others keep their data.
  kuser.remote.apply({ activity: { ...kuser.remote.fetch('activity', {}), ...meals } });
  return new PanelWelfare(mealsId);
}

export const mealReady = () => hub(true);
export const mealLater = () => hub(false);

for (const sample of [mealReady, mealLater]) Object.assign(sample, { seenAfter: 1500 });
