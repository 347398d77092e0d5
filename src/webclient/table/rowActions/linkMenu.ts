import { page } from '../../../page';
import '../../common/texts/table';
import type { cJovrelTable } from '../model/table';

declare module '../../../page' {
  interface PageState {
    /** By table id, links that the drill-down menu offers: their keys, "_MENULINK_" in front … */
    aMenuLinkK: Record<string, string[]>;
    /** … and their captions below the menu's title. */
    aMenuLinkD: Record<string, string[]>;
  }
}
page.aMenuLinkK ??= {};
page.aMenuLinkD ??= {};

export const linkMenu = {
  /** Gives the drill-down menu the links of the table: captions and keys in turn, joined by "_XWLink_". */
  _setJSMenuLinks(this: cJovrelTable): void {
    if (!this.sMenuLinks) return;
    const parts = this.sMenuLinks.split('_XWLink_');
    const captions = [`${page.ML[411]}_XWSep_link.gif`];
    const keys: string[] = [];
    for (let at = 0; at < parts.length; at += 2) {
      const [caption, key] = parts.slice(at, at + 2);
      if (!caption || !key) continue; // half a link would put all behind it beside the wrong key
      captions.push(caption);
      keys.push(`_MENULINK_${key}`);
    }
    page.aMenuLinkD[this.EscId] = captions;
    page.aMenuLinkK[this.EscId] = keys;
  },
};
