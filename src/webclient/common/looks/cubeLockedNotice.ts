/** Tells that the cube's data are still being loaded, so that values may change. */
import { page } from '../../../page';
import { GetElementWithId } from '../elements';
import { escapeMarkup } from '../markup';
import '../texts/table';

/** Shows the notice with this id while the server's page says that the cube is locked. */
export function ShowMsgModal(sId: string): void {
  if (!GetElementWithId('cubelocked')?.innerHTML) return;
  const notice = GetElementWithId(sId) ?? addNotice(sId);
  setShown(sId, true);
  notice.querySelector<HTMLElement>('.notice-buttons button')?.focus();
}

/** Hides the notice and its cover; both stay in the page for the next time. */
export function closeMsgModal(sId: string): void {
  setShown(sId, false);
}

function setShown(sId: string, shown: boolean): void {
  for (const element of [GetElementWithId(sId), GetElementWithId(`${sId}_overlay`)]) {
    if (element) element.style.display = shown ? '' : 'none';
  }
}

function addNotice(sId: string): HTMLElement {
  const { ML } = page;
  const id = escapeMarkup(sId);
  const close = escapeMarkup(ML[67]);
  const notice = document.createElement('div');
  notice.id = sId;
  notice.className = 'notice';
  notice.tabIndex = -1;
  notice.role = 'dialog';
  notice.setAttribute('aria-labelledby', `${sId}_title`);
  notice.setAttribute('aria-describedby', `${sId}_message`);
  notice.innerHTML = `
    <div class="notice-title">
      <span id="${id}_title">${escapeMarkup(ML[969])}...</span>
      <button type="button" class="notice-close" title="${close}" aria-label="${close}"></button>
    </div>
    <p class="notice-message" id="${id}_message">${escapeMarkup(ML[968])}.</p>
    <div class="notice-buttons"><button type="submit">${escapeMarkup(ML[69])}</button></div>`;
  for (const button of notice.querySelectorAll('button')) button.addEventListener('click', () => closeMsgModal(sId));
  notice.addEventListener('keydown', ({ key }) => key === 'Escape' && closeMsgModal(sId));

  const cover = document.createElement('div');
  cover.id = `${sId}_overlay`;
  cover.className = 'notice-cover';
  document.body.append(notice, cover);
  return notice;
}
