/** Dialogs about geofences: what one belongs to, and which ones a map shows. */
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { GetPath } from '../../common/requests/addresses';
import '../../common/texts/table';
import { onlyOnServer } from '../../common/requests/onServer';
import type { Key } from '../../data/catalogue/cubes';
import { GIVEN_UP } from './handOver';

/** The corners are "37.4,-6|37.5,-5.9|…". */
export function editCercas(
  cube: Key,
  dimension: Key,
  member: Key,
  name: string,
  analysis: Key,
  colour: string,
  points: string,
): void {
  const named = { pFilter: encodeURIComponent(member), pAnalisis: analysis, pCerca: encodeURIComponent(name) };
  const shape = { pColor: colour.replace('#', ''), pPoints: points };
  open('gmCercas.php', { pCube: cube, pDim: dimension, ...named, ...shape }, page.ML[1057], 280, editCercasModalValues);
}

/** `dimensions`: "1|2". */
export function filteringCercas(cube: Key, dimensions: string, analysis: Key): void {
  const about = { pCube: cube, pDim: dimensions, pAnalisis: analysis };
  open('gmFilteringCercas.php', about, page.ML[1061], 350, googleMapModalValuesUpdate);
}

export function editCercasModalValues(answer?: string, _continuation?: unknown): void {
  page.sGoogleMapUpdate = !answer || answer === 'CloseDialog' ? GIVEN_UP : answer;
}

export function googleMapModalValuesUpdate(answer?: string, _continuation?: unknown): void {
  editCercasModalValues(answer);
}

function open(
  name: string,
  fields: Readonly<Record<string, Key>>,
  title: string,
  height: number,
  onAnswer: (answer?: string) => void,
): void {
  if (!page.bLoading) return;
  const query = Object.entries(fields).map(([field, value]) => `&${field}=${value}`);
  const address = onlyOnServer(`${GetPath()}${name}?_child=:child:${query.join('')}`);
  openWindowDialog<undefined>(address, [window, title], undefined, 508, height, onAnswer, () => onAnswer());
}
