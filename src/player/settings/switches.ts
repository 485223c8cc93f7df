/** The check boxes of the settings. */
import type { ToggleButton } from '#engine/display/toggleButton';
import { port } from '#engine/port';
import { code } from '#framework/code';
import { kuser } from '#framework/kuser';
import { sound } from '#framework/sound';
import { setLocalStorage } from '#ui/device/deviceStore';
import { showMessage } from '#ui/messages/prompts';
import { change } from '#ui/tap';
import { isMuted, type SoundFlag } from '../soundSettings.ts';

interface Switches {
  imSelectMusic: ToggleButton;
  imSelectEffect: ToggleButton;
  imSelectShop: ToggleButton;
  imSelectClear: ToggleButton;
}

/** The battle that is running shows its soldiers anew: `updatePawnShow` of its main army. */
export const updatePawnShow = port((): void => {});

export function useSwitches({ imSelectMusic, imSelectEffect, imSelectShop, imSelectClear }: Switches): void {
  useSoundSwitch(imSelectMusic, 'soundMusicFlag', sound.setMusicMute);
  useSoundSwitch(imSelectEffect, 'soundEffectFlag', sound.setEffectMute);
  useOption(imSelectShop, 'shopPromptSwitch', true, [code.OPEN_SHOPPROMPT, code.CLOSE_SHOPPROMPT]);
  useOption(imSelectClear, 'clearMode', false, [code.OPEN_CLEARMODE, code.CLOSE_CLEARMODE], updatePawnShow);
}

/** Of this device. */
function useSoundSwitch(box: ToggleButton, flag: SoundFlag, mute: (on: boolean) => void): void {
  box.selected = !isMuted(flag);
  change(box, () => {
    mute(!box.selected);
    setLocalStorage(flag, box.selected ? 0 : 1);
  });
}

/** Of the player. The messages tell that it is on, or off. */
function useOption(
  box: ToggleButton,
  key: string,
  atFirst: boolean,
  [on, off]: [on: number, off: number],
  changed?: () => void,
): void {
  box.selected = !!kuser.getData(key, atFirst);
  change(box, () => {
    kuser.setData(key, box.selected);
    showMessage(box.selected ? on : off);
    changed?.();
  });
}
