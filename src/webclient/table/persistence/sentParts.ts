/** What the server worked out for one column or one defined row, beside its definition. */
import { parentPage } from '../../common/windows/parentPage';
import '../../data/catalogue/indicators';
import { columnExtraFields, rowExtraFields } from '../definition/extraFields';
import { absentValues, columnJoint, readFields, unescaped } from '../definition/fields';
import { NFT_Indicator } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTableRow } from '../model/row';
import { sectionsBehind } from './sections';

const DRILL_TAG = '#aEASMD#';
const COLUMN_TAGS = [DRILL_TAG, '#aSaveMovePers#', '#aSaveAttNames#', '#aMembersImg#', '#aTrendData#'];

export const sentColumn = {
  /** The grid column is the server's for pivot clones, and for others when asked for. */
  _restoreMoreInfo(this: cJovrelTableColumn, sMD: string, bSetNCol = false): void {
    const [fields = '', drill = '', periods = '', attributes = '', images = '', trends = ''] = sectionsBehind(
      sMD,
      COLUMN_TAGS,
    );
    const { pivotDescriptions, sFormat, nColumn, ...values } = readFields(columnExtraFields, columnJoint, fields);
    Object.assign(this, values);
    if (bSetNCol || this.nOriginalId !== -1) this.nColumn = nColumn;
    if (pivotDescriptions) this.aPivotDesc = pivotDescriptions.split('_XWPD_');
    this.sFormat = sFormat ?? this.sFormat;
    this.aEASMD = drillMenus(drill);
    this.aMovePeriods = Object.fromEntries(pairsIn(periods));
    this.aAttsNames = Object.fromEntries(pairsIn(attributes));
    this.aMembersImg = Object.fromEntries(pairsIn(images));
    this.aTrendData = Object.fromEntries(
      listIn(trends).map(([row = '', values = '', dates = '']) => [
        row,
        { aValues: values.split('_val_'), aDates: dates.split('_val_') },
      ]),
    );
    if (this.nType === NFT_Indicator) takeFromCatalogue(this);
  },
};

export const sentRow = {
  _restoreMoreInfo(this: cJovrelTableRow, sMD: string): void {
    const [fields = '', drill = ''] = sectionsBehind(sMD, [DRILL_TAG]);
    Object.assign(this, readFields(rowExtraFields, columnJoint, fields));
    this.aEASMD = drillMenus(drill);
  },
};

/** What the page says of the dimension or indicator itself. */
const OF_CONTENT = [
  'nKeyDataType',
  'nDataType',
  'pPeriodKey',
  'bIsDimTime',
  'bURLFile',
  'sTableUrlFile',
  'bShowHTML',
  'indicatorName',
  'indicatorFormat',
  'indicatorGroup',
  'bIsAdvanced',
  'decrement',
  'paretto',
  'target_alarm_key',
  'init_alarm_key',
] as const;

/** People have put another one in its place since the page came: its members are no dates, its values in no units … */
export function forgetFormerContent(column: cJovrelTableColumn, is_divisor = false): void {
  const unknown = absentValues(columnExtraFields);
  for (const name of OF_CONTENT) Object.assign(column, { [name]: unknown[name] });
  Object.assign(column, { is_divisor, aMembersImg: {} });
  if (column.nType === NFT_Indicator) takeFromCatalogue(column);
}

/** The main page knows the indicators as they are now. */
function takeFromCatalogue(column: cJovrelTableColumn): void {
  const indicator = parentPage()?.aInds?.[column.nKey];
  if (!indicator) return;
  column.indicatorName = indicator.ind_name;
  column.indicatorFormat = indicator.ind_format;
  column.indicatorCubeKey = Number(indicator.cube_key);
  column.bIsAdvanced = indicator.is_advanced;
  column.decrement = indicator.ind_decrement;
  column.paretto = indicator.ind_paretto;
  column.is_divisor = indicator.is_divisor;
}

/** By level. */
function drillMenus(saved: string): Record<number, string> {
  return Object.fromEntries(listIn(saved).map(([level = '', ...texts]) => [level, texts.join('_XWSep_')]));
}

function pairsIn(saved: string): [key: string, text: string][] {
  return listIn(saved).map(([key = '', text = '']) => [key, text]);
}

function listIn(saved: string): string[][] {
  return saved
    .split('_XWEAS_')
    .filter(Boolean)
    .map((entry) => unescaped(entry, columnJoint).split('_XWSep_'));
}
