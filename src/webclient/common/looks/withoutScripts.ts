/** Markup from others, with all of its look, but nothing that would run a script. */
import DOMPurify, { type Config } from 'dompurify';

/** Links, pages of the web and painted actions stay: only the dispatcher reads an action's text. */
const FOR_READERS: Config = {
  ADD_TAGS: ['iframe'],
  ADD_ATTR: ['target', 'allow', 'allowfullscreen', 'frameborder', 'scrolling', 'referrerpolicy', 'sandbox', 'syncf'],
  ADD_URI_SAFE_ATTR: ['syncf'],
  FORCE_BODY: true, // or a style sheet in front of the text would get lost
};

/** The server's elements have attributes of their own, and ids that are on the page already. */
const TO_LOOK_AT: Config & { RETURN_DOM_FRAGMENT: true } = {
  FORBID_TAGS: ['form'],
  ALLOW_DATA_ATTR: false,
  ADD_ATTR: (name) => !/^(?:data-)?on|^srcdoc$/.test(name),
  ALLOW_UNKNOWN_PROTOCOLS: true, // but for those of scripts
  SANITIZE_DOM: false,
  RETURN_DOM_FRAGMENT: true,
};

/** Where the server has a click call something, `onclick="executeHTMLClick('Sales')"`, that becomes a painted action. */
DOMPurify.addHook('beforeSanitizeAttributes', (node) => {
  const action = node.getAttribute?.('onclick'); // also called for texts
  if (action) node.setAttribute('data-onclick', action);
});

/** A text that an author has written, with the values already in it. */
export function withoutScripts(markup: string): string {
  return DOMPurify.sanitize(markup, FOR_READERS);
}

/** What the server has drawn: it doesn't answer to clicks either. */
export function inertElements(markup: string): DocumentFragment {
  return DOMPurify.sanitize(markup, TO_LOOK_AT) ?? new DocumentFragment();
}
