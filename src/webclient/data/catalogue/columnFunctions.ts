/**
 * What a column of numbers can be seen as, in the order in which it is offered. The key of a choice is what the table's
 * commands take: the column's mask, with its parameters behind commas.
 */
export interface ColumnFunction {
  key: string;
  /** The key of its text. */
  text: number | string;
  /** A file among the client's pictures; menus and trees have others named after it (`functionPictures.ts`). */
  image: string;
  /** Several functions under one name; "alarms" are one for each alarm, with its key behind the mask. */
  members?: readonly ColumnFunction[] | 'alarms';
}

const PREVIOUS_PERIOD = 0;
const PREVIOUS_YEAR = 999;

/** Groups have keys that no column gets. */
export const columnFunctions: readonly ColumnFunction[] = [
  one('0', 1096, 'Normal'),
  levels('128', 128, 'Percentage', ['1', '26']),
  one('2', 129, 'Average'),
  one('3', 130, 'Max'),
  one('4', 131, 'Min'),
  one('5', 400, 'StandardDeviation'),
  levels('132', 132, 'Acumulated', ['6', '33']),
  levels('133', 133, 'AcumulatedPercentage', ['7', '34']),
  group('825', 825, 'Ranking', [one('9', 280, 'AscRanking'), one('8', 281, 'DesRanking')]),
  group('11', 537, 'variation', [
    variation(0, 497, 'var_icon', ['VariationPrevPeriod', 'VariationPrevYear']),
    variation(1, 219, 'var_bar', ['vppbar', 'vpybar']),
    variation(2, 222, 'var_pie', ['vpppie', 'vpypie']),
    variation(3, 73, 'value', ['vppnumber', 'vpynumber']),
  ]),
  one('12', 137, 'Status'),
  one('17', 399, 'Medium'),
  one('19', 138, 'Count'),
  one('13', 214, 'Target'),
  one('18', 213, 'Start'),
  { ...one('20', 'Alertas', 'Alarms'), members: 'alarms' },
  one('36', 903, 'Advance'),
  one('37', 'Gauge', 'gauge'),
  one('35', 902, 'TrendGraph'),
  group('202', 1092, 'trend', [
    one('21', 370, 'TrendMinMov'),
    one('22', 371, 'TrendMaxMov'),
    one('23', 111, 'TrendPrevPeriod'),
    one('24', 369, 'TrendPromMov'),
    one('25', 379, 'TrendLinearReg'),
  ]),
  group('568', 568, 'KPI', [
    one('28', 73, 'value'),
    one('29', 214, 'kpi_target'),
    one('30', 137, 'kpi_status'),
    one('31', 202, 'kpi_trend'),
    one('32', 569, 'kpi_weight'),
  ]),
];

function one(key: string, text: number | string, image: string): ColumnFunction {
  return { key, text, image: image && `${image}.gif` };
}

function group(key: string, text: number, image: string, members: readonly ColumnFunction[]): ColumnFunction {
  return { ...one(key, text, image), members };
}

/** Within the first level of rows, and within the level above. */
function levels(key: string, text: number, image: string, [first, upper]: [string, string]): ColumnFunction {
  return group(key, text, image, [one(first, 823, ''), one(upper, 824, '')]);
}

/** The first form, an icon, is the one that needs no number. */
function variation(form: number, text: number, image: string, [period, year]: [string, string]): ColumnFunction {
  const end = form ? `,${form}` : '';
  const members = [one(`11,${PREVIOUS_PERIOD}${end}`, 111, period), one(`11,${PREVIOUS_YEAR}${end}`, 215, year)];
  return group(`11-${form}`, text, image, members);
}
