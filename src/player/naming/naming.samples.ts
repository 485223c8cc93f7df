/*
 * Supplies a factory that builds a new decree panel on each call.
 */
import { PanelGuidedecree } from './panelGuidedecree.ts';

export const naming = () => new PanelGuidedecree();
