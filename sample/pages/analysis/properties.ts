/** What the menu of properties changes in an analysis: what its table shows, how, in which order and by which measure. */
import type { TableSettings } from '../../dashboards/tableDefinition';
import { tableIn, withColumns, withRows, withTable } from '../../dashboards/tableDefinition';
import { tableLook } from '../../dashboards/tableLook';
import { type Language, translated } from '../../server/language';

type Word = (definition: string, value: string) => string;

/** Each turns a setting over. */
const switches = {
  OrdColDPivKey: 'bPivOrderKey',
  ShowAlarms: 'bShowAlarms',
  ShowCalcPivRight: 'bCalcPivRight',
  ShowColNumber: 'bShowColNumber',
  ShowColSubtotal: 'bShowColSubtotal',
  ShowDetail: 'bShowDetail',
  ShowHeaderComms: 'bShowHeaderComms',
  ShowHorBubbleUp: 'bShowHorBubbleUp',
  ShowIndGpos: 'bShowIndGroups',
  ShowRowTotalAbove: 'bShowRowTotalAbove',
  ShowSubPorc: 'bShowPercSup',
  ShowTotalVis: 'bShowTotalVis',
  ShowZeros: 'bShowZeros',
  SumCols: 'bShowColTotal',
  ShowSubtotalLine: 'bShowSubtotalLine',
  SumRows: 'bShowTotal',
  TBCapturable: 'bCapturable',
  TBShowChartRowTotalWithJS: 'bShowChartRowTotalWithJS',
  TBSyncToCompsWithJS: 'bSyncToCompsWithJS',
  bDDSameTable: 'bDDSameTable',
  bFreezeDims: 'bFreezeDims',
} as const satisfies Record<string, keyof TableSettings>;

/** What every value of an analysis can be multiplied with. */
export const operands = [
  { key: -1, name: 'None', factor: 1 },
  { key: 1, name: '10 % more', factor: 1.1 },
  { key: 2, name: '10 % less', factor: 0.9 },
];

export const divisors = [
  { key: 1, name: 'None' },
  { key: 1000, name: 'Thousands' },
];

export const lookTemplates: readonly { key: number; name: string; look: TableSettings }[] = [
  { key: 1, name: 'Light', look: tableLook },
  {
    key: 2,
    name: 'Dark head',
    look: { ...tableLook, 'Header.BackColor': '1D2939', 'Header.ForeColor': 'FFFFFF', 'Total.BackColor': 'E4E7EC' },
  },
];

/** What a table takes over from another one that it is to look like. */
export const lookSettings: ReadonlySet<string> = new Set([
  ...Object.values(switches),
  ...lookTemplates.flatMap(({ look }) => Object.keys(look)),
  'bIndent',
  'bShowRowSubtotal',
  'nGroupRows',
  'nTCRowHeight',
  'nWordWrapIndRows',
  'bWordWrap',
]);

const withTemplate: Word = (definition, value) =>
  withTable(definition, lookTemplates.find(({ key }) => key === Number(value))?.look ?? {});

export const propertyWords: Readonly<Partial<Record<string, Word>>> = {
  ...Object.fromEntries(
    Object.entries(switches).map(([word, setting]): [string, Word] => [
      word,
      (definition) => withTable(definition, { [setting]: !tableIn(definition)[setting] }),
    ]),
  ),
  AdvOrder: (definition, sAdvancedOrder) => withTable(definition, { sAdvancedOrder }),
  CalcColsFirst: (definition) => withTable(definition, { bFillCalcRowsFirst: false }),
  CalcRowsFirst: (definition) => withTable(definition, { bFillCalcRowsFirst: true }),
  GrpR: (definition, value) => withTable(definition, { nGroupRows: Number(value) }),
  NewTemplate: withTemplate,
  OPD: (definition, value) => withTable(definition, { nDivisor: Number(value) }),
  OPE: (definition, value) => withTable(definition, { nOperandKey: Number(value) }),
  OrdCols(definition, value) {
    const places = value.split(',');
    return withColumns(definition, (columns) =>
      columns.toSorted((one, other) => {
        const [first, second] = [one, other].map(({ settings }) => places.indexOf(String(settings.nId)));
        return (first ?? 0) - (second ?? 0);
      }),
    );
  },
  OrdRows(definition, value) {
    const places = value.split(',');
    return withRows(definition, (rows) =>
      rows.toSorted((one, other) => places.indexOf(String(one.nId)) - places.indexOf(String(other.nId))),
    );
  },
  /** Takes the place of the order that somebody has given them. */
  OrdColDPivKey: (definition) =>
    withTable(definition, { bPivOrderKey: !tableIn(definition).bPivOrderKey, sPivOrderDescs: '' }),
  /** Of a chronological table. */
  RowSize(definition, value) {
    const height = Number(value);
    const sized = withTable(definition, { nTCRowHeight: height });
    return withRows(sized, (rows) => rows.map((row) => ({ ...row, nHeight: height + 5 }))); // its text has room
  },
  /** One column, or all. */
  ShowHiddenCols: (definition, id) =>
    withColumns(definition, (columns) =>
      columns.map((column) => (!id || String(column.settings.nId) === id ? column.with({ bVisible: true }) : column)),
    ),
  SrtS: (definition, value) => withTable(definition, { nSortBySubtotals: Number(value) }),
  Template: withTemplate,
  /** As the project says, not, or yes. */
  WordWrap: (definition, value) => withTable(definition, { nWordWrapIndRows: value, bWordWrap: value === '2' }),
};

export function operandLists(language: Language): Record<string, unknown> {
  return {
    aOpsKeys: operands.map(({ key }) => key),
    aOpsDescs: operands.map(({ name }) => translated(name, language)),
    aOpsDKeys: divisors.map(({ key }) => key),
    aOpsDDescs: divisors.map(({ name }) => translated(name, language)),
  };
}

export function lookTemplateLists(language: Language): Record<string, unknown> {
  return {
    aTemplateKeys: lookTemplates.map(({ key }) => key),
    aTemplateNames: lookTemplates.map(({ name }) => translated(name, language)),
  };
}

/** By how much the chosen operand changes each value. */
export function factorOf({ nOperandKey }: TableSettings): number {
  return operands.find(({ key }) => key === nOperandKey)?.factor ?? 1;
}
