/** How a text stands in its element: aligned, framed, in which font and before which picture. */
import { page } from '../../../page';
import { choice, type MenuEntry, numberedChoices, when } from '../../common/menus/entries';
import { sameKey } from '../../common/values/sameKey';
import '../../common/texts/table';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { entry } from '../../designer/menus/table/entries';
import { elementOfMenu } from './target';

declare module '../../../page' {
  /** The server's page fills these. */
  interface PageState {
    /** The fonts to choose from: the word of the choice with the name of the font. */
    aFontsKeys: string[];
    /** Their names for people, each one place behind its key. */
    aFontsNames: string[];
  }
}
page.aFontsKeys ??= [];
page.aFontsNames ??= [];

const BORDER_WIDTHS = Array.from({ length: 10 }, (_, width) => `${width + 1}`);
/** In pixels. */
const FONT_SIZES = [5, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 18, 20, 22, 24, 26, 28, 30, 32, 34, 36, 38, 40];

export function alignmentMenu(): MenuEntry {
  const { ML } = page;
  const names = [
    withIcon(ML[478], 'align_left.gif'),
    withIcon(ML[594], 'align_center.gif'),
    withIcon(ML[479], 'align_right.gif'),
  ];
  const entries = numberedChoices('ALIGN_', names, elementOfMenu().node.Rep_Alignment);
  return { title: withIcon(ML[885], 'comp_align.gif'), entries };
}

export function borderMenu(): MenuEntry {
  const { ML } = page;
  const { Rep_BorderType, Rep_BorderWidth } = elementOfMenu().node;
  const types = [
    withIcon(ML[245], 'border_none.gif'),
    withIcon(ML[127], 'border_regular.gif'),
    withIcon(ML[596], 'border_raised.gif'),
    withIcon(ML[597], 'border_drop.gif'),
  ];
  const entries = [
    entry('BORDER_COLOR', ML[270], 'border_color.gif'),
    { title: withIcon(ML[360], 'border.gif'), entries: numberedChoices('BORDER_T', types, Rep_BorderType) },
    {
      title: withIcon(ML[592], 'wide.gif'),
      entries: numberedChoices('BORDER_W', BORDER_WIDTHS, Rep_BorderWidth, 1),
    },
  ];
  return { title: withIcon(ML[595], 'comp_border.gif'), entries };
}

export function fontMenu(): MenuEntry {
  const { ML, aFontsKeys, aFontsNames } = page;
  const { node } = elementOfMenu();
  const styles = [
    entry('FONT_SB', ML[290], 'font_bold.gif', node.Rep_FontBold),
    entry('FONT_SI', ML[291], 'font_italic.gif', node.Rep_FontItalic),
    entry('FONT_SU', ML[428], 'font_underline.gif', node.Rep_FontUnderline),
  ];
  const sizes = FONT_SIZES.map((size) => choice(`FONT_W${size}`, `${size}`, sameKey(size, node.Rep_FontSize)));
  const names = aFontsKeys.map((key, place) =>
    choice(key, aFontsNames[place + 1] ?? '', key === `FONT_T${node.Rep_FontName}`),
  );
  const entries = [
    entry('FONT_COLOR', ML[270], 'font_color.gif'),
    { title: withIcon(ML[288], 'font_style.gif'), entries: styles },
    { title: withIcon(ML[289], 'font_size.gif'), entries: sizes },
    { title: withIcon(ML[360], 'font_type.gif'), entries: names },
  ];
  return { title: withIcon(ML[287], 'comp_font.gif'), entries };
}

/** Behind a text; an image is a picture itself and can't be without. */
export function pictureMenu(isImage: boolean): MenuEntry {
  const { ML } = page;
  const { Rep_picstretched, Rep_bPicStreched } = elementOfMenu().node;
  const entries = [
    entry('IMAGE_SEL', ML[362], 'image_sel.gif'),
    ...when(!isImage, entry('IMAGE_DEL', ML[85], 'image_del.gif')),
    entry('IMAGE_FIT', ML[590], 'image_fit.gif', isImage ? Rep_picstretched : Rep_bPicStreched),
  ];
  return { title: withIcon(ML[361], 'image.gif'), entries };
}
