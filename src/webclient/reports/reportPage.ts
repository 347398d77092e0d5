/** What the page of a report that is edited has by name: above all what its layout offers, which is a script of its own. */
import type { ReportPage } from '../../page';
import { VOCABULARY } from '../../surroundings/reportLayout/definition/vocabulary';

export const reportPage = window as unknown as ReportPage;

// A server's own layout may have its own numbers for these, or leave them to us.
for (const [name, value] of Object.entries(VOCABULARY)) if (!(name in window)) Object.assign(window, { [name]: value });
