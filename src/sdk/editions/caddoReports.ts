/**
 * What the Caddo publisher's script is told, and by which of its methods.
 *
 * @namespace global
 */
import { noop } from '#framework/helpers/shared';

/** Titles the game in every report and order. */
export const gameName = 'Tamberloft';

/** By the event of the role, in this order. */
export const funcMap: Readonly<Record<string, readonly ReportMethod[] | undefined>> = {
  sdkRegister: ['reportRoleCreate'],
  sdkLogin: ['reportRoleEnter', 'reportServerEnter'],
  sdkEventLevel: ['reportRoleLevelUp'],
  sdkExit: ['reportRoleQuit'],
};

export type ReportMethod =
  'reportRoleCreate' | 'reportRoleEnter' | 'reportServerEnter' | 'reportRoleLevelUp' | 'reportRoleQuit';

/** The script knows the second one by this name. */
export interface Callbacks {
  onSuccess(result?: unknown): unknown;
  onCanel(): unknown;
  onError(): unknown;
}

export const cbNoop: Callbacks = { onSuccess: noop, onCanel: noop, onError: noop };
