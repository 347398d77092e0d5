import { expect, test } from 'vitest';
import { XWuserDirPath } from '../addresses';
import { deviceAddress } from './deviceAddress';

test('a server names files inside the folder of the client, and none outside', () => {
  const inside = {
    'images/a b (1).png': 'images/a%20b%20%281%29.png',
    'images%5C\\maps\\a%20b.png': 'images/maps/a%20b.png',
    'projects/../js/main.js': 'js/main.js',
    '../xylarWebG9/js/100%.js': 'js/100%.js',
    '/js/main.js': 'js/main.js',
  };
  for (const [path, address] of Object.entries(inside)) expect(deviceAddress(path)).toBe(XWuserDirPath + address);
  const outside = [
    '../x.js',
    'js/..\\../x.js',
    '%2e%2E/x.js',
    '..%2fx.js',
    '..%5Cx.js',
    '../xylarWebG9x/a.js',
    '.\t./x.js',
  ];
  for (const path of outside) expect(() => deviceAddress(path), path).toThrow('Outside');
});
