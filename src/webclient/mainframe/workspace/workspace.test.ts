import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { refreshStage } from './refreshing';
import { doActionToolbarLy } from './toolbar';

const stage = () => (document.getElementById('mainFrame') as HTMLIFrameElement).contentWindow as Window;
const StgParams = vi.fn();
const MainMenu = vi.fn();
const Stage = vi.fn();
const saveNewStage = vi.fn();

beforeEach(() => {
  vi.clearAllMocks();
  document.body.innerHTML = '<iframe id="mainFrame"></iframe>';
  const aCompsInfo = { INFO: { Stage: ['1024x768'] } };
  Object.assign(stage(), { StgParams, MainMenu, Stage, aCompsInfo, nAuxStage: 12 });
  Object.assign(window, { saveNewStage, bDashEditionMode: true, bDashSaved: true, nGroupStageExpand: 'GST_1' });
});
afterEach(() => vi.restoreAllMocks());

/** Presses a button over the dashboard, and answers the question with this. */
function press(button: string, answer?: string): void {
  const ask = vi.spyOn(ui, 'ask').mockImplementation(({ buttons }) => {
    buttons.find(({ label }) => label === answer)?.run?.();
  });
  ask.mockClear();
  doActionToolbarLy(button);
  expect(ask).toHaveBeenCalledTimes(answer ? 1 : 0);
}

test('a saved dashboard is shown and loaded again at once; one with changes after a question', () => {
  press('preview');
  expect(Stage).toHaveBeenCalledExactlyOnceWith('JOVREL_STAGE_12.php', 5, undefined, '1024x768');
  press('refresh');
  expect(MainMenu).toHaveBeenCalledExactlyOnceWith(43, 12);
  vi.clearAllMocks();
  page.bDashSaved = false;
  press('preview', 'Yes');
  expect(StgParams).toHaveBeenCalledExactlyOnceWith('OpenPreviewStg', 'DB', 'Save', 0);
  page.bDashSaved = false;
  press('refresh', 'Yes');
  press('refresh', 'No');
  expect(MainMenu.mock.calls).toEqual([
    [29, 'Refresh'],
    [43, 12],
  ]);
});

test('what people change while a save before a refresh is under way is saved too, not given up', () => {
  page.bDashSaved = false;
  refreshStage(); // the answer to the save
  page.bDashSaved = true;
  refreshStage();
  expect(MainMenu.mock.calls).toEqual([
    [29, 'Refresh'],
    [43, 12],
  ]);
});

test('a new dashboard gets its name before it is saved or shown, and readers have no page of it yet', () => {
  Object.assign(stage(), { nAuxStage: -1 });
  press('save');
  press('preview', 'Yes');
  press('exportphp');
  expect(saveNewStage.mock.calls).toEqual([['GST_1'], ['GST_1', 'OpenPreviewStg']]);
  expect([MainMenu.mock.calls, StgParams.mock.calls]).toEqual([[], []]);
});

test('entries of the list of what can be added close it, and tell the designer what to add', () => {
  const mayAddComp = vi.fn();
  const PasteComp = vi.fn();
  const hide = vi.fn();
  Object.assign(stage(), { mayAddComp, PasteComp, isDesignSettled: undefined });
  page.objAddPopUp = { visible: true, hide };
  for (const id of ['config', 'addtd', 'addmapXMF', 'addmapNone', 'paste']) doActionToolbarLy(id);
  expect(mayAddComp.mock.calls).toEqual([
    [1, 'TD'],
    [1, 'XMF'],
  ]);
  expect(PasteComp).toHaveBeenCalledExactlyOnceWith(10, 50);
  expect([hide.mock.calls.length, page.objAddPopUp.visible]).toEqual([4, false]);
  doActionToolbarLy('add'); // it is closed: the server's page shows it
  page.objAddPopUp.visible = true;
  doActionToolbarLy('add');
  expect(hide).toHaveBeenCalledTimes(5);
  page.objAddPopUp = null;
});

test('what is added while the dashboard comes anew waits for it', async () => {
  const mayAddComp = vi.fn();
  Object.assign(stage(), { StgParams: undefined }); // the frame is empty between two pages
  for (const id of ['addtd', 'addline', 'addtd']) doActionToolbarLy(id);
  Object.assign(stage(), { StgParams, mayAddComp, isDesignSettled: () => false });
  doActionToolbarLy('addtd');
  expect(mayAddComp).not.toHaveBeenCalled();
  Object.assign(stage(), { isDesignSettled: () => true });
  await expect
    .poll(() => mayAddComp.mock.calls)
    .toEqual([
      [1, 'TD'],
      [1, 'LINE'],
    ]);
});

test('a save waits for the dashboard that comes anew, not for another one', async () => {
  page.bDashSaved = false;
  Object.assign(stage(), { StgParams: undefined });
  press('save');
  press('save');
  expect(MainMenu).not.toHaveBeenCalled();
  Object.assign(stage(), { StgParams });
  await expect.poll(() => MainMenu.mock.calls).toEqual([[29, undefined]]);

  Object.assign(stage(), { StgParams: undefined });
  press('save');
  page.bDashSaved = true; // people have gone on without their changes
  Object.assign(stage(), { StgParams });
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(MainMenu).toHaveBeenCalledOnce();
});
