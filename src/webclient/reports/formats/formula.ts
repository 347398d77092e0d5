/** What a calculated element of a report works out. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/texts/table';
import { sectionOfMenu } from '../../menus/columnDialogs/reportPage';
import { readName } from '../../table/commands/commandParts';
import type { ListedElement } from '../charts/elementList';
import { operandText, readElements } from '../operands';
import { reportPage } from '../reportPage';
import { variablesOfReport } from '../variables';

type Kept = readonly [element: ReportElement];

/** `onCancel` hears that people don't want one. */
export function EditFormula(element: ReportElement, band: Band, onCancel?: () => void): void {
  const { ML, lang } = page;
  const { Rep_name, Rep_formula, Rep_format, Rep_bCalcPiv } = element.element;
  const edited = [Rep_name, '', Rep_formula, Rep_format];
  const labels = [ML[74], ML[75], ML[76], ML[77], ML[78], ML[79], ML[69], ML[70], ...edited, ML[683], ML[408], ML];
  const given = [
    ML[616],
    operandsOf(band),
    variablesOfReport().map((name) => `[${name}]`),
    labels,
    window,
    ...edited,
    false,
    lang,
    Rep_bCalcPiv,
    ...pivotMembers(band),
  ];
  openWindowDialog('calculatedcolumn.htm', given, [element] as Kept, 508, 550, dcb_editFormulaMenuComp, onCancel);
}

/** Its kind stands in front of the name. */
export function dcb_editFormulaMenuComp(answer: string, [element]: Kept): void {
  const [, written, Rep_formula = '', Rep_format = '', worksAcrossPivots] = answer.split('_XWSep_');
  const name = readName(written);
  const Rep_bCalcPiv = worksAcrossPivots !== '0';
  const changed = { Rep_name: name, Rep_caption: name, Rep_formula, Rep_format, Rep_bCalcPiv };
  Object.assign(element.element, { ...changed, textContent: name });
  element.SetTitle?.(); // a server's own layout may have no more to tell than the name
}

/** Elements of the band, and their totals. Members come first. */
function operandsOf(band: Band): [columns: string[], totals: string[], none: ''] {
  const values = readElements(band.getElementsWithWork(false, '', ''));
  const totals = values.map(({ id, name }) => `{(${id})(+) ${page.ML[106]} ${name}}`);
  const columns = [...membersOn(band), ...membersOfSections(band), ...values].map(operandText);
  return [[page.ML[398], ...columns], [page.ML[509], ...totals], ''];
}

function membersOn(band: Band): ListedElement[] {
  const types: number[] = [];
  types[reportPage.RepDimension] = 1;
  return readElements(band.getElementsWithWork(false, '', '', types));
}

/** The foot of the report can name those of all sections. */
function membersOfSections(band: Band): ListedElement[] {
  if (band.divPart.id !== 'ReportFoot') return [];
  const sections = Array.from(page.arrSections ?? []).flatMap((section) => section ?? []);
  return sections.flatMap(({ body, divSection }) =>
    membersOn(body).map(({ id, name }) => ({ id: `[${divSection.id}].${id}`, name })),
  );
}

/** For a row of the section: how many dimensions make columns; then, for each, the names of its members. */
function pivotMembers(band: Band): unknown[] {
  if (band.divPart.id !== 'body') return [];
  const id = sectionOfMenu()?.divSection.id ?? '';
  const pivots = page.sPivotsSections?.[id]?.length ?? 0;
  return pivots > 0 ? [pivots, structuredClone(page.aDimsPivsNSections?.[id] ?? [])] : [pivots];
}
