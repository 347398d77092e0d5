/** A dashboard can be given to others once it is saved. */
const GUESTS = ['users', 'usergroups'];

export function showGuestTabs(isShown: boolean): void {
  for (const tab of GUESTS)
    for (const head of document.querySelectorAll<HTMLElement>(`[tabName="${tab}"]`))
      head.style.display = isShown ? '' : 'none';
}
