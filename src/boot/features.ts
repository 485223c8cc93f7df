/** Everything that registers itself when it is loaded: classes that skins and tables name, handlers of events, ports. */
import 'virtual:features';
import './login.ts';
