/** The steps in which people choose what feeds a layer. They are those that lead to a new analysis. */
import { page } from '../../../../../page';
import { ui } from '../../../../../surroundings/ui/ui';
import type { Win } from '../../../../../surroundings/ui/windows';
import { encodedQuery } from '../../../../common/requests/addresses';
import '../../../../common/windows/designerWindow';
import { setFieldValue } from '../../../../common/elements';
import '../../../../common/texts/table';
import { getCubeName } from '../../../../data/catalogue/cubeList';
import { showIndicators } from './layerList';

export function EditData(): void {
  const title = `MapData - ${page.ML[168]}`;
  const steps = ui.windows().open({ id: 'steps', title, width: 560, height: 480, center: true, modal: true });
  showStep(steps, 1, '');
}

/** @param query what was chosen before */
function showStep(steps: Win, step: number, query: string): void {
  let answer = '';
  page._dlgInput = [window, steps.title];
  page._dlgCallback = (given) => {
    answer = given ?? '';
  };
  // A step closes once it has answered, and another one may take its place.
  page.objWDDialog = { close: () => goOn(steps, answer) };
  steps.load(`new_ent_ana_${step}.php?sReportType=0&bAsReport=1&bAsModal=1&${encodedQuery(query)}`);
}

/** Without an answer, the layer keeps its data. */
function goOn(steps: Win, answer: string): void {
  const [next = '', chosen = ''] = answer.split('_XWSepModal_');
  if (/^[1-4]$/.test(next)) {
    showStep(steps, Number(next), chosen);
    return;
  }
  steps.close?.();
  if (chosen.trim()) takeData(chosen);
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
