/** Which analysis somebody asks for: a saved or changed one, or one that goes on from a clicked value. */
import { type Dimension, dimensionWith, type Indicator, indicatorWith, region, sales } from '../../business/cube';
import { MONTHLY, periodAt, startOf, today } from '../../business/periods';
import { amber, blue, chartDefinition, teal } from '../../dashboards/chartLook';
import { sentTable } from '../../dashboards/savedTables';
import { type TableSettings, tableDefinition } from '../../dashboards/tableDefinition';
import { tableLook } from '../../dashboards/tableLook';
import { type Language, languageOf, translated } from '../../server/language';
import type { PageRequest } from '../../server/request';
import { dimensionsFor, laidOut } from '../analysisTemplates/layout';
import { templateWith } from '../analysisTemplates/saved';
import { filterIn, membersIn } from './filters';
import { asTrend } from './trend';
import { changedBy } from './words';

export interface Analysis {
  definition: string;
  /** How the path of analyses calls it. */
  name: string;
  /** How the explorer calls it, if it is saved. */
  savedName: string;
}

const START = '_XWHome_';
const TREND = 'T1';

export function askedAnalysis(request: PageRequest): Analysis {
  const { form } = request;
  const sent = sentTable(form, 'EASMD');
  const savedName = form.get('sNameFav') ?? ''; // also of what a drill leads to: the path leads back from there
  const drill = /^(?:2,\d+,)?(?:REP)?DSSxDIM,(\d+|D\d+|T1|A\d+(?:_\d+)?),(.*)$/s.exec(sent);
  if (drill) return { ...drilledValue(drill[1] ?? '', drill[2] ?? '', languageOf(request)), savedName };
  const definition = sent.includes('#TabMD#')
    ? sent.replace(/^2,\d+,/, '')
    : defined([region], sales.indicators.slice(0, 2));
  const word = form.get('EASOption') ?? '';
  const value = form.get('EASNewValue') ?? '';
  const changed = changedBy(definition, word, value);
  const drilledBy = word.startsWith('RowNav') ? dimensionWith(Number.parseInt(value, 10)) : undefined;
  return {
    definition: changed,
    name: drilledBy
      ? nameOf(drilledBy, filterIn(changed), languageOf(request))
      : form.get('sNameNav') || savedName || START,
    savedName,
  };
}

/** A stop of the path: by what it shows the values, and of which members. */
function nameOf({ name }: Dimension, filter: string, language: Language): string {
  return [translated(name, language), ...membersIn(filter, language)].join(', ');
}

/**
 * The indicator of the value by another dimension or as a template says, in the value's period and among its members; or
 * in the period of another kind around that, "D5", by what it isn't narrowed to yet.
 */
function drilledValue(key: string, value: string, language: Language): Pick<Analysis, 'definition' | 'name'> {
  const [head = '', filter = ''] = value.split('_XWSDSS_');
  const [indicator = '', levels = '', period = '', start = '', end = '', operand, divisor, alarms] = head.split('|');
  const left = sales.dimensions.find((each) => !levels.split(',').includes(String(each.key)));
  const dimension = dimensionWith(Number(key)) ?? left ?? region;
  const shown = indicatorWith(Number.parseInt(indicator, 10)) ?? sales.indicators[0];
  const otherKind = Number(/^D(\d+)$/.exec(key)?.[1]);
  const around = otherKind ? startOf(periodAt(otherKind, start)) : undefined;
  const settings = {
    nPeriodKey: otherKind || Number(period) || MONTHLY,
    sFilter: filter,
    sLevels: levels,
    oFI: around ?? start,
    oFF: around ?? end,
    nOperandKey: Number(operand || -1),
    nDivisor: Number(divisor || 1),
    bShowAlarms: alarms?.[0] !== '0',
  };
  const [templateKey = '', chosen] = key.split('_');
  const template = templateWith(templateKey);
  if (template && shown) {
    const columns = defined(dimensionsFor(template, filter, Number(chosen)), [shown], settings);
    return {
      definition: laidOut(columns, shown, template),
      name: [template.name, ...membersIn(filter, language)].join(', '),
    };
  }
  const definition = defined([dimension], shown ? [shown] : [], settings);
  if (key === TREND && shown) {
    const names = [language.texts[202], translated(shown.name, language), ...membersIn(filter, language)];
    return { definition: asTrend(definition), name: names.join(', ') };
  }
  return { definition, name: nameOf(dimension, filter, language) };
}

/** A new analysis of the latest month. */
export function defined(
  dimensions: readonly Dimension[],
  indicators: readonly Indicator[],
  settings: TableSettings = {},
): string {
  const date = startOf(periodAt(MONTHLY, today));
  const columns = [
    ...dimensions.map(({ key, name }) => ({ nType: 4, nKey: key, sName: name })),
    ...indicators.map(({ key, name, format }) => ({ nType: 1, nKey: key, sName: name, sFormat: format })),
  ];
  return tableDefinition(
    {
      ...tableLook,
      bShowGrid: true,
      bShowTotal: true,
      bShowRowSubtotal: false,
      bShowZeros: true,
      sTotalTitle: 'Total',
      bShowFilter: true,
      nVersion: 4,
      nCubeKey: sales.key,
      nPeriodKey: MONTHLY,
      oFI: date,
      oFF: date,
      ...settings,
    },
    columns.map((column, index) => ({ nId: index + 1, ...column })),
    [],
    firstChart,
  );
}

/** How its chart looks until somebody changes that: colours that can be told apart, and what they stand for. */
const firstChart = chartDefinition({
  kind: 'barSide',
  series: [blue, teal, amber, 'DB2777', '7C3AED', '64748B'].map((colour) => ({ colour })),
  legend: 'bottom',
  hidesSubtotals: true,
  left: 0,
  top: 0,
  width: 0,
  height: 0,
});
