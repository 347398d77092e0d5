/** The window in which the server's pages ask about what is new: one at a time, over the whole dashboard. */
import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { getckIdparam } from '../../common/addresses';
import '../../common/designerWindow';

/** Takes the place of the one that is open. */
export function OpendhtmlDialog(address: string, width: number, height: number, title = ''): void {
  closeWDDialog();
  const opened = ui.windows().open({ id: 'w1', width, height, title, center: true, modal: true });
  page.objWDDialog = opened;
  opened.load(address + getckIdparam(address.includes('?') ? '&' : '?'));
  const { body } = document;
  body.style.overflowX = 'hidden';
  opened.on('close', () => {
    body.style.overflowX = 'auto';
    return undefined;
  });
}

export function closeWDDialog(): void {
  page.objWDDialog?.close?.();
}
