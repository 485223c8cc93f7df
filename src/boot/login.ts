/**
 * All that the login screen needs, so that the player waits for nothing else. Sources of features do not belong here: they
 * come while he chooses his realm (rest.ts). The content build finds by these imports which skins and pictures come first,
 * and says which class is missing.
 */
import '#engine/lists/list';
import '#engine/lists/scroller';
import '#engine/lists/tabBar';
import '#engine/text/textInput';
import '#framework/text/textArea';
import '#player/initGlobal';
import '#player/joinNet';
import '#player/login/recommendBtn';
import '#player/login/sceneLogin';
import '#player/login/sceneUpdate';
import '#player/login/sdkAlert';
import '#player/login/widgetServer';
import '#player/resultCodes';
import '#ui/messages/showMessage';
import '#ui/messages/waitWidget';
import '#ui/scene';
import './joinFloors.ts';
