import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { formWithId } from '../../common/requests/forms';
import { withdrawPosts } from '../../common/requests/framePosts';
import { parentPage } from '../../common/windows/parentPage';
import { CopyDash, CopyWait } from './copying';
import { processInfo } from './copyQuestions';

test('each answer of the server leads to its own post, and the form keeps its values', () => {
  const names = ['BftUser', 'CompOption', 'CompNewValue', 'EASNewValue', 'EASOption'];
  document.body.innerHTML = `<form id="ScenForm">${names.map((name) => `<input id="${name}" name="${name}" value="kept">`).join('')}</form>`;
  const posts: unknown[] = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push([this.getAttribute('action'), Object.fromEntries(new FormData(this))]);
    withdrawPosts(this.target); // nothing waits for an answer
  });
  CopyDash(7, 'Sales', 'REPLACE');
  CopyWait('EXPORT_DASH:', 'User::7_XWSep_Stage::12_XWSep_DashName::A_XWSep::_B');
  expect(posts).toMatchObject([
    [`${page.jsDir}dash_copy.php`, { BftUser: '7', EASNewValue: 'Sales', EASOption: 'REPLACE' }],
    [`${page.jsDir}loadeditstage.php`, { CompOption: 'EXPORTPHP', CompNewValue: '12', EASNewValue: 'A::B' }],
  ]);
  expect([...new FormData(formWithId('ScenForm')).values()]).toEqual(names.map(() => 'kept'));
  expect(processInfo('')).toEqual({});
});

test('the phone app says that there is a copy, and stays on the dashboard', () => {
  page.sLogginFrom = 'appDashboards';
  const said = vi.spyOn(window, 'alert').mockReturnValue();
  CopyWait('EXPORTPHPEND', 'ReloadTree::1_XWSep_CveDash::70');
  expect(said).toHaveBeenCalledWith('Successful Operation');
});

test('in the designer a copy opens once it is settled what becomes of the changes to the original', () => {
  Object.assign(page, { sLogginFrom: 'XYLAR', bDesigner: true });
  const GoStageNotExported = vi.fn(); // of the main page, which brings the question into sight
  Object.assign(parentPage() ?? window, { bDashSaved: false, GoStageNotExported });
  CopyWait('EXPORTPHPEND', 'ReloadTree::1_XWSep_CveDash::70');
  expect(GoStageNotExported).toHaveBeenCalledExactlyOnceWith(70);
  page.bDesigner = false;
});
