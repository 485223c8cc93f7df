/** @namespace setting */
import type { Parts } from '#engine/skins/parts';
import { config } from '#framework/config';
import { director } from '#framework/director';
import { kex } from '#framework/kex';
import { plat } from '#framework/plat';
import { ScaleMode, Z } from '#ui/layers';
import { removeSelf } from '#ui/placing';
import { tap } from '#ui/tap';
import { attachEditInput } from '#ui/util/attachEditInput';
import { View } from '#ui/view';
import { PanelSuggest } from '../feedback/panelSuggest.ts';
import { leaveAccount } from './account.ts';
import { useGiftCode } from './giftCode.ts';
import { showIdentity, showNotice } from './identity.ts';
import { offeredLanguages, useLanguages } from './languages.ts';
import { useSwitches } from './switches.ts';
