/*
 * Drives the details of a dashboard through a real document and checks the commands that reach the
 * designer's page. A test puts settings into the frame with open, which then switches to the
 * details tab and so has them built. Clicks and typed text go through the fields' own events, and
 * sent lists what StgParams received. The frame, tabs and recorded calls are new for each test,
 * while page and window are shared.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { ui } from '../../../../surroundings/ui/ui';
import { doChangeTab, setDetailsTabValues, showStoredDetails } from '../tabs/switching';

const StgParams = vi.fn();
const alerted = vi.spyOn(window, 'alert').mockImplementation(() => {});

/** By the places of the dashboard's entry. */
function open(settings: Record<number, unknown> = {}, more: object = {}): void {
  const frame = document.querySelector('iframe')?.contentWindow ?? {};
  // Holes in this array read as undefined, which counts as a setting that the page doesn't tell.
  const Stage = Object.assign([], { 0: '1024x768', 3: 0, 15: 'Sales', ...settings });
  Object.assign(frame, { StgParams, Stage: () => {}, nAuxStage: 70, aCompsInfo: { INFO: { Stage } }, ...more });
  doChangeTab('details');
}

beforeEach(() => {
  // Clearing empties the recorded calls but keeps the silent alert. The new iframe also drops the
  // load listeners that were put on the one before.
  vi.clearAllMocks();
  document.body.innerHTML = '<iframe id="mainFrame"></iframe><div id="tabs"></div>';
  Object.assign(page, { gbQTM_WMode: false, bWebDesigner: true });
  page.objFormTabs = ui.tabs(document.getElementById('tabs') as HTMLElement, { isUnnamed: true });
  page.objFormTabs.add('design', 'Design');
});

/**
 * An attribute selector, since ids such as "HPer,3" have a comma, which would end a plain #id
 * selector.
 */
const field = (id: string) => document.querySelector<HTMLInputElement>(`[id="${id}"]`) as HTMLInputElement;
const choice = (row: string) => field(row).querySelector('input') as HTMLInputElement;
const sent = () => StgParams.mock.calls.map((values) => values.slice(1));

/**
 * A value set by code fires no event, so both are sent here. Their order matters for the name: the
 * change marks it as accepted, and leaving clears that mark.
 */
function type(id: string, text: string): void {
  field(id).value = text;
  field(id).dispatchEvent(new Event('change'));
  field(id).dispatchEvent(new Event('blur'));
}

test('each setting is a command of its own', () => {
  open({ 9: 1 });
  expect(sent(), 'what is shown first is no change').toEqual([]);
  // Four rows are pressed but three commands follow: dash_resolution4 is the own size, which is
  // sent once it is saved.
  for (const row of ['dash_resolution6', 'dash_resolution4', 'cache5', 'HPer,3']) choice(row).click();
  for (const box of ['masterfilter', 'dimfilterhiera', 'dash_offline']) field(box).click();
  type('dash_name', 'R&D <b>');
  // 12.7 is cut to 12, -3 is raised to 0, and abc is no number and becomes 0.
  for (const minutes of ['12.7', '-3', 'abc']) type('dash_timing', minutes);
  type('snap_grid', '25');
  type('opacity_grid', '7');
  type('back_color_lbl', '#aabbcc');
  expect(sent()).toEqual([
    ['Res', '320x480', 1],
    ['Cache', '5', 1],
    ['HPer', '3', 1],
    ['masterfilter', 'true', 1],
    ['res_hie_dim_filt', '1', 0],
    ['Offline', '', 1],
    ['dash_name', 'R&D <b>', 0],
    ['dash_timing', '12', 0],
    ['dash_timing', '0', 0],
    ['dash_timing', '0', 0],
    ['snap_grid', '25', undefined],
    ['opacity_grid', '7', undefined],
    ['BackColor', 'aabbcc', 1],
  ]);
});

// An empty size is no usual screen, so the own row is chosen and offers 1024 x 800. For 640x480
// the usual row is chosen, though the own row shows that size, too.
test.each([
  ['1200x1000', 'dash_resolution4', '1200 x 1000'],
  ['', 'dash_resolution4', '1024 x 800'],
  ['640x480', 'dash_resolution5', '640 x 480'],
])('a dashboard of the size "%s"', (size, row, own) => {
  open({ 0: size });
  expect(page.listDashSize?.selected).toBe(row);
  expect(field('dash_resolution4').textContent).toContain(own);
});

test('details are built anew where settings have changed elsewhere, and otherwise stay as people left them', () => {
  // The renewal calls this function by its name on window.
  Object.assign(window, { showStoredDetails });
  open();
  page.detailTabbar?.activate('details_properties');
  type('dash_timing', '5'); // the server only notes it
  // No event follows, so a form built anew would show 'Sales' again and give the rebuild away.
  field('dash_name').value = 'half a na';
  doChangeTab('design');
  doChangeTab('details');
  expect(field('dash_name').value).toBe('half a na');
  doChangeTab('design');
  open({ 0: '800x600', 5: 1 });
  expect([field('dash_offline').checked, page.listDashSize?.selected, page.detailTabbar?.active]).toEqual([
    true,
    'dash_resolution0',
    'details_properties',
  ]);
});

test('a refused setting shows as it was, though another one was changed here before', () => {
  Object.assign(window, { showStoredDetails });
  open({ 9: 1 }, { isDesignSettled: () => true });
  const frame = document.querySelector('iframe') as HTMLIFrameElement;
  const comesAnew = () => {
    const Stage = Object.assign([], { 0: '1024x768', 3: 0, 9: 1, 13: 1, 15: 'Sales' });
    Object.assign(frame.contentWindow ?? {}, { aCompsInfo: { INFO: { Stage } } });
    frame.dispatchEvent(new Event('load'));
  };
  field('dash_inhfilters').click();
  comesAnew();
  // The page before has settled the first change, so isChangedHere is off again. This click is
  // merely noted and doesn't set it. The next page lacks the noted value and so differs from what
  // is shown: the details are built anew, with the box ticked.
  field('dimfilterhiera').click();
  comesAnew();
  expect([field('dash_inhfilters').checked, field('dimfilterhiera').checked]).toEqual([true, true]);
});

test('an own size needs two sides', () => {
  open();
  const [edit, apply] = field('dash_resolution4').querySelectorAll('button');
  edit?.click();
  field('idCustomH4').value = 'x';
  apply?.click();
  expect([document.activeElement?.id, sent()]).toEqual(['idCustomH4', []]);
  if (page.listDashSize) page.listDashSize.selected = 'dash_resolution0'; // pressed while the fields were open
  field('idCustomH4').value = '900';
  apply?.click();
  expect([sent(), page.listDashSize?.selected]).toEqual([[['Res', '1024x900', 1]], 'dash_resolution4']);
});

test('"off" has another code where somebody hosts the server', () => {
  open({ 3: 6 });
  expect(page.listDashCache?.selected).toBe('cache4');
  page.gbQTM_WMode = true;
  setDetailsTabValues();
  expect(page.listDashCache?.selected).toBe('cache6');
});

test('a name that people empty comes back', () => {
  open();
  type('dash_name', 'Sales 2');
  // The change alerts and puts 'Sales 2' back, so leaving the field finds a good name and doesn't
  // alert again.
  type('dash_name', '  ');
  expect([field('dash_name').value, sent(), alerted.mock.calls.length]).toEqual([
    'Sales 2',
    [['dash_name', 'Sales 2', 0]],
    1,
  ]);
});

test('settings show only where they apply', () => {
  open({ 9: 1, 11: 1 });
  const isShown = (id: string) => field(id).checkVisibility();
  page.detailTabbar?.activate('details_properties');
  field('dash_inhfilters').click();
  expect([isShown('HPer,2'), choice('HPer,2').checked, isShown('masterfilter')]).toEqual([false, true, true]);
  field('dash_multifilter').click();
  expect([isShown('masterfilter'), field('masterfilter').checked]).toEqual([false, false]);
  // Choosing HPer,2 and unticking masterfilter are done by code, and send no commands of their
  // own.
  expect(sent()).toEqual([
    ['dash_inhfilters', 'true', 1],
    ['Multifilter', '', 1],
  ]);
});

test('a part that fails leaves the others alone', () => {
  Object.assign(page, { aUserModels: [null] });
  open({ 8: 3, 17: '' });
  field('details_properties').click();
  choice('cache5').click();
  expect([page.detailTabbar?.active, sent()]).toEqual(['details_properties', [['Cache', '5', 1]]]);
  // page outlives the test, and beforeEach doesn't set this list.
  page.aUserModels = [];
});

test('a dashboard that lacks its own settings has those of its page', () => {
  open({}, { bInheritFilters: '0', bMasterFilter: '1', bAdvInd: '0' });
  expect([field('dash_inhfilters').checked, field('masterfilter').checked]).toEqual([false, true]);
});

test('a change waits for the page that is on its way, and is not sent to another kind of page', async () => {
  open();
  const frame = document.querySelector('iframe') as HTMLIFrameElement;
  Object.assign(frame.contentWindow ?? {}, { StgParams: undefined });
  // The frame's body has no elements yet, which counts as a page on its way.
  choice('cache2').click();
  expect(sent()).toEqual([]);
  Object.assign(frame.contentWindow ?? {}, { StgParams });
  frame.dispatchEvent(new Event('load'));
  expect(sent()).toEqual([['Cache', '2', 1]]);
  Object.assign(frame.contentWindow ?? {}, { StgParams: undefined });
  // Now the body has an element, so the page counts as finished and the change is dropped. Text
  // alone wouldn't do.
  frame.contentDocument?.body.append('Models', document.createElement('p'));
  choice('cache3').click();
  Object.assign(frame.contentWindow ?? {}, { StgParams });
  frame.dispatchEvent(new Event('load'));
  expect(sent()).toHaveLength(1);
});

test('a background may be a gradient; a new dashboard has no name yet', () => {
  const gradient = 'linear-gradient(rgb(1, 2, 3), rgb(4, 5, 6))';
  open({ 2: gradient }, { nAuxStage: -1 });
  expect(field('back_color_lbl').style.background).toContain(gradient);
  expect(field('dash_name').disabled).toBe(true);
});
