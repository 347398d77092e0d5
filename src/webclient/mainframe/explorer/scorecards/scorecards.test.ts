import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import type { JovrelTree } from '../../tree/widget/tree';
import { TreeScorecardClick } from './menu';
import { bodyTreeScorecards } from './tree';

test('a scorecard without others below it shows, also while the dashboard frame shows another scorecard', () => {
  const sales = { id: 2, cid: 'sc_1_2', lvl: 2, name: 'Sales', scorecard: null, group: null };
  const reply = JSON.stringify([{ id: 1, cid: 'sc_1', lvl: 1, name: 'Company', scorecard: [sales] }]);
  vi.spyOn(XMLHttpRequest.prototype, 'send').mockReturnValue();
  vi.spyOn(XMLHttpRequest.prototype, 'status', 'get').mockReturnValue(200);
  vi.spyOn(XMLHttpRequest.prototype, 'responseText', 'get').mockReturnValue(reply);
  vi.stubGlobal('parent', window);
  document.body.innerHTML = '<form id="ScenForm"></form><div id="nStage"></div>';
  const StageSubmit = vi.fn();
  Object.assign(page, { mainFrame: window, bLoading: undefined, StageSubmit });

  bodyTreeScorecards();
  const tree = page.jovrelTrees.at(-1) as JovrelTree;
  tree.drawTree();
  const [company] = tree.nodes[0]?.nodes ?? [];
  for (const node of [company, company?.nodes[0]]) if (node) TreeScorecardClick(node, new Event('click'));
  expect(StageSubmit).toHaveBeenCalledOnce();
  expect(new FormData(document.forms[0]).get('sc_cid')).toBe('sc_1_2');
  expect(document.getElementById('nStage')?.textContent).toBe('../../sc_view_sc.php');
});
