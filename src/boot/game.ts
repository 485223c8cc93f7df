/** The game script: what the page's own script loads and then starts. Host pages find their functions on the page. */
import settings from 'virtual:settings';
import { useBuild } from '#framework/build';
import { BR_CallBack, BR_PayBack, BrLoginResult, BrPaymentResult } from '#framework/plat/hostCalls';
import './main.ts';
import { startEngine } from './startEngine.ts';

useBuild(settings);
Object.assign(globalThis, { runEngine: startEngine, BR_CallBack, BR_PayBack, BrLoginResult, BrPaymentResult });
