/** The script that draws the report: it has the sections, bands and elements, and the names of their kinds. */
import type { ReportPage } from '../../page';

/** It stands on every page on which a report is edited, and a server may bring its own: only names lead to it. */
export const layoutEditor = window as unknown as ReportPage;
