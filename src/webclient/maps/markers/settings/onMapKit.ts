/** Comes first in the script of the map kit's frame: what follows asks which one it is. */
import { page } from '../../../../page';
import './frameSettings';

page.bMapKit = true;
page.bInternetEnabled = 1;
page.iTmrMapBubblesFinish = 0;
