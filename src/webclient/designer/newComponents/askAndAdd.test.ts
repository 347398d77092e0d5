/*
 * Checks how a key of the toolbar or the palette becomes a new component: at once, after a page of
 * the server, or after dialogs. The tests call `mayAddComp` or drop a value, then compare the
 * commands that were sent and the window that was opened. Expected positions follow from the
 * dashboard of 800x600 or the slide show set up here.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { watchCommands } from '../channel/testCommands';
import { closeWDDialog } from '../dialogs/wizardWindow';
import { mayAddComp } from './askAndAdd';
import { hDD_WD_TB } from './dropping';
import { AddNewWDComp } from './sendNewComponent';

/**
 * Settings are lists, and this one carries its position and size as a property. Components added
 * while it is open are centred in this rectangle.
 */
const slideShow = Object.assign([], { objectdata: { left: 100, top: 200, width: 600, height: 300 } });
let commands: ReturnType<typeof watchCommands>;

// The page and its parent are shared by all tests, so the components and the open slide show are
// set anew before each.
beforeEach(() => {
  commands = watchCommands();
  document.body.innerHTML = '<input id="scrollAtAddComp">';
  vi.spyOn(screen, 'availWidth', 'get').mockReturnValue(1920);
  vi.spyOn(screen, 'availHeight', 'get').mockReturnValue(1080);
  Object.assign(parent, { sWDComp: '' });
  page.aCompsInfo = { INFO: { Stage: ['800x600'], '335_1': slideShow }, SYNC: {}, FILTER: {}, BLOCKED: {} };
});

const scrolled = () => (document.getElementById('scrollAtAddComp') as HTMLInputElement).value;
/** The page that asks, and the size and title of its window. */
function wizard(): unknown[] | null {
  const opened = document.querySelector<HTMLElement>('[role=dialog]');
  const [width, height] = ['--width', '--height'].map((name) => opened?.style.getPropertyValue(name));
  // Without an open window the result is null, which tells "nothing asked" from a window with
  // other values.
  return opened && [page.objWDDialog?.address, width, height, opened.ariaLabel];
}
const added = () => commands().map(([, option, value, flag]) => `${option} ${value} ${flag}`);

test('what needs no questions comes into the middle of the dashboard, or of the slide show that is open', () => {
  const scroll = vi.spyOn(document.getElementById('scrollAtAddComp') as HTMLInputElement, 'value', 'set');
  mayAddComp(1, 'LINE');
  // The middle for 500x10 is (800-500)/2 = 150 and (600-10)/2 = 295.
  expect(added()).toEqual(['NewComp 176,150,295,500,10 1']);
  expect(scroll.mock.calls).toEqual([['0_XWSEP_0'], ['']]); // the command has taken it
  Object.assign(parent, { sWDComp: '335_1' });
  mayAddComp(1, 'PANEL');
  // This is what a wizard calls at its end; the open slide show must be added to its definition as
  // well.
  AddNewWDComp('115,1,2,3,4,11');
  // Inside the slide show, left is 100+(600-300)/2 = 250 and top is 200+(300-150)/2 = 275.
  expect(added().slice(1)).toEqual([
    'NewComp 331,250,275,300,150_XWSepSlide_335_1 1',
    'NewComp 115,1,2,3,4,11_XWSepSlide_335_1 1',
  ]);
});

test('for the others a page asks, but not about operands that all components share', () => {
  const asked = ['TD', 'ENLTD22', 'OPE', 'DateF', 'unknown'].map((key) => {
    mayAddComp(1, key);
    const opened = wizard();
    // Closed before the next key, or `wizard` would find this window again for a key that opens
    // none.
    closeWDDialog();
    return opened;
  });
  expect(asked).toEqual([
    ['addtdwiz.php?ckid=', '518px', '600px', 'Add - Dynamic Table'],
    ['addenlwiz.php?type=22&ckid=', '400px', '520px', 'Add - Actions Hide/Show Columns'],
    ['addopewiz.php?ckid=', '370px', '650px', 'Add - Operand'],
    ['addperwiz.php?ckid=', '370px', '550px', 'Add - Period Filter'],
    null,
  ]);
  // No component was added, but the scroll position was kept: that happens before the key is
  // looked up.
  expect([added(), scrolled()]).toEqual([[], '0_XWSEP_0']);
  // Place 9 of the dashboard makes all components follow the same operands, so the same key now
  // adds one without a window.
  page.aCompsInfo.INFO.Stage = Object.assign(['800x600'], { 9: 1 });
  mayAddComp(1, 'OPE');
  expect(added()).toEqual(['NewComp 141,300,278,200,43,New_XWSSyncF_ 1']);
});

test('dialogs ask for the report or the address first; commas of an address are its own', () => {
  const dialogs = watchDialogs();
  const add = (key: string, ...answers: string[]) => {
    mayAddComp(1, key);
    // The newest dialog is looked up for each answer, because an answer can open the next one.
    for (const answer of answers) dialogs.at(-1)?.answer(answer);
  };
  add('URL', 'example.com/a,b');
  add('REP', '7,0,true');
  // A first field of -1 asks for a new report, so a dialog for its definition and one for its name
  // follow. The 7 above is an existing report and is added after one answer.
  add('REP', '-1,0,true', '5_XWSepModal_Cube=7&Indicators=11', 'Sales');
  const definition = ['0', '7', 'REPDSSxDIM', '', '11;0|0||||-1|1|1_0|_XWSDSS__XWSDSS_'].join('_#XWComa#_');
  expect(added()).toEqual([
    'NewComp 320,155,175,490,250,example.com/a_#XWComa#_b 1',
    'NewComp 310,155,175,490,250,7,0,true_XWSepWizard__XWSepWizard_ 1',
    `NewComp 310,155,175,490,250,-1,0,true_XWSepWizard_${definition}_XWSepWizard_Sales 1`,
  ]);
});

test('only what the palette offers can be dropped, and an address never', () => {
  document.body.innerHTML = '<div id="115_1" sGoPar="0"></div>';
  // LINE has a hint and is added. ENLTAB is a known kind without a hint, so it is refused, as is
  // the address. The first indicator becomes a command of its own; the second is refused for its
  // `#`.
  for (const value of ['LINE', 'ENLTAB', 'http://example.com', 'IND,3,11', 'IND,3,#1']) {
    page.GlobalDrag.dragValue = value;
    const event = new MouseEvent('mouseup');
    // Dispatching gives the event its target, the component under the pointer, before the handler
    // gets it.
    document.getElementById('115_1')?.dispatchEvent(event);
    hDD_WD_TB(event, 1);
  }
  page.GlobalDrag.dragValue = null;
  expect([added(), wizard()]).toEqual([['NewComp 176,150,295,500,10 1', 'Indicator 11 1'], null]);
});
