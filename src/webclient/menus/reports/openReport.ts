/** Opens saved reports, with the dashboard's filters: in a frame of the dashboard, or in a window of their own. */
import { page } from '../../../page';
import { tell } from '../../common/dialogs/tell';
import { setFieldValue } from '../../common/elements';
import { formWithId, sendWith } from '../../common/requests/forms';
import { postIntoFrame } from '../../common/requests/framePosts';
import type { Key } from '../../data/catalogue/cubes';
import '../../stage/lifeCycle/thisStage';
import { StageNWParams } from '../../stage/posts/newWindows';
import { readExportMark } from './exportMarks';
import { AddLoadingReport, endLoading } from './loadingSign';

declare module '../../../page' {
  interface PageState {
    /** By the frame of a report, or nothing for a window, what was opened there last. */
    aOpenReport: Record<string, [report: Key, filter: string] | undefined>;
  }
}
page.aOpenReport ??= {};

const WINDOW = 'menubar=no,toolbar=no,status=no,resizable=yes,scrollbars=yes';

/** Markup may leave the filter out, or have a number there. */
export function OpenReport(frameId: string, report: Key, given?: string | number | null): void {
  const asked = String(given ?? '');
  page.aOpenReport[frameId] = [report, asked];
  const marked = readExportMark(asked);
  if (!marked) return;
  const { filter, query } = marked;
  const address = `${page.jsDir}openfav.php${query ? `?${query}` : ''}`;
  const fields = { key: `${report}`, bRep: '1', FILTERS: filter };
  sendWith(fields, () => {
    if (!frameId) {
      StageNWParams(address, WINDOW);
      return;
    }
    postIntoFrame(formWithId('ScenForm'), frameId, address, {
      expects: 'document',
      subject: frameId, // the frame shows what was chosen last
      sent: () => AddLoadingReport(frameId), // also once the report before has come
      answered: () => endLoading(frameId),
      failed: (message) => {
        endLoading(frameId);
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
