import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { parentPage } from '../../common/windows/parentPage';
import { dcb_openWebDesigner, GoStageNotExported } from './designing';

/** Each post of the designer's form: where it goes, and what its fields hold. */
function watchPosts(...fields: string[]): unknown[] {
  document.body.innerHTML = `<form id="idNewStgForm">${fields.map((id) => `<input id="${id}" name="${id}">`).join('')}</form>`;
  page.jsDir = '../../';
  const posts: unknown[] = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push([this.getAttribute('action'), ...new FormData(this).values()]);
  });
  return posts;
}

test('a dashboard opens to be edited once it is settled what becomes of the changes to the last one', () => {
  const main = Object.assign(parentPage() ?? window, { bDashEditionMode: true, bDashSaved: false });
  const posts = watchPosts('idnStage', 'idCompOption', 'idCompNewValue');
  const ask = vi.spyOn(ui, 'ask').mockReturnValue(undefined as never);
  GoStageNotExported(12);
  expect([posts, main.bDashSaved], 'nothing is lost while nobody has answered').toEqual([[], false]);
  ask.mock.lastCall?.[0].buttons[0]?.run?.();
  expect([posts, main.bDashSaved]).toEqual([[['../../loadeditstage.php', '12', 'DB', 'Load']], true]);
});

test('the changes that people give up are not kept for the next page, however it names the field', () => {
  Object.assign(parentPage() ?? window, { bDashEditionMode: true, bDashSaved: true });
  const queueLeaving = vi.fn();
  Object.assign(window, { queueLeaving });
  for (const name of ['idCompNewValue', 'CompNewValue']) {
    watchPosts('idnStage', 'idCompOption', 'idCompNewValue');
    document.getElementById('idCompNewValue')?.setAttribute('name', name);
    GoStageNotExported(12);
    expect(queueLeaving.mock.lastCall?.[0], name).toBe(false);
  }
  Object.assign(window, { queueLeaving: undefined });
});

test('the answer about the dashboard to edit opens it, or makes a new one', () => {
  const edit = vi.fn();
  Object.assign(parentPage() ?? window, { GoStageNotExported: edit });
  dcb_openWebDesigner('12');
  expect(edit).toHaveBeenCalledWith(12);
  const posts = watchPosts('idStageName', 'idGroupKey');
  dcb_openWebDesigner('-1_XWSNewStg_Costs_XWSNewStg_4');
  expect(posts).toEqual([['../../addnewstage.php', 'Costs', '4']]);
});
