/** The ranges into which the values of regions fall, each with its colour. */
import { fGetRGB } from '../../common/colours/brightness';
import { type Colour, type ColourRecord, decimalColorToHTMLcolor } from '../../common/colours/conversions';
import { makeGradientColor } from '../../common/colours/mixing';
import { roundPHP } from '../../common/masks/decimals';
import type { clsMapRegion } from '../model/map';
import type { RegionItem } from './regionData';

type Ranges = Pick<clsMapRegion, 'cuts' | 'cutVals' | 'cutColors' | 'dMinVal' | 'dMaxVal' | 'colorIni' | 'colorFin'>;

/** From 0 to the largest value; where none is above 0, from the smallest one to 0. */
export function spanOf({ dMinVal, dMaxVal }: Pick<Ranges, 'dMinVal' | 'dMaxVal'>): [start: number, end: number] {
  return dMaxVal <= 0 ? [Math.min(dMinVal, dMaxVal), 0] : [0, dMaxVal];
}

export function makeRanges(map: Ranges): void {
  const [start, end] = spanOf(map);
  const numbers = Array.from({ length: map.cuts }, (_, place) => place + 1);
  map.dMinVal = start;
  const width = (end - start) / map.cuts;
  const decimals = width > 0 ? Math.max(1 - Math.floor(Math.log10(width)), 2) : 2; // two digits that count
  map.cutVals = numbers.map((number) => roundPHP(start + width * number, decimals));
  map.cutColors = numbers.map((number) => colourOf(map, number));
}

function colourOf({ cuts, colorIni, colorFin }: Ranges, number: number): Colour {
  if (number === 1) return colorIni;
  if (number === Number(cuts)) return colorFin;
  return makeGradientColor(channelsOf(colorIni), channelsOf(colorFin), Math.round((100 / cuts) * number)).cssColor;
}

function channelsOf(colour: Colour): ColourRecord {
  const [r, g, b] = fGetRGB(decimalColorToHTMLcolor(colour)) ?? [0, 0, 0];
  return { r, g, b };
}

/** Regions without a value have the first colour. Without ranges all keep theirs. */
export function colourRegions(regions: readonly RegionItem[], { cutVals, cutColors }: Ranges): void {
  if (cutVals.length === 0) return;
  for (const region of regions) {
    const { val = null } = region;
    const range = val === null ? 0 : cutVals.findIndex((end) => val <= end);
    region.color = cutColors.at(range); // -1, above all ranges, is the last
  }
}
