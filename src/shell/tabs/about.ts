/** What the app tells about itself, from its tab and from the login page. */
import { page } from '../../page';
import { server } from '../addresses';
import { device } from '../device';
import { lastUpdateOk } from '../foundation/appliedLists';
import { showAlert } from '../messages/alerts';
import { appText } from '../messages/texts';
import { ableToContact, network } from '../reachability';
import { rptWidthsHeights } from '../screen';
import { mode } from '../signIn/mode';
import { appVersion, nAppBuild } from '../version';

/** While somebody looks for a fault, the app's start waits here for the first "About". */
export const waitingStart: { goOn?: () => unknown } = {};

/** While somebody looks for a fault, it also does what the login page's button does. */
export async function tabAboutTapped(): Promise<void> {
  if (page.debugging) {
    await dashboardsAbout();
    rptWidthsHeights();
  }
  showAlert(aboutText('Sumbra'), 'About...');
}

/** Before anybody has signed in there may be no server to tell about. */
export async function dashboardsAbout(): Promise<void> {
  const { goOn } = waitingStart;
  if (goOn) {
    waitingStart.goOn = undefined;
    goOn();
    return;
  }
  if (page.debugging) network.TurnOffMyNet = !network.TurnOffMyNet;
  const { appJovrelMode } = mode;
  const state = (await ableToContact(server.XWserverItem)) ? 'Online' : 'Unable to contact';
  const serverLine = `${appJovrelMode ? 'Jovrel' : 'SBR'} Server: ${state}`;
  const text = aboutText(appJovrelMode ? 'Jovrel' : 'Sumbra', server.XWserverItem && serverLine);
  showAlert(text, `${appText('about')}...`);
}

function aboutText(product: string, serverLine = ''): string {
  const updates = lastUpdateOk();
  const paragraphs = [
    `${product} Dashboards G9`,
    [
      `App Version: ${appVersion}${network.bAlwaysOnline ? ' Online' : ''}`,
      `App Build: ${nAppBuild}`,
      `XylarWeb App Update: ${updates < 0 ? '-:-' : updates}`,
    ].join('\n'),
    systemLine(),
    serverLine,
    'Powered by JOVREL',
  ];
  return `\n${paragraphs.filter(Boolean).join('\n\n')}`;
}

function systemLine(): string {
  const { platform, osVersion } = device;
  return platform === 'browser' ? `Browser: ${osVersion}` : `${platform} Version: ${platform} ${osVersion}`;
}
