/*
 * Samples of the guide's displays, shown over the whole city. Each sample is a function that waits
 * for the city, gives a display a made-up guide item in the state GOING and returns that display
 * as the view. The delay before it is looked at hangs on the function itself as seenAfter.
 */
import { GuideBaseDisplay } from '#progress/guide/display/guideBaseDisplay';
import { GuideStory } from '#progress/guide/display/guideStory';
import { GuideItem } from '#progress/guide/guideItem';
import type { GuideRow } from '#progress/guide/rows';
import { GUIDE_ITEM_STATE } from '#progress/guide/states';
import type { View } from '#ui/view';
import { wholeCity } from './city.samples.ts';

const inCity = async (display: GuideBaseDisplay | GuideStory, row: Partial<GuideRow>): Promise<View> => {
  await wholeCity();
  // The sample's own fields are spread last, so they win over these defaults: story keeps id 1 and
  // mask 1 and adds its story.
  const cdata = { group: 0, id: 1, type: 1, mask: 1, ...row };
  display.setGuide(Object.assign(new GuideItem(0), { cid: 1, cdata, state: GUIDE_ITEM_STATE.GOING }));
  return display;
};

const speech = {
  name: '黄月英',
  content: '主公，黄巾贼已到城外三十里。将士们都在等你一声令下！',
  pos: [0, 80],
} as const;

export const step = Object.assign(
  () =>
    inCity(new GuideBaseDisplay(), {
      ...speech,
      widget: '~/main.WidgetMainBottom/tabbars/2',
      finger: 2,
      tips: '点这里，领兵出征',
    }),
  { seenAfter: 3000 },
);

export const stepAtTheTop = Object.assign(
  () => inCity(new GuideBaseDisplay(), { widget: 'imHeadBox', tips: '这里是你的名帖，点开看看' }),
  { seenAfter: 3000 },
);

export const story = Object.assign(() => inCity(new GuideStory(), { story: 1 }), { seenAfter: 3000 });
