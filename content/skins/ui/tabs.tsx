/** The tabs of panels. The one that is selected is lit. */
import { Dot } from '../shared/kit.tsx';
import { tint, titled } from '../shared/styles.ts';

const SELECTED = { selected: { source: 'tab-selected_png' } };
const DARK = { selected: { textColor: tint.umber } };

const Ground = () => <image source="tab-normal_png" when={SELECTED} left={0} right={0} top={0} bottom={0} />;

const Lock = ({ id }: { id: string }) => (
  <image id={id} source="icon-lock_png" width={32} height={32} right={2} bottom={2} visible={false} />
);

const Name = ({ id, room, size = 28 }: { id: string; room: number; size?: number }) => (
  <label
    id={id}
    {...titled}
    size={size}
    textColor={tint.paper}
    when={DARK}
    align="center"
    lineSpacing={-4}
    maxWidth={room}
    shrink
    horizontalCenter={0}
    verticalCenter={0}
  />
);

const Tab = ({ width }: { width: number }) => (
  <skin width={width} height={76}>
    <Ground />
    <Name id="lbName" room={width - 32} />
    <image id="imDouble" source="tab_double_png" left={-8} top={-12} visible={false} />
    <Lock id="imgLock" />
    <Dot />
  </skin>
);

export const ComTab = <Tab width={168} />;
export const ComTabShort = <Tab width={132} />;

export const ComTabShortIcon = (
  <skin width={132} height={76}>
    <Ground />
    <image id="imgUp" only={['up']} width={60} height={60} horizontalCenter={0} verticalCenter={0} />
    <image id="imgDown" only={['selected']} width={60} height={60} horizontalCenter={0} verticalCenter={0} />
    <Lock id="imgLock" />
    <Dot />
  </skin>
);

/** For bars that scroll, with a picture above the name. */
export const CampaignTab = (
  <skin width={136} height={136}>
    <Ground />
    <group flow="column" align="center" gap={0} horizontalCenter={0} verticalCenter={0}>
      <image id="imIcon" width={80} height={80} />
      <label id="lbTx" size={22} textColor={tint.paper} when={DARK} maxWidth={112} shrink />
    </group>
    <Dot />
  </skin>
);

/** A tab that says itself when it is selected, or when there is something to claim. */
export const BtnTab2 = (
  <skin width={168} height={76}>
    <Ground />
    <Name id="labelDisplay" room={136} />
    <image source="icon-check_png" only={['achieve']} width={32} height={32} right={2} bottom={2} />
    <Lock id="imLock" />
    <Dot />
  </skin>
);
