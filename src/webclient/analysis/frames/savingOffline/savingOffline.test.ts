import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { closeWOpen, returnFavModalValuesWOpen, setWOpenRetValues, showWOpen } from './nameWindow';

const analysis = { getEASName: () => 'Sales by region', saveFavWOpen: vi.fn(), setTitleDoc: vi.fn() };
const list = {
  aAppCacheDataMD: {} as Record<string, string>,
  aAppCacheDataMDTmp: undefined,
  // The wider type lets the last test put a function here that returns null.
  getMiniCubeSelected: (): string | null => '7',
  getTitleEAS: () => 'Total',
  addNewEAS: vi.fn(),
  setEASSel: vi.fn(),
  setEASAppInfo: vi.fn(),
  StageSubmit: vi.fn(),
};

beforeEach(() => {
  document.body.innerHTML = `<div id="wopen" style="display:none"><iframe id="frameWOpen"></iframe></div><iframe id="framebody" name="framebody"></iframe>`;
  // The frame gets the same mock functions that `analysis` holds, so calls made through the frame
  // can be checked there.
  Object.assign(document.querySelector<HTMLIFrameElement>('#framebody')?.contentWindow ?? {}, {
    ...analysis,
    oEASJovrelTable: { _Save: () => 'DEFINITION' },
  });
  vi.stubGlobal('parent', list);
  // Only the first element of the third argument, the definition, reaches the server.
  showWOpen('about:blank', [null, 'Total', 'Favourites'], ['2,3,DEFINITION'], 393, 140, 'saveFavModalValues');
  return () => {
    vi.unstubAllGlobals();
    vi.clearAllMocks();
  };
});

const isOpen = () => document.getElementById('wopen')?.style.display === 'block';

test('a saved analysis joins the list under its name, which stays selected when the list loads again', () => {
  setWOpenRetValues('Sales by region');
  expect(analysis.saveFavWOpen).toHaveBeenCalledExactlyOnceWith('7', 'Sales by region', '2,3,DEFINITION');
  expect(isOpen(), 'it waits for the server').toBe(true);

  returnFavModalValuesWOpen('saveFavModalValues');
  // In the item's id each space becomes `_XWSpace_`, while the key of the definition below keeps
  // the plain name.
  const item = '7_XWSepEAS_Sales_XWSpace_by_XWSpace_region';
  expect([isOpen(), page.WOpenParameters, list.aAppCacheDataMD]).toEqual([
    false,
    {},
    { '7_XWSepEAS_Sales by region': 'DEFINITION' },
  ]);
  expect(list.aAppCacheDataMDTmp).toEqual({ 7: { Sales_XWSpace_by_XWSpace_region: 'Sales by region' } });
  expect(list.addNewEAS).toHaveBeenCalledWith(item, 'Sales by region', '7');
  expect(list.setEASAppInfo).toHaveBeenCalledWith({ minicube: '7', easid: item });
  expect(list.StageSubmit).toHaveBeenCalledOnce();
});

test('no answer and no data set end it; without a connection the name stays', () => {
  setWOpenRetValues();
  expect(isOpen()).toBe(false);
  showWOpen('about:blank', [], ['DEFINITION'], 393, 140, 'saveFavModalValues');
  // Only the next reading of `onLine` says false; the one answer below uses it up.
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValueOnce(false);
  setWOpenRetValues('Sales');
  expect([isOpen(), document.querySelector('dialog')?.textContent]).toEqual([
    true,
    expect.stringContaining('Connection Error'),
  ]);
  // This replacement outlasts the test, because the cleanup resets mocks but not the fields of
  // `list`.
  list.getMiniCubeSelected = () => null;
  setWOpenRetValues('Sales');
  // No call at all: the answer without a connection stopped at the message, and this one stopped
  // for want of a data set.
  expect([isOpen(), analysis.saveFavWOpen.mock.calls]).toEqual([false, []]);
  closeWOpen();
});
