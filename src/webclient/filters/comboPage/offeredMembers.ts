/** The members that a filter offers, as a page of data has them. */
import type { DataPage } from '../../../page';
import { plainText } from '../../common/markup';
import { PutHtmlNonChar } from '../../common/requests/escapeCodes';
import { membersNamed, NO_FILTER } from '../../data/filterText/terms';
import { formField } from './form';
import type { ListedMember } from './memberList';
import { ownDimensions } from './ownData';
import { choicesIn, holder, parentFields, setting } from './settings';

/** The members that pass the parents' filters and the search, in the order of the list. */
export function membersFrom(data: DataPage): ListedMember[] {
  const cube = formField('pCube').value;
  const dimension = formField('pDim').value;
  const name = holder.getDimFName(cube, dimension);
  const offered = setting('_valid');
  const valid = offered === undefined ? undefined : new Set(plainText(offered).split('|'));
  const chosen = new Set(membersNamed(chosenFilter()));
  const members: ListedMember[] = [];
  for (const { Key, Description } of cellsOf(data, cube, dimension)) {
    const value = `${name}.[${Key}]`;
    if (!valid || valid.has(value)) members.push({ value, text: Description, isTicked: chosen.has(value) });
  }
  return members;
}

/** What is chosen now, as a filter text. */
export function chosenFilter(): string {
  // A choice that waits in the form carries a mark for the server.
  const filter = PutHtmlNonChar(formField('pKey').value).replace(/^DIC /, '').trim();
  return filter === NO_FILTER ? '' : filter;
}

/** By description or, where the filter wants that, by key. */
function cellsOf(data: DataPage, cube: string, dimension: string) {
  const combination = ownDimensions(dimension).join('_');
  const columns = data.getColsInfoGJD(`,${dimension},`, '', [], cube, combination);
  const { 3: dimensions, 6: values, 7: names } = columns;
  const filter = [...choicesIn(parentFields() ?? []).values()].join(' AND ');
  const like = formField('pCapDesc').value.replace(/[^%]$/, '$&%'); // a text as it was typed has no sign at its end
  const { Rows } = data.getsubData(
    data.oResult,
    dimensions.join(),
    values.join(),
    filter,
    names,
    [],
    combination,
    like,
  );
  const cells = Rows.flatMap(({ Data }) => Data[0] ?? []);
  if (setting('_ObyK') !== '1') return cells;
  const hasNumbers = data.aDimsDTK?.[(data.aDims ?? []).map(String).indexOf(dimension)] === 1;
  const keyOf = ({ Key }: (typeof cells)[number]) => (hasNumbers ? Number.parseInt(String(Key), 10) : String(Key));
  return cells.sort((one, other) => (keyOf(one) < keyOf(other) ? -1 : keyOf(one) > keyOf(other) ? 1 : 0));
}
