import { expect, test } from 'vitest';
import { page } from '../../../page';
import { openMenu } from '../../common/menus/entries';
import { StageScroll } from './scrolling';

test('scrolling closes a menu, unless the page had scrolled before it opened', async () => {
  page.bLoading = 1;
  openMenu(new MouseEvent('click'), [{ key: 1, label: 'Region' }], () => {});
  StageScroll(); // pages are told of it before their next frame
  expect(page.jovrelRootMenu?.isOpen).toBe(true);
  await new Promise(requestAnimationFrame);
  StageScroll();
  expect(page.jovrelRootMenu?.isOpen).toBe(false);
});
