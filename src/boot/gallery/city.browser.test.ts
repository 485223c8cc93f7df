/*
 * Runs the shared check of samples on the `city` folder.
 */
import { testSamples } from './fakeWorld.ts';

await testSamples('city');
