/**
 * Random series on a dashboard whose page holds neighbouring months of a table and of a value with a trend: steps to other
 * months, choices, commands and the answers of different servers, in any order. After each, all shows what was sold in the
 * month that the dashboard names.
 */
import { expect } from 'vitest';
import { page } from '../../../page';
import { AddParamDateMove, type cParamDate } from '../../cells/periodControl/periodControl';
import { type EarlierChoice, keepData, takeBackData } from '../../cells/requests/earlierData';
import { declareCell, forgetCells } from '../../cells/testCells';
import { command, compare, newSeries, openSales } from '../../chart/figures/testSeries';
import { reopen } from '../../chart/figures/testShown';
import { setFieldValue } from '../../common/elements';
import { columnExtraFields, tableExtraFields } from '../../table/definition/extraFields';
import { columnJoint, tableJoint, writeFields } from '../../table/definition/fields';
import { LOADED } from '../../table/model/arrival';
import { cJovrelTable } from '../../table/model/table';
import { columnsOf } from '../../table/model/table/columns';
import { setTableWithId } from '../../table/model/tablesOfPage';
import { isIndicator } from '../../table/queries/valuedColumns';
import { tellFollowers } from '../localRefill/tellFollowers';
import { goTo, showStep } from './changingPeriod';
import { updateParentParamDate } from './copyingControls';
import { answerWithSales, type MonthlySale, ValueWithTrend } from './testValue';

const MONTHS = ['2023-11-01', '2023-12-01', '2024-01-01', '2024-02-01', '2024-03-01', '2024-04-01'];
/** The trend shows these, too. */
const EARLIER = ['2023-09-01', '2023-10-01'];
/** The page holds so many to either side. */
const REACH = 2;
const COMMANDS = 9;
const REGION = '[Region].[Key]';

/** Fails with the seed and what led to a wrong figure. */
export async function checkMonths(seed: number): Promise<void> {
  const series = newSeries(seed, 40);
  const { pick, wishes } = series;
  const sales = series.sales.map((sale) => ({ ...sale, month: pick([...EARLIER, ...MONTHS]) }));
  let chosen = '';
  const salesIn = (month: number) =>
    sales.filter((sale) => sale.month === MONTHS[month] && (chosen === '' || sale.region === chosen));
  let month = pick([2, 3]);
  const origin = { control: month, table: month };
  let table = openSales(salesIn(month), wishes);
  forgetCells();
  document.body.innerHTML = `<div id="DFI_1"><b id="DFI_1_LBL"></b></div><input id="paramDate_1" value="${MONTHS[month]}">`;
  const value = new ValueWithTrend(sales, (place) => (place < 0 ? EARLIER.at(place) : MONTHS[place]) ?? '');
  answer();
  value.declare(month, REACH, '');
  declareControl(month);
  const done = [`from ${MONTHS[month]}`];
  await check();
  for (let step = 0; step < COMMANDS; step++) {
    const next = pick([go, go, go, answerCommand, answerValue, choose, choose, changeTable, changeTable]);
    done.push(next());
    await check();
  }

  function changeTable(): string {
    return command(table, series);
  }

  /** Servers bring the value in their own ways. */
  function answerValue(): string {
    const way = pick(['declared', 'declared for one month', 'painted']);
    if (way === 'painted') value.paint(month, chosen);
    else value.declare(month, way === 'declared' ? REACH : 0, termOf(chosen));
    return `value ${way}`;
  }

  /** It is declared anew, or taken over as it is in the answer: then its steps stay as they are. */
  function answerControl(): string {
    const isNew = pick([true, false]);
    if (isNew) declareControl(month);
    if (isNew) origin.control = month;
    else updateParentParamDate(1, page, { document: pageFor(MONTHS[month] ?? '') });
    return `control ${isNew ? 'declared' : 'updated'}`;
  }

  /** The server declares the table's data for the month that shows. */
  function answer(): void {
    origin.table = month;
    table = declareTable(table, month, sales);
    Object.assign(window, { setJovrelTable2: () => reopen(table) });
    reopen(table);
  }

  function answerCommand(): string {
    answer();
    return 'answered command';
  }

  /** What showed before is kept, as in a filter. The value follows with what the page has, or the server brings it. */
  function choose(): string {
    const before = termOf(chosen);
    chosen = pick(['', 'A', 'B']);
    const filter = termOf(chosen);
    const isForServer = pick([true, false]);
    if (isForServer) keepData(choiceOf(before), ['CELLP1']);
    const isInPage = !isForServer || takeBackData(choiceOf(filter), ['CELLP1']);
    const change = { kind: 'choice', choice: { filter, names: REGION, levels: '1', cube: 3 } } as const;
    const isDone = tellFollowers('DIM1', change, {}, isInPage ? ['TD1', 'CELLP1'] : ['TD1']) && isInPage;
    return `only ${chosen}${isDone ? '' : `, ${answerValue()}`}`;
  }

  function go(): string {
    const next = pick([month - 1, month + 1].filter((each) => MONTHS[each]));
    const isInPage = value.holds(next) && Object.values(origin).every((declared) => Math.abs(next - declared) <= REACH);
    const control = page.aParamDates[1] as cParamDate;
    setFieldValue('paramDate_1', goTo(control, MONTHS[next] ?? ''));
    const isDone = showStep(control);
    if (isInPage) expect(isDone, `seed ${seed}: ${done.join(', ')}, to ${MONTHS[next]} without the server`).toBe(true);
    month = next;
    if (isDone) return `to ${MONTHS[month]}`;
    answer();
    return `to ${MONTHS[month]}, ${answerValue()}, ${answerControl()}`;
  }

  async function check(): Promise<void> {
    const message = `seed ${seed}: ${done.join(', ')}`;
    expect(value.shown(), `${message}, the value`).toEqual(value.expected(month, chosen));
    expect(document.getElementById('DFI_1')?.textContent?.trim(), message).toBe(MONTHS[month]);
    const shown = salesIn(month);
    if (shown.some(({ sold, price }) => sold || price)) await compare(table, shown, wishes, message);
    const leaving = [table._Save(), table.dFechaIni, ...columnsOf(table).map(({ dFechaFin }) => dFechaFin)].join();
    expect(new Set(leaving.match(/\d{4}-\d\d-\d\d/g)), `${message}, sent`).toEqual(new Set([MONTHS[month]]));
  }
}

function termOf(region: string): string {
  return region && `${REGION}.[${region}]`;
}

function choiceOf(filter: string): EarlierChoice {
  return { cube: 3, dimensions: '1', filter };
}

/** What an answer holds of the control. */
function pageFor(date: string): Document {
  const answer = document.implementation.createHTMLDocument();
  answer.body.innerHTML = `<div id="DFI_1" dfparamdatedesc="${date}" dfparamdateinitial="${date}"><b id="DFI_1_LBL">${date}</b></div>`;
  return answer;
}

/** Steps are counted from the month that the server was asked for. */
function declareControl(month: number): void {
  const [label] = document.querySelectorAll('#DFI_1_LBL');
  label?.replaceChildren(MONTHS[month] ?? '');
  page.aParamDates = {};
  for (const [place, date] of MONTHS.entries()) {
    const move = place - month;
    AddParamDateMove(1, move, date, date, 4, Math.abs(move) > REACH, date);
  }
}

function declareTable(before: cJovrelTable, month: number, sales: readonly MonthlySale[]): cJovrelTable {
  const date = MONTHS[month] ?? '';
  const dates = { dFechaIni: date, dFechaFin: date };
  const resolved = { ...dates, TempFI: date, TempFF: date };
  const columns = columnsOf(before).filter(({ nOriginalId }) => nOriginalId === -1);
  for (const part of [before, ...columns]) Object.assign(part, { oFI: date, oFF: date });
  const sent = columns.map((column, nColumn) => {
    const values = { nColumn, is_divisor: isIndicator(column), ...resolved };
    return `${writeFields(columnExtraFields, columnJoint, values, column.nId)}#ColMD#`;
  });
  const settings = writeFields(tableExtraFields, tableJoint, { PorcFormat: '#0.00%', bEditionMode: false, ...dates });
  Reflect.set(window, 'sEASMoreInfoTD1', `${settings}#TabMD#${sent.join('')}#ColsMD##RowsMD##PivsColsMD#`);
  page.aBISyncTo = { paramDate_1: 'TD1,CELLP1', DIM1: 'TD1,CELLP1' };
  for (const { nId } of columns.filter(isIndicator)) declareColumn(nId, month);
  answerWithSales('TD1', sales);
  const table = Object.assign(new cJovrelTable(), { EscId: 'TD1', nDataFromGJD: LOADED });
  table._restore(before._Save());
  setTableWithId('TD1', table);
  return table;
}

function declareColumn(column: number | string, month: number): void {
  for (const [place, date] of MONTHS.entries()) {
    const move = place - month;
    if (Math.abs(move) > REACH) continue;
    const id = `TD1Col${column}${move === 0 ? '' : `_paramDate_1_${move}`}`;
    const cell = declareCell(id, { InitialDate: date, FinalDate: date });
    Object.assign(cell, { compID: 'TD1', nDataFromGJD: LOADED, bMayPeriods: true });
  }
}
