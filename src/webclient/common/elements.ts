export function GetElementWithId(id: string): HTMLElement | null {
  return document.getElementById(id);
}
