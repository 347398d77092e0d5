/** Stands for the pages that a dashboard opens in windows of their own: it says what it was asked for. */
import { languageOf } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';

export function receivedPage(request: PageRequest): Finished {
  const { locale, texts } = languageOf(request);
  const explanation =
    locale === 'es'
      ? 'Esta página la hace el servidor de su empresa. El de muestra solo dice lo que se le ha pedido:'
      : "Your company's server makes this page. The sample server only says what it was asked for:";
  const fields = [...request.query, ...request.form].filter(([name, value]) => value && !/^TD\d+(?:Solo)?_/.test(name));
  return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${request.path.slice(1)}</title>
<link rel="stylesheet" href="/css/client.css">
<style>
body { padding: 16px; }
header { display: flex; align-items: center; justify-content: space-between; }
h1 { font-size: 20px; }
dt { margin-top: 12px; color: var(--text-soft); }
dd { margin: 0; overflow-wrap: anywhere; }
</style></head>
<body><header><h1>${request.path.slice(1)}</h1><button onclick="parent.closeAppEAS ? parent.closeAppEAS() : close()">${texts[67]}</button></header>
<p>${explanation}</p>
<dl>${fields.map(([name, value]) => html`<dt>${name}</dt><dd id="${name}">${value}</dd>`)}</dl>${request.path.startsWith('/mmanager/') ? wayBack : undefined}</body></html>`;
}

/** The workspace goes on from the pages of its models with their own form. */
const wayBack = html`<form id="ScenForm" method="post"><input type="hidden" id="dashsgroupkey" name="dashsgroupkey"><input type="hidden" id="ckid" name="ckid" value="0"></form>`;

/** Fills a new window until its page comes. */
export function loadingPage(request: PageRequest): Finished {
  const { locale } = languageOf(request);
  return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><title>…</title><link rel="stylesheet" href="css/client.css"></head>
<body aria-busy="true"></body></html>`;
}
