/*
 * Registers one test for each sample found below `festivals`.
 */
import { testSamples } from './fakeWorld.ts';

await testSamples('festivals');
