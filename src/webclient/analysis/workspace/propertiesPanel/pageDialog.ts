/** A dialog over the layout, for the pages in it. */
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import { closeOnEscape } from '../../../common/dialogs/dialogInPage';
import { closeWDDialog } from '../../page/singlePageLayout';
import '../../page/singlePageValues';

/** In the middle of the page: the cell that lends its name to the dialogs may be hidden. */
export function OpendhtmlDialog(address: string, width: number, height: number, title = ''): void {
  closeWDDialog();
  if (!page.idVWDialog) return;
  const opened = ui.windows().open({ id: `${page.idVWDialog}w1`, width, height, title, center: true, modal: true });
  opened.on('contentLoaded', () => closeOnEscape(opened));
  opened.load(address);
  page.objEASDialog = opened;
}
