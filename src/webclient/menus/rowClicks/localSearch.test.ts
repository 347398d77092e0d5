import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { searchLocal } from './localSearch';

test('who wants to search the own computer is offered help', () => {
  page.jsDir = '../../';
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  searchLocal('Tea');
  expect(open).not.toHaveBeenCalled();
  [...document.querySelectorAll<HTMLButtonElement>('dialog button')].at(-1)?.click();
  expect(open.mock.lastCall?.[0]).toMatch(/\/help\/BE\/Busqueda\w+\.html$/);
});
