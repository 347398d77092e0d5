import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { cJovrelTable } from '../../table/model/table';
import type { ChartPacket } from '../data/packet';
import { getChartDefault } from '../definition/defaults';
import type { SeriesColour } from '../model/chart';
import { type Construction, startConstruction } from './construction';
import { chooseDefinition, cutIntoParts } from './definitionAndSize';
import { linkColours } from './linkedColours';
import { readDefinition, rejoinDefinition } from './readDefinition';
import { readColours, takePalette } from './startingColours';

const PALETTE = [1, 2, 3, 4];

beforeEach(() => {
  page.oJovrelTable = new cJovrelTable();
  Object.assign(page, { jsonChart: {}, iAddNewChartByWizard: 0, bHC_Edited_From_Old_Wizard: 0, bIsWDScs: false });
  Object.assign(page, { aPaletteBC: { 3: PALETTE }, sEASColors: '', aColorsByDimension: {} });
});

interface Colours {
  series: string;
  user?: string;
  grounds?: string;
  linked?: string;
  gallery?: string;
  template?: number;
}

function coloured(
  { series, user = '', grounds = '-1,-1', linked = '', gallery = 'bar#bar', template = -1 }: Colours,
  packet: Partial<ChartPacket> = {},
): Construction {
  const colours = `${user}|UserColors|${grounds}|ChartColors|${series}|SeriesColor|${linked}|LinkedColor|`;
  const srcChartGUI = getChartDefault()
    .replace(/(?<=\|TIT\|).*?(?=\|COLORS\|)/, colours)
    .replace('barSide#barSide@barSide', gallery)
    .replace(/-1(?=\|EFFECTS\|)/, String(template));
  const construction = startConstruction({ srcChartGUI, srcChartData: '', ...packet }, 'DTD1_CHART');
  const reading = [chooseDefinition, cutIntoParts, rejoinDefinition, readDefinition];
  for (const step of [...reading, readColours, takePalette, linkColours]) step(construction);
  return construction;
}

function coloursOf(...given: Parameters<typeof coloured>): SeriesColour[] {
  return coloured(...given).chart.aSerColor;
}

test('every colour stands once, and those that the user chose come first', () => {
  expect(coloursOf({ series: '255,65280,255' })).toEqual(['255', '65280', -1]);
  expect(coloursOf({ series: '7,8,9', user: '1,0,1@111,222,333' })).toEqual(['111', '333', '9']);
});

test('the chart and its plot can be transparent', () => {
  const grounds = (text: string) => {
    const { backgroundColor, plotBackgroundColor } = coloured({ series: '1', grounds: text }).chart;
    return [backgroundColor, plotBackgroundColor];
  };
  expect(grounds('-1,-1')).toEqual(['transparent', 'transparent']);
  expect(grounds('16764057,30|16777215')).toEqual(['rgba(153,204,255,0.7)', 'rgba(255,255,255,0.7)']);
});

test('new charts take their palette, and later keep their own colours', () => {
  page.iAddNewChartByWizard = 1;
  expect(coloursOf({ series: '7,8', template: 3 }, { renderTo: 'DTD1_CHART' })).toEqual(PALETTE);
  expect(page.iAddNewChartByWizard).toBe(0);
  expect(coloursOf({ series: '7,8', template: 3 }, { renderTo: 'DTD1_CHART' })).toEqual(['7', '8']);
});

test('charts of an analysis take its palette until they have as many colours', () => {
  page.oJovrelTable = Object.assign(new cJovrelTable(), { bEAS: true, Palette: 3 });
  expect(coloured({ series: '7,8' }).chart).toMatchObject({ aSerColor: PALETTE, bColorsUpdated: 1, colorTemplate: 3 });
  expect(coloursOf({ series: '7,8,9,6' })).toEqual(['7', '8', '9', '6']);
  expect(coloursOf({ series: '7,2,3,4,5' }), 'chosen since').toEqual(['7', '2', '3', '4', '5']);
  expect(coloursOf({ series: '7,8,9,6,5' }), 'of another palette').toEqual([...PALETTE, '5']);
  page.oJovrelTable.takeSerColor = 1;
  expect(coloursOf({ series: '7,8' })).toEqual(['7', 2, 3, 4]);
  expect(coloursOf({ series: '3,8' })).toEqual(['3', 2, -1, 4]);
  page.oJovrelTable = Object.assign(new cJovrelTable(), { bEAS: true });
  page.sEASColors = Object.assign(Array(22).fill(''), { 21: '3' }).join('_XWDesMD_'); // of the analysis before this one
  expect(['7,8,9,6', '7,2,3,4'].map((series) => coloursOf({ series }).join())).toEqual(['1,2,3,4', '7,2,3,4']);
});

test('series and slices keep their linked colours', () => {
  const packet = { srcSerieID: '2@XWSep@3', srcPointsID: 'N_XWSSep_S', srcPointsIDRow: '1_0\tN_XWSSep_1_0\tS' };
  const linked = '3:7@XWSep@1_0_XWSep_S_XWSep_:8';
  expect(coloursOf({ series: '7,8', linked }, packet)).toEqual([-1, '7']);
  expect(coloursOf({ series: '8,9', linked, gallery: 'pie#pie' }, packet)).toEqual([-1, '8']);
  expect(coloursOf({ series: '5,6', linked }, { ...packet, srcCrono: 1 })).toEqual(['5', '8']); // the rows are the series
  page.bHC_Edited_From_Old_Wizard = 1;
  expect(coloured({ series: '5,6', linked }, packet).chart.aLinkedColors['3']).toBe('6');
});

test('members have the same colour in all charts', () => {
  page.aColorsByDimension = { 3: { 1: { S: '12' } } };
  page.oJovrelTable = Object.assign(new cJovrelTable(), { nCubeKey: 3 });
  const rows = { srcPointsID: 'N_XWSSep_S', srcPointsIDRow: '1,2_0\tN_XWSep_S_XWSSep_1,2_0\tS_XWSep_N' };
  expect(coloursOf({ series: '7,8', gallery: 'pie#pie' }, rows)).toEqual(['7', '12']);
  expect(coloursOf({ series: '12,8', gallery: 'pie#pie' }, rows)).toEqual(['8', '12']); // nobody else keeps it
  const afterFilters = (first: string, filters: readonly string[], user = '') =>
    filters.reduce((series, shown) => {
      const srcPointsID = shown.replaceAll(',', '_XWSSep_');
      const srcPointsIDRow = srcPointsID.replace(/(?<=^|_XWSSep_)/g, '1_0\t');
      return coloursOf({ series, user, gallery: 'pie#pie' }, { srcPointsID, srcPointsIDRow }).join();
    }, first);
  for (const noneChosen of ['', '0@111']) {
    expect(afterFilters('7,12,9', ['S', 'N,W,S', 'N,S,W'], noneChosen)).toBe('7,12,9');
  }
  expect(afterFilters('7,8,12', ['S', 'N,W,S'], '1@111'), 'the first has its own').toBe('111,8,12');
  page.oJovrelTable.aPivots = ['1'];
  expect(coloursOf({ series: '7,8' }, { srcSerieID: 'N@XWSep@S' })).toEqual(['7', '12']);
});
