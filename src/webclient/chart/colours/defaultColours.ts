import { page } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';

/** For series without a colour of their own, one after the other. */
const COLOURS =
  '7770368,2830038,7327737,12497049,8867367,14535349,5403620,11264092,6217679,1482490,13257415,13540262,10260442,' +
  '7114237,11922418,10483707,2714793,7039926,15913007,12551522,7317111,4770252,6091180,23768,16111680,991697,5999,' +
  '531689,320768,13774960,838863,2053888,695408,9154143,14777088,4227200,8905120,69280,6711680,255,711935,55135,' +
  '9852568,314987,8759569,93478,6665972,580579,56974,894569,993178,110025,40009,658978,478989,9496800,5804957,500000,' +
  '678951,43269,712345,1723264,735592,689715,697779,959786,10054796,98798,16776960,49785337,104153860,39817683,' +
  '15588925,8176889,13307921,37033897,44117791,11619165,46607915,6847195,14896708,15021080,16437578,21058,4329427,' +
  '14377255,10621489';

/** The dashboard's colours for charts, or else ours. The others help out when there are not enough. */
export function defaultColours(): [first: string[], others: string[]] {
  const chosen = parentPage()?.sColorsChartDefault || page.sColorsChartDefault;
  const ours = COLOURS.split(',');
  return chosen ? [chosen.split(','), ours] : [ours, []];
}

const FOR_ELEMENTS = COLOURS.split(',').slice(0, 55);

/** For what people choose to see in a chart or a gauge of a report, by its place among the others. */
function defaultElementColour(place: number): string {
  return FOR_ELEMENTS[place] ?? FOR_ELEMENTS[0] ?? '';
}

/** The same, or the next one where another has it already. */
export function freeElementColour(place: number, taken: readonly string[]): string {
  const usual = defaultElementColour(place);
  const isFree = (colour: string): boolean => !taken.includes(colour);
  return [usual, ...FOR_ELEMENTS.slice(place), ...FOR_ELEMENTS].find(isFree) ?? usual;
}
