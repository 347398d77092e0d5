import { afterEach, expect, test, vi } from 'vitest';
import { device } from '../device';
import { jovrelBloatComboProjectsCallback, jovrelBloatComboServers, provideSelectors } from './selectors';
import { addServer, readServers } from './serverList';

afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

test('a server that is chosen becomes the default one and lists its projects, the default one has them already', async () => {
  document.body.innerHTML = '<select id="comboServerJovrel"></select><select id="comboProjectJovrel"></select>';
  const servers = document.getElementById('comboServerJovrel') as HTMLSelectElement;
  const projects = document.getElementById('comboProjectJovrel') as HTMLSelectElement;
  vi.spyOn(device.web, 'request').mockResolvedValue({ status: 200, contentType: 'image/gif', text: '' });
  const ask = vi.spyOn(device.web, 'callback').mockImplementation(async (address) => {
    return { projectList: [{ projectName: `of ${new URL(address).host}` }] };
  });
  for (const address of ['http://a', 'b', 'http://c']) addServer(address);
  provideSelectors();
  await jovrelBloatComboServers(true);
  for (const chosen of [0, 1]) {
    servers.selectedIndex = chosen;
    servers.dispatchEvent(new Event('change'));
  }
  await vi.waitFor(() => expect(projects.value).toBe('of b'));
  expect(ask).toHaveBeenCalledTimes(2);
  expect(readServers()).toEqual(['b/', 'http://a/', 'http://c/']);
});

test('a server without projects offers none, in whichever way it says so', () => {
  document.body.innerHTML = '<select id="comboProjectJovrel" disabled></select>';
  const projects = document.getElementById('comboProjectJovrel') as HTMLSelectElement;
  jovrelBloatComboProjectsCallback({ projectList: null });
  expect([projects.length, projects.disabled]).toEqual([0, false]);
});
