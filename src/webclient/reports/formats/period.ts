/** Values of a report can have a period of their own. */
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { openWindowDialog } from '../../common/dialogs/opening';
import { getBoolStr } from '../../common/values/storedValues';
import { getArrayMultLanFrase } from '../../common/values/translatedNames';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/catalogue/periods';
import '../../data/periods/settings';
import { isOneOf } from '../elementTypes';

type Kept = readonly [element: ReportElement];

export function EditPeriod(element: ReportElement, cube: Key): void {
  const { ML, aPeriodData, sTBPeriod_Key, sTBPeriod_Format, sTBPeriod_Name } = page;
  const descriptions = page.aPeriodDescs[cube];
  if (!descriptions) return;
  const given = [
    ML[83],
    ML[69],
    ML[70],
    ML[71],
    ML[72],
    ML[84],
    ML[73],
    ML[85],
    ML[619],
    window,
    periodText(element),
    getArrayMultLanFrase(descriptions),
    page.aPeriodKeys[cube],
    page.aPeriodFormats[cube],
    ML[87],
    ML,
    sTBPeriod_Key,
    0,
    sTBPeriod_Format,
    sTBPeriod_Name,
    'EASReport',
    Array.from(page.aPeriodCatVars[cube] ?? []),
    aPeriodData,
  ];
  openWindowDialog('colper.htm', given, [element] as Kept, 425, 300, dcb_editPeriod_menucomponent);
}

/** Key, start, end and whether the report's dates hold. Behind that stands that the period isn't moved. */
function periodText({ element }: ReportElement): string {
  const { Rep_Periodkey, Rep_InitialDate, Rep_FinalDate, Rep_bUseReportDate } = element;
  const dates = [Rep_InitialDate, Rep_FinalDate].map((date) => {
    const text = String(date ?? '');
    return text.includes('Act') ? text : text.replaceAll('-', '');
  });
  return [Rep_Periodkey, ...dates, getBoolStr(Rep_bUseReportDate), '-1', '0'].join('|');
}

export function dcb_editPeriod_menucomponent(answer: string, [element]: Kept): void {
  const [Rep_Periodkey = '', Rep_InitialDate = '', Rep_FinalDate = '', usesReport] = answer.split('_XWSep_');
  const { element: node } = element;
  Object.assign(node, { Rep_Periodkey, Rep_InitialDate, Rep_FinalDate, Rep_bUseReportDate: usesReport !== '0' });
  if (isOneOf(node.Rep_type, 'RepDimension', 'RepIndicator', 'RepTotal')) element.SetTitle();
}
