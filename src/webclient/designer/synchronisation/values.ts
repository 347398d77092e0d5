/** People choose values for a component: operands, the dimensions of a table, or its columns. */
import { type DesignerPage, page } from '../../../page';
import { FT_OPERANDO, FT_OPERANDO_DIVISOR } from '../../common/components/componentTypes';
import { getFT_Component, getID_Component } from '../../common/components/designedIds';
import '../../common/texts/table';
import { PLACES } from '../../common/components/componentSettings';
import { getMultLanFrase, inOneLine } from '../../common/values/translatedNames';
import type { Key } from '../../data/catalogue/cubes';
import { columnSetting, tableSetting } from '../../data/stageState/tableSettings';
import { StgParams } from '../channel/commands';
import { settingsOf, typeIn } from '../layout/components';
import type { Candidate } from './candidates';
import { openChooser } from './chooser';
import { SyncComps } from './components';
import { dimensionsOf } from './dimensions';

const designer = window as unknown as DesignerPage;

interface List {
  title: string;
  candidates: Candidate[];
  option: string;
  /** How the page asks. */
  kind?: number;
  /** Then people choose what the value is for. */
  leadsToComponents?: boolean;
}

/**
 * Goes to openChooser together with dcb_ShowList_wd_menucomponent, which takes it apart in this
 * same order. Change both at once.
 */
type Kept = readonly [element: Element, list: List, prefix: string];

/** What a button changes. Without it the list is for the operand itself. */
const OPERAND = 10;
const DIVISOR = 11;
const DIMENSIONS = 21;
const COLUMNS = 24;

/** Nothing opens for a component that has no list. */
export function ShowList(
  element: Element,
  current: unknown,
  purpose?: number,
  standard?: unknown,
  prefix = '',
): false | undefined {
  // The component's type comes from the element's id, and it counts only where the purpose names
  // no list of its own.
  const list = listFor(typeIn(getFT_Component(element.id)), purpose, prefix);
  if (!list) return false;
  // Places count here: the standard value is fourth and the kind fifth, 4 for dimensions, 6 for
  // columns and 0 for operands, which name no kind.
  const more = [undefined, undefined, undefined, standard, list.kind ?? 0];
  const { title, candidates } = list;
  openChooser({ title, candidates, current, more }, [element, list, prefix] as Kept, dcb_ShowList_wd_menucomponent);
  return undefined;
}

/**
 * The answer goes one of two ways. For a button, answer "5" opens the choice of components with
 * "5_XWSep_" and the option, and the prefix plays no part. Otherwise the prefix and the answer are
 * sent as one text for the component itself.
 */
export function dcb_ShowList_wd_menucomponent(answer: string, [element, list, prefix]: Kept): void {
  const { option, leadsToComponents } = list;
  if (leadsToComponents) SyncComps(element, false, null, undefined, 0, `${answer}_XWSep_`, option);
  else StgParams(getFT_Component(element.id), option, prefix + answer, 1);
}

function listFor(type: number, purpose: number | undefined, prefix: string): List | null {
  // The table is the second piece of the prefix: "a_XWSep_100_2" gives "100_2". A prefix without
  // the separator gives an empty text.
  const [, table = ''] = prefix.split('_XWSep_');
  if (purpose === DIMENSIONS) {
    const cube = settingsOf(table, PLACES.table).cube as Key;
    // The cube stands before the dimension in the key, so dimension 7 of cube 3 is offered as
    // "3_7".
    const candidates = dimensionsOf(cube).map(({ key, label }) => ({ key: `${cube}_${key}`, label }));
    return { title: page.ML[121], candidates, option: 'ENLSCOM', kind: 4 };
  }
  if (purpose === COLUMNS) {
    const title = `${page.ML.Cejilla} ${page.ML[398]}`;
    return { title, candidates: columnsOf(getID_Component(table)), option: 'ENLSCOM', kind: 6 };
  }
  // A button's purpose wins over the component's type: with DIVISOR even an FT_OPERANDO component
  // gets the divisors. Without this flag the type would be matched first.
  const isForButton = purpose === OPERAND || purpose === DIVISOR;
  if (purpose === OPERAND || (!isForButton && type === FT_OPERANDO)) return operands('OPE', page.ML[539], isForButton);
  if (purpose === DIVISOR || (!isForButton && type === FT_OPERANDO_DIVISOR))
    return operands('OPD', page.ML[540], isForButton);
  return null;
}

/** A button can take the operand away as well. */
function operands(option: 'OPE' | 'OPD', title: string, isForButton: boolean): List {
  // Without component information both lists are undefined, and the chooser opens with no operands
  // instead of failing.
  const { SYNC = {} } = designer.aCompsInfo ?? {};
  const [keys, names] = (option === 'OPE' ? [SYNC.OPEKeys, SYNC.OPENames] : [SYNC.DIVKeys, SYNC.DIVNames]) as [
    keys?: readonly Key[],
    names?: readonly string[],
  ];
  // Keys and names are two lists that match by place. A key without a name stays in the list with
  // an empty label.
  const all = (keys ?? []).map((key, place) => ({ key: String(key), label: names?.[place] ?? '' }));
  if (!isForButton) return { title, candidates: all, option: 'Allowed' };
  return { title, candidates: [{ key: '-1', label: page.ML[245] }, ...all], option, leadsToComponents: true };
}

function columnsOf(tableId: string): Candidate[] {
  const columns = (tableSetting(tableId, 'columns') ?? []) as readonly Key[];
  // The answer for a column carries a closing hyphen, "12-" for column 12. A column without a name
  // gets an empty label.
  return columns.map((id) => ({
    key: `${id}-`,
    label: inOneLine(getMultLanFrase(String(columnSetting(tableId, id, 'name') ?? ''))),
  }));
}
