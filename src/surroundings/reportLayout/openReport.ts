/** Draws the report that the page was given, to be edited. */
import { page, pageWith, type ReportPage } from '../../page';
import { Band } from './bands/band';
import { keepIdsOf } from './definition/newIds';
import { REPORT_PARTS, readReport } from './definition/report';
import { moveByArrowKeys } from './interaction/arrowKeys';
import { pullBandEdges } from './interaction/bandHeight';
import { openMenuOf } from './interaction/contextMenus';
import { serveKeyboard } from './interaction/keyboard';
import { sections, setSections } from './parts';
import { drawSections } from './sections/drawing';

/** Its place among the parameters of the report. */
const PAGE_WIDTH = 16;

/** What can't be drawn stays as it was given: as long as there are no sections, the page's own text is saved. */
export function openReport(): void {
  const place = document.getElementById('DivReport');
  const definition = document.getElementById('EASMD');
  if (!place || !(definition instanceof HTMLInputElement)) return;
  try {
    draw(place, definition.value);
  } catch (error) {
    place.replaceChildren();
    reportError(error);
    return;
  }
  // Formulas, charts and the order of columns offer the members of pivot dimensions. A section without any tells so,
  // or it would be offered those of another.
  for (const section of sections()) pageWith<ReportPage>(window, 'SetPivotInfo')?.SetPivotInfo(section);
}

function draw(place: HTMLElement, definition: string): void {
  const { parameters, parts, sections } = readReport(definition);
  keepIdsOf(definition);
  const titles = [600, 601, 602, 603].map((text) => page.ML?.[text] ?? '');
  const bands = REPORT_PARTS.map((name, at) => {
    return new Band(parts[name], { kind: name, section: name, title: titles[at] ?? '' });
  });
  const drawn = drawSections(sections);
  const [header, title, summary, foot] = bands.map((oPart) => ({ oPart }));
  const nodes = bands.map(({ divPart }) => divPart);
  place.classList.add('reportLayout');
  const pageWidth = Number(parameters[PAGE_WIDTH]);
  if (pageWidth > 0) place.style.width = `${pageWidth}px`;
  place.replaceChildren(...nodes.slice(0, 2), ...drawn.map(({ divSection }) => divSection), ...nodes.slice(2));

  page.arrParamRep = parameters.join();
  Object.assign(page, { oReportHeader: header, oReportTitle: title, oReportSummary: summary, oReportFooter: foot });
  setSections(drawn);
  listen(place);
}

function listen(place: HTMLElement): void {
  // The selection asks for it, and may never have heard the key: that may have gone down in another frame.
  const noticeCtrl = ({ ctrlKey }: MouseEvent) => {
    page.bCtrlPressed = ctrlKey;
  };
  place.addEventListener('mousedown', noticeCtrl, true);
  place.addEventListener('contextmenu', openMenuOf);
  serveKeyboard(place);
  document.addEventListener('keydown', moveByArrowKeys);
  pullBandEdges(place);
}
