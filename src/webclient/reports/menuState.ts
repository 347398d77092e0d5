/** What the menus of a report that is edited act on: the target of the menu that was opened last, and what was copied. */
import { page } from '../../page';
import '../analysis/reports/layout/designer';
import '../common/menus/settings';
import type { Band } from '../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../surroundings/reportLayout/elements/reportElement';
import type { ReportPart } from '../../surroundings/reportLayout/parts';
import type { GroupBreak } from '../../surroundings/reportLayout/sections/groupBreak';
import type { Key } from '../data/catalogue/cubes';

declare module '../../page' {
  interface PageState {
    /** The band; none for the menu of a whole section. */
    oSubSectionMenu?: Band | null;
    oCutMenu: GroupBreak | null;
    /** "header", "body", "footer", "before", "after" or the name of a part around the sections. */
    sSubSectionTypeMenu: string;
    /** Whether the element of the menu shows a cube or a concept. */
    sReportTypeMenu: Key;
    /** The element that was copied, as text, and its type. Empty until then. */
    sMetaCopy: string;
    sTypeCopy: Key;
    /** The names that stand for variables of the report, each with 1. */
    aVarsNams: Record<string, 1 | undefined>;
    /** The chart whose wizard is open. */
    oElementActCopy: ReportElement | null;
    aColsPivsNams: string[];
    /** By cube; filled when a menu first needs one. */
    aModelsType: Record<Key, Key | undefined>;
    /** The part that gets the template which the server was asked for. */
    oSectionRestore: ReportPart | null;
  }
}
// Other pages do without these.
Object.assign(page, { oElementMenu: null, oSectionMenu: null, oSubSectionMenu: null, bChartWizardOpen: 0 });
page.oCutMenu ??= null;
page.sSubSectionTypeMenu ??= '';
page.sReportTypeMenu ??= '';
page.sMetaCopy ??= '';
page.sTypeCopy ??= '';
page.aVarsNams ??= {};
page.oElementActCopy ??= null;
page.aColsPivsNams ??= [];
page.aModelsType ??= {};
page.oSectionRestore ??= null;
// What is added from a menu lies where that was opened.
page.jovrelCalculatedPos = true;
