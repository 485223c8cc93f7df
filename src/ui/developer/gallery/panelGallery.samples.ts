/*
 * Makes the gallery a sample of itself, listing every sample found.
 */
import { PanelGallery } from './panelGallery.ts';
import { findSamples } from './samples.ts';

export const all = async () => new PanelGallery([...(await findSamples()).keys()]);
