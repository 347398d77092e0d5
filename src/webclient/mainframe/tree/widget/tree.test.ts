import { expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { nodeRow, type TreeNodeRow } from '../node/nodeRow';
import { nodeNamed, shownNames, testRow, testTree } from '../testTree';

const stage = (number: number): TreeNodeRow =>
  nodeRow({ name: `Stage ${number}`, dragValue: `STA,JOVREL_STAGE_${number}.php` });
const groups = [
  testRow('Sales', 'NoDrag', 'GST', [stage(1), stage(2)]),
  testRow('Costs', 'NoDrag', 'GST', [stage(3)]),
  testRow('Empty', 'NoDrag', '', []),
];

test('branches open and close where they stand, with what was open in them', () => {
  const tree = testTree([testRow('World', 'NoDrag', '', groups), testRow('Rest', 'NoDrag')]);
  expect(tree.allNodes.map((node) => node?.name).slice(1, 5)).toEqual(['World', 'Sales', 'Stage 1', 'Stage 2']);
  const click = (name: string) => nodeNamed(tree, name).table?.querySelector<HTMLElement>('.treeExpander')?.click();
  click('World');
  click('Sales');
  const open = ['World', 'Sales', 'Stage 1', 'Stage 2', 'Costs', 'Empty', 'Rest'];
  expect(shownNames(tree)).toEqual(open);
  click('World');
  expect(shownNames(tree)).toEqual(['World', 'Rest']);
  click('World');
  expect(shownNames(tree)).toEqual(open);
  expect(nodeNamed(tree, 'Stage 1').level).toBe(3);
});

test('the dashboard on the stage is selected in its group', () => {
  const tree = testTree(groups);
  tree.mark_Stage_in_tree('STA,JOVREL_STAGE_9.php');
  expect(tree.selectedElement).toBeNull();
  tree.mark_Stage_in_tree('STA,JOVREL_STAGE_3.php');
  expect(shownNames(tree)).toEqual(['Sales', 'Costs', 'Stage 3', 'Empty']);
  expect(tree.selectedElement?.textContent).toBe('Stage 3');
});

test('a click tells the page the node; a press that ends on another name is none', () => {
  const clickFunction = vi.fn();
  const tree = testTree(groups, { clickFunction });
  const [first, second] = tree.div.querySelectorAll('.treeLabel');
  first?.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
  second?.dispatchEvent(new MouseEvent('mouseup', { bubbles: true }));
  expect(clickFunction).not.toHaveBeenCalled();
  first?.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
  first?.dispatchEvent(new MouseEvent('mouseup', { bubbles: true }));
  expect(clickFunction).toHaveBeenCalledExactlyOnceWith(nodeNamed(tree, 'Sales'), expect.any(MouseEvent));
});

test('where whole rows light up, a click beside the name counts as one on it', () => {
  const clickFunction = vi.fn();
  const tree = testTree(groups, { clickFunction, porc100: true });
  const row = tree.div.querySelector('.treeRow:has(.treeExpander)');
  for (const part of [row, row?.querySelector('.treeExpander')])
    for (const type of ['mousedown', 'mouseup']) part?.dispatchEvent(new MouseEvent(type, { bubbles: true }));
  expect(clickFunction).toHaveBeenCalledExactlyOnceWith(nodeNamed(tree, 'Sales'), expect.any(MouseEvent));
});

test('a finger that scrolls or drags clicks nothing', () => {
  page.bTouchEvt = true;
  const clickFunction = vi.fn();
  const tree = testTree(groups, { clickFunction });
  page.bTouchEvt = false;
  const [target] = tree.div.querySelectorAll('.treeLabel');
  const touch = (type: string, clientY: number) => {
    const changedTouches = target ? [new Touch({ identifier: 1, target, clientX: 9, clientY })] : [];
    target?.dispatchEvent(new TouchEvent(type, { bubbles: true, changedTouches, view: window }));
  };
  touch('touchstart', 100);
  touch('touchend', 60);
  expect(clickFunction).not.toHaveBeenCalled();
  touch('touchstart', 100);
  touch('touchend', 103);
  expect(clickFunction).toHaveBeenCalledOnce();
});

test('the keys go through what shows, open, close and click', () => {
  const clickFunction = vi.fn();
  const tree = testTree(groups, { clickFunction });
  const press = (...keys: string[]) => {
    for (const key of keys)
      (document.activeElement ?? tree.div).dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    return document.activeElement?.textContent;
  };
  tree.tabStop?.focus();
  expect(press('ArrowRight', 'ArrowDown', 'ArrowDown')).toBe('Stage 2');
  press('Enter');
  expect(clickFunction.mock.lastCall?.[0]).toBe(nodeNamed(tree, 'Stage 2'));
  expect(press('ArrowLeft')).toBe('Sales');
  expect(press('ArrowLeft', 'ArrowDown')).toBe('Costs');
  expect(press('End')).toBe('Empty');
});

test('titles of levels are hidden in open and in closed branches', () => {
  const levels = (name: string) =>
    testRow(name, 'NoDrag', '', [testRow('Title', 'NoDrag', 'FDBC|a'), testRow(`in ${name}`, 'NoDrag')]);
  const tree = testTree([levels('A'), levels('B')]);
  tree.updateTree(1);
  page.iShow_Hide_Title = 1;
  tree.show_hide_nodes(tree.nodes);
  tree.updateTree(nodeNamed(tree, 'B').id);
  expect(shownNames(tree)).toEqual(['A', 'in A', 'B', 'in B']);
  page.iShow_Hide_Title = 0;
  tree.show_hide_nodes(tree.nodes);
  expect(shownNames(tree)).toEqual(['A', 'Title', 'in A', 'B', 'Title', 'in B']);
});
