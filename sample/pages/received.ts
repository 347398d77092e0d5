/** Stands for the pages that a dashboard opens in windows of their own. Developers can look up what it was asked for. */
import { languageOf, translated } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';

export function receivedPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const { locale, texts } = language;
  const [explanation, details] =
    locale === 'es'
      ? ['Esta página la hace el servidor de su empresa. El de muestra no la tiene.', 'Lo que se le ha pedido']
      : ["Your company's server makes this page. The sample server doesn't have it.", 'What it was asked for'];
  const fields = [...request.query, ...request.form].filter(([name, value]) => value && !/^TD\d+(?:Solo)?_/.test(name));
  return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${translated('Web client', language)}</title>
<link rel="stylesheet" href="/css/client.css">
<style>
body { padding: 16px; }
header { display: flex; gap: 16px; align-items: start; justify-content: space-between; }
header p { margin: 0; font-size: 16px; line-height: 1.5; }
details { margin-top: 24px; color: var(--text-soft); }
summary { cursor: pointer; }
dt { margin-top: 12px; }
dd { margin: 0; color: var(--text); overflow-wrap: anywhere; }
</style></head>
<body><header><p>${explanation}</p><button onclick="parent.closeAppEAS ? parent.closeAppEAS() : close()">${texts[67]}</button></header>
<details><summary>${details}</summary>
<p>${request.path.slice(1)}</p>
<dl>${fields.map(([name, value]) => html`<dt>${name}</dt><dd id="${name}">${value}</dd>`)}</dl></details>${request.path.startsWith('/mmanager/') ? wayBack : undefined}</body></html>`;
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
