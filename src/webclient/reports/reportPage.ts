/** What the page of a report that is edited has by name: above all what its layout offers, which is a script of its own. */
import type { ReportPage } from '../../page';

export const reportPage = window as unknown as ReportPage;
