/** Texts of items, which may come with character references. */
import { html_entity_decode, plainText } from '../../../common/markup';
import type { MapViewItem } from '../data/items';

export function escapeHtml(text: string): string {
  return text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;').replaceAll('\u00a0', '&nbsp;');
}
export const htmlEncode = escapeHtml;

/** What markup shows, without its tags. */
export function unescapeHtml(markup: string | number): string {
  return plainText(String(markup)); // members may be years
}
export const htmlDecode = unescapeHtml;

/** Decodes character references. What looks like a tag stays. */
export const decodeEntities = html_entity_decode;

/** A name as it reads. It may come with character references and "<br>"; in "Clients <VIP>" nothing is markup. */
export function nameText(name: string | number): string {
  return decodeEntities(String(name).replace(/<br *\/?>/gi, '\n')).replaceAll('\u00a0', ' ');
}

/** What a member is called: its own name, without those of the members above it. */
export function ownName({ desc = '' }: Pick<MapViewItem, 'desc'>): string {
  return nameText(desc.split('_DSep_').at(-1) ?? '');
}
