/** Frames that nobody sees: the server's answers load into them. */

/** The frame of that name, made at its first use, in this page or in another one's. */
export function hiddenFrame(name: string, owner = document): HTMLIFrameElement {
  const existing = owner.getElementById(name);
  if (existing?.localName === 'iframe') return existing as HTMLIFrameElement;
  const frame = owner.createElement('iframe');
  frame.id = name;
  frame.name = name;
  frame.style.cssText = 'position: absolute; top: 0; left: 0; width: 0; height: 0; border: 0; visibility: hidden';
  owner.body.append(frame);
  return frame;
}

/** The frame of this page with that id or name, hidden or not. */
export function frameNamed(name: string): HTMLIFrameElement | undefined {
  const found = [document.getElementById(name), ...document.getElementsByName(name)];
  return found.find((element) => element instanceof HTMLIFrameElement);
}

/** Calls back each time that an answer has loaded, until the signal. The empty page that every frame begins with is none. */
export function onAnswer(frame: HTMLIFrameElement, callback: () => void, signal?: AbortSignal): void {
  const check = () => {
    if (!isEmptyFrame(frame)) callback();
  };
  frame.addEventListener('load', check, signal && { signal });
}

/** No page is in it yet, or one is about to take the place of another. */
export function isEmptyFrame({ contentWindow }: HTMLIFrameElement): boolean {
  try {
    return contentWindow?.location.href === 'about:blank';
  } catch {
    return false; // a page of another origin, such as the browser's own error page
  }
}
