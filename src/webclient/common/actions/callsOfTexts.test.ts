/*
 * Checks which action texts may stand in a text that somebody has written: the first table holds
 * texts that must pass, the second texts that must be refused. No call is run here; each is only
 * compared by name and arguments with the permitted ones, and a single call that doesn't fit
 * refuses the whole text.
 */
import { expect, test } from 'vitest';
import { mayStandInText } from './callsOfTexts';

test.each([
  "Stage('JOVREL_STAGE_3.php',1,this,'width=500')",
  'return false',
  "javascript: FilterStage('JOVREL_STAGE_3.php', '3' + getElementById('TD1_Filter').innerHTML); return false;",
  "FilterStage('REP31','3_1_XWDim_[Tea]_XWDim_Tea')",
  'OpenFav(21)',
  "OpenReport('ENL4', 31, 'Exp_PDFHTML')",
  "setDimFilter('paramDim_3_1','[Region].[1]','North','')",
  "UpdStage('paramDate_1','2024-03-01')",
  "DDCell(event,'TD1',3,5)",
  "clickCellFill(event, 3, 0, '', '', '1', '[%#Cube3#%].[1].[O\\'Hara]')",
  "executeHTMLClick('Net sales')",
  'MainMenu(2)',
  "MainMenu('FAV_OPEN_21')",
])('a text may lead on, filter and drill: %s', (action) => {
  expect(mayStandInText(action)).toBe(true);
});

// A permitted name is not enough. MainMenu(2) passes above, but MainMenu(10) fails because 10 is
// not among the listed options, and MainMenu(43, 13) because of its second value, though 43 alone
// would pass. A stage's address must match from its first character to its last.
test.each([
  "MainMenu('FAV_DEL_21')",
  'MainMenu ( "FAV\\_DEL_21" )',
  "MainMenu('FAV_' + 'DEL_21')",
  "MainMenu('DST,13_XWSep_Sales')",
  "MainMenu(['FAV_OPEN_21'])",
  'MainMenu(10)',
  'MainMenu(43, 13)', // in the designer, which would lose its changes
  "MainMenu(getElementById('a_Filter').innerHTML)", // another text may have changed it by then
  "MainMenu2(event,'FAV')",
  "setMMCheckBoxConfig(this,'z','FAV_DEL_12')",
  "executeHTMLClick('Sales'); OpenVadize('https://elsewhere','','')",
  "Stage('JOVREL_STAGE_3.php/../../delete_stage.php?StageDel=13')",
  "Stage('../delete_stage.php?x=JOVREL_STAGE_3.php')",
  "FilterStage('JOVREL_STAGE_3.php', getElementById('ScenForm').innerHTML)",
  "FilterStage('JOVREL_STAGE_3.php', getElementById( \"DTD1\" ).innerHTML + '_Filter')",
  "setDimFilter('/../../../delete_stage.php?StageDel=13&x=','','','')",
  "UpdStage('EASMD','LANG_XWSSep_2')",
  "UpdStageSync('TD1','TD1Option','Save')",
  "constructor('alert(1)')",
  'alert(1)',
])('but nothing that deletes, stores, sends or changes a setting, however it is written: %s', (action) => {
  expect(mayStandInText(action)).toBe(false);
});
