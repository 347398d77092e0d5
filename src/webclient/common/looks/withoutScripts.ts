/** Markup from others, with all of its look, but nothing that would run a script. */
import DOMPurify, { type Config } from 'dompurify';

/** Older attributes count for the look, too, and the server's elements have some of their own. */
const ALL_BUT_SCRIPTS: Config = {
  ADD_ATTR: (name) => !/^(?:data-)?on|^srcdoc$/.test(name),
  ALLOW_UNKNOWN_PROTOCOLS: true, // links lead to files and other programs, but none to a script
};

/** Links, pages of the web and painted actions stay: only the dispatcher reads an action's text. */
const FOR_READERS: Config = {
  ...ALL_BUT_SCRIPTS,
  ADD_TAGS: ['iframe'],
  FORCE_BODY: true, // or a style sheet in front of the text would get lost
};

/** The server's elements have ids that are on the page already. */
const TO_LOOK_AT: Config & { RETURN_DOM_FRAGMENT: true } = {
  ...ALL_BUT_SCRIPTS,
  FORBID_TAGS: ['form'],
  ALLOW_DATA_ATTR: false,
  SANITIZE_DOM: false,
  RETURN_DOM_FRAGMENT: true,
};

/**
 * Where a click or a link calls something, `onclick="return executeHTMLClick('Sales')"` or
 * `href="javascript:Stage('JOVREL_STAGE_3.php')"`, that becomes a painted action.
 */
DOMPurify.addHook('beforeSanitizeAttributes', (node) => {
  const link = node.getAttribute?.('href') ?? ''; // also called for texts
  const action = node.getAttribute?.('onclick') || (/^\s*javascript:/i.test(link) ? unescaped(link) : '');
  if (action) node.setAttribute('data-onclick', action.replace(/^\s*(?:javascript:\s*)?return (?!true|false)/i, ''));
});

/** As browsers read the script of a link, `executeHTMLClick('Net%20sales')`. Any other "%" is one. */
function unescaped(link: string): string {
  return link.replace(/(?:%[\da-f]{2})+/gi, (bytes) => {
    try {
      return decodeURIComponent(bytes);
    } catch {
      return bytes;
    }
  });
}

/** A text that an author has written, with the values already in it. */
export function withoutScripts(markup: string): string {
  return DOMPurify.sanitize(markup, FOR_READERS);
}

/** What the server has drawn: it doesn't answer to clicks either. */
export function inertElements(markup: string): DocumentFragment {
  return DOMPurify.sanitize(markup, TO_LOOK_AT) ?? new DocumentFragment();
}
