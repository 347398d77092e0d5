/** The steps in which people choose what feeds a layer. They are those that lead to a new analysis. */
import { page } from '../../../../../page';
import { openWindowDialog } from '../../../../common/dialogs/opening';
import { setFieldValue } from '../../../../common/elements';
import { getCubeName } from '../../../../data/catalogue/cubeList';
import { showIndicators } from './layerList';

const SIZE = [700, 580] as const;

export function EditData(): void {
  openStep(1, '');
}

/** @param query what was chosen before. Without an answer, the layer keeps its data. */
function openStep(step: number, query: string): void {
  const address = `new_ent_ana_${step}.php?sReportType=0&bAsReport=1&bAsModal=1&${encoded(query)}`;
  const title = `MapData - ${page.ML[168]}`;
  openWindowDialog(address, [window, title], null, ...SIZE, (answer: string) => {
    const [next = '', chosen = ''] = answer.split('_XWSepModal_');
    if (/^[1-4]$/.test(next)) openStep(Number(next), chosen);
    else if (chosen.trim()) takeData(chosen);
  });
}

/** The steps write values as they are. */
function encoded(query: string): string {
  return query.replace(/=([^&]*)/g, (_, value: string) => `=${encodeURIComponent(value)}`);
}

function takeData(query: string): void {
  const values = query.split('&').map((field) => field.slice(field.indexOf('=') + 1));
  const [cube = '', periodKey = '', period = '', dimensions = '', dimensionNames = '', keys = '', names = ''] = values;
  const [dimension = ''] = dimensions.split('|');
  const [dimensionName = ''] = namesIn(dimensionNames);
  setFieldValue('txtCubo', getCubeName(cube));
  setFieldValue('txtDimension', dimensionName);
  page.aDimsNames[dimension] = dimensionName;

  const indicatorNames = namesIn(names);
  const indicators = keys.split('|').filter(Boolean);
  indicators.forEach((key, index) => {
    page.aIndsNames[`C${cube}I${key}`] = indicatorNames[index] ?? '';
  });
  const data = `C${cube},D${dimension},PK${periodKey},PD${period}`;
  showIndicators(indicators.map((key) => ({ key, data: `${data},I${key}`, role: 'datos' })));
}

function namesIn(list: string): string[] {
  return list.replaceAll('_XWAmp_', '&').split('|');
}
