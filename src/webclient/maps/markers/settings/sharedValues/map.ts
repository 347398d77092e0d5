/** The map itself, and how far its start has come. */
import { page } from '../../../../../page';
import { chosenEngine } from '../../../../../surroundings/mapping/chosenEngine';
import type { EngineMap, LatLng } from '../../../../../surroundings/mapping/engine';
import { takeSwitchesAsTexts } from '../../../../common/values/flags';

declare module '../../../../../page' {
  interface PageState {
    map: EngineMap | undefined;
    /** Whether the service that draws the map was there when the page loaded. Without it, a still picture shows. */
    bInternetEnabled: boolean | 0 | 1;
    /** There is a map already: a further start renews its markers only. */
    bAlreadyLoaded: boolean;
    /** The start has come to its end. */
    bGoogleMapsLoaded: boolean;
    /** The map has been painted, and has come to rest. */
    bMapTilesloaded: boolean;
    bMapIdle: boolean;
    /** When the frame's script ran, in milliseconds. */
    timeLoadStart: number;
    /** The timer that waits for the pictures of bubbles: 0 for none, negative once it has ended. */
    iTmrMapBubblesFinish: number;
    /** What a map without markers shows. */
    default_lat: number;
    default_lng: number;
    Tampico: LatLng | undefined;
    /** The buttons over the map: what each does, its picture and its title. */
    buttonsCmds: string[];
    buttonsImgs: string[];
    buttonsTitles: string[];
    googleToolbarDiv: HTMLElement | undefined;
    googleToolbar: object | undefined;

    // On the map kit:
    divToolbar: HTMLElement | undefined;
    /** What the map showed once its markers fitted; -1 before. */
    panCenter: LatLng | -1;
    panZoom: number;
    /** The middle of the markers. */
    center_lat_lng: LatLng | undefined;
  }
}
page.map ??= undefined;
page.bInternetEnabled ??= chosenEngine() !== undefined;
page.bAlreadyLoaded ??= false;
page.bGoogleMapsLoaded ??= false;
page.bMapTilesloaded ??= false;
page.bMapIdle ??= false;
page.timeLoadStart ??= Date.now();
page.iTmrMapBubblesFinish ??= -1;
page.default_lat ??= 22.249183;
page.default_lng ??= -97.868183;
page.Tampico ??= undefined;
page.buttonsCmds ??= [];
page.buttonsImgs ??= [];
page.buttonsTitles ??= [];
page.googleToolbarDiv ??= undefined;
page.googleToolbar ??= undefined;
page.divToolbar ??= undefined;
page.panCenter ??= -1;
page.panZoom ??= -1;
page.center_lat_lng ??= undefined;
takeSwitchesAsTexts('bInternetEnabled');
