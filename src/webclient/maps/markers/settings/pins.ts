/** The pins that stand for markers without a picture of their own. */
import { page } from '../../../../page';
import { chosenEngine } from '../../../../surroundings/mapping/chosenEngine';
import type { ClickArea, MapSettings, MapStyleRule, MarkerImage } from '../../../../surroundings/mapping/engine';
import './sharedValues/markers';

declare module '../../../../page' {
  interface PageState {
    /** The colours that pins come in. */
    markersColors: Record<string, string>;
    /** The names of the pins that `aIcons` holds ready. */
    pinsColors: string[];
    aIcons: Record<string, MarkerImage>;
    /** The part of a pin that takes clicks. */
    shapeDefault: ClickArea;
    /** What the map type "Simple" changes. */
    mapStyles: MapStyleRule[];
    /** That type. The map kit offers none. */
    MapStyles: MapSettings['ownType'];
  }
}

/** The pin of a marker whose member above has no colour. */
export const NO_PARENT = 'ParentNotFound';

page.markersColors ??= {
  Red: '#f22728',
  Pink: '#f18ede',
  Brown: '#9a572d',
  Yellow: '#efe352',
  Orange: '#f89513',
  Blue: '#3d59a5',
  White: '#f0f0f0',
  Green: '#2ea034',
  Aqua: '#50cfc1',
  Purple: '#9046b9',
  Gray: '#797979',
  Black: '#1f1f1f',
};
page.pinsColors ??= [NO_PARENT];
page.shapeDefault ??= { rectangle: [1, 1, 16, 16] };

page.mapStyles ??= [
  { featureType: 'administrative.locality', elementType: 'labels', stylers: [{ visibility: 'off' }] },
  { featureType: 'administrative.province', elementType: 'labels', stylers: [{ visibility: 'on' }] },
  { featureType: 'poi', elementType: 'labels', stylers: [{ visibility: 'simplified' }] },
];

const isWebMap = !page.bMapKit && chosenEngine() !== undefined;
page.aIcons ??= Object.fromEntries(isWebMap ? page.pinsColors.map((colour) => [colour, pin(colour)]) : []);
page.MapStyles ??= isWebMap ? { id: 'mapStyles', name: 'Simple', styles: page.mapStyles } : undefined;

export function pin(colour: string): MarkerImage {
  return { address: `${page.jsImage}images/pin_Needle_${colour}.png`, size: [38, 36], anchor: [8, 36] };
}
