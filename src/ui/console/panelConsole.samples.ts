/*
 * Two panels to look at, filled with the same lines: one as it is when new, with its log hidden,
 * the other with the log open. The lines cover each level that has a color, and one is long enough
 * to wrap.
 */
import { LOG_DEBUG, LOG_ERROR, LOG_GROUP, LOG_INFO, LOG_NORMAL, LOG_WARN } from '#framework/log/logLevels';
import { PanelConsole } from './panelConsole.ts';

const filled = () => {
  const panel = new PanelConsole();
  for (let i = 1; i < 12; i++) panel.append(`line ${i} of the log`, LOG_NORMAL);
  panel.append('[REQUEST(7)]', LOG_GROUP);
  panel.append('[INFO]a longer line, which does not fit and goes on below: '.repeat(3), LOG_INFO);
  panel.append('[WARN]scene.removeView: view not found in viewList.', LOG_WARN);
  panel.append('[ERROR]getAsset: nothing_png', LOG_ERROR);
  panel.append('debug', LOG_DEBUG);
  return panel;
};

export const counters = filled;

export const log = () => {
  const panel = filled();
  panel.gp_console.visible = true;
  return panel;
};
