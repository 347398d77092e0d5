/**
 * Random series on a dashboard whose page holds neighbouring months of a table: steps to other months, answers of the
 * server and commands, in any order. After each, all shows what was sold in the month that the dashboard names.
 */
import { expect } from 'vitest';
import { page } from '../../../page';
import { AddParamDateMove, type cParamDate } from '../../cells/periodControl/periodControl';
import { declareCell, forgetCells } from '../../cells/testCells';
import type { Sale } from '../../chart/figures/testExpected';
import { command, compare, newSeries, openSales } from '../../chart/figures/testSeries';
import { reopen } from '../../chart/figures/testShown';
import { answerRequest } from '../../data/dataPage/testFrame';
import { columnExtraFields, tableExtraFields } from '../../table/definition/extraFields';
import { columnJoint, tableJoint, writeFields } from '../../table/definition/fields';
import { LOADED } from '../../table/model/arrival';
import { cJovrelTable } from '../../table/model/table';
import { columnsOf } from '../../table/model/table/columns';
import { setTableWithId } from '../../table/model/tablesOfPage';
import { isIndicator } from '../../table/queries/valuedColumns';
import { tellFollowers } from '../localRefill/tellFollowers';
import { moveTo } from './changingPeriod';

const MONTHS = ['2023-11-01', '2023-12-01', '2024-01-01', '2024-02-01', '2024-03-01', '2024-04-01'];
/** The page holds so many to either side. */
const REACH = 2;
const COMMANDS = 9;
const REGION = '[Region].[Key]';

/** Fails with the seed and what led to a wrong figure. */
export async function checkMonths(seed: number): Promise<void> {
  const series = newSeries(seed, 40);
  const { pick, wishes } = series;
  const sales = series.sales.map((sale) => ({ ...sale, month: pick(MONTHS) }));
  let chosen = '';
  const salesIn = (month: number) =>
    sales.filter((sale) => sale.month === MONTHS[month] && (chosen === '' || sale.region === chosen));
  let month = pick([2, 3]);
  const origin = { control: month, table: month };
  let table = openSales(salesIn(month), wishes);
  forgetCells();
  answer();
  declareControl(month);
  const done = [`from ${MONTHS[month]}`];
  await check();
  for (let step = 0; step < COMMANDS; step++) {
    done.push(pick([go, go, answerCommand, choose, () => command(table, series), () => command(table, series)])());
    await check();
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

  function choose(): string {
    chosen = pick(['', 'A', 'B']);
    const filter = chosen && `${REGION}.[${chosen}]`;
    const choice = { filter, names: REGION, levels: '1', cube: 3 };
    expect(tellFollowers('DIM1', { kind: 'choice', choice })).toBe(true);
    return `only ${chosen}`;
  }

  function go(): string {
    const next = pick([month - 1, month + 1].filter((each) => MONTHS[each]));
    const isInPage = Object.values(origin).every((declared) => Math.abs(next - declared) <= REACH);
    const missing = moveTo(page.aParamDates[1] as cParamDate, MONTHS[next] ?? '');
    expect(missing, `seed ${seed}: ${done.join(', ')}, the month that needs the server`).toBe(
      isInPage ? null : MONTHS[next],
    );
    month = next;
    if (missing !== null) {
      answer();
      declareControl(month);
      origin.control = month;
    }
    return `to ${MONTHS[month]}`;
  }

  async function check(): Promise<void> {
    const message = `seed ${seed}: ${done.join(', ')}`;
    const shown = salesIn(month);
    if (shown.some(({ sold, price }) => sold || price)) await compare(table, shown, wishes, message);
    const leaving = [table._Save(), table.dFechaIni, ...columnsOf(table).map(({ dFechaFin }) => dFechaFin)].join();
    expect(new Set(leaving.match(/\d{4}-\d\d-\d\d/g)), `${message}, sent`).toEqual(new Set([MONTHS[month]]));
  }
}

/** Steps are counted from the month that the server was asked for. */
function declareControl(month: number): void {
  page.aParamDates = {};
  for (const [place, date] of MONTHS.entries()) {
    const move = place - month;
    AddParamDateMove(1, move, date, date, 4, Math.abs(move) > REACH, date);
  }
}

function declareTable(before: cJovrelTable, month: number, sales: readonly (Sale & { month: string })[]): cJovrelTable {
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
  page.aBISyncTo = { paramDate_1: 'TD1', DIM1: 'TD1' };
  for (const { nId } of columns.filter(isIndicator)) declareColumn(nId, month);
  const rows = sales.map(({ month, region, product, shop, sold, price, quantity }) => {
    const members = [month, region, product, shop].map((name) => `${name} ${name}`);
    return [...members, sold, price, quantity];
  });
  answerRequest('TD1', rows, { aDims: ['1', '2', '3'], aIndTypes: [0, 1], bTendencia: 1 });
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
