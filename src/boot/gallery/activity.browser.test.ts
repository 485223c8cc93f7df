/*
 * Shows each sample below `activity` and checks what it leaves behind.
 */
import { testSamples } from './fakeWorld.ts';

await testSamples('activity');
