/** Applies what is ticked in a list of members that stands on the dashboard. */
import { page } from '../../../page';
import { resetCalcCellFilled, resetCellFilled } from '../../cells/filledState';
import { fieldWithId, setFieldValue } from '../../common/elements';
import '../../common/texts/table';
import { getDimsFNames } from '../../data/filterText/dimensions';
import { hasMasterFilter } from '../../data/masterFilter/entries';
import '../../data/stageState/components';
import { applyChoice } from '../../stage/choices/applyChoice';
import { byDimension, choicesInFields } from '../../stage/localRefill/choicesBehind';
import { needsServer } from '../../stage/localRefill/missingDimensions';
import { cellsByComponent } from '../../stage/localRefill/refillValueCells';
import { tellChoice } from '../../stage/localRefill/tellChoice';
import { select } from '../../stage/masterFilter/selecting';
import { resetPBars } from '../../stage/replies/valueComponents';
import { termsInField } from '../../stage/synchronisation/dimensionFilter';
import { followersOf } from '../../stage/synchronisation/followers';
import { takeTypedValues } from '../../stage/typedValues/tableValues';
import { LIST, listSetting } from './owners';

/** Takes over what is ticked: a term and a description for each dimension. The panel's id is "SH" and its field's. */
export function setFilterShowHide(
  panelId: string,
  terms: readonly string[],
  descriptions: readonly string[] = [],
): void {
  const field = panelId.slice(2);
  const filter = terms.join('_XWSep_');
  applyChoice({
    change: field,
    write() {
      setFieldValue(field, filter);
      setFieldValue(`Desc${field}`, descriptions.join(', ') || page.ML[333]);
    },
    refill: () => refillFromList(panelId),
    askServer({ send }) {
      // The master filter has written more into it. People may have chosen something else since, while values were stored.
      setFieldValue(field, termsInField(field).join('_XWSep_'));
      send();
    },
  });
}

/** From the page's data, where these show what the list's field holds now. */
function refillFromList(panelId: string): boolean | undefined {
  const settings = page.aMetaFilters[panelId];
  if (!settings) return undefined;
  const [cube, dimensions] = settings;
  const source = `DIM${listSetting(panelId, LIST.number)}`;
  const followers = followersOf(source);
  const field = panelId.slice(2);
  const filter = termsInField(field).join('_XWSep_');
  const levels = String(dimensions);
  const names = getDimsFNames(cube, levels).map((name) => name ?? '');
  const choice = { filter, names, levels, cube };
  const isForServer =
    (!page.bOffline && takeTypedValues(followers)) || needsServer(choice, followers, cellsByComponent());
  // What only the server can show stays as it is until then: others may change meanwhile, or no answer come.
  if (!isForServer) {
    resetCellFilled(followers);
    resetCalcCellFilled();
    resetPBars();
  }
  const own = choicesInFields().filter((chosen) => chosen.field === field);
  const descriptions = own.map((chosen) => (byDimension(chosen.choice).length > 0 ? chosen.description : ''));
  const reached = hasMasterFilter() ? select({ ...choice, source: field }, descriptions, source) : [];
  if (isForServer) return reached.length > 0 ? false : undefined;
  // What the master filter has reached is told in place of the filter's own followers.
  const hasFollowers = page.aBISyncTo[source] !== undefined;
  const description = fieldWithId(`Desc${field}`)?.value ?? '';
  return tellChoice(source, choice, { description }, hasFollowers && reached.length > 0 ? reached : undefined);
}
