/** The toolbars of reports: to page through one, to change it and to make files of it. */
import { page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { getScrollXY } from '../../common/looks/geometry';
import { isInEdition } from '../../common/pageKind';
import '../../common/texts/table';
import '../../common/valuesOfEveryPage';
import { reportOf } from './actions/reportActions';
import { addButtons, type Button } from './buttons';
import { componentAt, getIDC, placeOf, pointerIn } from './hovered';
import { makeDivTB, removeChild_oDivTB } from './toolbar';

declare module '../../../page' {
  interface PageState {
    /** The corner of a report's page that answers to the pointer, in pixels. */
    nMinLeft: number;
    nMinTop: number;
  }
}
page.nMinLeft ??= 275;
page.nMinTop ??= 100;

/** The corner of a report on a dashboard. */
const COMPONENT_CORNER = { width: 250, height: 60 };

/** Behind the button for the first page, in pixels. */
const GAP = 5;

/** Only the page of a report has pages to go through. */
document.addEventListener('DOMContentLoaded', () => {
  if (page.bAddBodyEvtReportTB && fieldWithId('ReportPageNo')) document.body.addEventListener('pointermove', ShowTB);
});

/** Only readers have it: its buttons know nothing of the changes that a person is making. */
export function ShowTB(event: MouseEvent): void {
  if (!page.bLoading || !page.bShowTB || isInEdition()) return;
  if (event.clientX > page.nMinLeft || event.clientY > page.nMinTop) {
    removeChild_oDivTB();
    return;
  }
  if (!page.oDivTB) {
    const toolbar = makeDivTB();
    page.nSepTB = 0;
    const [first, ...others] = pageButtons();
    addButtons(first ? [first] : []);
    page.nSepTB += GAP;
    addButtons([...others, ...fileButtons('')]);
    document.body.append(toolbar);
  }
  const [left, top] = getScrollXY();
  moveTo(left + page.nMarginLeftTB, top + page.nMarginTopTB);
}

/** Of a report on the dashboard that is being designed. */
export function ShowTBReport(event: MouseEvent): void {
  if (!page.bLoading || !page.bShowTB) return;
  const { x, y } = pointerIn(event);
  if (x > COMPONENT_CORNER.width || y > COMPONENT_CORNER.height) {
    removeChild_oDivTB();
    return;
  }
  const component = componentAt(event);
  if (!component) return;
  const id = getIDC(component.id);
  const hasReport = reportOf(id) > 0;
  if (!page.oDivTB || (page.LastMenuShowed && page.LastMenuShowed !== id)) {
    removeChild_oDivTB();
    const toolbar = makeDivTB();
    const usual = page.nMarginTopTB;
    Object.assign(page, { nSepTB: 0, nMarginTopTB: 2 });
    page.LastMenuShowed = id;
    const pictures = ['dash_props_0.png', 'dash_props.png'] as const;
    addButtons([{ click: 'PROPS', parameter: id, pictures, text: page.ML[101] }]);
    page.nMarginTopTB = usual;
    if (hasReport) addButtons(fileButtons(`_XWSep_${id}`));
    if (component.style.zIndex) toolbar.style.zIndex = component.style.zIndex;
    document.body.append(toolbar);
  }
  const { left, top } = placeOf(component);
  moveTo(left + page.nMarginLeftTB + (hasReport ? 0 : 10), top);
}

function moveTo(left: number, top: number): void {
  if (page.oDivTB) Object.assign(page.oDivTB.style, { left: `${left}px`, top: `${top}px` });
}

function pageButtons(): Button[] {
  const { 673: first, 674: previous, 675: next } = page.ML;
  return [
    { click: 'EASPag', parameter: 0, pictures: ['backendoff.png', 'backendon.png'], text: first },
    { click: 'EASPag', parameter: 1, pictures: ['backoff.png', 'backon.png'], text: previous },
    { click: 'EASPag', parameter: 2, pictures: ['forwardoff.png', 'forwardon.png'], text: next },
  ];
}

/** `component` tells which report it is, where the page shows several. */
function fileButtons(component: string): Button[] {
  const { 54: save, 55: pdf, 81: edit, 92: spreadsheet } = page.ML;
  const button = (action: string, text: string, ...pictures: Button['pictures']): Button => {
    return { click: 'Action', parameter: action + component, pictures, text };
  };
  return [
    ...(page.ucfDISABLE_REPORT_EDITION ? [] : [button('editMode', edit, 'editoff.png', 'editon.png')]),
    ...(Number(page.bSeg_Excel) === 1
      ? [button('excel', spreadsheet, 'toolbar_exportar_0.png', 'toolbar_exportar.png')]
      : []),
    button('pdf', `${save} - ${pdf}`, 'pdfoff.png', 'pdfon.png'),
    button('ppt', `${save} - PPT`, 'pptoff.png', 'ppton.png'),
  ];
}
