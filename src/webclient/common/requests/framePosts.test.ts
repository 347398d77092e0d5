import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, publish } from '../../../page';
import { canFetch } from './fetchedAnswers';
import { type PostTerms, postIntoFrame, withdrawPosts } from './framePosts';
import { hiddenFrame } from './hiddenFrames';
import { LONG_SILENCE, LONGEST_SILENCE } from './patience';

const { href } = location;
const news: string[] = [];
const UNAVAILABLE = page.ML[785];
const SIGNED_OUT = page.ML[467];
const SCRIPT = '<script></script>';

beforeEach(() => {
  document.body.innerHTML = '<form id="ScenForm"><input name="period" value="0"></form>';
});
afterEach(() => {
  history.replaceState(null, '', href);
  news.length = 0;
  Reflect.deleteProperty(window, 'told');
  vi.restoreAllMocks();
  vi.useRealTimers();
});

function post(period: string, subject?: string, frameName = 'updates'): void {
  const form = document.forms[0] as HTMLFormElement;
  (form.elements[0] as HTMLInputElement).value = period;
  const note = (what: string) => () => void news.push(`${period} ${what}`);
  const terms: PostTerms = {
    expects: 'anything',
    subject,
    sent: note('sent'),
    answered: (frame) => note(`answered ${frame?.contentDocument?.body.textContent ?? 'without a page'}`)(),
    failed: (message) => note(message)(),
    replaced: note('replaced'),
  };
  postIntoFrame(form, frameName, `answers/${period}.php`, terms);
}

type Reply = () => Response | Promise<Response>;

/** The page is the server's, so its scripts read what the server answers. */
function serve(replies: Record<string, Reply>): void {
  history.replaceState(null, '', '/stage.php');
  vi.spyOn(window, 'fetch').mockImplementation(async (address, init) => {
    const { pathname } = new URL(String(address));
    const period = new URLSearchParams(String(init?.body)).get('period') ?? '';
    const answer = replies[period]?.();
    const gone = new Promise<never>((_, reject) => init?.signal?.addEventListener('abort', reject));
    const response = await Promise.race([answer ?? gone, gone]);
    const ledOnTo = response.headers.get('Content-Location') ?? pathname;
    Object.defineProperty(response, 'url', { value: new URL(ledOnTo, location.href).href });
    return response;
  });
}

const html = (text: string, status = 200) =>
  new Response(text, { status, headers: { 'Content-Type': 'text/html; charset=utf-8' } });

test('an answer works in its frame as if it had loaded there, each in a window of its own', async () => {
  hiddenFrame('updates');
  const script =
    'const once = 1; document.write("wr", "itten"); parent.told = [location.pathname, document.links[0].pathname]';
  const reply = () => html(`<!DOCTYPE html><title>A</title><a href="next.php"></a><script>${script}</script>`);
  serve({ 1: reply, 2: reply });
  post('1');
  post('2');
  await expect
    .poll(() => news)
    .toEqual(['1 sent', '1 answered', '2 sent', '2 answered'].map((text) => expect.stringContaining(text)));
  expect(hiddenFrame('updates').contentDocument?.body.textContent).toContain('written');
  expect(Reflect.get(window, 'told')).toEqual(['/answers/2.php', '/answers/next.php']);
});

test('of posts about the same thing only the last goes on waiting, and the others keep their order', async () => {
  hiddenFrame('updates');
  hiddenFrame('others');
  const reply = () => html('.');
  serve({ 1: reply, 2: reply, 3: reply, 4: reply, 5: reply });
  post('1', 'period');
  post('2', 'period');
  post('3', 'filter');
  post('4', 'period');
  post('5', 'period', 'others');
  expect(news).toEqual(['1 sent', '2 replaced', '5 sent']);
  await expect
    .poll(() => news.filter((text) => /[1-4] (?:sent|answered)/.test(text)))
    .toEqual(['1 sent', '1 answered .', '3 sent', '3 answered .', '4 sent', '4 answered .']);
});

const brokenOff = () =>
  new Response(new ReadableStream({ pull: (stream) => stream.error(new TypeError('network error')) }), {
    headers: { 'Content-Type': 'text/html' },
  });

test.each([
  ['an error page', () => html('Out of memory', 500), UNAVAILABLE],
  ['the page to sign in', () => html('<input type="password">'), SIGNED_OUT],
  ['the main page', () => new Response(SCRIPT, { headers: { 'Content-Location': '/main.php' } }), SIGNED_OUT],
  ['half an answer', brokenOff, UNAVAILABLE],
  ['an answer whose script ends half-way', () => html('<script>parent.told = 1; parent.hideP'), UNAVAILABLE],
  [
    'the error that ended a program',
    () => html('<br />\n<b>Fatal error</b>:  Out of memory in <b>/srv/a.php</b> on line <b>12</b><br />\n'),
    UNAVAILABLE,
  ],
  ['no connection', () => Promise.reject(new TypeError('Failed to fetch')), UNAVAILABLE],
  ['nothing to show', () => new Response(null, { status: 204 }), 'answered without a page'],
])('%s ends the waiting for what comes next', async (_, reply: Reply, result) => {
  hiddenFrame('updates');
  serve({ 1: reply, 2: () => html('.') });
  post('1');
  post('2');
  await expect.poll(() => news).toEqual(['1 sent', `1 ${result}`, '2 sent', '2 answered .']);
});

const PASSWORD = '<input type="password">';
const SIGN_IN = `<html><body><form>E-mail <input type="email"></form>${SCRIPT}</body></html>`;

/** Its field, and what it sends, have the name of a value of the page around. */
const SIGN_IN_AGAIN = `<form><input name="username"></form>
  <script>const sent = {}; if (top) sent.username = document.forms[0].username.value</script>`;

/** A library in its script has functions with the names of some of the pages around. */
const SIGN_IN_FRAMED = `<form><input name="email"></form>
  <script>if (top !== self && top.changeValue) top.location = self.location; const copy = [].clone?.()</script>`;

const LATER = 'setTimeout(() => asked.changeValue(), 9000)';

test.each([
  ['change', '<input><script>var objUpd = parent</script>', 'answered'],
  ['change', '<html><body onload="parent.changeValue()">Done</body></html>', 'answered'],
  ['change', '12 ms<script>parent.bLoading = 1</script>', 'answered'],
  ['change', '12 ms<script>const asked = window.parent; asked["bLoading"] = 1</script>', 'answered'],
  ['change', '12 ms<script>parent.shown.names["A"] = "Sales"</script>', 'answered'],
  ['change', `<p>Done</p><input type="password"><script>const asked = parent; ${LATER}</script>`, 'answered'],
  ['change', '<script>parent.document.title = "Sales"</script>', 'answered'],
  ['change', 'Done<script>parent.document.getElementById("waitDiv").hidden = true</script>', 'answered'],
  ['change', '<script src="data:text/javascript,"></script>', 'answered'],
  ['change', 'Your session has ended<script>const leave = () => top.history.go(-1)</script>', 'Your session has ended'],
  ['change', `Back at noon${SCRIPT}`, 'Back at noon'],
  ['change', SCRIPT, UNAVAILABLE],
  ['change', SIGN_IN, SIGNED_OUT],
  ['change', SIGN_IN_AGAIN, SIGNED_OUT],
  ['change', SIGN_IN_FRAMED, SIGNED_OUT],
  ['change', '', UNAVAILABLE],
  ['data', SCRIPT, 'answered'],
  ['data', ' \n', UNAVAILABLE],
  ['data', '<html><body>Database is not available</body></html>', 'Database is not available'],
  ['data', SIGN_IN, SIGNED_OUT],
  ['confirmation', '', 'answered'],
  ['confirmation', `<form id="ScenForm"><input></form>${SCRIPT}`, 'answered'],
  ['confirmation', '<html><body>Saved<p style="display:none"><input></p></body></html>', 'answered'],
  ['confirmation', 'OK', 'answered'],
  ['confirmation', page.ML[144], 'answered'],
  ['confirmation', '{"ok":true,"key":7}', 'answered'],
  ['confirmation', '{"ok":false,"error":"The disk is full"}', 'The disk is full'],
  ['confirmation', `<h1>Back at\nnoon</h1>${SCRIPT}`, 'Back at noon'],
  ['confirmation', 'Database is not available', 'Database is not available'],
  ['confirmation', SIGN_IN, SIGNED_OUT],
  ['anything', 'Database is not available', 'answered'],
  ['page', SIGN_IN, 'answered'],
  ['page', `<form>${PASSWORD}</form>${SCRIPT}`, SIGNED_OUT],
  ['page', `<form>Old ${PASSWORD} New ${PASSWORD}</form>${SCRIPT}`, 'answered'],
  ['page', 'Database is not available', 'Database is not available'],
] as const)('where %s is expected, a successful answer with "%s" is: %s', async (expects, text, result) => {
  publish({ changeValue: () => {}, clone: () => {}, go: () => {}, shown: { names: {} }, username: '' });
  document.body.insertAdjacentHTML('beforeend', '<div id="waitDiv"></div>');
  hiddenFrame('updates');
  serve({ 0: () => html(text) });
  postIntoFrame(document.forms[0] as HTMLFormElement, 'updates', 'answers/0.php', {
    expects,
    answered: () => news.push('answered'),
    failed: (message) => news.push(message),
  });
  await expect.poll(() => news).toEqual([result]);
});

test('a dashboard that is made again as the answer has a moment to copy what it has', async () => {
  document.body.insertAdjacentHTML('beforeend', '<div id="waitDiv"></div>');
  hiddenFrame('updates');
  const copy = 'parent.document.getElementById("waitDiv").hidden = true';
  serve({ 0: () => html(`<script>stateOfData = () => "there"; setTimeout(() => { ${copy} }, 200)</script>`) });
  const answered = () => news.push(String(document.getElementById('waitDiv')?.hidden));
  postIntoFrame(document.forms[0] as HTMLFormElement, 'updates', 'answers/0.php', { expects: 'change', answered });
  await expect.poll(() => news).toEqual(['true']);
});

test('while the server is silent, who only asks for figures makes way for later choices, and who stores does not', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  hiddenFrame('updates');
  const asked: string[] = [];
  serve({});
  const ask = (name: string, subject: string, isFigure = true) => {
    const again = () => ask(name, subject);
    const terms = {
      expects: 'anything' as const,
      subject,
      sent: () => asked.push(name),
      failed: () => {},
      ...(isFigure && { again }),
    };
    postIntoFrame(document.forms[0] as HTMLFormElement, 'updates', 'answers/0.php', terms);
  };
  ask('February', 'month');
  await vi.advanceTimersByTimeAsync(LONG_SILENCE * 3);
  expect(asked, 'nobody wants anything else').toEqual(['February']);
  ask('Madrid', 'region');
  expect(asked, 'February follows').toEqual(['February', 'Madrid']);
  await vi.advanceTimersByTimeAsync(LONG_SILENCE * 3);
  expect(asked, 'what made way holds up nothing').toEqual(['February', 'Madrid']);
  ask('January', 'month');
  ask('values', 'typed', false);
  await vi.advanceTimersByTimeAsync(LONG_SILENCE);
  ask('December', 'month');
  await vi.advanceTimersByTimeAsync(LONG_SILENCE * 3);
  expect(asked).toEqual(['February', 'Madrid', 'January', 'values']);
  await vi.advanceTimersByTimeAsync(2 * LONGEST_SILENCE);
  expect(asked.slice(4)).toEqual(['December', 'Madrid']);
  withdrawPosts('updates');
});

test('what is sent instead of a post that has failed is answered', async () => {
  hiddenFrame('updates');
  serve({ 0: () => html('Out of memory', 500), 1: () => html('.') });
  const sendAnother = () => {
    withdrawPosts('updates');
    post('1');
  };
  postIntoFrame(document.forms[0] as HTMLFormElement, 'updates', 'answers/0.php', {
    expects: 'anything',
    failed: sendAnother,
  });
  await expect.poll(() => news).toEqual(['1 sent', '1 answered .']);
});

test('a file is offered under the name that the server gives it', async () => {
  hiddenFrame('updates');
  const offered = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue();
  const headers = { 'Content-Disposition': `attachment; filename="x"; filename*=UTF-8''A%C3%B1o%202024.xls` };
  serve({ 1: () => new Response('1;2', { headers }) });
  post('1');
  await expect.poll(() => news).toEqual(['1 sent', '1 answered without a page']);
  expect((offered.mock.contexts[0] as HTMLAnchorElement).download).toBe('Año 2024.xls');
});

test.each(['/stage.php', href])('a slow server is waited for, a silent one not for ever, on %s', async (address) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockReturnValue(); // a page that the device keeps sends forms
  hiddenFrame('updates');
  serve({});
  history.replaceState(null, '', address);
  post('1');
  await vi.advanceTimersByTimeAsync(LONGEST_SILENCE - 1);
  expect(news).toEqual(['1 sent']);
  await vi.advanceTimersByTimeAsync(1);
  expect(news).toEqual(['1 sent', `1 ${UNAVAILABLE}`]);
});

test('in the phone app a page that the phone keeps loads by itself, with the scripts beside it', () => {
  page.sLogginFrom = 'appDashboards';
  const form = document.forms[0] as HTMLFormElement;
  form.method = 'post';
  const addresses = ['../../saveTC.php?ckid=1', 'appcache_12_7.html?v=1'];
  expect(addresses.map((address) => canFetch(form, address))).toEqual([true, false]);
  page.sLogginFrom = 'XYLAR';
});
