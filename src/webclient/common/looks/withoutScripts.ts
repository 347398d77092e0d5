/**
 * Markup from others, with all of its look, but nothing that would run a script. What authors write neither sends the
 * page's form, nor takes the place of its fields.
 */
import DOMPurify, { type Config } from 'dompurify';
import { page } from '../../../page';
import { mayStandInText } from '../actions/callsOfTexts';
import './reachOfTexts';
import { withoutReadingFields } from './styleSheets';

/** Older attributes count for the look, too, and the server's elements have some of their own. */
const ALL_BUT_SCRIPTS: Config = {
  ADD_ATTR: (name) => !/^(?:data-)?on|^form|^srcdoc$/.test(name),
  // Links lead to files and other programs, but none to a script, nor asks the phone app for anything: "app:logout".
  ALLOWED_URI_REGEXP: /^(?!(?:\w+script|data|app):)/i,
  FORBID_TAGS: ['form'],
};

/** Links, pages of the web and painted actions stay: only the dispatcher reads an action's text. */
const FOR_READERS: Config = {
  ...ALL_BUT_SCRIPTS,
  ADD_TAGS: ['iframe'],
  FORBID_ATTR: [
    'autofocus',
    'accesskey', // a key meant for something else would press it
    'data-values', // the page draws a chart of them
    'filename', // the server's, of pictures that it has drawn
  ],
  FORCE_BODY: true, // or a style sheet in front of the text would get lost
};

/** The server's elements have ids that are on the page already. */
const TO_LOOK_AT: Config & { RETURN_DOM_FRAGMENT: true } = {
  ...ALL_BUT_SCRIPTS,
  ALLOW_DATA_ATTR: false,
  SANITIZE_DOM: false,
  RETURN_DOM_FRAGMENT: true,
};

const forReaders = DOMPurify(window);

forReaders.addHook('uponSanitizeElement', (node, { tagName }) => {
  if (tagName === 'style') node.textContent = withoutReadingFields(node.textContent ?? '');
  if (tagName === 'style' || tagName === 'iframe') page.textsReachOut = true;
});

/**
 * Where a click or a link calls something, `onclick="return executeHTMLClick('Sales')"` or
 * `href="javascript:Stage('JOVREL_STAGE_3.php')"`, that becomes a painted action.
 */
forReaders.addHook('beforeSanitizeAttributes', (node) => {
  const link = node.getAttribute?.('href') ?? ''; // also called for texts
  const action = node.getAttribute?.('onclick') || (/^\s*javascript:/i.test(link) ? unescaped(link) : '');
  if (action) node.setAttribute('data-onclick', action.replace(/^\s*(?:javascript:\s*)?return (?!true|false)/i, ''));
});

forReaders.addHook('uponSanitizeAttribute', (node, attribute) => {
  const { attrName, attrValue } = attribute;
  if (attrName.startsWith('data-on')) attribute.keepAttr = attrName === 'data-onclick' && mayStandInText(attrValue);
  if (attrName === 'id') attribute.keepAttr = !isOfPage(attrValue);
  if (attrName === 'name' && 'value' in node) attribute.attrValue = `${attrValue}-text`; // radio buttons share theirs
  if (attrName === 'sandbox') attribute.attrValue = attrValue.replace(/allow-top-navigation\S*/gi, '');
});

/**
 * Beside its fields, the page has elements that tell what a filter does, "DIM1_OnClick", and its own address, "nStage". A
 * text may bring a filter's frame of its own, under any name.
 */
const OF_PAGE = /^(?:DIM\d|param|nStage)|_OnClick$/;

/** These are found by their id, and the first element on the page that has it counts. */
function isOfPage(id: string): boolean {
  return OF_PAGE.test(id) || Array.from(document.forms).some(({ elements }) => elements.namedItem(id));
}

forReaders.addHook('afterSanitizeAttributes', (node) => {
  if ('form' in node) node.setAttribute('form', ''); // also where the page's form stands around the text
  const target = node.getAttribute?.('target');
  if (!target || ('origin' in node && node.origin === location.origin)) return;
  const rel = node.getAttribute('rel') ?? '';
  const isForgotten = /^_(?:blank|parent|self|top)$/i.test(target) && !/\bopener\b/i.test(rel);
  // A page of the web that knows what opened it could lead this window to another address.
  if (!isForgotten) node.setAttribute('rel', `${rel} noopener`.trim());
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
  return forReaders.sanitize(markup, FOR_READERS);
}

/** What the server has drawn: it doesn't answer to clicks either. */
export function inertElements(markup: string): DocumentFragment {
  return DOMPurify.sanitize(markup, TO_LOOK_AT) ?? new DocumentFragment();
}
