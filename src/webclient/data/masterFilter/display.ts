/** What the page shows and posts of the master filter. */
import { page } from '../../../page';
import { quoted } from '../../common/actions/callText';
import { actionAttributes } from '../../common/actions/painted';
import { setFieldValue } from '../../common/elements';
import { escapeMarkup } from '../../common/markup';
import '../../common/menus/settings';
import { getDimensionName } from '../catalogue/dimensionNames';
import { NO_FILTER } from '../filterText/terms';
import { effectiveEntries, getMasterFilter, hasMasterFilter, type MasterFilterEntry } from './entries';

/** Brings the fields that are posted, and what the page shows, in line with the entries. */
export function setInputsMasterFilter(): void {
  const text = getMasterFilter();
  page.sMasterFilter = text;
  setFieldValue('MasterFilter', text);
  page.sMasterFilterSyncAut = text;
  setFieldValue('MasterFilterSyncAut', text);
  setHTMLMFAut();
}

/** Lists the choices in the cells that the page has for them, each with a button that takes it back. */
export function setHTMLMFAut(): void {
  if (!hasMasterFilter()) return;
  const markup = effectiveEntries().map(markupOf).join(' ') || '...';
  for (const cell of document.querySelectorAll(':is(td, th)[sattMFILTERAUT="1"]')) cell.innerHTML = markup;
}

function markupOf([cube, dimension, , , description]: MasterFilterEntry): string {
  const name = getDimensionName(dimension, cube);
  const values = [String(cube), String(dimension), NO_FILTER, `${page.ML[333]} - ${name}`].map(quoted);
  const action = actionAttributes(`removerMasterFilterElement(${values.join(',')})`);
  const title = escapeMarkup(`${page.ML[193]} ${name}`);
  const picture = `<img src="${escapeMarkup(page.jsDir ?? '')}images/imgNo.gif" alt="${title}">`;
  const button = `<button type="button" title="${title}"${action}>${picture}</button>`;
  return `<span class="masterFilterChoice">${button}&nbsp;${escapeMarkup(description)}</span>`;
}
