/** Finding elements of this page and of its inner frames. */

export function GetElementWithId(id: string): HTMLElement | null {
  return document.getElementById(id);
}

/** The text of an element, without blanks around it. */
export function textOf(id: string): string {
  return GetElementWithId(id)?.textContent?.trim() ?? '';
}

/** An element that holds a value: an input, a list of choices or a text area. */
export function fieldWithId(id: string): HTMLInputElement | HTMLSelectElement | HTMLTextAreaElement | null {
  const element = GetElementWithId(id);
  const isField =
    element instanceof HTMLInputElement ||
    element instanceof HTMLSelectElement ||
    element instanceof HTMLTextAreaElement;
  return isField ? element : null;
}

/** Writes into a field that the page may lack. */
export function setFieldValue(id: string, value: string): void {
  const field = fieldWithId(id);
  if (field) field.value = value;
}

/** The document that an inner frame shows; none when it is of another origin. */
export function GetIFrameWithId(frameId: string): Document | null {
  const frame = GetElementWithId(frameId);
  return frame instanceof HTMLIFrameElement ? frame.contentDocument : null;
}

export function GetIFrameSonWithId(frameId: string, id: string): HTMLElement | null {
  return GetIFrameWithId(frameId)?.getElementById(id) ?? null;
}
