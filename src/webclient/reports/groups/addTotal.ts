/** The total of a column, in the summary of its section or beside the groups. */
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import { readFields } from '../../../surroundings/reportLayout/definition/marks';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { sameKey } from '../../common/values/sameKey';
import { getBoolStr } from '../../common/values/storedValues';
import { sectionOfMenu } from '../../menus/columnDialogs/reportPage';
import { reportPage } from '../reportPage';
import { elementText } from './definitionTexts';
import { newTotalType } from './totalType';

const SUMMARY = 'Summary';
const ALL_ROWS = '-1';
/** Where the properties of an element tell whether it is bold. */
const BOLD = 6;

/** The target: "Summary", or "before," or "after," and the id of a group break. */
export function AddTotal(source: ReportElement, target: string): void {
  const section = sectionOfMenu();
  const band = section && bandFor(section, target);
  if (!band) return;
  const isCalculated = sameKey(source.element.Rep_type, reportPage.RepCalculated);
  const [type, fields] = isCalculated ? [4, calculatedFields(source)] : [3, totalFields(source, section, target)];
  const look = Object.assign(readFields(source.saveProps()), { [BOLD]: '1' });
  band.addElement(type, elementText(fields, look), false);
  if (target === SUMMARY && !band.divPart.Rep_bVisible) band.UpdatebVisible();
}

function bandFor(section: Section, target: string): Band | undefined {
  if (target === SUMMARY) return section.footer;
  const [place, id = ''] = target.split(',');
  const groupBreak = section.getCut(id);
  if (place === 'before') return groupBreak?.oCutBefore;
  return place === 'after' ? groupBreak?.oCutAfter : undefined;
}

function calculatedFields(source: ReportElement): string[] {
  const { Rep_name, Rep_format, Rep_bCalcPiv } = source.element;
  return ['', Rep_name, source.getFormulaTotal(), Rep_format, '', getBoolStr(Rep_bCalcPiv)];
}

function totalFields({ element }: ReportElement, section: Section, target: string): (string | number)[] {
  const { Rep_key, Rep_name, Rep_format, Rep_filter, Rep_levels } = element;
  const { Rep_Periodkey, Rep_InitialDate, Rep_FinalDate, Rep_bUseReportDate } = element;
  const { Rep_nAlarm, Rep_nMask, Rep_bNotNumeric, Rep_nVariationType, Rep_nTypeVar } = element;
  const { subtype, cubekey } = section.divSection;
  return [
    '',
    Rep_key,
    Rep_name,
    Rep_format,
    Rep_filter,
    Rep_levels,
    Rep_Periodkey,
    Rep_InitialDate,
    Rep_FinalDate,
    getBoolStr(Rep_bUseReportDate),
    newTotalType(section, target !== SUMMARY),
    ALL_ROWS,
    Rep_nAlarm,
    Rep_nMask,
    subtype,
    cubekey,
    '',
    getBoolStr(Rep_bNotNumeric),
    Rep_nVariationType,
    Rep_nTypeVar,
  ];
}
