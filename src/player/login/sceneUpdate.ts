/** @namespace login */
import { config } from '#framework/config';
import { director } from '#framework/director';
import { i18n } from '#framework/i18n';
import type { NativeMessage } from '#framework/plat/native';
import { removeNativeListner, sendToNative, setNativeListener } from '#framework/plat/native';
import { pub } from '#framework/pub';
import { showUpdateScreen } from '#framework/screens';
import { channelSdk, RecordStep } from '#net/channelSdk';
import { alertRaw } from '#ui/messages/alert';
import { LoadingView } from './loadingView.ts';

const MEGABYTE = 1024 * 1024;

/** Shows how far the native shell is with the packages of a new version. The shell starts the game again at the end. */
export class SceneUpdate extends LoadingView {
  constructor(private readonly resList: string[]) {
    super();
  }

  /**
   * The listeners are in place before the shell is asked to begin, so that even an immediate
   * answer finds them. With an empty list nothing is sent, and the failure alert comes up at once.
   */
  override onCreate(): void {
    super.onCreate();
    this.gpProgress1.visible = false;
    setNativeListener('progress', this.onProgress, this);
    setNativeListener('updateFail', this.onFail, this);
    setNativeListener('downloadUpdateComplete', () => record(RecordStep.applyUpdate));
    setNativeListener('gameRestart', () => record(RecordStep.gameRestart));
    if (this.resList.length) sendToNative('updateVersion', { resList: this.resList });
    else this.onFail(); // no package that may be installed: the shell would never answer
    this.drawItem(0);
  }

  /**
   * Without this, progress would go on being reported to a view that is gone.
   */
  override onDestroy(): void {
    removeNativeListner('progress');
  }

  /**
   * With 10 of 30 megabytes loaded, the share is 0.3333…, the bar gets 33.33… and the text ends in
   * "33.33% 30MB": multiplying by 10,000 before rounding keeps two decimals.
   */
  private onProgress({ load, total }: NativeMessage): void {
    const share = load / total;
    this.drawItem(share * 100);
    this.lbProgress2.text = `${i18n.LOADING}:${Math.round(share * 10_000) / 100}% ${Math.round(total / MEGABYTE)}MB`;
  }

  /**
   * Both callbacks of the alert are the same, so either answer restarts the shell.
   */
  private onFail(): void {
    const restart = () => sendToNative('restart');
    const [TITLE, TEXT] = pub.language === 'korea' ? ['알림', '업데이트 실패'] : ['tips', 'update fail'];
    alertRaw(restart, restart, { id: 100_000, TITLE, TEXT, LBNO: '' });
  }
}

/**
 * Without an SDK the channel is not even looked up.
 */
function record(step: number): void {
  if (config.useSdk) channelSdk().recordStep(step);
}

// Runs when the module is loaded; from then on the framework can open this screen without
// importing it.
showUpdateScreen.fill((resList) => director.changeScene(new SceneUpdate(resList)));
