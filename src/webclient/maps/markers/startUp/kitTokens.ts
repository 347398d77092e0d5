/** The map kit asks for a token before it draws. The hosted map service gives it one. */
/// <reference types="apple-mapkit-js-browser" />
import { page } from '../../../../page';
import { myLog } from '../settings/log';

declare module '../../../../page' {
  interface PageState {
    /** Scheme and host of the hosted map service. The frame's page sets it. */
    mapServiceHost: string;
  }
}
page.mapServiceHost ??= '';

const SERVICE = '/mapsService/mapKit/service.php';

/** Does nothing on a page without the kit. */
export function startMapKit(): void {
  if (!globalThis.mapkit) return;
  mapkit.addEventListener('configuration-change', ({ status }) => {
    if (status === 'Initialized') log('a valid token arrived');
    else if (status === 'Refreshed') log('its configuration or its token was refreshed');
  });
  mapkit.addEventListener('error', ({ status }) => {
    log(status === 'Unauthorized' ? 'the token is invalid' : `an unexpected error, ${status}`);
  });
  mapkit.init({ authorizationCallback: (done) => void askForToken(done) });
}

/** Without an answer, the kit stays as it is. */
async function askForToken(done: (token: string) => void): Promise<void> {
  try {
    const body = new URLSearchParams({ 'Product-Name': 'Xylar' });
    const answer = await fetch(page.mapServiceHost + SERVICE, { method: 'POST', body });
    if (!answer.ok) throw new Error(answer.statusText);
    const { token } = (await answer.json()) as { token: string };
    done(token);
  } catch {
    log('the request for a token failed');
  }
}

function log(message: string): void {
  myLog(`MapKit::${message}`);
}
