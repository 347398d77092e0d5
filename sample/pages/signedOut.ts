/** What a person sees after leaving by the main menu. */
import { languageOf } from '../server/language';
import { type Finished, html } from '../server/markup';
import type { PageRequest } from '../server/request';

export function signedOutPage(request: PageRequest): Finished {
  const { locale } = languageOf(request);
  const [message, link] =
    locale === 'es' ? ['Ha cerrado la sesión', 'Volver a entrar'] : ['You have signed out', 'Sign in again'];
  return html`<!DOCTYPE html>
<html lang="${locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${message}</title>
<link rel="stylesheet" href="css/client.css">
<style>body { display: grid; min-height: 100vh; place-content: center; text-align: center }</style></head>
<body><h1>${message}</h1><p><a href="main.php">${link}</a></p></body></html>`;
}
