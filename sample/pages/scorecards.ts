/** The scorecards that the explorer shows. The browser keeps them in a cookie, so that each visitor has their own. */
import { languageOf } from '../server/language';
import { html, script } from '../server/markup';
import { type Answer, jsonReply, type PageRequest, pageReply, type Reply, redirect } from '../server/request';
import { repository } from './catalogue';

interface Scorecard {
  id: number;
  /** The one above it, 0 for none. */
  parent: number;
  name: string;
}

const FIRST_ONES: readonly Scorecard[] = [
  { id: 1, parent: 0, name: 'Company' },
  { id: 2, parent: 1, name: 'Products' },
  { id: 3, parent: 1, name: 'Regions' },
];

/** Each scorecard shows as one of these dashboards. */
const DASHBOARDS = [14, 12, 13];

const NO_CONTENT: Reply = { status: 200, headers: { 'Content-Type': 'text/plain' }, body: 'success\n' };

export function scorecardTree(request: PageRequest): Reply {
  return jsonReply(below(0, 1, scorecardsOf(request)));
}

function below(parent: number, level: number, all: readonly Scorecard[]): object[] {
  return all
    .filter((scorecard) => scorecard.parent === parent)
    .map(({ id, name }) => ({
      id,
      cid: `sc_${id}`,
      lvl: level,
      name,
      scorecard: below(id, level + 1, all),
      group: [],
    }));
}

export function viewScorecard({ form }: PageRequest): Reply {
  const dashboard = DASHBOARDS[numberIn(form.get('sc_cid')) % DASHBOARDS.length];
  return redirect(`${repository}/JOVREL_STAGE_${dashboard}.php`);
}

/** Removes a scorecard with all below it. */
export function removeScorecard(request: PageRequest): Reply {
  const removed = new Set([numberIn(request.form.get('rmv_cid'))]);
  const kept = scorecardsOf(request).filter(({ id, parent }) => {
    if (removed.has(parent)) removed.add(id);
    return !removed.has(id);
  });
  return { ...NO_CONTENT, headers: { ...NO_CONTENT.headers, ...cookieFor(kept) } };
}

/** Asks for the name of a new scorecard or of an old one, and keeps it. */
export function scorecardDialog(request: PageRequest): Answer {
  const { query, form, method } = request;
  const all = scorecardsOf(request);
  const known = all.find(({ id }) => id === Number(query.get('ok')));
  const { locale, texts } = languageOf(request);
  if (method !== 'POST')
    return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><title>${texts[973]}</title><link rel="stylesheet" href="css/client.css">
<style>body { padding: 24px } input { width: 100%; margin: 8px 0 24px; box-sizing: border-box }</style>
<script>function closeBox() { frameElement.parentElement.launchingElem.close(); }</script></head>
<body><form method="post"><h2>${known ? texts[81] : texts[973]}</h2>
<input name="name" required maxlength="40" autofocus value="${known?.name ?? ''}">
<button type="submit">${texts[69]}</button> <button type="button" onclick="closeBox()">${texts[70]}</button></form></body></html>`;
  const name = form.get('name') ?? '';
  const next = { id: Math.max(0, ...all.map(({ id }) => id)) + 1, parent: numberIn(query.get('pk')), name };
  const kept = known ? all.map((scorecard) => (scorecard === known ? { ...known, name } : scorecard)) : [...all, next];
  const done = script`top.treeFrame.refreshSCTree(false); frameElement.parentElement.launchingElem.close();`;
  return pageReply(html`<!DOCTYPE html><script>${done}</script>`, cookieFor(kept));
}

/** The key of a scorecard as the client writes it: "sc_3", "sc|3" or, for the root, "sc_0_0_0_0_0". */
function numberIn(key: string | null): number {
  return Number(/\d+/.exec(key ?? '')?.[0] ?? 0);
}

function scorecardsOf({ headers }: PageRequest): readonly Scorecard[] {
  const kept = /(?:^|; )scorecards=([^;]*)/.exec(headers.cookie ?? '')?.[1];
  try {
    return kept ? JSON.parse(decodeURIComponent(kept)) : FIRST_ONES;
  } catch {
    return FIRST_ONES; // somebody has changed the cookie
  }
}

function cookieFor(scorecards: readonly Scorecard[]): Record<string, string> {
  return { 'Set-Cookie': `scorecards=${encodeURIComponent(JSON.stringify(scorecards))}; Path=/; SameSite=Lax` };
}
