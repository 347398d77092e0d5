/** The names of the tabs stand in the header over the dashboard. */
export function markHead(tab: string): void {
  const heads = Array.from(document.querySelectorAll('#divDesignHeader [tabName]'));
  const shown = heads.find((head) => head.getAttribute('tabName') === tab);
  if (shown) for (const head of heads) head.classList.toggle('linktdSelected', head === shown);
}

export function focusHead(): void {
  document.querySelector<HTMLElement>('#divDesignHeader .linktdSelected')?.focus();
}
