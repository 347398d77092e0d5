import { expect, test } from 'vitest';
import type { TabRecord } from '../device';
import { tabBar } from './tabBar';

test('the bar reports a selection after each change of its tabs, and every tap', async () => {
  const reports: string[] = [];
  const tab = (command: string): TabRecord => ({
    text: '',
    icon: 'data:,',
    show: tabBar.SHOW_AS_ACTION_ALWAYS,
    command,
    select: (selected) => reports.push(`select ${selected.command}`),
    reselect: (selected) => reports.push(`reselect ${selected.command}`),
    unselect: (selected) => reports.push(`unselect ${selected.command}`),
    name: command,
  });
  tabBar.setTabs([tab('about')]);
  tabBar.setTabs([tab('default'), tab('explorer')]);
  await new Promise<void>((shown) => tabBar.show(shown));
  expect(reports.splice(0)).toEqual(['select default']);

  const tap = (name: string) =>
    document.querySelector('device-controls')?.shadowRoot?.querySelector<HTMLElement>(`[title=${name}]`)?.click();
  tap('explorer');
  tap('explorer');
  expect(reports).toEqual(['unselect default', 'select explorer', 'reselect explorer']);
});
