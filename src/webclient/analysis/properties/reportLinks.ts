import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import '../../common/texts/table';

/** The dialog keeps by itself which indicators lead to the report. */
export function linkReportToIndicators(): void {
  openWindowDialog('link_inds_to_report.php?bAsModal=1', [window, page.ML[746]], null, 600, 320);
}
