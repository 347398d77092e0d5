/** The page of a hidden frame: answers one question of a component from the rows of the business. */
import { ringingAlarm, targetOf } from '../business/alarms';
import { type Alarm, type Dimension, dimensionWith, type Indicator, indicatorWith, sales } from '../business/cube';
import { plainFilter } from '../business/filter';
import { nameOf, type Period, periodAt, startOf } from '../business/periods';
import { attributesOf } from '../business/places';
import { ask, type Result } from '../business/query';
import { type Language, languageOf, translated } from '../server/language';
import { call, Finished, globals, html, lines } from '../server/markup';
import type { PageRequest } from '../server/request';
import { factorOf } from './analysis/properties';
import { cubeCatalogue } from './catalogue';

interface Question {
  dimensions: readonly Dimension[];
  /** Smaller groupings that the client wants besides. */
  combinations: readonly (readonly Dimension[])[];
  indicators: readonly Indicator[];
  filter: string;
  periods: readonly Period[];
  /** Every row begins with its period. */
  byPeriod: boolean;
  operand: number;
  /** The first and last date, as the client asked. */
  start: string;
  end: string;
  language: Language;
  /** Members come with their places. */
  withPlaces: boolean;
}

/** `root` leads from the page to the client. */
export function dataPage(request: PageRequest, root = ''): Finished {
  const { form } = request;
  const question = readQuestion(form, languageOf(request));
  const texts = new TextTable();
  const rows = rowsOf(question, question.dimensions, 'oResult', texts);
  const combinations = question.combinations.flatMap((dimensions) => combinationOf(question, dimensions, texts));
  const component = form.get('pCompId') ?? '';
  const loaded = component.startsWith('DIM') ? 'parent.onLoadedGJDDim' : 'parent.onLoadedGJDGroupCell';
  return html`<!DOCTYPE html>
<html><head><meta charset="utf-8"><title>Data</title><script src="${root}js/data.js"></script></head><body><script>
${lines([cubeCatalogue(), globals({ aDataF: texts.all }), description(question)])}
${ROW_FUNCTIONS}
oResult = new JovrelResult();
${lines([rows, ...combinations])}
${call(loaded, component)}
</script></body></html>`;
}

function readQuestion(form: URLSearchParams, language: Language): Question {
  const listed = (name: string) => (form.get(name) ?? '').split(',').filter(Boolean);
  const dimensionsIn = (keys: readonly string[]) => keys.flatMap((key) => dimensionWith(Number(key)) ?? []);
  const combinations = (form.get('pCombDims') ?? '').split('_').filter(Boolean);
  const [key = '', start = '', end = start, ...dates] = listed('pPeriod');
  const periodKey = Number(key);
  const whole = { key: periodKey, from: periodAt(periodKey, start).from, to: periodAt(periodKey, end).to };
  return {
    dimensions: dimensionsIn(listed('pDims')),
    // An unfiltered component reads the one without dimensions, which the client never asks for.
    combinations: combinations.length > 0 ? [[], ...combinations.map((keys) => dimensionsIn(keys.split(',')))] : [],
    indicators: listed('pInds').flatMap((indicator) => indicatorWith(Number(indicator)) ?? []),
    filter: plainFilter(form.get('pFilters') ?? ''),
    periods: dates.length > 0 ? dates.map((date) => periodAt(periodKey, date)) : [whole],
    byPeriod: dates.length > 0,
    operand: Number(form.get('pOperand') ?? -1),
    start,
    end,
    language,
    withPlaces: Boolean(form.get('pAtribs')),
  };
}

/** What the client reads about the rows. */
function description(question: Question): Finished {
  const { dimensions, combinations, indicators, filter, periods, byPeriod, operand, start, end, language } = question;
  return globals({
    aDims: dimensions.map(({ key }) => String(key)),
    aDimsDTK: dimensions.map(() => 1),
    aDimsComb: combinations.map(keyOf),
    aIndKeys: indicators.map(({ key }) => String(key)),
    aIndNames: indicators.map(({ name }) => translated(name, language)),
    aIndFormats: indicators.map(({ format }) => format),
    aIndTypes: indicators.map(() => 0),
    aIndFormulas: indicators.map(() => ''),
    aIndAlarms: indicators.map(({ alarms }) => alarms.map(alarmDefinition)),
    aCompFormulas: [],
    nOperand: operand,
    bTendencia: byPeriod ? 1 : 0,
    bComparative: 0,
    bCaseInsensitive: false,
    sFilter: filter,
    nCube: sales.key,
    nPeriodKey: periods[0]?.key,
    sInitialDate: start,
    sFinalDate: end,
  });
}

function alarmDefinition({ key, operator, target }: Alarm) {
  const fixed = typeof target === 'number';
  return [key, operator, fixed ? String(target) : '', '', '', fixed, 0];
}

/** The name of a combination: the keys of its dimensions, ascending. */
function keyOf(dimensions: readonly Dimension[]): string {
  return dimensions
    .map(({ key }) => key)
    .sort((a, b) => a - b)
    .join('_');
}

function combinationOf(question: Question, dimensions: readonly Dimension[], texts: TextTable): Finished[] {
  const ordered = dimensions.toSorted((a, b) => a.key - b.key);
  const result = `oResult[${JSON.stringify(keyOf(ordered))}]`;
  return [new Finished(`${result} = new JovrelResult();`), rowsOf(question, ordered, result, texts)];
}

/**
 * The rows are one text, which the browser reads much faster than script: a list for each, of its members and its values.
 * Most of what a cell may have is the same everywhere. The client adds up the statuses of rows, so each says by how much
 * the goal is passed or missed.
 */
const ROW_FUNCTIONS = new Finished(`
function addRows(result, text) {
  for (const [members, values] of JSON.parse(text)) {
    var r = new oJovrelDataRows(); r._construct();
    for (const [key, name, attributes] of members) {
      AddDCtoRow(r, 1, key, key, name, attributes ?? [], 0, false, false, false, "", 0, 1, false, false, false, 2, "", [], []);
    }
    for (const [number, targets, alarms, back, fore] of values) {
      const kpi = targets.length === 0 ? [] : kpiOf(number, targets[0]);
      AddDCtoRow(r, 0, 0, 0, 0, [], number, false, number === 0, alarms !== "", alarms, back, fore, false, false, false, 2, "", kpi, targets);
    }
    result._Add(r);
  }
}
function kpiOf(number, goal) {
  return [["Value", number], ["Goal", goal], ["Status", number - goal]];
}`);

function rowsOf(question: Question, dimensions: readonly Dimension[], result: string, texts: TextTable): Finished {
  const { indicators, filter, periods, byPeriod, operand, withPlaces } = question;
  const factor = factorOf({ nOperandKey: operand });
  const rows = ask({ dimensions, filter, periods }).map((row) => {
    const cellOf = (key: string, name: string, attributes?: unknown[][]) => [texts.at(key), texts.at(name), attributes];
    const period = byPeriod ? [cellOf(startOf(row.period), nameOf(row.period, question.language.texts))] : [];
    const members = row.members.map((member) =>
      cellOf(String(member.key), member.name, withPlaces ? attributesOf(member) : undefined),
    );
    const values = indicators.map((indicator) => indicatorValue(row, indicator, texts, factor));
    return [[...period, ...members], values];
  });
  const portions = Array.from({ length: Math.ceil(rows.length / PORTION) }, (_, portion) =>
    call('addRows', new Finished(result), JSON.stringify(rows.slice(portion * PORTION, (portion + 1) * PORTION))),
  );
  return new Finished(portions.map(({ text }) => text).join('\n</script><script>\n'));
}

/** So many rows have a script of their own: the browser can do something else in between. */
const PORTION = 2000;

function indicatorValue({ totals }: Result, indicator: Indicator, texts: TextTable, factor: number): unknown[] {
  const value = factor * totals[indicator.measure];
  const ringing = ringingAlarm(indicator, value, totals);
  const ownTargets = indicator.alarms.filter(({ target }) => typeof target !== 'number');
  const rowTargets = ownTargets.map((alarm) => targetOf(alarm, totals));
  const [back, fore] = ringing ? [texts.at(ringing.background), texts.at(ringing.color)] : [0, 1];
  return [value, rowTargets, String(ringing?.key ?? ''), back, fore];
}

/** Every text stands once in the page; cells name its position. */
class TextTable {
  readonly all = ['FFFFFF', '000000', 'Arial'];
  private readonly positions = new Map(this.all.map((text, position) => [text, position]));

  at(text: string): number {
    const known = this.positions.get(text);
    if (known !== undefined) return known;
    this.positions.set(text, this.all.length);
    return this.all.push(text) - 1;
  }
}
