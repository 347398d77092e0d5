/**
 * Drill texts: what a click on a cell, a row or a chart point does, written as attributes of an element:
 * ` id='f_TD1_3' syncf='3_XWSep2_1_XWSep2_10' onclick="UpdStage('f_TD1', this.getAttribute('syncf'))"`.
 * The server writes them too, and other rooms look for the names inside, so this form is fixed.
 */
import { html_entity_decode } from '../markup';

export interface DrillText {
  id?: string | undefined;
  syncf?: string | undefined;
  onclick?: string | undefined;
}

/**
 * One attribute. A value ends at the quote that another attribute or the end follows, as some hold bare quotes.
 * The data of a chart drops the name `onclick=`, so a value without a name is the action.
 */
const ATTRIBUTE = /(?:([\w-]+)=\s*)?(["'])(.*?)\2(?=\s*$|\s+(?:[\w-]+=|"))/gs;
const CALLS = /^\s*(?:javascript:\s*)?[\w$]+\s*[([]/i;
const REFERENCE = /&(?:#\d+|#x[\da-f]+|[a-z]\w*);/gi;

export function writeDrillText({ id, syncf, onclick }: DrillText): string {
  return attribute('id', id, "'") + attribute('syncf', syncf, "'") + attribute('onclick', onclick, '"');
}

/** Tells the calls alone from a drill text that wraps them in attributes. */
export function isCallText(text: string): boolean {
  return CALLS.test(text);
}

/** Reads a drill text in whichever form an item carries it. */
export function readAction(text: string): DrillText {
  const written = text.includes('onclick=&quot;') ? text.replaceAll('&quot;', '"') : text;
  const drill = written.replace(/^\s*onclick=/, ''); // charts put the name in front of every action, bare calls too
  return isCallText(drill) ? { onclick: drill.replaceAll('&quot;', '"') } : readDrillText(drill);
}

/** The attributes of a drill text by name, as an element would hold them. */
export function readDrillText(text: string): DrillText & Readonly<Record<string, string | undefined>> {
  const attributes: Record<string, string> = {};
  for (const [, name = 'onclick', , value = ''] of text.matchAll(ATTRIBUTE))
    attributes[name.toLowerCase()] ??= value.replace(REFERENCE, html_entity_decode);
  return attributes;
}

function attribute(name: string, value: string | undefined, quote: '"' | "'"): string {
  if (value === undefined) return '';
  const escaped = value.replaceAll('&', '&amp;').replaceAll(quote, quote === '"' ? '&quot;' : '&#39;');
  return ` ${name}=${quote}${escaped}${quote}`;
}
