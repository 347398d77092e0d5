/** Series, points and members that have the same colour wherever they stand. */
import { page } from '../../../page';
import '../../data/stageState/charts';
import { EFFECT } from '../definition/effects';
import type { oChart, SeriesColour } from '../model/chart';
import '../model/drawingState';
import type { Construction } from './construction';
import { chosenColours } from './startingColours';

/** With as many links as these none counts. */
const TOO_MANY_LINKS = 250;

export function linkColours(construction: Construction): void {
  const { chart, oPyramid } = construction;
  const hasRange = oPyramid.colorSerIni !== oPyramid.colorSerFin;
  if (!hasRange && Object.keys(chart.aLinkedColors).length < TOO_MANY_LINKS) {
    const items = colouredItems(construction);
    const linked = Number(oPyramid.bLinkColors) === 1 ? linkedColours(chart, items) : [];
    const ofMembers = items.map((item) => memberColour(item, construction));
    const arePlaced = chosenColours(construction).length > 0; // they come back to their places at each drawing
    if (!arePlaced) moveColours(chart, ofMembers);
    const colours = ofMembers.map((colour, at) => colour ?? linked[at]);
    vacateColours(chart, colours);
    setColours(chart, colours);
  }
  if (page.bHC_Edited_From_Old_Wizard) chart.bColorsUpdated = 1;
}

/** What carries a colour. */
interface Item {
  readonly id: string;
  /** The members that it stands for behind their dimensions, joined by "_XWSep_". */
  readonly members: string;
}

/** The series; in a pie, a pyramid or a cloud the points. Either can be the rows of the table or its columns. */
function colouredItems(construction: Construction): Item[] {
  const { aEffects, bIsCrono, table, aSeriesID, aPuntosID, aPuntosIDRow } = construction;
  const gallery = aEffects[EFFECT.gallery] ?? '';
  const areSeriesRows = bIsCrono !== (Number(aEffects[EFFECT.InvertAxis]) === 1);
  const hasColouredPoints = /^(funnel|pyramid|pie|dona|bubble|scatter)#/.test(gallery);
  if (areSeriesRows !== hasColouredPoints) {
    const points = aPuntosIDRow.length > 0 ? aPuntosIDRow : aPuntosID; // there may be more ids: a list for each column
    return points.map((_, at) => ({ id: aPuntosID[at] ?? '', members: withoutTabs(aPuntosIDRow[at] ?? '') }));
  }
  const [pivot] = bIsCrono ? [] : (table?.aPivots ?? []);
  return aSeriesID.map((id) => ({ id, members: pivot === undefined ? '' : withoutTabs(`${pivot}\t${id}`) }));
}

function withoutTabs(keys: string): string {
  return keys.replaceAll('\t', '_XWSep_');
}

function linkedColours(chart: oChart, items: readonly Item[]): (SeriesColour | undefined)[] {
  const links = chart.aLinkedColors;
  const keys = items.map((item) => linkedKey(item, links));
  if (page.bHC_Edited_From_Old_Wizard) {
    // That wizard knows no links: it has changed the colours themselves.
    for (const [at, key] of keys.entries()) {
      const colour = chart.aSerColor[at];
      if (key !== undefined && colour !== undefined) links[key] = colour;
    }
    return [];
  }
  return keys.map((key) => (key === undefined ? undefined : links[key]));
}

/** Links know an item by its id, or by its members, whose dimension may have come with a filter. */
function linkedKey({ id, members }: Item, links: oChart['aLinkedColors']): string | undefined {
  const [dimension = '', ...keys] = members.split('_XWSep_');
  const comma = dimension.indexOf(',');
  const unfiltered = [comma > 0 ? `${dimension.slice(0, comma)}_0` : dimension, ...keys, ''].join('_XWSep_');
  return [id, members, `${members}_XWSep_`, unfiltered].find((key) => Object.hasOwn(links, key));
}

/** The colour that the dashboard gives to a member in all its charts. Of several members the last one with any counts. */
function memberColour({ id, members }: Item, { table, bIsCrono }: Construction): SeriesColour | undefined {
  const colours = table && page.aColorsByDimension[table.nCubeKey];
  if (!colours) return undefined;
  const [dimensions = '', ...keys] = members.split('_XWSep_');
  const [levels = ''] = dimensions.split('_');
  return levels
    .split(',')
    .map((level, at) => {
      const key = keys[at];
      return key === undefined || (bIsCrono && !id.includes(key)) ? undefined : colours[level]?.[key];
    })
    .findLast(Boolean);
}

/** Members take their colours along when a filter or an order moves them. The other colours stay in their order. */
function moveColours(chart: oChart, ofMembers: readonly (SeriesColour | undefined)[]): void {
  const taken = new Set(ofMembers.map(String));
  const known = new Set(chart.aSerColor.map(String));
  const moved = chart.aSerColor.filter((colour) => !taken.has(String(colour)));
  for (const [at, colour] of ofMembers.entries()) {
    if (colour !== undefined && known.delete(String(colour))) moved.splice(at, 0, colour);
  }
  if (String(moved) === String(chart.aSerColor)) return;
  chart.aSerColor = moved;
  chart.bColorsUpdated = 1;
}

/** Others that had these colours, maybe since the rows stood in another order, get new ones. */
function vacateColours({ aSerColor }: oChart, colours: readonly (SeriesColour | undefined)[]): void {
  const taken = new Set(colours.map(String));
  for (const [at, colour] of aSerColor.entries()) {
    if (colours[at] === undefined && taken.has(String(colour))) aSerColor[at] = -1;
  }
}

function setColours(chart: oChart, colours: readonly (SeriesColour | undefined)[]): void {
  for (const [at, colour] of colours.entries()) {
    if (colour === undefined || String(chart.aSerColor[at]) === String(colour)) continue;
    while (chart.aSerColor.length < at) chart.aSerColor.push(-1);
    chart.aSerColor[at] = colour;
    chart.bColorsUpdated = 1;
  }
}
