/*
 * Runs _setRowEAS and the link helpers on small filled tables and compares the attribute texts
 * they leave on rows and cells. Rows are filled first, since the texts are built from their key
 * values and names. Members below a row's level are open: synchronisation writes XWSREMOVE for
 * them. The last two tests cover columns made from sEscenarios and the page's menu lists, which
 * need no _setRowEAS.
 */
import { expect, test } from 'vitest';
import { page } from '../../../page';
import { NFT_Dimension, NFT_Indicator, NFT_Scenario } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { addRow, tableOf } from '../model/testTable';

const REGION = { nType: NFT_Dimension, nKey: 1 };
const PRODUCT = { nType: NFT_Dimension, nKey: 2 };
const SALES = { nType: NFT_Indicator, nKey: 11 };

/** A total, a subtotal and two details of cube 3, by region and product. */
function filledTable(values: Partial<cJovrelTable>, ...columns: Partial<cJovrelTableColumn>[]): cJovrelTable {
  // Given values come last and so override the defaults. Row 0 is the header, which puts the total
  // at 1, the subtotal at 2 and the details at 3 and 4.
  const table = Object.assign(tableOf(...columns), { EscId: 'TD1', nCubeKey: 3 }, values);
  addRow(table, { nLevel: 0 }, 'Total', '', 9);
  addRow(table, { nLevel: 1 }, 'N', '', 9);
  addRow(table, { nLevel: 2 }, 'N', "L'Oréal", 4);
  addRow(table, { nLevel: 2 }, 'N', 'Tea', 5);
  return table;
}

test('clicks on the rows of a synchronised table filter other components', () => {
  const table = filledTable(
    { bSyncComps: true, bShowColSyncComps: true, FilterID: 'P1', TDsSyncMe: 'TD2;TD3' },
    REGION,
    PRODUCT,
    SALES,
  );
  table._setRowEAS(table.Table, 0);
  const [, total, subtotal, first, second] = table.Table.cells.map(({ sEAS }) => sEAS);
  const onclick = `onclick="cleanInput('TD2;TD3');UpdStage('P1', this.getAttribute('syncf'))"`;
  // The total leaves both dimensions open, the subtotal only the product. Details get an id,
  // counted from 1 among themselves, in place of the onclick. The apostrophe becomes &#39; because
  // the attribute stands in single quotes.
  expect([total, subtotal, first, second]).toEqual([
    ` syncf='3_XWSep2_1_XWSep2_XWSREMOVE_XWSep_3_XWSep2_2_XWSep2_XWSREMOVE' ${onclick}`,
    ` syncf='3_XWSep2_1_XWSep2_N_XWSep_3_XWSep2_2_XWSep2_XWSREMOVE' ${onclick}`,
    ` id='f_TD1_1' syncf='3_XWSep2_1_XWSep2_N_XWSep_3_XWSep2_2_XWSep2_L&#39;Oréal'`,
    ` id='f_TD1_2' syncf='3_XWSep2_1_XWSep2_N_XWSep_3_XWSep2_2_XWSep2_Tea'`,
  ]);
  table.bShowColSyncComps = false;
  // A mark in each row shows that a second run leaves the texts alone once bShowColSyncComps is
  // off.
  for (const row of table.Table.cells) row.sEAS = 'kept';
  table._setRowEAS(table.Table, 0);
  expect(table._get_row_eas(1)).toBe('kept');
});

test('the cells of a single dimension act for their rows', () => {
  const table = Object.assign(tableOf(REGION, SALES), { EscId: 'TD1', bSyncComps: true, bShowColSyncComps: true });
  addRow(table, { nLevel: 1 }, 'N', 4);
  table._setRowEAS(table.Table, 0);
  expect(table._get_cell_eas(1, 0)).toBe(` id='f_TD1_1' syncf='0_XWSep2_1_XWSep2_N'`);
});

test('without links and synchronisation rows are only named', () => {
  const table = filledTable({}, REGION, PRODUCT, SALES);
  table._setRowEAS(table.Table, 0);
  expect(table.Table.cells.slice(1).map(({ sDesc, sEAS }) => [sDesc, sEAS])).toEqual([
    ['', ''],
    ['N', ''],
    ["N L'Oréal", ''],
    ['N Tea', ''],
  ]);
});

test("a column's own cells open its stage, filtered by the members that it names", () => {
  // Key 2 picks the product, 9 matches no column, and the region is not named, so only 3_2 is
  // handed on.
  const linked = { ...SALES, nStage: 7, sDimsToEsc: '2,9', sFloatingInfo: 'width=5' };
  const table = filledTable({}, REGION, PRODUCT, linked);
  table._setRowEAS(table.Table, 0);
  const cells = table.Table.cells.map(({ Col }) => Col[2]);
  // Rows 2 and 3 are compared: the subtotal has no product to hand on and gets no link, though its
  // cell is underlined like that of the detail.
  expect(cells.map((cell) => [cell?.EAS, cell?.FontUnderline]).slice(2, 4)).toEqual([
    ['', true],
    [` onclick="FilterStage('JOVREL_STAGE_7.php','3_2_XWDim_L\\'Oréal_XWDim_L\\'Oréal',1,'width=5')"`, true],
  ]);
});

test('a linked dimension keeps its link where rows are indented', () => {
  const table = filledTable({ bIndent: true }, REGION, { ...PRODUCT, nStage: 7 }, SALES);
  table._setRowEAS(table.Table, 0);
  // A linked dimension without sDimsToEsc hands on itself alone, so the region is missing from the
  // filter.
  expect(table._get_cell_eas(4, 1)).toBe(` onclick="FilterStage('JOVREL_STAGE_7.php','3_2_XWDim_Tea_XWDim_Tea')"`);
});

test('pictures open stages, favourites and reports with the members, the period and the filter on the page', () => {
  const period = { dFechaIni: 'a', dFechaFin: 'b', nPeriodKey: 4 };
  const link = { nType: NFT_Scenario, nStage: 7 };
  const members = '3_1_XWDim_N_XWDim_N_XWSep_Date_XWDim_a_XWDim_b_XWDim_4';
  // The text closes its quote to read the filter from the page when the click happens, then opens
  // it again for the rest of the entry.
  const filter = `_XWSep_3_0_XWDim_' + getElementById('TD1_Filter').innerHTML + '_XWDim_'`;
  // Kind 1 gives FAV7 and kind 2 REP7, others the stage's page. With bCalcPiv the window's
  // measures follow; a fourth part in sDimsToEsc, here 5, takes the place of the usual 1.
  const cases: [Partial<cJovrelTable>, Partial<cJovrelTableColumn>, string][] = [
    [{}, { nVariationType: 1 }, `'FAV7','${members}'`],
    [{ sFilter: 'x' }, { nVariationType: 2 }, `'REP7','${members}${filter}`],
    [{}, { bCalcPiv: true, sDimsToEsc: ',w,h' }, `'JOVREL_STAGE_7.php','${members}',1,',w,h'`],
    [{}, { bCalcPiv: true, sDimsToEsc: ',w,h,5' }, `'JOVREL_STAGE_7.php','${members}',5,',w,h'`],
  ];
  for (const [values, column, call] of cases) {
    const table = Object.assign(tableOf(REGION, { ...link, ...column }, SALES), {
      EscId: 'TD1',
    });
    Object.assign(table, { nCubeKey: 3, ...period, ...values });
    addRow(table, { nLevel: 1 }, 'N', '', 4);
    table._setRowEAS(table.Table, 0);
    expect(table._get_cell_eas(1, 1)).toBe(` onclick="FilterStage(${call})"`);
  }
});

test("a column's own filter goes with the link, before that of the table", () => {
  const table = filledTable({ sFilter: 'x' }, REGION, PRODUCT, { ...SALES, sFilter: 'own' }, { nType: NFT_Scenario });
  table._setRowEAS(table.Table, 0);
  const filter = "_XWSep_3_0_XWDim_own AND ' + getElementById('TD1_Filter').innerHTML + '_XWDim_')";
  expect(table.Table._get_cell_filterstage(4, 2)).toContain(filter);
});

test('the links of a table become columns of pictures on their side', () => {
  document.body.innerHTML = '<div id="nStageDefault">JOVREL_STAGE_12.php</div>';
  // Each link has three fields. The first has stage -1 and kind 0, so it takes 12 from the page;
  // what follows _XWFLOT_ becomes sDimsToEsc with commas. The second opens 30 and has no picture,
  // so its cell stays a blank.
  const links = '0*-1*go.gif_XWFLOT_x_width=5_height=6*1*30*';
  for (const [side, order] of [
    ['0', [3, 4, 1, 2]],
    ['1', [1, 2, 3, 4]],
  ] as const) {
    const table = Object.assign(tableOf(REGION, SALES), { sEscenarios: `${side}*${links}`, nRowHeight: 10 });
    addRow(table, { nLevel: 1 }, 'N', 4);
    expect(table._AddEscCols()).toBe(true);
    // _AddEscCols puts the new columns in front, and this call moves them to the side that the
    // text names. Only the order of ids changes: nColumn stays 2 either way.
    table._moveScenariesCols();
    table._setEscCols();
    expect(table.aCoslIDs).toEqual(order);
    expect(table.aColumns[3]).toMatchObject({
      nStage: 12,
      nColumn: 2,
      bCalcPiv: true,
      sDimsToEsc: 'x,width=5,height=6',
    });
    expect(table.Table._get_Textmatrix(1, 2)).toBe('<img src="images/go.gif">');
    expect([table.aColumns[4]?.nStage, table.Table._get_Textmatrix(1, 3), table.nRowHeight]).toEqual([30, ' ', 17]);

    // The formula is read anew on each call and passes through withoutScripts, so the handler goes
    // and the source stays.
    Object.assign(table.aColumns[3] ?? {}, { sFormula: '<img src="data:," onerror="alert()">' }); // a stored one
    table._setEscCols();
    expect(table.Table._get_Textmatrix(1, 2)).toBe('<img src="data:,">');
  }
});

test('the drill-down menu gets whole links only', () => {
  // The parts pair up as Map and 5, an empty caption and 6, News and 7. Skipping the middle pair
  // whole keeps captions and keys in step, the title being one caption ahead.
  const table = Object.assign(tableOf(), {
    EscId: 'TD1',
    sMenuLinks: 'Map_XWLink_5_XWLink__XWLink_6_XWLink_News_XWLink_7',
  });
  table._setJSMenuLinks();
  // An empty list returns early and leaves the former entries in place.
  Object.assign(table, { sMenuLinks: '' })._setJSMenuLinks();
  expect([page.aMenuLinkD.TD1, page.aMenuLinkK.TD1]).toEqual([
    ['Link_XWSep_link.gif', 'Map', 'News'],
    ['_MENULINK_5', '_MENULINK_7'],
  ]);
});
