import { afterEach, expect, test } from 'vitest';
import { addParamGetChildUrl, getckIdparam, isOnlineSubmit, rootDir } from './addresses';

const ownAddress = location.href;
afterEach(() => {
  history.replaceState(null, '', ownAddress);
  document.body.replaceChildren();
});

test.each([
  ['/bi/Projects/shop/projects/a.html', { root: '/bi/', online: false }],
  ['/bi/stage.html?back=a.php', { root: '', online: true }],
])('%s', (path, { root, online }) => {
  history.replaceState(null, '', path);
  expect(rootDir()).toBe(root && location.origin + root);
  expect(isOnlineSubmit()).toBe(online);
});

test('addresses carry the values that the page has', () => {
  expect(getckIdparam()).toBe('&ckid=');
  document.body.innerHTML = '<input id="ckid" value="7f"><input id="Cube" value="a&b c">';
  expect(getckIdparam('?')).toBe('?ckid=7f');
  expect(addParamGetChildUrl('eas.php?a=1', 'Cube')).toBe('eas.php?a=1&Cube=a%26b%20c');
  expect(addParamGetChildUrl('eas.php?a=1', 'Period')).toBe('eas.php?a=1');
});
