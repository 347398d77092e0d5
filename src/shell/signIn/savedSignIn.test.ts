import { beforeEach, expect, test, vi } from 'vitest';
import { device } from '../device';
import { restoreRemembered } from '../remember';
import { changeMode } from './mode';
import { forgetSignIn, retrieveLocalStorageUserData, saveSignIn } from './savedSignIn';

const repository = {
  name: 'demo',
  projectName: 'Sales',
  userKey: '7',
  fullCheckURL: 'http://server/xylar/check.php?u=7',
  endingGenPath: '/xylar/',
};
const account = { userName: 'ana', password: 'secret', server: 'http://server/xylar/', project: 'sales' };

beforeEach(() => localStorage.clear());

test('each mode keeps its own sign-in, and the password only among the secrets of the device', async () => {
  changeMode(true);
  await saveSignIn({ account, repository, language: 'ES' });
  expect(localStorage.getItem('VQuserLoginData')).toBe('ana_XWSEP__XWSEP_http://server/xylar/_XWSEP_sales_XWSEP_EOF');
  expect(JSON.stringify(localStorage)).not.toContain('secret');
  expect(await retrieveLocalStorageUserData()).toEqual({ account, repository, language: 'ES' });

  changeMode(false);
  expect(await retrieveLocalStorageUserData()).toBeUndefined();
  await saveSignIn({ account, repository, language: 'EN' });
  expect(localStorage.getItem('SBRuserLoginData')).toBe('ana_XWSEP__XWSEP_EOF');

  changeMode(true);
  await forgetSignIn();
  expect(await retrieveLocalStorageUserData()).toBeUndefined();
  expect(await device.credentials.get('VQuserLoginData')).toBeUndefined();
  expect(localStorage.getItem('VQfullCheckURL')).toBe(repository.fullCheckURL);
  changeMode(false);
  expect((await retrieveLocalStorageUserData())?.account.password).toBe('secret');
});

test('a record with a password in it signs in, and loses it when it is kept again', async () => {
  changeMode(false);
  localStorage.setItem('SBRuserLoginData', 'ana_XWSEP_old_XWSEP_EOF');
  const kept = await retrieveLocalStorageUserData();
  expect(kept?.account.password).toBe('old');
  if (kept) await saveSignIn(kept);
  expect(localStorage.getItem('SBRuserLoginData')).toBe('ana_XWSEP__XWSEP_EOF');
});

test('a full device goes on keeping who is signed in', async () => {
  const signIn = { account, repository, language: 'EN' };
  changeMode(true);
  await saveSignIn(signIn);
  const set = vi.spyOn(device.credentials, 'set').mockRejectedValue(new Error('QuotaExceededError'));
  await saveSignIn(signIn);
  set.mockRestore();
  expect(await retrieveLocalStorageUserData()).toEqual(signIn);
});

test('who has logged out of a full device stays so, also when its storage comes back as it was', async () => {
  await device.files.open();
  changeMode(false);
  await saveSignIn({ account, repository, language: 'EN' });
  const before = Object.entries(localStorage);
  const write = vi.spyOn(device.files, 'writeNotes').mockRejectedValue(new Error('QuotaExceededError'));
  await forgetSignIn();
  write.mockRestore();
  for (const [name, value] of before) localStorage.setItem(name, value);
  restoreRemembered();
  expect(await retrieveLocalStorageUserData()).toBeUndefined();
});
