/*
 * Offers the test scene and four of its views as samples; each call builds a new one.
 */
import { SceneTest } from './sceneTest.ts';
import { TestView2, TestView4, TestView5, TestView6 } from './testViews.ts';

export const scene = () => new SceneTest();
export const fading = () => new TestView2();
export const growing = () => new TestView4();
export const turning = () => new TestView5();
export const masked = () => new TestView6();
