/** The window in which the server's pages ask about what is new: one at a time, over the whole dashboard. */
import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { getckIdparam } from '../../common/requests/addresses';
import { failureIn, failureOf } from '../../common/requests/failureText';
import '../../common/windows/designerWindow';
import { closeOnEscape, lowerStage, raiseStage } from '../../common/dialogs/dialogInPage';
import { tell } from '../../common/dialogs/tell';

/** Takes the place of the one that is open. */
export function OpendhtmlDialog(address: string, width: number, height: number, title = ''): void {
  closeWDDialog();
  const stage = raiseStage(height);
  const opened = ui.windows(stage).open({ id: 'w1', width, height, title, center: true, modal: true });
  page.objWDDialog = opened;
  opened.load(address + getckIdparam(address.includes('?') ? '&' : '?'));
  opened.on('contentLoaded', () => {
    closeOnEscape(opened);
    const { frame } = opened;
    if (!frame) return;
    const fail = (failure: string) => tell(`${title}: ${failure}`, () => opened.close?.());
    const failure = failureIn(frame);
    if (failure) fail(failure);
    else if (isWhite(frame)) setTimeout(() => frame.isConnected && isWhite(frame) && fail(failureOf()), LONGEST_WHITE);
  });
  opened.on('close', () => {
    lowerStage(stage);
    return undefined;
  });
}

/** How long a page may take to build itself once it has loaded, in milliseconds. */
const LONGEST_WHITE = 2000;

/** Nothing has come, or only the beginning of a script. */
function isWhite({ contentDocument }: HTMLIFrameElement): boolean {
  return contentDocument !== null && !contentDocument.querySelector('body > :not(script, style)');
}

export function closeWDDialog(): void {
  page.objWDDialog?.close?.();
}
