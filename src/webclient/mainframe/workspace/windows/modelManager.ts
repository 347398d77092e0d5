/** The server's pages about models, people and data take the dashboard's place. */
import { page } from '../../../../page';
import { myLogD } from '../../../common/log';
import { parentPage } from '../../../common/windows/parentPage';
import type { Key } from '../../../data/catalogue/cubes';
import { stageWith } from '../../mainPage/frames';
import '../../mainPage/sharedValues';
import { editState, leadStageTo } from '../home/stageFrame';

const FOLDER = 'mmanager/';

/** By what is to be managed; anything else has the manager's first page. */
const PAGES: Partial<Record<string, () => string>> = {
  Models: () => `main.php?JOVREL_SECTION=ModelCollection&workingmode=1&params=${parentPage()?.sParams30 ?? ''}`,
  Pardix: () => 'main.php?JOVREL_SECTION=ModelCollection&PersonalAnalytics=true',
  Users: () => 'main.php?JOVREL_SECTION=UserCollection',
  'User Groups': () => 'main.php?JOVREL_SECTION=UserGroupCollection',
  Catalogs: () => 'globalSettings.php',
  AttGroups: () => 'getModelIndicatorsGroup.php',
  Settings: () => 'main.php?JOVREL_SECTION=CatalogSectionCollection',
};

export function showModelManager(subject: string): void {
  leadTo(FOLDER + (PAGES[subject]?.() ?? ''));
}

/** The manager's lists call this for what was clicked. */
export function doExecuteURL(_item: unknown, _event: unknown, _markup: unknown, address: string): void {
  myLogD(address);
  leadStageTo(FOLDER + address, editState());
}

export function showModelProperties(model: Key): void {
  if (stageWith('GetElementWithId')) leadTo(`getModelProperties.php?cubekey=${model}`);
}

export function showImportExcelData(_group?: unknown): void {
  if (stageWith('GetElementWithId')) leadTo('viewUploadOptions.php');
}

function leadTo(address: string): void {
  const before = editState();
  Object.assign(page, { bDashEditionMode: true, bDashSaved: true }); // the dashboard goes, and its changes with it
  leadStageTo(address, before);
}
