/** The script of the phone app's own page, which holds the web client's main page in a frame. */
import { checkServerConnection } from '../shell/reachability';
import { switchToXWFrame } from '../shell/stageServices';
import { start } from '../shell/start';

export const published = { checkServerConnection, switchToXWFrame };
Object.assign(window, published);

start();
