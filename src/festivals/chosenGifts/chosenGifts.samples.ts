/*
 * Sets up the gift panel and its pop-up with made-up purchases and choices, ready to be looked at.
 */
import { runOffer } from '#activity/offers/offerSample';
import { choiceIds } from '#content/tables/ids';
import { kuser } from '#framework/kuser';
import { packagesOf } from '../packages/records.ts';
import { PanelChooseGiftChoose } from './irChooseGiftItem.ts';
import { PanelChooseGift } from './panelChooseGift.ts';

const { chosen } = choiceIds;

export const chosenGifts = () => {
  // Choices are stored before the panel is built, because its rows read them from the device when
  // they get their package.
  kuser.localData.set(`chooseGift_${chosen}_2`, JSON.stringify({ left: [0], right: [0, 3, 4] }));
  kuser.localData.set(`chooseGift_${chosen}_3`, JSON.stringify({ left: [2], right: [1] }));
  return new PanelChooseGift(runOffer(chosen, { claim: { 1: 2, 2: 1 } }));
};
export const chosenContents = () => {
  runOffer(chosen, {});
  const [, offer] = packagesOf({ id: chosen });
  return new PanelChooseGiftChoose(offer, [0], [0, 3]);
};
