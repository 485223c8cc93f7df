/**
 * Everything that registers itself when it is loaded: classes that skins and tables name, handlers of events, ports.
 * It comes while the loading screen stands, so that the player need not wait for all of it to see something.
 */
import 'virtual:features';
import './joinFloors.ts';
