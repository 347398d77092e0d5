import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { openWindowDialog } from '../../common/dialogs/opening';
import { StgParams } from '../channel/commands';
import { goOn } from '../dialogs/continuation';
import { OpendhtmlDialog } from '../dialogs/wizardWindow';
import { getTDWizard } from '../wizards/indicators';
import { mayAddComp } from './askAndAdd';
import { hDD_WD_TB } from './dropping';
import { AddNewWDComp } from './sendNewComponent';

vi.mock('../channel/commands');
vi.mock('../dialogs/wizardWindow');
vi.mock('../wizards/indicators');
vi.mock('../../common/dialogs/opening');

const slideShow = Object.assign([], { objectdata: { left: 100, top: 200, width: 600, height: 300 } });

beforeEach(() => {
  for (const called of [StgParams, OpendhtmlDialog]) vi.mocked(called).mockReset().mockReturnValue();
  document.body.innerHTML = '<input id="scrollAtAddComp">';
  vi.spyOn(screen, 'availWidth', 'get').mockReturnValue(1920);
  vi.spyOn(screen, 'availHeight', 'get').mockReturnValue(1080);
  Object.assign(parent, { sWDComp: '' });
  page.aCompsInfo = { INFO: { Stage: ['800x600'], '335_1': slideShow }, SYNC: {}, FILTER: {}, BLOCKED: {} };
});

const wizards = () => vi.mocked(OpendhtmlDialog).mock.calls;
const added = () => vi.mocked(StgParams).mock.calls.map(([, option, value, flag]) => `${option} ${value} ${flag}`);
const scrolled = () => (document.getElementById('scrollAtAddComp') as HTMLInputElement).value;

test('what needs no questions comes into the middle of the dashboard, or of the slide show that is open', () => {
  mayAddComp(1, 'LINE');
  expect([added(), scrolled()]).toEqual([['NewComp 176,150,295,500,10 1'], '0_XWSEP_0']);
  Object.assign(parent, { sWDComp: '335_1' });
  mayAddComp(1, 'PANEL');
  AddNewWDComp('115,1,2,3,4,11');
  expect(added().slice(1)).toEqual([
    'NewComp 331,250,275,300,150_XWSepSlide_335_1 1',
    'NewComp 115,1,2,3,4,11_XWSepSlide_335_1 1',
  ]);
});

test('for the others a page asks, but not about operands that all components share', () => {
  for (const key of ['TD', 'ENLTD22', 'OPE', 'DateF', 'unknown']) mayAddComp(1, key);
  expect(wizards()).toEqual([
    ['addtdwiz.php', 518, 600, 'Add - Dynamic Table'],
    ['addenlwiz.php?type=22', 400, 520, 'Add - Actions Hide/Show Columns'],
    ['addopewiz.php', 370, 650, 'Add - Operand'],
    ['addperwiz.php', 370, 550, 'Add - Period Filter'],
  ]);
  expect(added()).toEqual([]);
  page.aCompsInfo.INFO.Stage = Object.assign(['800x600'], { 9: 1 });
  mayAddComp(1, 'OPE');
  expect(added()).toEqual(['NewComp 141,300,278,200,43,New_XWSSyncF_ 1']);
});

test('dialogs ask for the report or the address first; commas of an address are its own', () => {
  const answer = (text: string) => {
    const [, , kept, , , onAnswer] = vi.mocked(openWindowDialog).mock.lastCall ?? [];
    onAnswer?.(text, kept);
  };
  mayAddComp(1, 'URL');
  answer('example.com/a,b');
  mayAddComp(1, 'REP');
  answer('7,0,true');
  expect(added()).toEqual([
    'NewComp 320,155,175,490,250,example.com/a_#XWComa#_b 1',
    'NewComp 310,155,175,490,250,7,0,true_XWSepWizard__XWSepWizard_ 1',
  ]);
  answer('-1,0,true');
  const [, , continuation] = vi.mocked(getTDWizard).mock.lastCall ?? [];
  if (continuation) goOn(continuation, 'definition');
  answer('Sales');
  expect(added()[2]).toBe('NewComp 310,155,175,490,250,-1,0,true_XWSepWizard_definition_XWSepWizard_Sales 1');
});

test('only what the palette offers can be dropped, and an address never', () => {
  document.body.innerHTML = '<div id="115_1" sGoPar="0"></div>';
  for (const value of ['LINE', 'ENLTAB', 'http://example.com', 'IND,3,11', 'IND,3,#1']) {
    page.GlobalDrag.dragValue = value;
    const event = new MouseEvent('mouseup');
    document.getElementById('115_1')?.dispatchEvent(event);
    hDD_WD_TB(event, 1);
  }
  page.GlobalDrag.dragValue = null;
  expect([added(), wizards()]).toEqual([['NewComp 176,150,295,500,10 1', 'Indicator 11 1'], []]);
});
