import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import type { JovrelTree } from '../../tree/widget/tree';
import { TREES } from '../treePlaces';
import { fillScorecards } from './filling';
import { TreeScorecardClick } from './menu';
import { bodyTreeScorecards } from './tree';

test('a scorecard without others below it shows, also while the dashboard frame shows another scorecard', async () => {
  const sales = { id: 2, cid: 'sc_1_2', lvl: 2, name: 'Sales', scorecard: null, group: null };
  const reply = JSON.stringify([{ id: 1, cid: 'sc_1', lvl: 1, name: 'Company', scorecard: [sales] }]);
  const ask = vi.spyOn(window, 'fetch').mockRejectedValueOnce(new TypeError('Offline'));
  ask.mockResolvedValueOnce(new Response(reply));
  vi.stubGlobal('parent', window);
  document.body.innerHTML = '<form id="ScenForm"></form><div id="nStage"></div>';
  const StageSubmit = vi.fn();
  Object.assign(page, { mainFrame: window, bLoading: undefined, StageSubmit });

  page.jovrelTrees.length = TREES.scorecards;
  bodyTreeScorecards();
  const tree = page.jovrelTrees[TREES.scorecards] as JovrelTree;
  tree.drawTree();
  expect([tree.div.textContent.trim(), ask.mock.calls], 'nobody has opened it').toEqual([page.ML[231], []]);
  await fillScorecards();
  expect(tree.div.textContent.trim()).toBe('Scorecards');
  await fillScorecards(); // once more, as the first request failed
  const [company] = tree.nodes[0]?.nodes ?? [];
  for (const node of [company, company?.nodes[0]]) if (node) TreeScorecardClick(node, new Event('click'));
  expect(StageSubmit).toHaveBeenCalledOnce();
  expect(new FormData(document.forms[0]).get('sc_cid')).toBe('sc_1_2');
  expect(document.getElementById('nStage')?.textContent).toBe('../../sc_view_sc.php');
});
