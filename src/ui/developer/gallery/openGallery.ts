/*
 * Loads the list of samples and the game's resources side by side, then opens the gallery with the
 * names alone.
 */
import { director } from '#framework/director';
import { PanelGallery } from './panelGallery.ts';
import { findSamples } from './samples.ts';
import { loadWorld } from './showSample.ts';

export async function openGallery(): Promise<void> {
  const [samples] = await Promise.all([findSamples(), loadWorld()]);
  director.scene.push(new PanelGallery([...samples.keys()]));
}
