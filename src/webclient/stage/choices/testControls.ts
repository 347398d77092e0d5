/** How people choose in each control of the dashboard for random series, and what the controls say. */
import { page } from '../../../page';
import { fieldWithId, textOf } from '../../common/elements';
import { SaveDataDivEsc } from '../../filters/dimension/applyTicked';
import { applyGlobalFilters } from '../../filters/dimension/globalFilters';
import { setDimFilter } from '../../filters/dimension/mapFilter';
import { SHTF } from '../../filters/tablePanels/choosingRows';
import { filterByChoice } from '../../maps/clicks/filterAndDrill';
import { DDRow } from '../../menus/rowClicks/rowClick';
import { tableWithId } from '../../table/model/tablesOfPage';
import { SetDataDate } from '../periods/changingPeriod';
import { execOperand } from '../posts/operands';
import { termsInField } from '../synchronisation/dimensionFilter';
import { ALL_MONTHS_FIELD, FIELDS, LISTS, openTables, ROWS_OF_BOTH } from './testDashboard';
import { type Clickable, type Clicked, eachField, type Field } from './testExpected';
import { ALL_MONTHS, BETWEEN_ROWS, type Chosen, MEMBERS, memberIn, termOf } from './testSales';

export interface Control {
  field: Field;
  /** By this name the server knows what changed. */
  change: string;
  choose: (value: string) => void;
}

export const controls = {
  filter: { field: 'region', change: FIELDS.region, choose: chooseInFilter },
  map: { field: 'region', change: `Map${FIELDS.region}`, choose: chooseOnMap },
  list: { field: 'product', change: FIELDS.product, choose: (product) => chooseInList(4, product) },
  'list of regions': { field: 'region', change: FIELDS.region, choose: (region) => chooseInList(5, region) },
  months: { field: 'month', change: FIELDS.month, choose: (month) => SetDataDate(month, FIELDS.month) },
  divisors: { field: 'divisor', change: 'OPD2', choose: (value) => execOperand(FIELDS.divisor, value, value) },
  operands: { field: 'operand', change: 'OPE2', choose: (value) => execOperand(FIELDS.operand, value, value) },
} as const satisfies Record<string, Control>;

function chooseInFilter(region: string): void {
  for (const each of document.querySelectorAll<HTMLInputElement>('#DataDiv1 input'))
    each.checked = each.value === termOf('region', region);
  SaveDataDivEsc(1, FIELDS.region);
}

/** For maps that leave the filtering to the server. */
function chooseOnMap(region: string): void {
  setDimFilter(FIELDS.region, termOf('region', region), region || 'All', '');
}

function chooseInList(filter: keyof typeof LISTS, member: string): void {
  const dimension = LISTS[filter];
  const boxes = [...document.querySelectorAll<HTMLInputElement>(`#list${filter} input`)];
  for (const each of boxes) each.checked = false;
  const clicked = boxes.find(({ id }) => member && id.includes(termOf(dimension, member))) ?? boxes[0];
  if (!clicked) return;
  clicked.checked = true;
  clicked.dataset.filterid = 'Members';
  SHTF(`SH${FIELDS[dimension]}`, clicked);
}

/** For the whole dashboard, in one dialog. */
export function chooseInDialog({ region, product }: Readonly<Record<'region' | 'product', string>>): void {
  const filters = [
    `${termOf('region', region)}_XWDesc_${region || 'All'}`,
    `${termOf('product', product)}_XWDesc_${product || 'All'}`,
  ];
  applyGlobalFilters(',3_1,3_2', ['', ...filters].join('_XWDim_'));
}

/** Without a member, the choice is taken back: in a table, by a click on the total. */
export const clickOn: Readonly<Record<Clickable, (members: Clicked) => void>> = {
  row: ({ region = '' }) => clickRow('TD1', MEMBERS.region.indexOf(region)),
  'product row': ({ product = '' }) => clickRow('TD3', MEMBERS.product.indexOf(product)),
  'row of both': ({ region = '', product = '' }) => {
    const products = product.split(BETWEEN_ROWS);
    const [first = -1, ...others] = region.split(BETWEEN_ROWS).map((each, place) => {
      return ROWS_OF_BOTH.findIndex((row) => row[0] === each && row[1] === products[place]);
    });
    if (others.length > 0) page.chartMultiSelect = [first, ...others].map((row) => row + 1).join();
    clickRow('TD5', first);
  },
  map({ region }) {
    const choice = { cube: 3, dimension: 1, key: region || 'XWSREMOVE', name: region || 'All' };
    filterByChoice(choice, { mapId: 'MAP1', cellId: 'CELL2', tellsFollowers: true });
  },
};

function clickRow(table: string, member: number): void {
  openTables(); // a master filter has painted them anew, and this page has no data for them
  const rows = tableWithId(table)?.Table.nrows ?? 0;
  DDRow(new MouseEvent('click'), table, member < 0 ? rows - 1 : member + 1, 1);
}

export function heldByForm(): Chosen {
  const held = (field: Field) => fieldWithId(FIELDS[field])?.value ?? '';
  const member = (field: 'region' | 'product') => memberIn(termsInField(FIELDS[field]).join(), field);
  const month = fieldWithId(ALL_MONTHS_FIELD)?.value === '1' ? ALL_MONTHS : held('month');
  return { ...eachField(held), month, region: member('region'), product: member('product') };
}

export function saidByControls(): Chosen {
  const ticked = (place: string, field: 'region' | 'product') => {
    const boxes = document.querySelectorAll<HTMLInputElement>(`${place} :checked`);
    return Array.from(boxes, ({ id, value }) => memberIn(id + value, field));
  };
  // In the filter, beside it in words, and in the list.
  const inWords = textOf('DIM1_MD_E').replace('All', '').replace('Members: ', '');
  const regions = new Set([...ticked('#DataDiv1', 'region'), inWords, ...ticked('#list5', 'region')]);
  return {
    region: [...regions].join(' / '),
    product: ticked('#list4', 'product').join(' / '),
    month: textOf('DFI_1'),
    divisor: textOf('OPD2_F'),
    operand: textOf('OPE2_F'),
  };
}
