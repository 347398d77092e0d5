/** The workspace has one window at a time: a dialog, or the panel of properties, which makes room for it. */
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import type { Win } from '../../../../surroundings/ui/windows';
import { closeOnEscape } from '../../../common/dialogs/dialogInPage';
import '../../../common/windows/designerWindow';
import '../../../common/texts/table';
import '../../mainPage/explorerPanel';
import { showLayouts } from '../../mainPage/layoutParts';
import { fitTabs } from '../panel/folding';
import { fieldOfStage } from './stageFrame';

export function closeOpenWindow(): void {
  if (page.objWDDialog?.close) page.objWDDialog.close();
}

/** The cell beside the dashboard gives its room away. */
export function narrowPanel(): void {
  if (page.ly_properties) page.ly_properties.width = 0;
}

interface StageDialog {
  id: string;
  /** What happens to the dashboard: "New". */
  action: string;
  width: number;
  height: number;
  closable?: boolean;
  /** The server's page, which is asked for a group. */
  address: string;
  group: string | number;
}

export function openStageDialog({ action, address, group, ...options }: StageDialog): Win {
  closeOpenWindow();
  narrowPanel();
  showLayouts();
  page.objMainLayout?.fit();
  fitTabs();
  const title = `${page.ML.Stage}[${action}]`;
  const opened = ui.windows().open({ ...options, title, center: true, modal: true });
  page.objWDDialog = opened;
  opened.on('contentLoaded', () => closeOnEscape(opened));
  const query = new URLSearchParams({
    newwd: '1',
    dashsgroupkey: String(group),
    ckid: fieldOfStage('ckid')?.value ?? '',
  });
  opened.load(`${address}?${query}`);
  return opened;
}
