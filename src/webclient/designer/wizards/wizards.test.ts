/*
 * Opens the wizards' dialogs through the published object, answers or cancels them, and compares
 * the commands that result. Watched dialogs and commands are set up afresh before each test, so
 * places such as dialogs[0] count from the start of that test. Existing components are expected to
 * send a command, while new ones hand the answer to a continuation and send nothing.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { watchCommands } from '../channel/testCommands';
import { ClearImg, SelImg } from '../startUp/picturesOnDialogs';
import { wizards } from './published';

const { ImageSel, LinkFav, LinkOthers, LinkStg, OnChangeColor, ShowProps } = wizards;

let dialogs: ReturnType<typeof watchDialogs>;
let commands: ReturnType<typeof watchCommands>;
beforeEach(() => {
  dialogs = watchDialogs();
  commands = watchCommands();
  page.aCompsInfo = { INFO: {}, SYNC: {}, FILTER: {}, BLOCKED: {} };
});

/**
 * Keeps the first three parts of a command, which are the component, the option and the value, and
 * drops the rest.
 */
const sent = () => commands().map((command) => command.slice(0, 3).join(' '));

// The same dashboard 57 becomes "0,57" for a button and "3,57" for a value, since the two count
// their kinds of targets differently. An answer with commas, such as "8,0,1", follows its prefix
// unchanged.
test.each<[what: string, open: () => void, answer: string, command: string]>([
  ["a button's dashboard", () => LinkStg('110_1', -1, false, false), '57', '110_1 LINK 0,57'],
  ["a button's group", () => LinkStg('110_1', -1, false, true), '4', '110_1 LINK 3,4'],
  ["a value's dashboard", () => LinkStg('115_4', -1, false, false), '57', '115_4 LINK 3,57'],
  ["a button's favourite", () => LinkFav('110_1', -1, false), '23', '110_1 LINK 2,23'],
  ["a value's favourite", () => LinkFav('115_4', -1, false), '23', '115_4 LINK 4,23'],
  ['a report', () => LinkOthers('110_1', 8, false, null, '', '?type=1', 'LINK', '12,'), '8,0,1', '110_1 LINK 12,8,0,1'],
  ['a picture', () => ImageSel('100_2', false, 'IMAGE_SEL2'), 'images/a.png', '100_2 IMAGE_SEL2 images/a.png'],
  ['a report in a frame', () => ShowProps('310_1', false), '8,1,true,false', '310_1 Properties 8,1,true,false'],
])('%s is chosen, or stays as it is', (_what, open, text, command) => {
  open();
  dialogs[0]?.cancel();
  expect(sent()).toEqual([]);
  // The cancelled dialog stays in the list, so the second opening is found at place 1.
  open();
  dialogs[1]?.answer(text);
  expect(sent()).toEqual([command]);
});

test('a picture of its own shows for a map, until it is taken away', () => {
  document.body.innerHTML = '<img id="idDefImg">';
  const shown = () => document.querySelector('img')?.getAttribute('src');
  SelImg();
  dialogs[0]?.cancel();
  expect(shown()).toBe(null);
  SelImg();
  dialogs[1]?.answer('images/a.png');
  expect(shown()).toBe('images/a.png');
  ClearImg();
  expect(shown()).toBe('images/transparent.gif');
});

test("a new frame's page begins empty, and its answer goes on to what follows", () => {
  const follow = vi.fn();
  ShowProps('155_', true, [follow]);
  // Type 155 has no width in the dialog's table, so ShowProps returns before it opens anything.
  expect(dialogs).toEqual([]);
  const continuation = [follow, '320,10,10,490,250'] as const;
  ShowProps('320_', true, continuation);
  const [frame] = dialogs;
  expect(frame?.address).toBe('props_repurl.php?CompType=320');
  // The first argument is the window and is left out of the comparison. The address, border and
  // switches expected here are the defaults that ShowProps fills in.
  expect(frame?.given.slice(1)).toEqual(['320_', 320, 'http://', 0, true, true, true, continuation]);
  frame?.answer('https://example.com,0,1,1');
  expect(follow).toHaveBeenCalledExactlyOnceWith('https://example.com,0,1,1', continuation);
  expect(sent()).toEqual([]);
});

test('only the definition and the name of a new report hide their commas', () => {
  // The type, the place and the properties are joined by plain commas, because they are separate
  // fields. The definition and the name must each count as one field, so their commas are
  // replaced.
  wizards.getNameToSave(true, ['2,3,DSS', '310,10,10,490,250', '-1,0,1']);
  dialogs[0]?.answer('Sales, by region');
  expect(sent()).toEqual([
    ' NewComp 310,10,10,490,250,-1,0,1_XWSepWizard_2_#XWComa#_3_#XWComa#_DSS_XWSepWizard_Sales_#XWComa#_ by region',
  ]);
});

test('colours are sent without their sign, and none is no change', () => {
  OnChangeColor('#FF0000', '100_2;COLOR1');
  // The number -1 is not falsy, so it is sent as the text "-1". The empty text on the next call is
  // falsy and sends nothing.
  OnChangeColor(-1, 'Stage;BackColor');
  OnChangeColor('', 'Stage;BackColor');
  expect(sent()).toEqual(['100_2 COLOR1 FF0000', 'Stage BackColor -1']);
});
