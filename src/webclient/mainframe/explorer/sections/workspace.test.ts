import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { attachGroupsDashCell } from './sections';
import { workspaceList } from './workspace';

test.each([
  [{ connType: 25, userxylaradmin: 1 }, ['Dashboards', 'Enterprise Model', 'Users', 'User groups', 'Settings']],
  [{ connType: 25, userxylaradmin: '0' }, ['Dashboards']],
  [{ connType: 2, userxylaradmin: 1 }, ['Dashboards']],
])('the designer offers what the person may manage: %o', (person, names) => {
  const showModelManager = vi.fn();
  vi.stubGlobal('parent', { ...person, name: 'main', showModelManager });
  const buttons = [...workspaceList().children] as HTMLButtonElement[];
  expect(buttons.map(({ textContent }) => textContent)).toEqual(names);
  buttons.find(({ textContent }) => textContent === 'Users')?.click();
  if (names.includes('Users')) expect(showModelManager).toHaveBeenCalledWith('Users');
});

test('the designer asks for the scorecards at once, as no section opens for them', () => {
  const ask = vi.spyOn(window, 'fetch').mockResolvedValue(new Response('[]'));
  page.bWebDesigner = true;
  attachGroupsDashCell();
  expect(ask.mock.calls).toEqual([[expect.stringContaining('sc_tree.php'), expect.anything()]]);
});
