import { logFailure } from '../webclient/common/log';
import { device } from './device';
import { updateFoundationFiles } from './foundationFiles';
import { tellFailure } from './messages/failures';
import { startRepository } from './repositoryStart';
import { onNetworkChange } from './services/networkChange';
import { OC_summonXWeas, OC_summonXWstage } from './stages/nativeRequests';
import { opened } from './stages/opened';
import { summonXWstage } from './stages/openStage';
import { showTabBar } from './tabs/tabBar';
import { provideTabCommands } from './tabs/tabCommands';

/** From the page's load to the main page. */
export async function start(): Promise<void> {
  try {
    await device.ready({
      backKey: askToExit,
      openStage: OC_summonXWstage,
      openAnalysis: OC_summonXWeas,
      refreshStage: () => summonXWstage(opened.XWcurrentStage, true),
      online: onNetworkChange,
      offline: onNetworkChange,
      pageFailed: (code, description) => logFailure('pageFailed', `${code} ${description}`),
    });
    provideTabCommands();
    await showTabBar();
    if (!(await device.requestStorage())) return device.exit();
    await device.files.open();
    await updateFoundationFiles();
    await signInAndStart();
  } catch (error) {
    await tellFailure(error);
    device.exit();
  }
}

/** There is no sign-in yet: the app starts the one repository of its hosted service. */
async function signInAndStart(): Promise<void> {
  const { sbrHostURL }: { sbrHostURL: string } = await (await fetch('/settings.json')).json();
  await startRepository(`${sbrHostURL}/check.php`);
}

async function askToExit(): Promise<void> {
  const answer = await device.confirm('Are you sure you want to exit ?', 'Confirmation', ['No', 'Yes']);
  if (answer === 2) device.exit();
}
