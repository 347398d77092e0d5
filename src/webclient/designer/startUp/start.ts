/** The start of a dashboard in the designer: its components can be selected, and commands can go. */
import { type DesignerPage, page } from '../../../page';
import { attempt, call } from '../../common/attempt';
import { parentPage } from '../../common/windows/parentPage';
import { StageMO } from '../../stage/lifeCycle/browserTitle';
import { goOnWithCommands } from '../channel/leaving';
import { designedStage } from '../components/designedStage';
import { selectSeveralAgain } from '../layout/selection/again';
import { renewOutdatedProperties } from '../panel/relay';
import './pageValues';
import { RegObjects } from './registration';

export function OnStart(): void {
  if (page.bTreeReload) attempt({ refreshExplorer });
  page.bFromEAS = false;
  RegObjects();
  attempt({ StageMO });
  page.bLoading = 1;
  parentPage()?.objMainLayout?.cells('b').progressOff();
  goOnWithCommands();
  // The panel beside it still shows what was selected.
  (window as unknown as DesignerPage).selComponentUpdated?.();
  selectSeveralAgain();
  renewOutdatedProperties();
}

function refreshExplorer(): void {
  const main = parentPage();
  if (!main) return;
  main.bRefreshStgs = true;
  main.nStageExpand = designedStage();
  // The page with the explorer may be around the main page.
  call(main.document.getElementById('treeFrame') ? main : main.parent, { refreshTree: [] });
}
