import { afterEach, expect, test, vi } from 'vitest';
import { web } from './web';

afterEach(() => vi.restoreAllMocks());

const ask = (options?: { timeoutMs?: number; signal?: AbortSignal }) => web.callback('/check.php', 'answer', options);

test('a callback reply is read as data', async () => {
  const fetched = vi.spyOn(window, 'fetch');
  for (const reply of ['answer({"a":")"});', '/**/ typeof answer === "function" && answer({"a":")"})']) {
    fetched.mockResolvedValueOnce(new Response(reply));
    expect(await ask()).toEqual({ a: ')' });
  }
  const literal = String.raw`answer({a: 'it\'s "b:1", \x41\u00f1o\/', 2 : [-1.5, true, null,], "c": "\'\\",});`;
  fetched.mockResolvedValueOnce(new Response(literal));
  expect(await ask()).toEqual({ a: 'it\'s "b:1", Año/', 2: [-1.5, true, null], c: "'\\" });
  fetched.mockResolvedValueOnce(new Response('answer();'));
  expect(await ask()).toBeNull();
  for (const reply of ['<p>Signed out', 'other({"a":1});', 'answer(document.title="run")', "answer({a: f('b')})"]) {
    fetched.mockResolvedValueOnce(new Response(reply));
    await expect(ask(), reply).rejects.toMatchObject({ reason: 'parsererror' });
  }
});

test('a callback request says why it failed', async () => {
  const fetched = vi.spyOn(window, 'fetch');
  const answers = [
    [new Response('', { status: 403 }), { reason: 'error', answer: { status: 403 } }],
    [new Response('answer({"a":'), { reason: 'parsererror', answer: { status: 200, text: 'answer({"a":' } }],
  ] as const;
  for (const [answer, failure] of answers) {
    fetched.mockResolvedValueOnce(answer);
    await expect(ask()).rejects.toMatchObject(failure);
  }

  fetched.mockImplementation((_, options) => {
    const { signal } = options ?? {};
    return new Promise((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason)));
  });
  await expect(ask({ timeoutMs: 1 })).rejects.toMatchObject({ reason: 'timeout' });
  const abort = new AbortController();
  const asked = ask({ signal: abort.signal });
  abort.abort();
  await expect(asked).rejects.toMatchObject({ reason: 'aborted' });
});

test('a message is known by the server whose page sent it', async () => {
  const frame = document.createElement('iframe');
  frame.src = '/web/https/bi.example:8443/page.php';
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve));
  document.body.append(frame);
  await loaded;
  const from = (origin: string) => new MessageEvent('message', { origin, source: frame.contentWindow });
  expect(web.senderOf(from(location.origin))).toBe('https://bi.example:8443');
  expect(web.senderOf(from('https://other.example'))).toBe('https://other.example');
  frame.remove();
});
