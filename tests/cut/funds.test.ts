import { def } from '#framework/def';
import { cutAtEachMessage } from './cutAtEachMessage.ts';

/** Their tabs among the funds are out of sight at first. */
const VAULTS = { event: def.OPEN_NYMPH_WISH };
const [WELFARE, OFFERS] = ['gpTop1/__dic/ord4', 'gpTop0/__dic/ord4'];
const PAGE = 'viewStack/0/0';
/** behind what comes every day; a page that is closed counts too */
const PLANS = 'viewStack/4/0';

cutAtEachMessage({
  'a vault that is bought': [VAULTS, `${PAGE}/bnBuy`],
  'a milestone of a vault': [VAULTS, 'tabBar/1', 'viewStack/1/0/ls/1/ls/2/bnClaim'],
  'a step of a plan': [OFFERS, 'tabBar/2', 'viewStack/2/0/viewStack/0/0/ls/2/bnClaim'],
  'a tier of the growth plan': [WELFARE, 'tabBar/3', `${PLANS}/bnGold`, `${PLANS}/bnBuy`],
  'a step of the growth plan': [WELFARE, 'tabBar/3', `${PLANS}/lsCom/0/bnClaim`],
});
