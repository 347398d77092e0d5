import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { parentPage } from '../../common/parentPage';
import { GoStageNotExported } from './designing';

test('a dashboard opens to be edited once it is settled what becomes of the changes to the last one', () => {
  document.body.innerHTML = `<form id="idNewStgForm"><input id="idnStage" name="idnStage">
    <input id="idCompOption" name="idCompOption"><input id="idCompNewValue" name="idCompNewValue"></form>`;
  page.jsDir = '../../';
  const main = Object.assign(parentPage() ?? window, { bDashEditionMode: true, bDashSaved: false });
  const posts: unknown[] = [];
  vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posts.push([this.getAttribute('action'), ...new FormData(this).values()]);
  });
  const ask = vi.spyOn(ui, 'ask').mockReturnValue(undefined as never);
  GoStageNotExported(12);
  expect([posts, main.bDashSaved], 'nothing is lost while nobody has answered').toEqual([[], false]);
  ask.mock.lastCall?.[0].buttons[0]?.run?.();
  expect([posts, main.bDashSaved]).toEqual([[['../../loadeditstage.php', '12', 'DB', 'Load']], true]);
});
