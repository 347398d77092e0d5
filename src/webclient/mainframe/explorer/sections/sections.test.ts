import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { attachGroupsDashCell } from './sections';

test('who opens the explorer while it loads gets all its sections, with trees that the page has hidden until then', () => {
  vi.stubGlobal('parent', { name: 'main' });
  const loading = vi.spyOn(document, 'readyState', 'get').mockReturnValue('loading');
  attachGroupsDashCell();
  document.body.innerHTML = `<style>#treeViewSCA { display: none }</style><b id="objInfoUser" hidden>Ann</b>
    <div id="treeView" style="display: none">Sales</div><div id="treeViewSCA">Company</div>`;
  loading.mockRestore();
  attachGroupsDashCell();
  for (const id of ['objInfoUser', 'treeView', 'treeViewSCA']) {
    page.objAccordionMenu?.cells(id === 'treeView' ? 'dashboards' : 'scorecards')?.open();
    expect(document.getElementById(id)?.checkVisibility(), id).toBe(true);
  }
});
