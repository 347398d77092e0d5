/*
 * Tests the stored files against the browser's real storage: addresses, downloads, groups of files
 * and notes. Content is served from blob addresses or by a mocked `fetch`. A fresh `BrowserFiles`
 * that has been opened shows what was really stored, not just what the first one remembers.
 */
import { expect, test, vi } from 'vitest';
import { BrowserFiles } from './files';

const files = new BrowserFiles();
const folder = `${files.dataFolder}tests/`;
const SCRIPT = '<script></script>';
const served = (content: string, type: string) => URL.createObjectURL(new Blob([content], { type }));

test('files are kept from one start to the next', async () => {
  await files.writeText(`${folder}a file.txt`, 'café');
  await files.writeText(`${folder}below/other.txt`, '');
  const later = new BrowserFiles();
  await later.open();
  // The query is ignored and "%20" is read as a blank, so this is the same file.
  expect(later.exists(`${folder}a%20file.txt?v=1`)).toBe(true);
  expect(await later.readText(`${folder}a file.txt`)).toBe('café');
  // What lies in a folder below is not listed.
  expect(await later.list(folder)).toEqual(['a file.txt']);
  await later.remove(`${folder}a file.txt`);
  expect(later.exists(`${folder}a file.txt`)).toBe(false);
  await expect(later.remove(`${folder}a file.txt`)).rejects.toMatchObject({ code: 'NOT_FOUND_ERR' });
});

test('nothing is written outside the data folder', async () => {
  // Resolving the address takes the first three out of the folder. In the last two the separators
  // are escaped, so they are caught after unescaping.
  for (const name of ['../../x.js', '..\\..\\x.js', '%2e%2e/%2e%2e/x.js', '..%2f..%2fx.js', '..%5c..%5cx.js'])
    await expect(files.writeText(folder + name, ''), name).rejects.toMatchObject({ code: 'SECURITY_ERR' });
});

test('a download replaces a file only by what was asked for', async () => {
  const script = `${folder}script.js`;
  await files.download(served('old', 'text/javascript'), script);
  const page = served('<p>Not found', 'text/html');
  await expect(files.download(page, script)).rejects.toMatchObject({ code: 'NOT_FOUND_ERR', source: page });
  // Status 204 counts as success for `fetch`, but brings no file.
  vi.spyOn(window, 'fetch').mockResolvedValueOnce(new Response(null, { status: 204 }));
  await expect(files.download('http://server/data', script)).rejects.toMatchObject({ code: 'UNKNOWN' });
  expect(await files.readText(script)).toBe('old');

  const dashboard = `${folder}dashboard.html`;
  await files.download(served(`${SCRIPT}March`, 'text/html'), dashboard);
  // None of these may replace a dashboard that has a script. The fourth is a document but has no
  // script, and the last one breaks off inside its second script.
  const errors = [
    '',
    'Database is not available',
    '<b>Fatal error</b>: No memory',
    '<html><body>No',
    `${SCRIPT}<script>`,
  ];
  for (const text of errors)
    await expect(files.download(served(text, 'text/html'), dashboard), text).rejects.toMatchObject({ code: 'UNKNOWN' });
  expect(await files.readText(dashboard)).toContain('March');
  // Nothing is stored under this name yet, so a page without a script will do.
  await files.download(served('<html><body>Help', 'text/html'), `${folder}help.html`);
  await files.download(served('<h1>Costs</h1>', 'text/html'), `${folder}costs.html`);
  // An empty answer is a fault for pages, not for other files.
  await files.download(served('', 'text/plain'), `${folder}list.txt`);
  expect(await files.readText(`${folder}list.txt`)).toBe('');
});

test('files that only fit together take their places at once, with their notes; what the server lacks goes', async () => {
  const pair = ['page', 'data'].map((name) => `${folder}${name}.html`);
  const fetched = vi.spyOn(window, 'fetch');
  // The requests go out in the order of `pair`, so the first answer is for the page and the second
  // for the data.
  const fetchPair = (...answers: Response[]) => {
    for (const answer of answers) fetched.mockResolvedValueOnce(answer);
    return files.fetchTogether(new Map(pair.map((target) => [target, 'http://server/any.html'])));
  };
  // Reads through a new instance: the two texts without their script, then the note. A missing
  // file gives undefined.
  const onDevice = async () => {
    const later = new BrowserFiles();
    await later.open();
    const texts = await Promise.all(pair.map((file) => later.readText(file).catch(() => undefined)));
    return [...texts.map((text) => text?.replace(SCRIPT, '')), later.notes.get('month')];
  };
  const answer = (text: string) => new Response(SCRIPT + text);
  const month = (name: string) => new Map([['month', name]]);
  await (await fetchPair(answer('March'), answer('3'))).keep(month('March'));
  // `keep` is not called here, so March stays as it was.
  const { failures } = await fetchPair(new Response('', { status: 500 }), new Response(''));
  expect([...failures.values()].map(String)).toEqual(['Error: Status 500', 'Error: No page was sent']);
  // The check looks for "form", which the page that comes lacks, so it counts as a failure
  // although it loaded well.
  const other = await files.fetchTogether(
    new Map([['a.html', served(`${SCRIPT}Sign in`, 'text/html')]]),
    new Map([['a.html', (text: string) => text.includes('form')]]),
  );
  expect(other.failures.size).toBe(1);
  // A 404 is no failure: it marks the file for removal, which happens together with the rest in
  // `keep`.
  const february = await fetchPair(answer('February'), new Response('', { status: 404 }));
  expect(await onDevice()).toEqual(['March', '3', 'March']);
  await february.keep(month('February'));
  expect(await onDevice()).toEqual(['February', undefined, 'February']);
  // An undefined text removes the note, and the slash at the end of `folder` removes all files
  // below it.
  await files.writeNotes(new Map([['month', undefined]]), [folder]);
  expect(await onDevice()).toEqual([undefined, undefined, undefined]);
  vi.restoreAllMocks();
});

test('a slow download does not replace what has been asked for since', async () => {
  let answer: (response: Response) => void = () => {};
  // Holds the first request open; the second download goes to the real `fetch` and finishes before
  // it.
  vi.spyOn(window, 'fetch').mockReturnValueOnce(new Promise((answered) => (answer = answered)));
  const slow = files.download('http://server/data', `${folder}data.html`);
  await files.download(served(`${SCRIPT}new`, 'text/html'), `${folder}data.html`);
  answer(new Response(`${SCRIPT}old`));
  // The overtaken download resolves as usual, it just writes nothing.
  await slow;
  expect(await files.readText(`${folder}data.html`)).toBe(`${SCRIPT}new`);
  vi.restoreAllMocks();
});
