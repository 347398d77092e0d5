import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { Win } from '../../../../surroundings/ui/windows';
import { doUnloadDialog, editAtt } from './attribute';
import { doExecuteURL, showImportExcelData, showModelManager, showModelProperties } from './modelManager';
import { filterStage, showMasterFilterWindow } from './stageFilters';

const loadStage = vi.fn();
const load = vi.spyOn(Win.prototype, 'load').mockImplementation(() => {});

beforeEach(() => {
  vi.clearAllMocks();
  document.body.innerHTML = '<iframe id="mainFrame"></iframe>';
  const frame = document.querySelector('iframe')?.contentWindow as Window;
  frame.document.head.innerHTML = '<base href="https://server/client/">';
  frame.document.body.innerHTML = '<form id="ScenForm"><input id="ckid" value="7f"></form>';
  Object.assign(frame, { GetElementWithId: () => {}, jsDir: '' });
  Object.assign(window, { loadStage });
});

const led = () => loadStage.mock.calls.map(([, address]) => address.replace('https://server/client/', ''));

test('the models and all about them take the place of the dashboard', () => {
  page.bDashEditionMode = false;
  showModelManager('Settings');
  showModelManager('DataConnection');
  doExecuteURL(1, null, '', 'list.php');
  showModelProperties(3);
  showImportExcelData();
  expect([led(), page.bDashEditionMode]).toEqual([
    [
      'mmanager/main.php?JOVREL_SECTION=CatalogSectionCollection',
      'mmanager/',
      'mmanager/list.php',
      'getModelProperties.php?cubekey=3',
      'viewUploadOptions.php',
    ],
    true,
  ]);
});

test('from one of these pages, which lack the scripts, the others lie beside it', () => {
  Object.assign(document.querySelector('iframe')?.contentWindow ?? {}, { GetElementWithId: undefined });
  showModelProperties(3);
  showModelManager('Catalogs');
  expect(led()).toEqual(['https://server/mmanager/globalSettings.php']);
});

test("the master filter's window takes the place of the one that is open, and is told of all cubes", () => {
  const close = vi.fn();
  page.objWDDialog = { close };
  showMasterFilterWindow('a_XWDim_b', { 3: 0, 7: 0 });
  expect(close).toHaveBeenCalledOnce();
  const fields = { ActiveMFKey: -1, sMasterFilter: 'a_XWDim_b', sCubes: '3,7' };
  expect(load).toHaveBeenCalledExactlyOnceWith('masterfilter.php?ckid=7f', fields);
});

test('a new filter is for the first cube', () => {
  filterStage(null);
  filterStage({ 3: 0, 7: 0 });
  const fields = { params: '|XWCUBE:3|-99||', type: 'wiz', NA: '' };
  expect(load).toHaveBeenCalledExactlyOnceWith('filterwiz.php?kindRequest=3&ckid=7f&Form=1', fields);
});

test('the window of an attribute closes when its page is done', () => {
  editAtt(3, 12);
  expect(load.mock.lastCall?.[0]).toContain('mmanager/main.php?JOVREL_PAGE=ModelIndicator&ModelID=3&IndicatorID=12');
  const opened = page.objDialogAtt;
  expect([doUnloadDialog(), opened?.close, page.objDialogAtt]).toEqual([true, null, null]);
});
