/** Finding elements of this page and of its inner frames. */

export function GetElementWithId(id: string): HTMLElement | null {
  return document.getElementById(id);
}

/** The document that an inner frame shows; none when it is of another origin. */
export function GetIFrameWithId(frameId: string): Document | null {
  const frame = GetElementWithId(frameId);
  return frame instanceof HTMLIFrameElement ? frame.contentDocument : null;
}

export function GetIFrameSonWithId(frameId: string, id: string): HTMLElement | null {
  return GetIFrameWithId(frameId)?.getElementById(id) ?? null;
}
