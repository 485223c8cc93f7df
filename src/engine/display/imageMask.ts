import { Sprite, type Texture } from 'pixi.js';
import type { Box } from './box.ts';
import { findTexture } from './image.ts';

/**
 * Shows a box only where a picture is opaque, stretched over it, as round portraits are. Once for each box: a second call
 * adds a second mask. Each such box is drawn for itself, so a list of many should have its pictures cut beforehand.
 */
export function maskWithImage(box: Box, source: string | Texture): void {
  const use = (texture: Texture | undefined) => {
    if (!texture || box.destroyed) return;
    const shape = new Sprite(texture);
    const stretch = () => shape.setSize(box.width, box.height);
    box.addChild(shape);
    box.setMask({ mask: shape, channel: 'alpha' });
    box.on('resize', stretch);
    stretch();
  };
  if (typeof source === 'string') findTexture(source, use);
  else use(source);
}
