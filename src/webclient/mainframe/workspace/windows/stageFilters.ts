/** What filters the dashboard: the filters that hold for all of it, and the dialog that makes new ones. */
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import '../../../common/windows/designerWindow';
import { closeOnEscape, showWindowDialog } from '../../../common/dialogs/dialogInPage';
import '../../../common/texts/table';
import type { Key } from '../../../data/catalogue/cubes';
import '../../mainPage/sharedValues';
import { closeOpenWindow } from '../home/designerDialog';
import { fieldOfStage } from '../home/stageFrame';

/** By the keys of the dashboard's cubes. */
type Cubes = Readonly<Record<Key, unknown>>;

const FILTER_DIALOG = 3;
const WIDTH = 380;
const HEIGHT = 550;
/** Of a new filter: no period, no level, and nothing chosen yet. */
const NOTHING_CHOSEN = '|-99||';

const session = () => fieldOfStage('ckid')?.value ?? '';

export function showMasterFilterWindow(sMasterFilter: string, cubes?: Cubes | null): void {
  closeOpenWindow();
  const opened = ui.windows().open({
    id: 'masterfilter',
    title: page.ML.filtapply,
    width: 800,
    height: 600,
    center: true,
    modal: true,
  });
  page.objWDDialog = opened;
  opened.on('contentLoaded', () => closeOnEscape(opened));
  const sCubes = Object.keys(cubes ?? {}).join();
  opened.load(`masterfilter.php?ckid=${session()}`, { ActiveMFKey: page.ActiveMFKey, sMasterFilter, sCubes });
}

/** The filter is for the first cube. */
export function filterStage(cubes?: Cubes | null): void {
  const [cube] = Object.keys(cubes ?? {});
  if (cube === undefined) return;
  const posted = { params: `|XWCUBE:${cube}${NOTHING_CHOSEN}`, type: 'wiz', NA: '' };
  const { fildim } = page.ML;
  showWindowDialog(
    FILTER_DIALOG,
    'filterwiz.php',
    'Form=1',
    posted,
    undefined,
    fildim,
    filterStageCallback,
    null,
    session(),
    WIDTH,
    HEIGHT,
  );
}

/** The dialog has told the server already. */
export function filterStageCallback(): void {}
