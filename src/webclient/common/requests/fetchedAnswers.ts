/**
 * Fetches an answer, and lets a frame have it as if it had loaded there. So it is known whether the answer came whole,
 * broke off or is a file; a frame that loads can't tell. Until a page has come whole, the frame keeps the one it shows.
 */
import { hasScript, isCutOff, isDocument } from '../../../surroundings/pageText';
import { SLICE } from '../doInSlices';
import { logFailure } from '../log';
import { escapeMarkup } from '../markup';
import { isInApp } from '../pageContext';
import { pagesAround } from '../windows/otherPages';
import { fromThisPage } from './addresses';
import { type Answer, answerIn, type Demands } from './answerInFrame';
import { reasonIn } from './confirmation';
import { offerDownload } from './download';
import {
  type Expected,
  isForPeople,
  isMainPage,
  isWhole,
  kindOfNothing,
  kindOfText,
  parsePage,
  waitSign,
  wordsOf,
} from './kindOfAnswer';
import type { Patience } from './patience';

/** Pages that the phone keeps may be of another origin than the server, and the forms of old pages have codes of their own. */
export function canFetch(form: HTMLFormElement, address: string): boolean {
  const isReadable = location.pathname.endsWith('.php') || (isInApp() && isServersPage(address));
  return isReadable && form.method === 'post' && document.characterSet === 'UTF-8';
}

/** What the phone keeps has to load by itself: written into a blank frame, it would find none of the phone's scripts. */
function isServersPage(address: string): boolean {
  const isOfThisOrigin = fromThisPage(address).startsWith(`${location.origin}/`);
  return /^https?:$/.test(location.protocol) && isOfThisOrigin && /\.php\b/.test(address);
}

/** What may be answered with a file to save. */
const FILES: readonly Expected[] = ['change', 'document', 'anything'];

export async function fetchInto(
  frame: HTMLIFrameElement,
  form: HTMLFormElement,
  address: string,
  patience: Patience,
  demands: Demands,
): Promise<Answer> {
  try {
    const response = await fetch(fromThisPage(address), {
      method: 'POST',
      body: bodyOf(form),
      headers: { Accept: 'text/html, */*;q=0.8' },
      mode: 'same-origin', // an answer from elsewhere could not be shown under its address
      signal: patience.signal,
    });
    const body = await readBody(response, patience);
    patience.becomeCalm();
    if (!response.ok) return { kind: 'error' };
    if (body.size === 0) return { kind: kindOfNothing(demands.expects) };
    if (isFile(response)) {
      offerDownload(fileName(response), body);
      return { kind: FILES.includes(demands.expects) ? 'answer' : 'words' };
    }
    if (isLedAway(frame, address, response.url, demands)) return { kind: 'signIn' };
    return await show(frame, response, body, patience, demands);
  } catch (error) {
    logFailure('fetchInto', error);
    return { kind: 'nothing' };
  }
}

/**
 * To the main page, as nobody is signed in any more. It would start the whole client where nobody sees it, or once more
 * inside itself.
 */
function isLedAway(frame: HTMLIFrameElement, asked: string, address: string, { expects }: Demands): boolean {
  if (!isMainPage(address) || isMainPage(fromThisPage(asked))) return false;
  const { pathname } = new URL(address);
  const around = frame.contentWindow ? pagesAround(frame.contentWindow) : [];
  return !isForPeople(expects) || around.some(({ location }) => location.pathname === pathname);
}

/** As forms send it, which write every end of a line in the same way. */
function bodyOf(form: HTMLFormElement): URLSearchParams {
  const body = new URLSearchParams();
  for (const [name, value] of new FormData(form)) body.append(name, String(value).replace(/\r\n?|\n/g, '\r\n'));
  return body;
}

/** Fails when the answer breaks off. */
async function readBody(response: Response, patience: Patience): Promise<Blob> {
  const type = response.headers.get('Content-Type') ?? '';
  const reader = response.body?.getReader();
  const pieces: Uint8Array<ArrayBuffer>[] = [];
  for (let piece = await reader?.read(); piece?.value; piece = await reader?.read()) {
    pieces.push(piece.value);
    patience.renew();
  }
  return new Blob(pieces, { type });
}

/** What browsers save, and don't show. */
function isFile({ headers }: Response): boolean {
  const type = headers.get('Content-Type') ?? 'text/html';
  const isShown = /^(?:text\/(?!csv)|image\/|application\/(?:pdf|json|(?:.*\+)?xml)\b)/i.test(type);
  return /^\s*attachment/i.test(headers.get('Content-Disposition') ?? '') || !isShown;
}

/** The name that the server gives, or else the last part of the address. */
function fileName({ headers, url }: Response): string {
  const given = headers.get('Content-Disposition') ?? '';
  const [, encoded] = /filename\*\s*=\s*UTF-8''([^;]+)/i.exec(given) ?? [];
  if (encoded) return decodeURIComponent(encoded.trim());
  const [, quoted, plain] = /filename\s*=\s*(?:"([^"]*)"|([^;]+))/i.exec(given) ?? [];
  return quoted ?? plain?.trim() ?? new URL(url).pathname.split('/').pop() ?? '';
}

/** Until it is known to be no error, an answer doesn't take the place of the page that the frame has. */
async function show(
  frame: HTMLIFrameElement,
  response: Response,
  body: Blob,
  patience: Patience,
  { expects, startedBy, isDesign = false }: Demands,
): Promise<Answer> {
  const isHtml = /html/i.test(body.type || 'html');
  const isJson = /\bjson\b/i.test(body.type);
  if (!isHtml && !isJson && expects === 'document') {
    await loading(frame, patience, () => frame.contentWindow?.location.replace(URL.createObjectURL(body)));
    return { kind: 'answer', isInFrame: true };
  }
  const text = await textOf(body);
  if (!text.trim()) return { kind: kindOfNothing(expects) };
  if (isCutOff(text)) return { kind: 'error' };
  if (startedBy && !isWhole(parsePage(text), startedBy)) return { kind: 'error' };
  const isPage = isHtml && (hasScript(text) || (isDocument(text) && !isDesign));
  if (isJson ? isForPeople(expects) : expects === 'page' && !isPage) {
    const isSignIn = kindOfText(text, expects, response.url) === 'signIn';
    return isSignIn ? { kind: 'signIn' } : { kind: 'words', reason: reasonIn(wordsOf(parsePage(text))) };
  }
  const markup = isHtml ? withBase(text, response.url) : escapeMarkup(text);
  // Each page gets a window of its own, without what the one before has declared.
  await loading(frame, patience, () => frame.contentWindow?.location.replace('about:blank'));
  await new Promise((resolve) => setTimeout(resolve)); // what is written while the frame tells that it has loaded never loads
  const { contentWindow, contentDocument } = frame;
  if (!contentWindow || !contentDocument) return { kind: 'nothing' };
  const wait = waitSign(frame);
  await loading(frame, patience, () => {
    openAt(response.url, contentWindow);
    const isShown = () => frame.contentDocument === contentDocument;
    void write(contentDocument, markup, isShown);
  });
  return answerIn(frame, expects, wait);
}

/**
 * A written page has the address of the page that opens it. In the browser's window that page lends it one, so that the
 * frame itself stays blank in the browser's history: else Chrome, on its way back, would load what the frame had shown.
 */
function openAt(address: string, { document, history }: Window): void {
  if (window !== window.top) {
    document.open();
    history.replaceState(null, '', address);
    return;
  }
  const { href } = location;
  const lend = (own: string) => window.history.replaceState(window.history.state, '', own);
  // A window that was posted is reloaded without what it was posted with once its address has changed, even for a moment.
  const isNeeded = new URL('.', address).href !== new URL('.', href).href;
  if (isNeeded) lend(address);
  document.open();
  if (isNeeded) lend(href);
}

/** What browsers may read before the first element of a page's head. */
const BEFORE_HEAD = /^(?:\s|<!--[\s\S]*?-->|<!doctype[^>]*>|<html\b[^>]*>|<head\b[^>]*>)*/i;

/** Firefox reads the addresses of a written page from where the page around it lies, unless the page itself says otherwise. */
function withBase(text: string, address: string): string {
  if (/<base\b[^>]*\bhref\b/i.test(text)) return text;
  return text.replace(BEFORE_HEAD, (start) => `${start}<base href="${escapeMarkup(address)}">`);
}

/** In characters. Shorter pages are written at once. */
const LEAST_PIECE = 100_000;

/** The scripts of a page may have a lot to do, such as with thousands of rows: the page around it answers in between. */
async function write(document: Document, text: string, isWanted: () => boolean): Promise<void> {
  let sliceEnd = performance.now() + SLICE;
  for (const piece of piecesOf(text)) {
    const waitsUntil = performance.now() + LONGEST_SCRIPT;
    while (performance.now() > sliceEnd || (performance.now() < waitsUntil && waitsForScript(document))) {
      await new Promise((resolve) => setTimeout(resolve));
      if (!isWanted()) return;
      sliceEnd = performance.now() + SLICE;
    }
    document.write(piece);
  }
  document.close();
}

const SCRIPT_END = '</script>';

/** In milliseconds. One that the page has added itself looks like one that it waits for, also when it has long loaded. */
const LONGEST_SCRIPT = 5_000;

/** Each but the last one ends in a script that stands in the page itself. */
function* piecesOf(text: string): Generator<string> {
  let start = 0;
  let end = start;
  while (end >= 0) {
    end = text.indexOf(SCRIPT_END, Math.max(end + 1, start + LEAST_PIECE));
    if (end < 0 || /^<script[^>]*\ssrc\b/i.test(text.slice(text.lastIndexOf('<script', end), end))) continue;
    yield text.slice(start, end + SCRIPT_END.length);
    start = end + SCRIPT_END.length;
  }
  yield text.slice(start);
}

/**
 * The page waits for a script to load, and has not read what stands behind that: Firefox may read a further piece first,
 * if it comes in the moment when the script is there.
 */
function waitsForScript(document: Document): boolean {
  let last: Node = document;
  while (last.lastChild) last = last.lastChild;
  const { nodeName, src, async } = last as HTMLScriptElement;
  return nodeName === 'SCRIPT' && src !== '' && !async;
}

/** Waits for the page that this begins to load, with all that belongs to it. What is no longer wanted doesn't begin. */
function loading(frame: HTMLIFrameElement, { signal }: Patience, begin: () => void): Promise<unknown> {
  signal.throwIfAborted();
  return new Promise((resolve, reject) => {
    frame.addEventListener('load', resolve, { once: true, signal });
    signal.addEventListener('abort', reject, { once: true });
    begin();
  });
}

async function textOf(body: Blob): Promise<string> {
  const [, named] = /charset\s*=\s*["']?([\w-]+)/i.exec(body.type) ?? [];
  const [, written] = named
    ? []
    : (/<meta[^>]+charset\s*=\s*["']?([\w-]+)/i.exec(await body.slice(0, 1024).text()) ?? []);
  return new TextDecoder(named ?? written).decode(await body.arrayBuffer());
}
