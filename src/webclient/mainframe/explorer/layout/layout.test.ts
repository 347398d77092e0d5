import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { JovrelTree } from '../../tree/widget/tree';
import { window_onload } from '../start';
import { getPos, setPos, unsetPos } from './splitter';
import { fitOpenedExplorer, window_onresize } from './widths';

const main = { CloseExplorer: vi.fn(), Redim_Tree: vi.fn(), bRefreshStgs: true };

beforeEach(() => {
  vi.stubGlobal('parent', Object.assign(main, { name: 'main' }));
  main.CloseExplorer.mockReset();
  main.Redim_Tree.mockReset();
  page.jovrelTrees.length = 0;
  document.body.innerHTML = `
    <div id="StgToolbar"></div><div id="treeView" style="width:200px"></div><div id="splitterBar"></div>`;
});

test('the splitter makes the explorer wider or narrower, to a least width, and ends outside of it', () => {
  const at = (clientX: number) => new MouseEvent('mousemove', { clientX });
  const trees = document.getElementById('treeView') as HTMLElement;
  const widths: string[] = [];
  const note = () => widths.push(trees.style.width);
  setPos(at(200));
  getPos(at(260));
  note();
  getPos(at(20));
  note();
  unsetPos();
  expect(main.Redim_Tree).toHaveBeenLastCalledWith(146);
  getPos(at(300));
  note();
  expect(widths).toEqual(['260px', '145px', '145px']);

  setPos(at(145));
  getPos(at(200), 'out');
  getPos(at(250));
  expect(trees.style.width).toBe('200px');
});

test('when its frame changes, the explorer fits its trees or closes, but not when it has just been opened', () => {
  const { div } = new JovrelTree('cubes', 0, 0, 200, 20, false, () => []);
  vi.spyOn(document.body, 'clientHeight', 'get').mockReturnValue(0);
  page.bShowMenuConf = false;
  fitOpenedExplorer();
  window.dispatchEvent(new Event('resize'));
  expect(main.CloseExplorer).not.toHaveBeenCalled();
  window_onresize();
  expect(main.CloseExplorer).toHaveBeenCalledOnce();
  Object.assign(main, { nTreeWidth: 230 });
  window_onload(); // people opened it while it loaded
  expect(main.CloseExplorer).toHaveBeenCalledOnce();
  page.bShowMenuConf = true;
  window_onresize();
  expect(main.CloseExplorer).toHaveBeenCalledOnce();
  expect(document.getElementById('treeView')?.style.width).toBe(`${document.body.clientWidth - 1}px`);
  expect(div.style.height, 'of a frame whose body has no height').toBe('100%');
});
