import { expect, test } from 'vitest';
import { Delete_Cookie, Get_Cookie, Set_Cookie } from './cookies';

test('a cookie keeps any text, is found by its whole name and can be deleted', () => {
  Set_Cookie('dimensions_title', 'a b;é=€%', new Date(Date.now() + 60_000), '/');
  expect(document.cookie).toContain('dimensions_title=a%20b%3B%E9%3D%u20AC%25');
  expect(Get_Cookie('dimensions_title')).toBe('a b;é=€%');
  expect(Get_Cookie('title')).toBeNull();
  Delete_Cookie('dimensions_title', '/');
  expect(Get_Cookie('dimensions_title')).toBeNull();
});
