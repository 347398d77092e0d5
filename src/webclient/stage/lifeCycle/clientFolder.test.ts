import { expect, test } from 'vitest';
import { clientFolderOf } from './clientFolder';

test.each([
  ['https://bi.example/web/Projects/demo/JOVREL_STAGE_1.php?next=/a/b', 'https://bi.example/web/'],
  ['https://bi.example/web//projects/demo/JOVREL_STAGE_1.php', 'https://bi.example/web/'],
  ['https://bi.example/web/list.php', 'https://bi.example/web/'],
])('the client of %s lies in %s', (address, folder) => {
  expect(clientFolderOf(address)).toBe(folder);
});
