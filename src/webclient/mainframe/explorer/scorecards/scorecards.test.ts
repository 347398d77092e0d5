import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import type { JovrelTree } from '../../tree/widget/tree';
import { TREES } from '../treePlaces';
import { fillScorecards } from './filling';
import { TreeScorecardClick } from './menu';
import { bodyTreeScorecards } from './tree';

test('a scorecard without others below it shows in the place of a dashboard, and of another scorecard', async () => {
  const sales = { id: 2, cid: 'sc_1_2', lvl: 2, name: 'Sales', scorecard: null, group: null };
  const reply = JSON.stringify([{ id: 1, cid: 'sc_1', lvl: 1, name: 'Company', scorecard: [sales] }]);
  const ask = vi.spyOn(window, 'fetch').mockRejectedValueOnce(new TypeError('Offline'));
  ask.mockResolvedValueOnce(new Response(reply));
  vi.stubGlobal('parent', window);
  const loadStage = vi.fn<(form: HTMLFormElement, address: string) => void>();
  const open = (body: string) => {
    const shown = new DOMParser().parseFromString(body, 'text/html');
    const mainFrame = { document: shown, frameElement: { id: 'mainFrame' }, parent: window };
    Object.assign(page, { mainFrame, loadStage });
  };
  document.body.innerHTML = '<input id="ckid" value="9">';

  page.jovrelTrees.length = TREES.scorecards;
  bodyTreeScorecards();
  const tree = page.jovrelTrees[TREES.scorecards] as JovrelTree;
  tree.drawTree();
  expect([tree.div.textContent.trim(), ask.mock.calls], 'nobody has opened it').toEqual([page.ML[231], []]);
  await fillScorecards();
  expect(tree.div.textContent.trim()).toBe('Scorecards');
  await fillScorecards(); // once more, as the first request failed
  const [company] = tree.nodes[0]?.nodes ?? [];
  for (const body of ['<form id="ScenForm"><input name="Stage" value="7"></form>', '<h1>Another scorecard']) {
    open(body);
    for (const node of [company, company?.nodes[0]]) if (node) TreeScorecardClick(node, new Event('click'));
  }
  expect(loadStage.mock.calls.map(([form, address]) => [Object.fromEntries(new FormData(form)), address])).toEqual([
    [{ ckid: '9', Stage: '7', sc_cid: 'sc_1_2' }, new URL('sc_view_sc.php', document.baseURI).href],
    [{ ckid: '9', sc_cid: 'sc_1_2' }, new URL('sc_view_sc.php', document.baseURI).href],
  ]);
});
