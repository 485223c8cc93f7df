/** Packages that the buyer puts together, for money or for things. */
import { costsOf } from '#activity/offers/offers';
import { contentsOf } from '#festivals/chosenGifts/choice';
import { isFree, packagesOf } from '#festivals/packages/records';
import { code } from '#framework/code';
import { answerActivity } from '#server/activities';
import { grant, spend } from '#server/bag';
import { text } from '#server/checks';
import { countPackage, pairs, refusePackage, sellPackages } from '#server/packages';

// An order starts with the package's id, which is skipped here; the parts after it are the choice.
sellPackages('chooseGift', (offer, [, ...choice]) => contentsOf(offer, choice));

answerActivity('chooseGift', text, ({ payload, activity, row, document }) => {
  // Of "12_3_1" the id is "12" and the choice ["3", "1"]; the id stays text, so offers are
  // compared as text too.
  const [id, ...choice] = payload.args.split('_');
  const offer = packagesOf(row).find((offer) => String(offer.id) === id);
  const contents = offer && isFree(offer) && contentsOf(offer, choice);
  if (!contents) return { code: code.FAIL };
  const refusal = refusePackage(offer, activity, document);
  if (refusal) return { code: refusal };
  const short = spend(document, pairs(costsOf(offer)));
  if (short) return short;
  // Counted once the costs are paid, so a buyer who falls short uses up no purchase.
  countPackage(offer, activity);
  const reward = pairs(contents);
  grant(document, reward);
  return { reward };
});
