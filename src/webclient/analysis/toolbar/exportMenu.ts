/** The table as a spreadsheet: as a file, or in a mail. */
import { page } from '../../../page';
import { fromThisPage } from '../../common/requests/addresses';
import '../../common/texts/table';
import { windowName } from '../../common/windows/windowName';
import { analysisWith, frames, isReport } from './pagesAround';

const FILE = 1;
const MAIL = 2;

/** The menu opens on the page of the analysis, below the toolbar. */
export function showMenuExportSendExcel(event?: MouseEvent | null): void {
  const analysis = analysisWith('popUpQuickMenu');
  if (!analysis) return;
  // The empty first entry puts the two labels at places 1 and 2, the values of FILE and MAIL.
  const labels = ['', `${page.ML[54]}_XWSep_excel.gif_XWSep_0`, `${page.ML[460]}_XWSep_email.png_XWSep_0`];
  const treeWidth = (frames?.bXShowTree && frames.nTreeWidth) || 0;
  // With a tree 200 wide, a click at 150 is above it and one at 260 is not. A missing event counts
  // as 0.
  const isAboveTree = treeWidth > (event?.clientX ?? 0);
  analysis.jovrelMenuLeftMinus = -treeWidth;
  try {
    analysis.popUpQuickMenu(event, exportSendExcel, [FILE, MAIL], labels, isAboveTree ? 0 : undefined, 0);
  } finally {
    // Put back even when opening fails, so that the shift doesn't carry over to the next menu.
    analysis.jovrelMenuLeftMinus = 0;
  }
}

export function exportSendExcel(choice: unknown): void {
  // Number lets the choice arrive as a text too: "2" sends a mail. Other values do nothing.
  if (Number(choice) === FILE) ExportToExcel();
  if (Number(choice) === MAIL) sendByMail();
}

export function ExportToExcel(): void {
  if (isReport()) analysisWith('ExportExcel')?.ExportExcel();
  else analysisWith('EASParamsNW')?.EASParamsNW('Excel', '', 1);
}

function sendByMail(): void {
  const ckid = frames?.document.getElementById('ckid') as HTMLInputElement | null | undefined;
  const features = 'menubar=no,toolbar=no,status=no,resizable=no,scrollbars=no,width=525,height=470';
  frames?.open(fromThisPage(`sendmailwiz.php?type=2&ckid=${ckid?.value ?? ''}`), windowName(), features);
}
