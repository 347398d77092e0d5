/** The colours that a chart starts with: those of its definition, of commands, or of a palette. */
import { page } from '../../../page';
import { isFromWebDesigner } from '../../common/pageKind';
import { parentPage } from '../../common/windows/parentPage';
import '../../data/stageState/charts';
import { insertColorOneArrayToOther, removeDuplicatesFromArray } from '../colours/colourLists';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import { colours } from '../definition/colours';
import { getValueForCommand } from '../definition/commands';
import type { oChart, SeriesColour } from '../model/chart';
import type { Construction } from './construction';

declare module '../../../page' {
  interface PageState {
    /** Palettes by number, from the server's pages: stored colours for series. */
    aPaletteBC?: Record<number, readonly SeriesColour[] | undefined>;
    /** The palette that all charts take, whatever they say; 0 for none. */
    paletteForDynamicChart: number;
    /** How the analysis that this one comes from looks, joined by "_XWDesMD_". */
    sEASColors?: string;
  }
}
page.paletteForDynamicChart ??= 0;

/** Places without a colour hold -1. They are filled once the series are known. */
export function readColours(construction: Construction): void {
  const { chart, aMetaChart } = construction;
  const { aSeriesColors, aLinkedColors, aChartColors } = colours.read(aMetaChart.colors);
  const designed = designedColours(construction);
  if (designed) chart.bColorsUpdated = 1; // what stands behind the parts is not kept
  const own = removeDuplicatesFromArray(designed ?? aSeriesColors, true);
  insertColorOneArrayToOther(chosenColours(construction), own);
  chart.aSerColor = own;
  chart.aLinkedColors = { ...aLinkedColors };
  paintGrounds(construction, aChartColors);
}

/** On dashboards of the web designer a definition may bring its colours behind its parts. */
function designedColours({ srcChartGUI_Orig }: Construction): string[] | undefined {
  const [, trailer = ''] = isFromWebDesigner() ? srcChartGUI_Orig.split(/\|CHARTGUI\|(.*)/s) : [];
  return /(?:^|\|)SeriesColor\|@\|([^|]+)/.exec(trailer)?.[1]?.split(',');
}

/** What the user chose: flags, "@" and colours, of which those with the flag 1 count. */
export function chosenColours({ aMetaChart }: Construction): string[] {
  const { aUserColors } = colours.read(aMetaChart.colors);
  const [flags = '', list, ...others] = aUserColors.join(',').split('@');
  if (list === undefined || others.length > 0) return [];
  const offered = list.split(',');
  return flags.split(',').flatMap((flag, at) => (Number(flag) === 1 ? (offered[at] ?? []) : []));
}

/** Behind the chart and behind its plot. That of the plot may say how transparent both are: "30|16777215". */
function paintGrounds({ chart }: Construction, [behindChart, behindPlot = '']: readonly string[]): void {
  const [transparency, colour] = behindPlot.split('|');
  const [plot, effect] = colour === undefined ? [behindPlot, ''] : [colour, `semiTrans${transparency}`];
  chart.backgroundColor = decimalColorToHTMLcolor_HC(behindChart, effect, chart);
  chart.plotBackgroundColor = decimalColorToHTMLcolor_HC(plot, effect, chart);
}

const NO_PALETTE = 1000;
const IN_CELL = 10_000;

/** A new chart has the colours of its palette. Later they are its own, which people may have changed. */
export function takePalette(construction: Construction): void {
  const { chart, table, aMetaChart } = construction;
  const commanded = getValueForCommand(aMetaChart.cmds, 'SeriesColor|@|');
  if (commanded) {
    insertColorOneArrayToOther(commanded.split(','), chart.aSerColor);
    chart.bColorsUpdated = 1;
  }

  const number = paletteNumber(construction);
  const palette = paletteWith(Math.abs(number));
  const isNew = tellNewChart(construction);
  if (palette && (isNew || number < 0)) {
    chart.aSerColor = [...palette];
    chart.bColorsUpdated = 1;
  }
  if (number === 0) {
    const designed = Number.parseInt(page.sEASColors?.split('_XWDesMD_')[21] ?? '', 10);
    if (!(designed > 0)) return;
    cover(construction, paletteWith(designed));
    chart.colorTemplate = designed;
  } else if (table?.bEAS && !chart.sSparklingType) {
    if (palette && palette.length !== chart.aSerColor.length) cover(construction, palette);
    chart.colorTemplate = Math.abs(number);
  }
}

/** That of the chart, or else of its table; below 0 for an example in the wizard, 0 for none. */
function paletteNumber({ chart, table }: Construction): number {
  const own = chart.colorTemplate === -1 ? 0 : chart.colorTemplate;
  const number = Number(page.paletteForDynamicChart) || own || table?.Palette || 0;
  return number === NO_PALETTE ? 0 : number;
}

function paletteWith(number: number): readonly SeriesColour[] | undefined {
  return (parentPage()?.aPaletteBC ?? page.aPaletteBC)?.[number];
}

/** The page says so for one drawing, by the number of the table or for any small chart in a cell. */
function tellNewChart({ packet }: Construction): boolean {
  const announced = page.iAddNewChartByWizard;
  if (!announced || (announced !== IN_CELL && packet.renderTo !== `DTD${announced}_CHART`)) return false;
  page.iAddNewChartByWizard = 0;
  return true;
}

/** Beside colours of the palette stand those that people have chosen since. */
function hasTaken({ aSerColor }: oChart, palette: readonly SeriesColour[]): boolean {
  return aSerColor.length >= palette.length && palette.some((colour, at) => String(colour) === String(aSerColor[at]));
}

/** Puts a palette over the first colours. The table may want to keep the very first. */
function cover({ chart, table }: Construction, palette: readonly SeriesColour[] | undefined): void {
  if (!palette || hasTaken(chart, palette)) return;
  const [first] = chart.aSerColor;
  insertColorOneArrayToOther(palette, chart.aSerColor);
  if (table?.takeSerColor === 1 && first !== undefined) chart.aSerColor[0] = first;
  chart.aSerColor = removeDuplicatesFromArray(chart.aSerColor, true);
  chart.bColorsUpdated = 1;
}
