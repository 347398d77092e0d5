/** What happens with a clicked value of the analysis: somebody has chosen it in the drill menu. */
import { type AnalysisPage, page, pageWith } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { SUGGESTION } from '../../data/catalogue/dimensionMenus/ordering';
import { getFilterToARS } from '../../data/clickedValue';
import '../../menus/clickState';
import { ProcessComms } from '../cellComments/comments';
import { ProcessBPM } from '../cellComments/processItems';
import '../page/sharedValues';
import { OpenReport, ProcessLinkRep } from '../reports/reports';
import { setNW } from '../requests/newWindow';
import { drill } from './drill';
import { withLook } from './look';
import { askForDimension } from './templates';
import { NewPageLink, postInto, StageNW } from './windows';

/** What other parts of this page do. */
const analysis = (name: keyof AnalysisPage & string) => pageWith<AnalysisPage>(window, name);

/** The first that fits counts. All other choices drill: into a dimension, to another period, or as a template. */
const CHOICES: readonly [beginning: RegExp, choose: (rest: string, choice: string) => void][] = [
  [/^Ranges$/, () => analysis('Ranges')?.Ranges()],
  [/^(?:T(?:3|4|8|11|12|13|15)$|A(?!RS_))/, (_, template) => askForDimension(template)],
  [/^_MENULINK_/, (_, link) => about(link, () => NewPageLink('menulink.php'))],
  [/^BPM/, (_, item) => ProcessBPM(item)],
  [/^T7$/, (_, choice) => about(choice, () => StageNW('cause_effect.php'))],
  [/^BU~/, (_, choice) => about(choice, () => postInto(setNW(), page.sEASMain))],
  [/^GENINFO_DESCR$/, (_, choice) => about(choice, () => StageNW('gen_info.php'))],
  [/^IL/, (_, choice) => about(choice, () => StageNW('ind_linea.php'))],
  [/^COM/, (_, comment) => ProcessComms(comment)],
  [/^REP/, (dimension) => drill('REPDSSxDIM', dimension)],
  [/^LNK_/, (link) => ProcessLinkRep(link)],
  [/^PAP_/, openProcessReport],
  [/^ARS_/, (report) => OpenReport('', report, getFilterToARS(page.EASCube, page.EASMD))],
];

/** The key comes as the menu has it, or in lists from a table that drills in a fixed order. */
export function EASNav(choice: unknown): void {
  if (!page.bLoading) return;
  setFieldValue('EASMD', fieldWithId('EASMDBack')?.value ?? '');
  setFieldValue('EASOption', '');
  setFieldValue('EASNewValue', '');
  withLook(() => carryOut(choice));
}

function carryOut(choice: unknown): void {
  // The menu gives it as a number; as a text it would be a dimension.
  if (choice === SUGGESTION) {
    about(String(choice), () => StageNW('suggest.php'));
    return;
  }
  const key = String(choice);
  const [beginning, choose] = CHOICES.find(([pattern]) => pattern.test(key)) ?? [];
  if (beginning && choose) choose(key.replace(beginning, ''), key);
  else drill('DSSxDIM', key);
}

/** Opens a page about the value. */
function about(choice: string, open: () => void): void {
  openWith(`2,${page.EASCube},DSSxDIM,${choice},${page.EASMD}`, open);
}

function openProcessReport(report: string): void {
  openWith(`${page.EASCube},${report},${page.EASMD}`, () => StageNW('vadize.php', 'yes'));
}

function openWith(request: string, open: () => void): void {
  setFieldValue('EASMD', request);
  open();
  setFieldValue('EASMD', fieldWithId('EASMDBack')?.value ?? '');
}
