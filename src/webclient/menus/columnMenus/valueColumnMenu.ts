/** The menu of a column that holds values: an indicator or a calculation. */

import { page } from '../../../page';
import { choice, type MenuEntry, SEPARATOR, withoutLooseSeparators } from '../../common/menus/entries';
import { isAnalysis, isDesigning } from '../../common/pageKind';
import { isSet } from '../../common/values/flags';
import { sameKey } from '../../common/values/sameKey';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import { getAlarmName } from '../../data/alarmProperties';
import { isColumnNeeded } from '../../table/calculation/formulas/neededParts';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import '../rights';
import { functionMenus } from './seeAsMenu';

/** Without changes to the table itself, the menu serves a chart. */
export function valueColumnMenu(table: cJovrelTable, column: cJovrelTableColumn, changesTable: boolean): MenuEntry[] {
  const { ML } = page;
  const isIndicator = column.nType === codes.NFT_Indicator;
  const entries: MenuEntry[] = [choice('Edit', ML[81])];
  if (table.nPivots === 0 && table.bMenuOrder) entries.push(orderMenu(table, column));
  if (isIndicator) entries.push(choice('ColumnFilter', ML[654]));
  entries.push(SEPARATOR, ...functionMenus(column), visibilityMenu(column), totalMenu(column), SEPARATOR);
  if (isIndicator && isSet(page.bSeg_NFGeneral)) {
    entries.push({ title: ML[528], entries: [choice('GENINFO_DESCR', ML[453])] });
  }
  entries.push({ title: ML[101], entries: withoutLooseSeparators(properties(table, column, changesTable)) });
  if (changesTable) {
    entries.push(SEPARATOR, choice('HIDE', ML[277]));
    if (isRemovable(table, column)) entries.push(choice('DelCol', ML[97]));
    entries.push(...editionMode(table));
  }
  return withoutLooseSeparators(entries);
}

/** An order by keys ticks neither. */
export function orderMenu(
  { nIdOrder, bOrderDesc, bOrderByKey }: Pick<cJovrelTable, 'nIdOrder' | 'bOrderDesc' | 'bOrderByKey'>,
  { nId }: cJovrelTableColumn,
): MenuEntry {
  const { ML } = page;
  const isOrdered = !bOrderByKey && sameKey(nIdOrder, nId);
  const entries = [
    choice('Order0', ML[280], isOrdered && !bOrderDesc),
    choice('Order1', ML[281], isOrdered && bOrderDesc),
  ];
  return { title: ML[279], entries };
}

export function editionMode({ EscId, bEditionMode }: cJovrelTable): MenuEntry[] {
  return isDesigning() ? [] : [SEPARATOR, choice(`EditionMode${EscId}`, page.ML[99], bEditionMode)];
}

/** Which rows show, by the values of this column. */
export function visibilityMenu(column: cJovrelTableColumn): MenuEntry {
  const { ML } = page;
  const rule = (code: number, name: string, detail = '') => {
    return choice(`VDynProp_${code}${detail}`, name, column.nVisibility === code);
  };
  const rules = [ML[333], ML[334], ML[335], ML[336], ML[337], ML[338]].map((name, code) => rule(code, name));
  const isNamed = isAnalysis() && column.nType === codes.NFT_Calculated;
  const formats = column.aDynamicProps.map(({ sName }, place) => {
    return rule(codes.NFV_Alarm + 1 + place, sName, isNamed ? `_${sName}` : '');
  });
  const marks = formats.length > 0 ? formats : alarmRules(column);
  const entries = [...rules, SEPARATOR, ...marks, SEPARATOR, ...ownRules(column)];
  return { title: ML[125], entries: withoutLooseSeparators(entries) };
}

function alarmRules({ nType, nKey, nVisibility, nAlarm }: cJovrelTableColumn): MenuEntry[] {
  const indicator = nType === codes.NFT_Calculated ? undefined : parentPage()?.aInds?.[nKey];
  return Object.values(indicator?.a_alarms ?? []).flatMap(({ alarm_key }) => {
    const name = getAlarmName(alarm_key);
    if (name === undefined) return [];
    const isTicked = nVisibility === codes.NFV_Alarm && sameKey(nAlarm, alarm_key);
    return choice(`VDynProp_${codes.NFV_Alarm},${alarm_key}`, name, isTicked);
  });
}

/** Rules that people wrote for the column, to be changed. */
function ownRules({ aVisibilities }: cJovrelTableColumn): MenuEntry[] {
  return Object.entries(aVisibilities).flatMap(([key, text]) => {
    const [, name = ''] = text.split('_XWSep_');
    return key && text ? choice(`Visibility_${key}`, name) : [];
  });
}

export function totalMenu({ nTotalType }: cJovrelTableColumn): MenuEntry {
  const { ML } = page;
  const names = [ML[448], ML[129], ML[130], ML[131], ML[366]];
  return { title: ML[106], entries: names.map((name, type) => choice(`TOT,${type}`, name, nTotalType === type)) };
}

function properties(table: cJovrelTable, column: cJovrelTableColumn, changesTable: boolean): MenuEntry[] {
  const { ML } = page;
  const isIndicator = column.nType === codes.NFT_Indicator;
  const isCalculated = column.nType === codes.NFT_Calculated;
  const entries: MenuEntry[] = [];
  if (changesTable) entries.push(choice('Colors', ML[340], column.Colors !== null));
  if (isIndicator || isCalculated) entries.push(choice('DynProp', ML[423]));
  if (!isCalculated) entries.push(...dataProperties(table, column, changesTable));
  entries.push(choice('GrafCol', ML[684], column.bPlotted));
  entries.push(...pivotEntries(table, column));
  if (column.nMask === codes.NFM_Advance) entries.push(SEPARATOR, progressMenu(column), SEPARATOR);
  if (column.nMask === codes.NFM_GraphTrend && !isCalculated) {
    entries.push(SEPARATOR, choice('CONFIGTREND', `${ML[473]} (${ML[248]})`), SEPARATOR);
  }
  const charts = [choice('CHART,line', ML[218]), choice('CHART,barSide', ML[219]), choice('CHART,area', ML[223])];
  return [...entries, { title: ML[375], entries: charts }];
}

/** Which data an indicator shows. */
function dataProperties(table: cJovrelTable, column: cJovrelTableColumn, changesTable: boolean): MenuEntry[] {
  const { ML } = page;
  const entries: MenuEntry[] = [choice('ColFilter', `${ML[121]} (${ML[108]})`)];
  if (table.sPivotDates === '') entries.push(choice('ColPer', ML[83], column.nPeriodKey !== -1));
  if (changesTable && column.nType === codes.NFT_Indicator) {
    entries.push(choice('BubbleUp', 'Bubble Up', column.sBubbleUp !== ''));
  }
  return entries;
}

export function pivotEntries({ nPivots }: cJovrelTable, column: cJovrelTableColumn): MenuEntry[] {
  if (nPivots <= 0) return [];
  const { ML } = page;
  const showsDetails = choice('SHOWPIVDET', ML[896], !column.bJustTotalPiv);
  const totalIsLeft = choice('SHOWPIVTOTLEFT', `${ML[107]} (${ML[478]})`, column.bShowTotalPivoteLeft);
  return [SEPARATOR, showsDetails, totalIsLeft, SEPARATOR];
}

export function progressMenu(column: cJovrelTableColumn): MenuEntry {
  const { ML } = page;
  const entries = [
    choice('SHOWBACKADVANCE', ML[908], column.bShowBackAdvanceColor),
    choice('SHOWADVANCEVALUE', ML[1056], column.bShowAdvanceValue),
    choice('ADVANCETOPLEVEL', ML[1064], !column.bVCNoTotalFromMaxValue),
    choice('CONFIGADVANCEPOS', ML[906]),
    choice('CONFIGADVANCENEG', ML[907]),
  ];
  return { title: `${ML[473]} (${ML[903]})`, entries };
}

/** A table keeps its last indicator, and what its formulas work with, but for indicators that stand for all rows. */
export function isRemovable(table: cJovrelTable, { nId, nType }: cJovrelTableColumn): boolean {
  const isLast = nType !== codes.NFT_Calculated && table._getInfoWindow('nInds') <= 1;
  return !isLast && (nType === codes.NFT_Indicator_Column || !isColumnNeeded(table, nId));
}
