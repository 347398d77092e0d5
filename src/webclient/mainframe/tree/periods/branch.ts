/** A node among periods, as its key tells: `PER12_4_Y2025_M3_D7` is a day of period 4 of cube 12. */
import { page } from '../../../../page';
import { specialhtmltochars } from '../../../common/markup';
import { entryOf } from '../../../data/catalogue/keyedLists';
import { formatDate } from '../../../data/periods/periodValue';
import { nodeRow, SEPARATOR, type TreeNodeRow } from '../node/nodeRow';
import { DAY, FORTNIGHT, HOUR, MONTH, WEEK, WEEK_OF_MONTH, YEAR } from './catalogue';

export interface PeriodBranch {
  key: string;
  /** "PER": dates are ticked. "PED": each is dragged. */
  kind: string;
  cube: string;
  period: string;
  /** What the node stands for: a period, "Y" or "W" a year, "M" a month, "D" a day. */
  part: 'period' | 'Y' | 'W' | 'M' | 'D';
  year: number;
  month: number;
  day: number;
  type: number;
  base: number;
  isListed: boolean;
  reference: string;
}

/** Nothing for a period that the page knows nothing of. */
export function readBranch(key: string): PeriodBranch | undefined {
  const [root = '', period = '', ...parts] = key.split('_');
  const info = page.aPeriodInfo[period];
  if (!info) return undefined;
  const [year = 0, month = 0, day = 0] = parts.map((part) => Number(part.slice(1)));
  return {
    key,
    kind: root.slice(0, 3),
    cube: root.slice(3),
    period,
    part: (parts.at(-1)?.charAt(0) as 'Y' | 'W' | 'M' | 'D' | undefined) ?? 'period',
    year,
    month,
    day,
    type: Number(info[0]),
    base: Number(info[1]),
    isListed: Number(info[2]) !== 0,
    reference: info[3],
  };
}

/** Whose format shows the dates of a level: the period itself where it counts in such units, else the usual one. */
const FORMATS = {
  year: { units: [YEAR], usual: YEAR, mask: 'yyyy' },
  month: { units: [MONTH], usual: MONTH, mask: 'mmmm yyyy' },
  week: { units: [WEEK], usual: WEEK, mask: 'ww' },
  day: { units: [DAY, FORTNIGHT, WEEK_OF_MONTH], usual: DAY, mask: 'dd/mmm/yyyy' },
  hour: { units: [HOUR], usual: HOUR, mask: 'dd/mm/yyyy hh' },
};

/** Writes the dates of a level, "20250307" or "20250307 09", as markup. The page keeps the format. */
export function dateWriter(branch: PeriodBranch, level: keyof typeof FORMATS): (date: string) => string {
  const { units, usual, mask } = FORMATS[level];
  const period = !branch.isListed && units.includes(branch.type) ? branch.period : usual;
  page.theFormat = formatOf(branch.cube, period) ?? mask;
  return (date) => specialhtmltochars(formatDate(date));
}

export function formatOf(cube: string, period: string | number): string | undefined {
  return entryOf(period, page.aPeriodKeys[cube], page.aPeriodFormats[cube]) || undefined;
}

/** A date to tick or to drag. The word tells what it is. */
export function dateRow(branch: PeriodBranch, word: string, name: string, date: string | number): TreeNodeRow {
  return nodeRow({
    type: branch.kind === 'PER' ? 'CheckBox' : 'Drag',
    name,
    dragValue: [`${branch.kind},`, branch.period, date].join(SEPARATOR),
    key: `${word}_${branch.key}`,
  });
}

/** A date that opens. */
export function partRow(branch: PeriodBranch, name: string, part: string): TreeNodeRow {
  return nodeRow({ name, key: `${branch.key}_${part}` });
}
