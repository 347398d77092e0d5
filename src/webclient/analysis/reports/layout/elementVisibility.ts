/** Which rows of a report's section show, by the values of one of its elements. */
import { page } from '../../../../page';
import type { ElementNode } from '../../../../surroundings/reportLayout/elements/reportElement';
import type { Section } from '../../../../surroundings/reportLayout/sections/section';
import { openWindowDialog } from '../../../common/dialogs/opening';
import { getckIdparam } from '../../../common/requests/addresses';
import { sameKey } from '../../../common/values/sameKey';
import { getBoolStr } from '../../../common/values/storedValues';
import '../../../common/texts/table';
import '../../../data/catalogue/cubes';
import { isInEdition } from '../../../common/pageKind';
import { sectionOfMenu } from '../../../menus/columnDialogs/reportPage';
import { NFT_Indicator, NFV_Alarm, NFV_All, NFV_Customized } from '../../../table/model/codes';
import '../../page/sharedValues';
import './designer';

/** What a menu was opened for. Kept with a question: until its answer comes, another menu may have opened. */
export interface MenuElement {
  readonly element: ElementNode;
  readonly section: Section;
}

export function menuElement(): MenuElement | undefined {
  const element = page.oElementMenu?.element;
  const section = sectionOfMenu();
  return element && section ? { element, section } : undefined;
}

/**
 * The rule is saved with the report: "4,3,5@100@@1@@0" has column 4 compared with 100. Behind the value stand a dimension,
 * whether it is the average that counts, the total of the shown rows, and whether the server's query decides.
 */
export function SetVisibilityReport(text: string, changed = menuElement()): void {
  if (!changed) return;
  const { element, section } = changed;
  for (const other of section.body.arrElements)
    if (other && sameKey(other.element.Rep_type, page.RepIndicator)) other.element.Rep_nVisibility = NFV_All;
  const [rule = '', value = '', , usesAverage, , isInQuery] = text.split('@');
  const [, code = 0, detail = 0] = rule.split(',').map((number) => Number.parseInt(number, 10) || 0);
  Object.assign(element, { Rep_nVisibility: code, Rep_PersonalizedFilterType: 0 });
  if (code === NFV_Alarm) element.Rep_nAlarm = detail;
  if (code !== NFV_Customized) return;
  element.Rep_PersonalizedFilterType = detail;
  element.Rep_PersonalizedFilterValue = value.replaceAll(/_XWArroba_/gi, '@');
  element.Rep_PersonalizedFilterInQuery = isInQuery === undefined || isOn(isInQuery);
  if (usesAverage !== undefined) element.Rep_PersonalizedFilterUseAverage = isOn(usesAverage);
}

function isOn(flag: string): boolean {
  return flag !== '' && flag !== '0';
}

/** Asks what the values are compared with. */
export function askForReportFilter<Kept>(kept: Kept, onAnswer: (filter: string, kept: Kept) => void): void {
  const element = isInEdition() ? page.oElementMenu?.element : undefined;
  const section = isInEdition() ? sectionOfMenu()?.divSection : undefined;
  const pivots = isInEdition() ? (section?.sPivots || '').split(',').filter(Boolean).length : page.nPivots;
  const type = element?.Rep_type ?? -1;
  const cube = isInEdition() ? (section?.cubekey ?? -1) : page.nCube;
  const isOfProcedure =
    section !== undefined &&
    sameKey(section.subtype, page.Concept) &&
    sameKey(page.getConceptType?.(section.cubekey), page.CptSP);
  const mayBeInQuery = !isInEdition() || (pivots === 0 && !isOfProcedure);
  const given = [
    page.ML[336],
    window,
    0,
    '',
    page.ccVariables,
    [],
    cube,
    [],
    [],
    type,
    [...comparisonOf(element), 0, 0, pivots, false, 'XylarColTotal'],
    1,
    mayBeInQuery,
  ];
  const height = sameKey(type, NFT_Indicator) && pivots === 0 ? 430 : 360;
  openWindowDialog(`filter_page.php?bHR=0${getckIdparam()}`, given, kept, 420, height, onAnswer);
}

function comparisonOf(element: ElementNode | undefined): unknown[] {
  if (!element) return [0, '', 0, 0, 1, 0];
  return [
    element.Rep_PersonalizedFilterType,
    element.Rep_PersonalizedFilterValue,
    element.Rep_PersonalizedFilterDimension,
    getBoolStr(element.Rep_PersonalizedFilterUseAverage),
    1,
    getBoolStr(element.Rep_PersonalizedFilterInQuery),
  ];
}
