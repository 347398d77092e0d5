/*
 * Runs the drill choices on a made-up page and compares the requests that come out. Before each
 * test, page gets a clicked value, the form gets empty fields, and window.open and the form's
 * submit are replaced, so that posts are collected as text and nothing leaves the page. A test
 * then calls EASNav, ProcessFavs or SetCommentModalValues and reads posts, opened() or the
 * dialogs. As posts into one frame wait for each other, tests that send several drop the frame in
 * between, except where the waiting itself is tested.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { cJovrelTable } from '../../table/model/table';
import { ProcessFavs } from '../mainMenu/savedAnalyses';
import { EASNav } from './choices';
import { SetCommentModalValues } from './comments';

/**
 * The expectations below take parts of this apart: 11 is the indicator in "3|11", and the 4, both
 * dates and [Region].[Key].[7] return in the filter for reports.
 */
const VALUE = '11;0|1|4|2024-03-01|2024-03-01|-1|1|0_1||-1_XWSDSS_[Region].[Key].[7]_XWSDSS__XWSDSS_';
/**
 * What stands before _XWF_ names the cell; a comment's id puts the comment's key in place of the
 * date behind it.
 */
const CELL = '1_xws_7_XWC_11_xws_3_XWF_2024-03-01';

let posts: string[];
/** The next post waits for the reply to the one before in the same frame. */
const forgetFrame = () => document.querySelector('iframe')?.remove();
const opened = () => String(vi.mocked(window.open).mock.lastCall?.[0]);

beforeEach(() => {
  posts = [];
  const fields = ['EASMD', 'EASColors', 'EASTD', 'EASOption', 'EASNewValue', 'TD1Option', 'TD1Value', 'key', 'FILTERS'];
  // The width on TbCommXCELLP2 is what a comment on that value cell must send along as
  // sStyWidth=120px.
  document.body.innerHTML = `<input id="ckid" value="5"><div id="TbCommXCELLP2" StyWidth="120px"></div>
    <form id="ScenForm">${fields.map((id) => `<input id="${id}" name="${id}">`).join('')}</form>`;
  // CELL1 is no table, so EASColors stays empty and is missing from the expected posts unless a
  // test sets another component.
  Object.assign(page, { jsDir: '/', nAuxStage: 12, EASCube: 3, EASMD: VALUE, EASComp: 'CELL1', IdTD: 'TD1' });
  Object.assign(page, { IdCell: CELL, sUserName: 'Ana', sFechaActual: '2024-04-02', openDialogs: {} });
  vi.spyOn(window, 'open').mockReturnValue(null);
  // A plain function, since this must be the form that is being submitted.
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    // The fields are read at the moment of submitting, so a value that is cleared right afterwards
    // still shows in the post. Empty ones are left out to keep the expectations short.
    const filled = Array.from(new FormData(this)).filter(([, value]) => value !== '');
    posts.push([this.getAttribute('action'), ...filled.map((field) => field.join('='))].join(' '));
  });
});
afterEach(() => vi.restoreAllMocks());

// The last two rows differ only in type: the number opens the suggestions, the same digits as a
// text count as a dimension. PAP_8 is the one row whose EASMD lacks the leading "2,", because its
// page gets cube, report and value.
test.each<[choice: string | number, post: string]>([
  [5, `/easmain2.php EASMD=2,3,DSSxDIM,5,${VALUE}`],
  ['D6', `/easmain2.php EASMD=2,3,DSSxDIM,D6,${VALUE}`],
  ['REP5', `/easmain2.php EASMD=2,3,REPDSSxDIM,5,${VALUE}`],
  ['T7', `/cause_effect.php EASMD=2,3,DSSxDIM,T7,${VALUE}`],
  ['PAP_8', `/vadize.php EASMD=3,8,${VALUE}`],
  ['_MENULINK_4', `/menulink.php EASMD=2,3,DSSxDIM,_MENULINK_4,${VALUE}`],
  [999999999, `/suggest.php EASMD=2,3,DSSxDIM,999999999,${VALUE}`],
  ['999999999', `/easmain2.php EASMD=2,3,DSSxDIM,999999999,${VALUE}`],
])('the choice %s opens the page for it with the clicked value', (choice, post) => {
  EASNav(choice);
  expect(posts).toEqual([post]);
});

// The look must be in the post but gone from the form afterwards, or it would go along with a
// later post.
test('an analysis looks like the table and the chart that it comes from', () => {
  page.oEASJovrelTable = { TD101: new cJovrelTable() };
  page.EASComp = 'TD101_CompSep_line';
  EASNav(5);
  expect(posts[0]).toMatch(/ EASColors=\S.*_XWDesMD_.*_ChartMD_line$/);
  expect(document.querySelector<HTMLInputElement>('#EASColors')?.value).toBe('');
});

test('reports get the period and the filter of the value', () => {
  EASNav('ARS_8');
  const filter = '_ARSF_4_ARSF_2024-03-01_ARSF_2024-03-01_ARSF_[Region].[Key].[7]_ARSF_3';
  expect(posts[0]).toContain(`key=8 FILTERS=${filter}`);
});

// TD9 is clicked by now, yet the second post must name TD1 from its place. The first has no table
// and goes to the page for value cells. The empty text sends nothing, hence two posts for three
// calls.
test('a comment goes to the value that was clicked, also when another one was since', () => {
  const place = ['COM_ADD', `${CELL}_XWCOMM_Ana_XWCOMM_2024-04-02_XWCOMM_1`, CELL, 'TD1'] as const;
  page.IdTD = 'TD9';
  SetCommentModalValues('Too low', ['COM_EDT4', 'XCELLP2_XWF_4', 'XCELLP2_VId']);
  forgetFrame();
  SetCommentModalValues('Well done', place);
  SetCommentModalValues('', place);
  expect(posts).toEqual([
    '../../eas_comm.php?bHaveTbComms=1&sStyWidth=120px EASOption=EditComm EASNewValue=XCELLP2_XWF_4_XWSep_Too low',
    `../../eassolo.php EASTD=TD1 TD1Option=AddComm TD1Value=${place[1]}_XWSep_Well done`,
  ]);
});

// The frame is deliberately kept here, so the first post still counts as under way when the second
// dialog opens.
test('a second comment has its own number and starts empty while the server has not answered the first', () => {
  const dialogs = watchDialogs();
  page.aCPComms = { TD1: 4 };
  const sent = ['Too low', 'Ask Eva'].map((text) => {
    // Asking for a comment replaces page.IdCell with the new comment's id, so the click has to be
    // repeated.
    Object.assign(page, { IdCell: CELL, aDesc_Comms: {} });
    EASNav('COM_ADD');
    const offered = dialogs.at(-1)?.given[1];
    dialogs.at(-1)?.answer(text);
    return [offered, page.tableEASNewValue.split('2024-04-02_XWCOMM_')[1]];
  });
  expect(sent).toEqual([
    ['', '4_XWSep_Too low'],
    ['', '5_XWSep_Ask Eva'],
  ]);
});

// Each question must show the name from its own source: the comment's text without its style, or
// the menu label one place behind its key, as the first label is the title.
test('nothing is deleted unasked, and the question names it', () => {
  page.aDesc_Comms = { '4_XWCOMM_Ana': 'color:red_XWStyle_Too low' };
  Object.assign(page, {
    aKeysFAVS: [[], ['FAV_DEL_6', 'FAV_DEL_7']],
    aNamsFAVS: ['', [], ['Delete', 'Tea', 'A &lt; B']],
  });
  const cell = CELL.replace(/_XWF_.*/, '');
  Object.assign(page, { ev_id_Table: 'TableTD1', aKeysBPM: { TD1: { [cell]: [0, 0, [`BPM_DEL_${cell}_3`]] } } });
  Object.assign(page, { aNamsBPM: { TD1: { [cell]: ['', '', '', ['Delete', 'Call them']] } } });
  const choices = [
    () => EASNav('COM_DEL4_XWCOMM_Ana'),
    () => ProcessFavs('FAV_DEL_7'),
    () => EASNav(`BPM_DEL_${cell}_3`),
  ];
  // No post may exist before the warning button is clicked. Dialog and frame are then removed, so
  // that the next choice can't find those of the last one.
  const questions = choices.map((choose) => {
    choose();
    const question = document.querySelector('dialog');
    const text = question?.querySelector('p')?.textContent;
    expect(posts).toEqual([]);
    question?.querySelector<HTMLElement>('.ui-warning')?.click();
    question?.remove();
    forgetFrame();
    return [text, posts.pop()?.split(' EASMD', 1)[0]];
  });
  expect(questions).toEqual([
    ['Delete Too low ?', `../../eassolo.php`],
    ['Delete A < B ?', '/del_ana_fav.php?bRefESC=1&key=7'],
    ['Delete Call them ?', '/bpm/bpmMain.php?a=7&p=3'],
  ]);
  // The old date behind _XWF_ has given way to the key of the deleted comment.
  expect(page.IdCell, 'the place of the comment').toBe(`${cell}_XWF_4_XWCOMM_Ana`);
});

// The cell's id contains underscores itself and must come back whole from the choice. For -1 the
// same clicked value is still on the page, but none of it may reach the address.
test('a task knows the value that it is about, one of the repository knows none', () => {
  EASNav('BPM_NEW_1_xws_7_XWC_11_xws_3');
  const query = Object.fromEntries(new URL(opened(), location.href).searchParams);
  expect(query).toMatchObject({ i: '1_xws_7_XWC_11_xws_3', c: 'TD1', e: '12', fi: '2024-03-01', m: '3|11' });
  EASNav('BPM_NEW_-1');
  expect(opened()).toContain('?a=0&p=0&i=&e=-1&c=&fi=9999-99-99&ff=9999-99-99&m=&_child=:child:');
});
