import { director } from '#framework/director';
import { sendToNative, setNativeListener } from '#framework/plat/native';

/**
 * The device's back key closes the panels, and without one tells the shell `quit`. A login waits for the panel `chooser`:
 * that stays, and only what lies over it goes.
 */
export function followBackKey(quit: string, chooser = ''): void {
  setNativeListener('onKeyBack', () => {
    const { scene } = director;
    const { topView } = scene;
    const waiting = scene.findLastViewByName(chooser);
    if (!topView || topView === scene.baseView) sendToNative(quit);
    else if (!waiting) scene.closeAllPanel();
    else if (topView !== waiting) topView.close();
  });
}
