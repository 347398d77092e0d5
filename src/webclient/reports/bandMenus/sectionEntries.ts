/** What the menu offers for a whole section. */
import { page } from '../../../page';
import type { Section } from '../../../surroundings/reportLayout/sections/section';
import { choice, type MenuEntry, type MenuRow, SEPARATOR, when } from '../../common/menus/entries';
import { sameKey } from '../../common/sameKey';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { getConceptType } from '../concepts';
import { reportPage } from '../reportPage';
import { pivotEntries } from './pivotEntries';

declare module '../../../page' {
  interface PageState {
    /** The server's page fills it: by cube, key and name of each attribute that tells the date of a row. */
    aAttDates: Record<Key, [attribute: Key, name: string][] | undefined>;
  }
}
page.aAttDates ??= {};

const DEFAULT_DATE = -1;
const OWN_SIZE = 0;

/** In the menu of a band it also has what the data are dated by. */
export function sectionEntries(section: Section, isOfBand: boolean): MenuEntry[] {
  const { ML } = page;
  const { sAdvancedOrder, bUseFF, bPautado } = section.divSection;
  const canFilter = mayFilter(section);
  return [
    choice('Name', ML[767]),
    ...when(canFilter, choice('FILTERSEC', ML[809]), choice('SETFILTER', ML[810])),
    choice('MINHEIGHT', ML[742]),
    pageBreak(section),
    choice('AdvOrder', ML[395], sAdvancedOrder !== ''),
    choice('SETTOTALTITLE', ML[939]),
    choice('bUseFF', `${ML[619]}->${ML[819]}`, bUseFF),
    { title: ML[352], entries: [choice('GUIDE_SHOW', ML[434], bPautado), choice('GUIDE_COLOR', ML[270])] },
    { title: ML[733], entries: [{ title: ML[289], entries: pageSizes(section) }] },
    ...when(isOfBand, { title: `${ML[637]} (${ML[301]})`, entries: dates(section) }),
    ...pivotEntries(section),
  ];
}

function mayFilter({ divSection: { subtype, cubekey } }: Section): boolean {
  const type = getConceptType(cubekey);
  return (
    !sameKey(subtype, reportPage.Concept) || sameKey(type, reportPage.CptSQL) || sameKey(type, reportPage.CptNormal)
  );
}

export function mayGroup({ divSection: { subtype, cubekey } }: Section): boolean {
  const type = getConceptType(cubekey);
  return (
    !sameKey(subtype, reportPage.Concept) || !(sameKey(type, reportPage.CptSP) || sameKey(type, reportPage.CptSQL))
  );
}

/** Pages of another size are new pages anyway, and behind the last section there is nothing to part. */
function pageBreak({ divSection }: Section): MenuRow {
  const sections = Array.from((page.arrSections ?? []) as readonly (Section | null)[]).filter((each) => each !== null);
  const next = sections[sections.findIndex((each) => each.divSection.id === divSection.id) + 1]?.divSection;
  const { nPageSize, nPageW, bAlone } = divSection;
  const isOtherSize =
    next && (next.nPageSize !== nPageSize || (sameKey(nPageSize, OWN_SIZE) && next.nPageW !== nPageW));
  return choice('bALONE', page.ML[801], Boolean(next && (bAlone || isOtherSize)), !next || isOtherSize);
}

function pageSizes({ divSection: { nPageSize } }: Section): MenuEntry[] {
  const { ML } = page;
  const size = (format: number, name: string) => choice(`PageSize${format}`, name, sameKey(nPageSize, format));
  const formats = [ML[734], ML[735], ML[736], ML[737], ML[738]];
  return [...formats.map((name, at) => size(at + 1, name)), SEPARATOR, size(OWN_SIZE, ML[336])];
}

function dates({ divSection: { nAttDate, cubekey } }: Section): MenuEntry[] {
  const all: [Key, string][] = [[DEFAULT_DATE, page.ML[455]], ...(page.aAttDates[cubekey] ?? [])];
  return all.map(([key, name]) => choice(`nAttDate${key}`, name, sameKey(nAttDate, key)));
}
