/** The app's page around a main page and a dashboard, for tests. */
import { vi } from 'vitest';
import type { DeviceFileError, Notes } from '../../surroundings/device/device';
import { server } from '../addresses';
import { device } from '../device';
import { repository } from '../repository/repository';
import { stageFrame } from './frames';
import { forgetOpened, stageInfo } from './opened';
import { resetSkeletonSettings, skeletons } from './skeletons/known';

export interface TestApp {
  /** The files that the device has; what is downloaded comes in. */
  files: Set<string>;
  /** What the server answers by the name of its page, a number for the status of a failure, 0 for silence. Otherwise it can't be reached. */
  answers: Partial<Record<string, object | number>>;
  /** What the app says, without line breaks. */
  alerts: string[];
  mainPage: Window;
  stage: Window;
}

const SERVER = 'http://server/xylar/';

export function openTestApp(): TestApp {
  document.body.innerHTML = `<div id="overlay" hidden></div>
    <div id="xylarf" class="appPage"><div class="content"><iframe id="XWFrame"></iframe></div></div>
    <div id="popupfilterspage" class="appPage"><iframe id="popupfiltersframe"></iframe></div>
    <div id="favspage" class="appPage"></div><iframe id="XWbackFire"></iframe>`;
  const mainPage = document.querySelector<HTMLIFrameElement>('#XWFrame')?.contentWindow as Window;
  mainPage.document.body.innerHTML = '<iframe id="mainFrame"></iframe>';
  server.XWsourceDirPath = SERVER;
  Object.assign(repository, { XWrepositoryName: 'demo', XWuserkey: '7' });
  forgetOpened();
  Object.assign(stageInfo, { bIsWDScs: undefined, bOffline: undefined });
  localStorage.clear();
  resetSkeletonSettings();
  skeletons.isSkeletonSupported = true;

  const app: TestApp = {
    files: new Set(),
    answers: {},
    alerts: [],
    mainPage,
    stage: stageFrame()?.contentWindow as Window,
  };
  vi.spyOn(device, 'alert').mockImplementation(async (message) => {
    app.alerts.push(message.replaceAll('\n', ' ').trim());
  });
  vi.spyOn(device.files, 'exists').mockImplementation((address) => app.files.has(address));
  vi.spyOn(device.files, 'download').mockImplementation(async (_source, target) => {
    app.files.add(target);
  });
  vi.spyOn(device.files, 'remove').mockImplementation(async (address) => void app.files.delete(address));
  vi.spyOn(device.files, 'copy').mockImplementation(async (_source, target) => {
    app.files.add(target);
  });
  const notes = new Map<string, string>();
  const take = async (changed: Notes) => {
    for (const [name, text] of changed) {
      if (text === undefined) notes.delete(name);
      else notes.set(name, text);
    }
  };
  vi.spyOn(device.files, 'notes', 'get').mockReturnValue(notes);
  vi.spyOn(device.files, 'writeNotes').mockImplementation(take);
  vi.spyOn(device.files, 'fetchTogether').mockImplementation(async (sources) => {
    const failures = new Map<string, DeviceFileError>();
    for (const [target, source] of sources) {
      await device.files.download(source, target).catch((error) => failures.set(target, error));
    }
    return { failures, keep: take };
  });
  vi.spyOn(device.web, 'request').mockImplementation(async (_method, address) => {
    const answer = app.answers[/([\w.]+)(\?.*)?$/.exec(address)?.[1] ?? ''];
    const status = typeof answer === 'object' ? 200 : (answer ?? 0);
    return { status, isSilent: answer === 0, contentType: '', text: JSON.stringify(answer ?? '') };
  });
  return app;
}
