import { afterEach, expect, test, vi } from 'vitest';
import { device } from '../device';
import { waiting } from '../messages/wait';
import { remembered } from '../servers/selectors';
import { openTestApp } from '../stages/testApp';
import { mode } from './mode';
import { doSignIn } from './signInSteps';

afterEach(() => {
  mode.appJovrelMode = false;
  vi.restoreAllMocks();
});

test('who signs in while the server is away gets into the same project once it answers', async () => {
  const app = openTestApp();
  document.body.insertAdjacentHTML(
    'beforeend',
    `<select id="comboServerJovrel"><option>http://server/</select><select id="comboProjectJovrel" disabled></select>
    <input id="inputUserName" value="ana"><input id="inputPassword">`,
  );
  vi.spyOn(device.files, 'copyPackaged').mockResolvedValue();
  mode.appJovrelMode = true;
  remembered.VQprojectName = 'stock';
  await doSignIn();
  expect(app.alerts).toEqual(['Unable to contact Server']);

  app.answers = { 'transparent.gif': {}, 'sbrDashboardServiceJSON.php': {} };
  vi.spyOn(device.web, 'callback').mockResolvedValue({ error: true });
  await doSignIn();
  expect(app.alerts.slice(1), 'one message tells that it fails').toEqual([expect.stringContaining('error retrieving')]);

  let message = '';
  const ask = vi.spyOn(device.web, 'callback').mockImplementation(async (_address, _name, options) => {
    message = waiting.mobileTxtMsg;
    return 'getProjectsList' in (options?.fields ?? {})
      ? { projectList: [{ projectName: 'sales' }, { projectName: 'stock' }] }
      : { error: true };
  });
  await doSignIn();
  expect(ask.mock.lastCall?.[2]?.fields).toMatchObject({ UserID: 'ana', repository: 'stock' });
  expect(message, 'nothing can be tapped meanwhile').toContain('Validating');
});
