/*
 * Shows the side-box in its several states: the bare icon, three of its pages, and the code of the
 * VIP contact. `show` waits until the box is ready before it runs the steps that lead to a state.
 */
import { director } from '#framework/director';
import { ScaleMode } from '#ui/layers';
import { View } from '#ui/view';
import { FakeBox, FakeOmGame, VIP } from './fakeBox.ts';

async function show(open: (box: FakeBox) => unknown, sdk = new FakeOmGame()): Promise<View> {
  const view = new View({ scaleMode: ScaleMode.FULL_SCREEN });
  const box = new FakeBox(sdk, director.width, director.height);
  view.addChild(box);
  await box.ready;
  await open(box);
  return view;
}

const asVip = () => Object.assign(new FakeOmGame(), { vip: VIP });

/**
 * The VIP data is awaited before the page is switched, so that the page is shown with the answer
 * already there.
 */
const openAt = (name: 'account' | 'vip' | 'gameCenter') => async (box: FakeBox) => {
  box.switchBasePage();
  await box.refreshVipData();
  box.switchPage(name, true);
};

export const icon = () => show(() => {});
export const account = () => show(openAt('account'));
export const guest = () => show(openAt('vip'));
export const vip = () => show(openAt('vip'), asVip());
export const games = () => show(openAt('gameCenter'));

export const code = () =>
  show(async (box) => {
    await openAt('vip')(box);
    box.showQr();
  }, asVip());
