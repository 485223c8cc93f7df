/** @namespace kstd */
import { type Director, director } from '../director.ts';

/**
 * Hands out the same director object that its module exports.
 */
export function getDirector(): Director {
  return director;
}
