import { XWuserDirPath } from './addresses';
import { device } from './device';

/** Gives the device the web client that came with the app, when it has that of another build or none. */
export async function updateFoundationFiles(): Promise<void> {
  const build = document.body.dataset.build ?? '';
  if (localStorage.getItem('xylar_build') === build) return;
  device.progress.show('Copying Foundation Files', 'CIRCLE');
  await device.files.copyPackaged(device.files.packagedFolder, XWuserDirPath);
  localStorage.setItem('xylar_build', build);
}
