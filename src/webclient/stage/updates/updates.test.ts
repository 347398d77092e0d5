import { beforeEach, expect, test } from 'vitest';
import { ShowHide, UpdateHtml, UpdateValue } from './elementUpdates';
import { DoCellExecute } from './valueComponents';

beforeEach(() => {
  document.body.innerHTML = `
    <div id="DTD1_CHART">drawn</div><input id="Stage" value="JOVREL_STAGE_12.php">
    <span id="menu" data-onclick="EASMenu(event,3)"></span><span id="link" onclick="this.title='clicked'"></span>`;
});

const content = () => document.getElementById('DTD1_CHART')?.textContent;

test('a reply changes what the dashboard has, and leaves a chart that shows', () => {
  UpdateValue('missing', '1');
  UpdateHtml('CHARTTD1', 'new', true);
  expect(content()).toBe('drawn');
  ShowHide('DTD1_CHART');
  UpdateHtml('CHARTTD1', 'new', true);
  expect(content()).toBe('new');
});

test('a cell runs its own action, but no drill menu', () => {
  expect(['menu', 'link', 'missing'].map(DoCellExecute)).toEqual([false, true, false]);
  expect(document.getElementById('link')?.title).toBe('clicked');
});
