/** A filter can show its choices as a table, or as cells beside each other. People are asked how many. */
import { page } from '../../../page';
import { FT_DIMENSION, FT_SPINPERIODO } from '../../common/components/componentTypes';
import { openWindowDialog } from '../../common/dialogs/opening';
import { fieldWithId } from '../../common/elements';
import { isDesigning } from '../../common/pageKind';
import { getckIdparam } from '../../common/requests/addresses';
import '../../common/texts/table';
import { commandTable } from '../../stage/tableCommands/commandsForServer';
import { numberIn, typeIn } from '../layout/components';
import { type Choice, changeDesign, tableOf } from './changeComponent';

type Kept = readonly [component: string, isDesigned: boolean, option: string, form: string, tableId: string];

interface Count {
  /** The usual one. */
  count: number;
  /** As many as there are in the next longer period: nobody is asked. */
  isFixed?: boolean;
}

/** By the type of period: hours, days, weeks, fortnights, months and years. */
const COUNTS: readonly Count[] = [
  { count: 25, isFixed: true },
  { count: 32, isFixed: true },
  { count: 4 },
  { count: 2 },
  { count: 13, isFixed: true },
  { count: 10 },
];
const MONTHS = 4;
/** The filter shows as it did at first. */
const NORMAL = '0';

export const showAs: Readonly<Record<string, Choice>> = {
  ShowAsTable_(component, form) {
    const { id } = component;
    const isDesigned = isDesigning();
    const kept: Kept = [id, isDesigned, 'ShowAsTable', form, isDesigned ? '' : tableOf(component)];
    const { count, isFixed } = usualCount(id);
    if (isFixed || form === NORMAL) SetComponentShowTableAs(String(count), kept);
    else ask(typeIn(id), count, kept);
  },
};

function usualCount(component: string): Count {
  const type = typeIn(component);
  if (type === FT_DIMENSION) return { count: 10 };
  if (type !== FT_SPINPERIODO) return { count: 1 };
  const period = Number.parseInt(fieldWithId(`paramDate_${numberIn(component)}_PK`)?.value ?? '', 10);
  return COUNTS[Number.isNaN(period) ? MONTHS : period] ?? { count: 10 };
}

function ask(type: number, count: number, kept: Kept): void {
  const { ML } = page;
  const [filter, label] = type === FT_DIMENSION ? [ML[757], ML[121]] : [ML[756], ML[437]];
  const given = [`${filter}->${label}`, window, label, 'INP', String(count), 'num'];
  openWindowDialog<Kept, string>(`ask_data.php${getckIdparam('?')}`, given, kept, 400, 180, SetComponentShowTableAs);
}

export function SetComponentShowTableAs(answer: string | null | undefined, kept: Kept): void {
  if (answer === undefined || answer === null) return;
  const [component, isDesigned, option, form, tableId] = kept;
  const value = `${form}|${answer}`;
  if (isDesigned) changeDesign(component, option, value);
  else commandTable(tableId, option, value);
}
