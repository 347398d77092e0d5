/** The look that the dashboard's designer chose: pictures of the control, colours and font of its list. */
import { page } from '../../../page';
import { getFDimLTemplatesExts } from '../../table/painting/styleTemplates';
import { parts } from './parts';
import { frameStyle, holder, isInPhoneApp, setting } from './settings';

declare module '../../../page' {
  interface PageState {
    /** Which pictures the control has. 1 also stands for the plain ones, -1 for a template that nobody knows. */
    indexTmpl: number;
    /** The colour behind the list; empty where the style sheet's counts. */
    backColorDIV: string;
    /** Styles of every other row, of the rows between, and of the row for all: first its colours, then its letters. */
    backColorData: string;
    backColorGuide: string;
    backColorDataAll: string;
    extraStyleAll: string;
    /** Above 0 the list has the palette's font. */
    Palette: number;
    fontNamePal: string;
    fontSizePal: number | string;
  }
}
page.indexTmpl ??= -1;
page.backColorDIV ??= '';
page.backColorData ??= '';
page.backColorGuide ??= '';
page.backColorDataAll ??= '';
page.extraStyleAll ??= 'font-weight:bold;';
page.Palette ??= 0;
page.fontNamePal ??= '';
page.fontSizePal ??= '';

export function setDesignTemplate(): void {
  page.indexTmpl = 1;
  const own = setting('_keyTmpl') ?? '';
  const text = own === '' || own.split('|', 1)[0] === '-1' ? holder.sDesignTemplateMD : own;
  const hasPictures = Boolean(text) && takeOver((text ?? '').split('|'));
  if (page.indexTmpl > 0) frameStyle().height = '20px';
  if (!hasPictures) parts.button.src = 'images/dimfilterright.png';
}

/** Whether the template has pictures for the control. */
function takeOver(fields: readonly string[]): boolean {
  const [key = '', shadow = '1', , list = '', striped = '', plain = '', , , palette = ''] = fields;
  const extension = getFDimLTemplatesExts(key);
  page.indexTmpl = extension ? Number(key) : -1;
  if (extension) showPictures(extension);
  const hasShadow = shadow === '1';
  Object.assign(frameStyle(), {
    boxShadow: hasShadow ? '0 0 4px rgb(0 0 0 / 0.4)' : 'none',
    borderRadius: hasShadow && extension === 'png' ? '10px' : '0',
  });
  page.backColorDIV = list;
  page.backColorData = style('background-color', striped);
  page.backColorGuide = style('background-color', plain);
  page.backColorDataAll = page.backColorData;
  page.Palette = Number.parseInt(palette, 10) || 0;
  if (page.Palette > 0) takePalette(fields.slice(9));
  else if (holder.bOffline) page.backColorDataAll = style('background-color', '#808080');
  return extension !== '';
}

function takePalette([font = '', size = '', ground = '', text = '']: readonly string[]): void {
  page.fontNamePal = font;
  page.fontSizePal = Number.parseInt(size, 10) || '';
  page.backColorDataAll = style('background-color', ground) + style('color', text);
  page.extraStyleAll = 'font-style:italic;';
}

function style(property: string, value: string): string {
  return value && `${property}:${value};`;
}

function showPictures(extension: string): void {
  const { indexTmpl } = page;
  const right = indexTmpl === 0 && isInPhoneApp() ? 'app.png' : `right_${indexTmpl}.${extension}`;
  parts.left.src = `images/dimfilterleft_${indexTmpl}.${extension}`;
  parts.left.hidden = indexTmpl === 0;
  parts.caption.style.backgroundImage = `url("images/dimfiltermiddle_${indexTmpl}.gif")`;
  parts.button.src = `images/dimfilter${right}`;
}
