/**
 * The base of the carnival's pages: the scene and the name that its activity brings, and what is left of it.
 *
 *     export class PanelCarnivalFestivalTask extends carnivalPage('PanelCarnivalFestivalTask') {}
 */
import { TabCampainEmpty } from '#activity/hubs/panelCampainEmpty';
import type { Activity } from '#activity/model/activity';
import type { Image } from '#engine/display/image';
import type { Parts, Skins } from '#engine/skins/parts';
import type { Label } from '#engine/text/label';
import { getIcon } from '#ui/icons';

class CarnivalPage extends TabCampainEmpty {
  /**
   * `declare` gives these parts a type without creating fields. Real fields would be initialized
   * after `super(skin)` and could overwrite what was set there.
   */
  declare readonly imBanner: Image;
  declare readonly imTitle: Image;
  declare readonly lbTime: Label;

  constructor(
    protected readonly activity: Activity,
    skin: string,
  ) {
    super(skin);
  }

  override onCreate(): void {
    super.onCreate();
    const { activity, agent, imBanner, imTitle, lbTime } = this;
    // The order is fixed: banner, then title. A missing entry leaves the picture of the skin in
    // place.
    const [banner, title] = activity.cdata.clientRes ?? [];
    if (banner) imBanner.source = getIcon(banner);
    if (title) imTitle.source = getIcon(title);
    agent.registerActTimer(activity.endTime, lbTime);
  }
}

/**
 * Parts that the base already declares are left out of the skin's own, so their types do not meet
 * twice.
 */
type Page<Name extends keyof Skins> = new (activity: Activity) => CarnivalPage & Omit<Parts<Name>, keyof CarnivalPage>;

/**
 * The class does not declare the parts of its skin, so the compiler cannot match it to
 * `Page<Name>`; the cast bridges that.
 */
export const carnivalPage = <Name extends keyof Skins>(skin: Name): Page<Name> =>
  class extends CarnivalPage {
    constructor(activity: Activity) {
      super(activity, skin);
    }
  } as never;
