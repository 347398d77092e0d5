/** A dashboard for each family of ways to see values: shares, ranks, changes … */
import { progressBar } from '../../src/webclient/table/definition/progressBar';
import * as codes from '../../src/webclient/table/model/codes';
import { amount, customerGroup, type Dimension, product, region, target } from '../business/cube';
import { blue } from './chartLook';
import { type ShownIndicator, table } from './components/table';
import { across, type Component, type Dashboard } from './dashboard';
import { whole } from './pageColumns';
import type { ColumnSettings, TableSettings } from './tableDefinition';
import { tableLook } from './tableLook';
import { below, place, placeAbove, tableDashboard } from './tables';

const inGroups = [region, customerGroup];
const inRegion = { sName: 'In region' };
/** Green would say that the target is reached. */
const besideBest = { sName: 'Against the best', sMDAdvancedPos: progressBar(`#${blue}`) };

export const seenAsDashboards: readonly Dashboard[] = [
  dashboard(
    20,
    'Shares and running sums',
    inGroups,
    [
      amount,
      seenAs(codes.NFM_Porcentage),
      seenAs(codes.NFM_PorcentageSup, inRegion),
      seenAs(codes.NFM_Acumulated),
      seenAs(codes.NFM_AcumulatedSup, inRegion),
      seenAs(codes.NFM_AcumulatedPorc),
      seenAs(codes.NFM_AcumulatedPorcSup, inRegion),
    ],
    [0, 1],
  ),
  dashboard(
    21,
    'Statistics of groups',
    inGroups,
    [
      amount,
      seenAs(codes.NFM_Average, { nTotalType: codes.NFA_Average }),
      seenAs(codes.NFM_Maximum, { nTotalType: codes.NFA_Maximum }),
      seenAs(codes.NFM_Minimum, { nTotalType: codes.NFA_Minimum }),
      seenAs(codes.NFM_Median, { nTotalType: codes.NFA_Average }), // the same in all rows of a group
      seenAs(codes.NFM_EstandarDev, { nTotalType: codes.NFA_Average }),
      seenAs(codes.NFM_RankingDesc),
      seenAs(codes.NFM_Count),
    ],
    [0, 1],
    0,
    { bShowTotalVis: true },
  ),
  dashboard(
    22,
    'Earlier months',
    [region],
    [
      amount,
      seenAs(codes.NFM_Mobile_Minimum),
      seenAs(codes.NFM_Mobile_Maximum),
      seenAs(codes.NFM_Mobile_Maximum, { nEstFuncType: codes.NFS_Period }),
      seenAs(codes.NFM_Mobile_Average),
      seenAs(codes.NFM_Previous_Periods),
      seenAs(codes.NFM_Linear_Regresion),
    ],
    [0, 1, 4],
    5,
  ),
  dashboard(
    23,
    'Changes',
    [region],
    [amount, ...[0, 1, 2, 3, 4].map((nTypeVar) => seenAs(codes.NFM_Comparative, { nTypeVar }))],
    [0, 1, 5],
    1,
  ),
  tableDashboard(24, 'Targets and progress', [progress([region, product])], [progress([product])]),
  {
    ...tableDashboard(25, 'Performance', [
      table({
        number: 1,
        dimensions: [region],
        indicators: [
          seenAs(codes.NFM_KPI_Value, { bShowPeriodTitle: false }),
          seenAs(codes.NFM_KPI_Goal, { sName: 'Target', bShowPeriodTitle: false }),
          seenAs(codes.NFM_KPI_Status, { sName: 'Status', bShowPeriodTitle: false, bPlottedOriginal: false }),
        ],
        settings: { ...tableLook, bShowAlarms: false },
        ...placeAbove,
        ...across(0, 5),
        chart: {
          ...across(5, 7),
          ...below,
          onPhone: { ...whole, top: 792, height: 300 },
          kind: 'barSide',
          title: 'Amount and target by region',
          legend: 'bottom',
          series: [{ colour: blue }, { colour: '98A2B3' }],
        },
      }),
    ]),
    followsTable: 'DTD1_CHART',
  },
  tableDashboard(26, 'Shares of months', [
    table({
      number: 1,
      dimensions: [region],
      indicators: [seenAs(codes.NFM_Row_Porcentage)],
      months: 6,
      newestFirst: true,
      minWidth: 57,
      settings: { ...tableLook, bShowAlarms: false },
      ...place,
    }),
  ]),
];

/** With one dimension there is room for no more than what counts. */
function progress(dimensions: readonly Dimension[]): Component {
  const own = dimensions.length + 1;
  const goal = dimensions.length + 2;
  const isWide = dimensions.length > 1;
  return table({
    number: 1,
    dimensions,
    indicators: [
      amount,
      { ...target, column: { bVisible: isWide } },
      seenAs(codes.NFM_Icon, { sName: 'Status', bShowPeriodTitle: false }),
      ...(isWide ? [seenAs(codes.NFM_Advance, { ...besideBest, bShowPeriodTitle: false })] : []),
    ],
    calculations: [{ name: 'Of the target', formula: `{(${own}) Amount} / {(${goal}) Target}`, format: '0%' }],
    settings: { ...tableLook, bShowAlarms: false, bShowRowSubtotal: isWide },
    ...place,
  });
}

function seenAs(nMask: number, column: ColumnSettings = {}): ShownIndicator {
  return { ...amount, column: { nMask, ...column } };
}

function dashboard(
  key: number,
  name: string,
  dimensions: readonly Dimension[],
  indicators: readonly ShownIndicator[],
  /** By their places, those that a phone has room for. */
  onPhone: readonly number[],
  comparedMonths = 0,
  more: TableSettings = {},
): Dashboard {
  const isWide = indicators.length > 6; // a tablet shows them all even so
  const look = { ...tableLook, ...(isWide && { paddingCell: 3 }), bShowAlarms: false };
  const settings = { ...look, bShowRowSubtotal: dimensions.length > 1, ...more };
  const showing = (shown: readonly ShownIndicator[]) =>
    table({ number: 1, dimensions, indicators: shown, comparedMonths, minWidth: isWide ? 54 : 72, settings, ...place });
  return tableDashboard(key, name, [showing(indicators)], [showing(onPhone.flatMap((each) => indicators[each] ?? []))]);
}
