/*
 * Signs in to the app as several people and checks what it refuses, what it remembers and how it
 * copes without a server. One sample server serves all the tests, while each test gets a fresh
 * journey from `beforeEach`. The helpers read `journey` and `app` when they are called, so they
 * work only inside a test.
 */
import type { Page } from 'playwright';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { type SampleServer, startSampleServer } from '../sample/server/server';
import { type AppJourney, signIn, startApp } from './browser';

let server: SampleServer;
let journey: AppJourney;
let app: Page;

beforeAll(async () => {
  // Port 0 lets the system pick a free port, so the address is known only from `server.address`.
  server = await startSampleServer({ port: 0 });
});
afterAll(() => server.close());
beforeEach(async () => {
  journey = await startApp(server.address);
  app = journey.app;
});
afterEach(() => journey.close());

/**
 * An exact name also minds upper and lower case, which tells the button Ok from the button OK.
 */
const press = (name: string) => app.getByRole('button', { name, exact: true }).tap();
const figures = () => journey.dashboard().locator('#CELL2');
const loginPage = () => app.locator('#divLoginPage');

test('the hosted service knows who may sign in; from then on the app opens by itself, until the logout', async () => {
  await app.getByLabel('Email:').waitFor();
  // Each refusal opens a message that has to be closed before the next attempt.
  for (const [user, password, answer] of [
    ['', '', 'Please enter your Email'],
    ['demo', 'wrong', 'Sign in Error'],
    ['former', 'demo', 'You do not have permission to use'],
  ] as const) {
    await signIn(app, user, password);
    await app.getByText(answer).waitFor();
    await press('OK');
  }
  await signIn(app);
  await figures().getByText('42,398').waitFor();
  // The figures must come back without signing in again.
  await app.reload();
  await figures().getByText('42,398').waitFor();

  await press('More options');
  await press('Logout');
  await loginPage().waitFor();
  expect(await app.getByLabel('Email:').inputValue()).toBe('demo@example.com');
  // After the logout the email is still filled in, but the password is not.
  expect(await app.getByLabel('Password:').inputValue()).toBe('');
  await app.reload();
  await loginPage().waitFor();
});

test('on a server of their own, a person chooses the project and one of several repositories', async () => {
  await press('Local Service');
  await press('Configure Xylar Web Servers');
  await press('Add');
  await app.locator('#inputNewJovrelServerName').fill(server.address);
  await app.keyboard.press('Enter');
  // Cuts the app off from the server just added; `unroute` with the same pattern connects it
  // again.
  await app.route('**/web/**', (route) => route.abort());
  await press('Back');
  await signIn(app, 'chief');
  await app.getByText('Unable to contact Server').waitFor();
  await press('OK');
  await app.unroute('**/web/**');
  await signIn(app, 'chief');
  await press('Back');
  await press('Login');
  expect(await app.locator('#selectRepositories option').count(), 'the expired one is missing').toBe(2);
  await press('Ok');
  await figures().getByText('42,398').waitFor();

  // Without its server and without a copy of the repository, the app starts on a page that can be used.
  await app.evaluate(() => localStorage.setItem('VQrepositoryName', 'other'));
  await app.route('**/web/**', (route) => route.abort());
  await app.reload();
  await app.getByText('Stage files are not available offline').waitFor();
  await press('OK');
  expect(await app.getByLabel('User:').inputValue()).toBe('chief');
});

test('what the login page and the servers do can also be done by name', async () => {
  const alert = async (text: string) => {
    await app.getByText(text).waitFor();
    await press('OK');
  };
  await app.evaluate('void onButtonSwitchModeClick()');
  await app.getByLabel('User:').waitFor();
  // Each step is a script with the index that must be selected after it, and builds on the list
  // the steps before have left. The first two add a and b, at 0 and 1. Making b the default moves
  // it to 0, and a blank name changes nothing. Then a, now at 1, gets a longer address. Neither
  // delete call removes a server, so two are left. Spaces are trimmed and a missing slash is added
  // at the end.
  const steps = [
    // the dialog needs not be open
    [`inputNewJovrelServerName.value = ' http://a '; onKeyDownCheckEnter('inputNewJovrelServerName', 13)`, 0],
    [`inputNewJovrelServerName.value = 'http://b/'; onButtonDlgAddNewServerClick()`, 1],
    ['onButtonSetDefaultServerClick()', 0],
    [`inputEditJovrelServerName.value = ' '; onButtonDlgEditServerClick()`, 0],
    [`onListviewServerSelected(1); inputEditJovrelServerName.value += 'c'; onButtonDlgEditServerClick()`, 1],
    ['onButtonDeleteServerConfirm(2)', 1],
    ['void onListviewServerSelected(-1); onButtonDeleteServerConfirm(1)', -1],
  ] as const;
  for (const [step, selected] of steps) {
    await app.evaluate(step);
    expect(await app.evaluate('VQserverSelected'), step).toBe(selected);
  }
  expect(await app.evaluate('VQservers')).toEqual(['http://b/', 'http://a/c/']);
  // Stored text that is not a list must lead to a message.
  await app.evaluate(`localStorage.setItem('VQservers', 'no list'); onButtonConfigServersClick()`);
  await alert('INTERNAL ERROR :: vqBloatServersListContent()');

  await app.evaluate(`void buildUserRepositoriesList({ error: '1', errormsg: 'The account is locked' })`);
  await alert('The account is locked');
  await loginPage().waitFor();
  await app.evaluate(
    `void buildUserRepositoriesList({ error: '0', repositoriesList: { 0: { url: { 0: 'http://a/check.php' }, canLogin: { 0: 2 } } } })`,
  );
  await alert('You do not have permission to use');
});

test('who looks for a fault decides when the app starts', async () => {
  // The script runs before those of the page at each load, so it takes effect with the reload.
  await app.addInitScript('debugging = true');
  await app.reload();
  await press('About');
  await press('OK');
  await loginPage().waitFor();
});
