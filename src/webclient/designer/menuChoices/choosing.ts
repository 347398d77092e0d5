/** Carries out what people choose in the menus of components: in the designer, and on the tables of readers. */
import { page } from '../../../page';
import '../layout/selectionState';
import { calendar, periodTypes } from './calendar';
import { type Choice, menuComponent } from './changeComponent';
import { forSelection } from './copiesAndSwitches';
import { filters, filtersOfIndicators } from './filters';
import { formulas } from './formulas';
import { indicators } from './indicators';
import { links } from './links';
import { plainChoices, plainSettings } from './plainSettings';
import { properties } from './properties';
import { showAs } from './showAs';
import { synchronising } from './synchronising';
import { tableDialogs } from './tableDialogs';
import { tableChoices, tableChoicesWithDetail } from './tables';
import { templateDialog } from './templates';
import { texts } from './texts';

const choices = new Map<string, Choice>(
  Object.entries({
    ...plainChoices,
    ...forSelection,
    ...tableChoices,
    ...tableDialogs,
    ...templateDialog,
    ...texts,
    ...filters,
    ...formulas,
    ...indicators,
    ...properties,
    ...synchronising,
    ...calendar,
  }),
);

/** By how their keys begin. What follows is a detail: a number, or the key of what was chosen. */
const detailedChoices = Object.entries<Choice>({
  ...plainSettings,
  ...tableChoicesWithDetail,
  ...filtersOfIndicators,
  ...links,
  ...periodTypes,
  ...showAs,
});

export function setWDMenuComp(key: string | number): void {
  const component = menuComponent();
  if (!component) return;
  page.bRightClick = false; // the press that asked for the menu has ended
  const text = String(key);
  const choice = choices.get(text);
  if (choice) {
    choice(component, '');
    return;
  }
  const [beginning = '', detailed] = detailedChoices.find(([start]) => text.startsWith(start)) ?? [];
  detailed?.(component, text.slice(beginning.length));
}
