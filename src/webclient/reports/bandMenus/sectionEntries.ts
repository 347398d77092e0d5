/** What the menu offers for a whole section. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { choice, type MenuEntry, type MenuRow, SEPARATOR, when } from '../../common/menus/entries';
import { sameKey } from '../../common/values/sameKey';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { enabledOrNot, entry } from '../../designer/menus/table/entries';
import { getConceptType } from '../concepts';
import { reportPage } from '../reportPage';
import { pivotEntries } from './pivotEntries';

declare module '../../../page' {
  interface PageState {
    /** The server's page fills it: by cube, key and name of each attribute that tells the date of a row. */
    aAttDates: Record<Key, [attribute: Key, name: string][] | undefined>;
  }
}
// Keeps what the page has filled in before this module runs, and otherwise gives `dates` an empty
// object to look in.
page.aAttDates ??= {};

/**
 * Key of the first choice in `dates`, which is there for each section.
 */
const DEFAULT_DATE = -1;
/**
 * The one size for which pageBreak has to compare widths as well.
 */
const OWN_SIZE = 0;

/** In the menu of a band it also has what the data are dated by. */
export function sectionEntries(section: Section, isOfBand: boolean): MenuEntry[] {
  const { ML } = page;
  const { sAdvancedOrder, bUseFF, bPautado } = section.divSection;
  const canFilter = mayFilter(section);
  const guidelines = [
    entry('GUIDE_SHOW', ML[434], 'guide_show.gif', bPautado),
    entry('GUIDE_COLOR', ML[270], 'colors.gif'),
  ];
  // The same rows serve the section's own menu and the submenu in a band's menu; isOfBand adds the
  // dates. Filters and pivots can be missing too, so the place of a row is not fixed.
  return [
    entry('Name', ML[767], 'edit16.gif'),
    ...when(canFilter, entry('FILTERSEC', ML[809], 'show_params.gif'), entry('SETFILTER', ML[810], 'comp_filter.gif')),
    entry('MINHEIGHT', ML[742], 'comp_minsize.gif'),
    pageBreak(section),
    entry('AdvOrder', ML[395], 'sort_advanced.gif', Boolean(sAdvancedOrder)),
    entry('SETTOTALTITLE', ML[939], 'total_title.gif'),
    entry('bUseFF', `${ML[619]}->${ML[819]}`, 'rep_fecha.gif', bUseFF),
    { title: withIcon(ML[352], 'guide.gif'), entries: guidelines },
    { title: withIcon(ML[733], 'page_design.gif'), entries: [{ title: ML[289], entries: pageSizes(section) }] },
    ...when(isOfBand, { title: withIcon(`${ML[637]} (${ML[301]})`, 'rep_fecha.gif'), entries: dates(section) }),
    ...pivotEntries(section),
  ];
}

/**
 * Whatever is not a concept may be filtered, and the type looked up for it doesn't count. A
 * concept needs the type CptSQL or CptNormal, so a procedure or a concept of unknown type gets no
 * filter.
 */
function mayFilter({ divSection: { subtype, cubekey } }: Section): boolean {
  const type = getConceptType(cubekey);
  return (
    !sameKey(subtype, reportPage.Concept) || sameKey(type, reportPage.CptSQL) || sameKey(type, reportPage.CptNormal)
  );
}

/** Pages of another size are new pages anyway, and behind the last section there is nothing to part. */
function pageBreak({ divSection }: Section): MenuRow {
  // The list has empty places. They are dropped first, so that the next index is the next section:
  // [null, A, undefined, B] becomes A, B.
  const sections = (page.arrSections ?? []).flatMap((each) => each?.divSection ?? []);
  const next = sections[sections.findIndex(({ id }) => id === divSection.id) + 1];
  const { nPageSize, nPageW, bAlone } = divSection;
  // Two sections of size 0 with widths 500 and 600 differ; with equal widths they are the same,
  // whatever their heights. For the other sizes the number alone decides.
  const isOtherSize = Boolean(
    next && (!sameKey(next.nPageSize, nPageSize) || (sameKey(nPageSize, OWN_SIZE) && !sameKey(next.nPageW, nPageW))),
  );
  // Behind the last section nothing is ticked, even if bAlone is set.
  const isTicked = Boolean(next && (bAlone || isOtherSize));
  // The second argument disables the entry. People can change it just where a section of the same
  // size follows, since elsewhere their choice would have no effect.
  return enabledOrNot(entry('bALONE', page.ML[801], 'new_page_each_cut.gif', isTicked), !next || isOtherSize);
}

function pageSizes({ divSection: { nPageSize } }: Section): MenuEntry[] {
  const { ML } = page;
  // The number serves both as the end of the command and for the tick: size 4 gives 'PageSize4',
  // ticked if nPageSize is 4.
  const size = (format: number, name: string, icon: string) =>
    entry(`PageSize${format}`, name, icon, sameKey(nPageSize, format));
  return [
    size(1, ML[734], 'hojacarta.gif'),
    size(2, ML[735], 'hojaoficio.gif'),
    size(3, ML[736], 'hojaA3.gif'),
    size(4, ML[737], 'hojaA4.gif'),
    size(5, ML[738], 'hojaA5.gif'),
    SEPARATOR,
    size(OWN_SIZE, ML[336], 'hojapersonalizar.gif'),
  ];
}

function dates({ divSection: { nAttDate, cubekey } }: Section): MenuEntry[] {
  // A cube without dates of its own still gets the default. With [8, 'Shipped'] the commands are
  // 'nAttDate-1' and 'nAttDate8', and the tick goes to the key that equals the section's nAttDate.
  const all: [Key, string][] = [[DEFAULT_DATE, page.ML[455]], ...(page.aAttDates[cubekey] ?? [])];
  return all.map(([key, name]) => choice(`nAttDate${key}`, name, sameKey(nAttDate, key)));
}
