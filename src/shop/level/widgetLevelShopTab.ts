/** @namespace levelShop */
import { row } from '#engine/skins/skinned';
import { str } from '#framework/strings';
import { table } from '#framework/table';
import { getIcon } from '#ui/icons';
import { doForward } from '#ui/rows/forward';
import { tap } from '#ui/tap';

declare module '#ui/rows/forward' {
  interface ForwardRow {
    /** of the feature to which the row leads */
    title?: string;
    desc?: string;
    icon2?: string;
  }
}

/** A level of the player, and the feature that its offers belong to. */
export interface LevelTier {
  /** row of "forward" */
  fid: number;
  level: number;
  /** why nothing can be bought */
  errorStr?: string;
  /** it is not the one in the middle */
  isMask: boolean;
}

const SHORT = 0xf74a14;
const REACHED = 0x006702;

/** A card of the level shop's carousel. */
export class WidgetLevelShopTab extends row<LevelTier>()('WidgetLevelShopTab') {
  constructor() {
    super();
    tap(this.bnGo, () => doForward(this.data.fid));
  }

  override dataChanged(): void {
    const { fid, level, errorStr, isMask } = this.data;
    const { title = '', desc = '', icon2 } = table.get('forward', fid);
    this.lbLevel.text = str('lbLevel', level);
    this.lbLevel.textColor = errorStr ? SHORT : REACHED;
    this.lbName.text = title;
    this.lbDesc.text = desc;
    this.imIcon.source = getIcon(icon2);
    this.bnGo.visible = !errorStr;
    this.lbError.visible = !!errorStr;
    this.lbError.text = errorStr ?? '';
    this.imMask.visible = isMask;
  }
}
