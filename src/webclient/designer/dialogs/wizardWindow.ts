/** The window in which the server's pages ask about what is new: one at a time, over the whole dashboard. */
import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { getckIdparam } from '../../common/requests/addresses';
import { failureIn } from '../../common/requests/expectedAnswers';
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
    const failure = opened.frame ? failureIn(opened.frame) : undefined;
    if (failure) tell(`${title}: ${failure}`, () => opened.close?.());
  });
  opened.on('close', () => {
    lowerStage(stage);
    return undefined;
  });
}

export function closeWDDialog(): void {
  page.objWDDialog?.close?.();
}
