/** Markup from the server that is only to be looked at. */

const ACTIVE = 'script, iframe, frame, object, embed, link, meta, base, form, animate, set, template';
const ADDRESSES = /^(?:href|src|xlink:href|data|action|formaction|background|poster)$/;

/** The elements without anything that would run, load another page or answer to a click. */
export function inertElements(markup: string): DocumentFragment {
  const { body } = new DOMParser().parseFromString(markup, 'text/html');
  for (const element of body.querySelectorAll(ACTIVE)) element.remove();
  for (const element of body.querySelectorAll('*'))
    for (const { name, value } of [...element.attributes]) if (isActive(name, value)) element.removeAttribute(name);
  const fragment = document.createDocumentFragment();
  fragment.append(...body.childNodes);
  return fragment;
}

/** Painted actions stand in `data-on…`. */
function isActive(name: string, value: string): boolean {
  if (/^(?:data-)?on|^srcdoc$/.test(name)) return true;
  // browsers pass over control characters and blanks in the name of a protocol
  return ADDRESSES.test(name) && /^(?:javascript|vbscript|data:text)/i.test(value.replace(/[\0-\x20]/g, ''));
}
