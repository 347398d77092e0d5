import { expect, test, vi } from 'vitest';
import { attachGroupsDashCell } from './sections';

test('who opens the explorer while it loads gets all its sections', () => {
  vi.stubGlobal('parent', { name: 'main' });
  const loading = vi.spyOn(document, 'readyState', 'get').mockReturnValue('loading');
  attachGroupsDashCell();
  document.body.innerHTML =
    '<b id="objInfoUser">Ann</b><div id="treeView">Sales</div><div id="treeViewSCA">Company</div>';
  loading.mockRestore();
  attachGroupsDashCell();
  expect(document.querySelector('.explorerSections')?.textContent).toMatch(/Ann.*Sales.*Company/);
});
