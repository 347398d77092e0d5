/** Opens saved reports, with the dashboard's filters: in a frame of the dashboard, or in a window of their own. */
import { page } from '../../../page';
import { IsThatVersion } from '../../common/browser';
import { tell } from '../../common/dialogs/tell';
import { setFieldValue } from '../../common/elements';
import { formWithId, sendWith } from '../../common/forms';
import { postIntoFrame } from '../../common/framePosts';
import type { Key } from '../../data/catalogue/cubes';
import '../../stage/lifeCycle/thisStage';
import { StageNWParams } from '../../stage/posts/newWindows';
import { mayUse } from '../rights';
import { AddLoadingReport, RemoveLoadingReport } from './loadingSign';

declare module '../../../page' {
  interface PageState {
    /** By the frame of a report, or nothing for a window, what was opened there last. */
    aOpenReport: Record<string, [report: Key, filter: string] | undefined>;
  }
}
page.aOpenReport ??= {};

const WINDOW = 'menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=yes';

/** Marks in a filter text that ask for a file in place of the page. The first one counts. */
const EXPORTS = [
  { mark: 'Exp_PDFHTML', right: 'bSeg_PDF', query: 'bPDF=1&pdf_fmt=html' },
  { mark: 'Exp_PDFIMG', right: 'bSeg_PDF', query: 'bPDF=1&pdf_fmt=img' },
  { mark: 'Exp_PPT', right: 'bSeg_PPT', query: 'bPPT=1' },
  { mark: 'Exp_XLS', right: 'bSeg_Excel', query: 'bExcel=1' },
  { mark: 'Exp_XML', right: undefined, query: 'bXML=1' },
  { mark: 'Exp_ZIP', right: undefined, query: 'bZIP=1' },
] as const;

/** Markup may leave the filter out, or have a number there. */
export function OpenReport(frameId: string, report: Key, given?: string | number | null): void {
  const filter = String(given ?? '');
  page.aOpenReport[frameId] = [report, filter];
  const file = EXPORTS.find(({ mark }) => filter.includes(mark));
  if (file?.right && !mayUse(file.right)) return;
  const browser = file && IsThatVersion('Chrome') ? '&NavUserAgent=Chrome' : '';
  const address = `${page.jsDir}openfav.php${file ? `?${file.query}${browser}` : ''}`;
  const fields = { key: `${report}`, bRep: '1', FILTERS: file ? filter.replace(file.mark, '') : filter };
  sendWith(fields, () => {
    if (!frameId) {
      StageNWParams(address, WINDOW);
      return;
    }
    AddLoadingReport(frameId);
    postIntoFrame(formWithId('ScenForm'), frameId, address, {
      answered: () => RemoveLoadingReport(frameId),
      failed: (message) => {
        RemoveLoadingReport(frameId);
        tell(message);
      },
    });
  });
  setFieldValue('bRep', '0');
}

/** Opens a page of the reporting server with the sign-in that this server gives for it. */
export function OpenVadize(address: string, user: string, encryptedPassword: string): void {
  sendWith({ BftUser: user, BftEncPassword: encryptedPassword }, () => StageNWParams(address, WINDOW));
}
