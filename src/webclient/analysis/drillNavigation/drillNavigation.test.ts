/*
 * Drives the drill choices, the dimension dialog's answer and the way back against a small copy of
 * the page's form. Submitting is replaced by a recorder that turns each post into one line of
 * target, address and filled fields, which the tests compare. They also check that the form holds
 * the present analysis again afterwards, since later requests start from those same fields.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { setFieldValue } from '../../common/elements';
import { EASSoloNav } from '../../menus/drillChoices/fixedChoice';
import { GoNav } from './back';
import { EASNav } from './choices';
import { dcb_EASNav_eas } from './templates';

const VALUE = '11;0|1|4|2024-03-01|2024-03-31|-1_XWSDSS_[Region].[Key].[7]_XWSDSS__XWSDSS_';
/**
 * This repeats the 4, both dates and the [Region] member of VALUE; the 3 at its end matches the
 * EASCube set below.
 */
const FILTER = '_ARSF_4_ARSF_2024-03-01_ARSF_2024-03-31_ARSF_[Region].[Key].[7]_ARSF_3';

let posts: string[];
const fields = () => Object.fromEntries(new FormData(document.forms[0]));

beforeEach(() => {
  posts = [];
  // With all four modes off, a plain drill stays in this window, so a new window in a test comes
  // from the choice or the value itself.
  const modes = { bMultipleWindows: false, bDDSameTable: false, IsReport: false, bReportInStage: false };
  Object.assign(page, modes, { bLoading: 1, sLogginFrom: 'XYLAR', EASCube: 3, EASMD: VALUE, oEASJovrelTable: null });
  const names = ['EASMD', 'EASOption', 'EASNewValue', 'EASColors', 'sNameNav', 'sNameFav', 'FILTERS'];
  document.body.innerHTML = `
    <form id="ScenForm">${names.map((name) => `<input id="${name}" name="${name}">`).join('')}</form>
    <input id="EASMDBack" value="own">`;
  (document.getElementById('sNameFav') as HTMLInputElement).value = 'Saved';
  vi.spyOn(window, 'open').mockReturnValue(null);
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    // The number in a window's name varies, so mywindow12 is recorded as plain "window".
    const target = this.target.replace(/^mywindow\d+$/, 'window');
    // Empty fields are left out of the line: REP7 shows no sNameFav because a drill into a new
    // window blanks it before posting.
    const sent = Array.from(new FormData(this)).filter(([, value]) => value !== '');
    posts.push([target, this.getAttribute('action'), ...sent.map((field) => field.join('='))].join(' '));
  });
});
afterEach(() => vi.restoreAllMocks());

// The nested list turns into the text "7" and drills like the number 7. The suggestion must stay a
// number, because carryOut compares it strictly before making a text of it.
test.each<[choice: unknown, post: string]>([
  [7, `_self eas.php EASMD=DSSxDIM,7,${VALUE} EASOption=NavHistory EASColors=look sNameFav=Saved`],
  [[['7']], `_self eas.php EASMD=DSSxDIM,7,${VALUE} EASOption=NavHistory EASColors=look sNameFav=Saved`],
  ['D6', `_self eas.php EASMD=DSSxDIM,D6,${VALUE} EASOption=NavHistory EASColors=look sNameFav=Saved`],
  ['REP7', `window easmain.php EASMD=2,3,REPDSSxDIM,7,${VALUE} EASColors=look`],
  ['T7', `window cause_effect.php EASMD=2,3,DSSxDIM,T7,${VALUE} EASColors=look sNameFav=Saved`],
  ['BU~4', `window easmain.php EASMD=2,3,DSSxDIM,BU~4,${VALUE} EASColors=look sNameFav=Saved`],
  ['_MENULINK_2', `_blank menulink.php EASMD=2,3,DSSxDIM,_MENULINK_2,${VALUE} EASColors=look sNameFav=Saved`],
  ['PAP_9', `window vadize.php EASMD=3,9,${VALUE} EASColors=look sNameFav=Saved`],
  [999999999, `window suggest.php EASMD=2,3,DSSxDIM,999999999,${VALUE} EASColors=look sNameFav=Saved`],
])('the choice %j posts %s, and the form is the analysis again', (choice, post) => {
  Object.assign(page, { oEASJovrelTable: { aCoslIDs: [], _getDesignMD: () => 'look' } });
  EASNav(choice);
  expect(posts).toEqual([post]);
  expect(fields()).toMatchObject({ EASMD: 'own', EASOption: '', EASNewValue: '', EASColors: '', sNameFav: 'Saved' });
  // A comment choice runs inside withLook too, so the look must be gone from the form after it.
  EASNav('COM_PRT-1');
  expect(fields().EASColors).toBe('');
});

test('a value of several cubes opens a window, with the cube that it names; nothing does in the app', () => {
  // Split at each x, this gives C, 3, 5 and the rest; drill takes the third piece, so cube 5 is
  // posted although EASCube is 3.
  page.EASMD = `Cx3x5x${VALUE}`;
  EASNav(7);
  expect(posts.pop()).toBe(`window easmain.php EASMD=2,5,DSSxDIM,7,Cx3x5x${VALUE}`);
  // In the app the same value posts to this window, since drillFrom opens one only outside it.
  page.sLogginFrom = 'appDashboards';
  EASNav(7);
  expect(posts.pop()).toMatch(/^_self eas\.php/);
});

test('a template asks for its dimension, a report gets the filter of the value, and a fixed order asks nobody', () => {
  Object.assign(window, { EASNav });
  EASNav('A12');
  expect(String(vi.mocked(window.open).mock.lastCall?.[0])).toContain('sel_dimension.php?EASMD=11;0|1|4');
  // An empty dimension means that nothing was chosen, and then nothing may be posted.
  dcb_EASNav_eas('', ['A12']);
  expect(posts).toEqual([]);
  // The dimension brings its own comma, so A12 and ",5" join to A12,5.
  dcb_EASNav_eas(',5', ['A12']);
  expect(posts.pop()).toContain(`EASMD=DSSxDIM,A12,5,${VALUE}`);
  EASNav('ARS_31');
  expect(posts.pop()).toContain(`window openfav.php?key=31&bRep=1 EASMD=own sNameFav=Saved FILTERS=${FILTER}`);
  EASSoloNav(3, 5, VALUE);
  expect(posts.pop()).toContain('EASMD=DSSxDIM,5,');
  // EASNav returns at once while bLoading is 0. Each earlier post was popped, so an empty list
  // proves that this call added none.
  page.bLoading = 0;
  EASNav(7);
  expect(posts).toEqual([]);
});

test('the way back takes the look of the table along, where the path knows it', () => {
  setFieldValue('EASColors', 'now');
  setFieldValue('sNameNav', 'Own');
  // The first option has a third part, "then", which replaces the look; the second has none, so
  // "now" is sent.
  GoNav('earlier', 'RowNav_XWOption_2_XWOption_then', 'Tea');
  GoNav('earlier', 'RowNav_XWOption_2', 'Tea');
  expect(posts).toEqual([
    '_self eas.php EASMD=earlier EASOption=RowNav EASNewValue=2 EASColors=then sNameNav=Tea sNameFav=Saved',
    '_self eas.php EASMD=earlier EASOption=RowNav EASNewValue=2 EASColors=now sNameNav=Tea sNameFav=Saved',
  ]);
  expect(fields()).toMatchObject({ EASMD: 'own', EASOption: '', EASNewValue: '', EASColors: 'now', sNameNav: 'Own' });
});
