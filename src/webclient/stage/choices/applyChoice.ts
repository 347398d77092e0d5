/**
 * Whatever people choose for the figures of a dashboard goes this way, in whichever control they choose it: it is written,
 * asks for typed values that would be lost, reaches what follows it, and is taken back when no new figures come.
 */
import { page } from '../../../page';
import '../../cells/declaration/multiFilter';
import '../../common/components/componentMarks';
import '../../common/valuesOfEveryPage';
import { hasMasterFilter } from '../../data/masterFilter/entries';
import '../lifeCycle/thisStage';
import { clickedInField } from '../localRefill/clickedChoices';
import { affectedBy, awaitsData, postPartialUpdate } from '../posts/partialUpdates';
import { hidePogressPage } from '../posts/waitOverlay';
import { isPaintedTable } from '../replies/paintedByServer';
import { dimensionsOfField, filterWithField } from '../synchronisation/dimensionFilter';
import { askToSaveTyped, hasTypedValues } from '../typedValues/unsaved';
import { ApplyFilters } from './applyAllFilters';
import { type OpenChoice, openChoice, settle, takeBack } from './openChoices';

interface NewChoice {
  /** By this name the server knows what changed: "paramDim_3_1", "TD2". */
  change: string;
  /** The field of the form that holds it, if that has another name. */
  field?: string;
  /** Writes the choice into the form, and says it in the control. */
  write: () => void;
  /** The server brings the figures now, once people apply all their choices, or with the next page of the whole dashboard. */
  applies?: 'now' | 'later' | 'anew';
  /**
   * For choices that apply now: has what follows show what the form holds by then, with the data of the page. False: not
   * all could. Nothing: the server has to see to all of it.
   */
  refill?: (made: OpenChoice) => boolean | undefined;
  /** Tells the server what it wants to know besides, or asks it in another way. `takeBack`: no new figures come. */
  askServer?: (how: { send: () => void; takeBack: () => void }) => void;
}

export function applyChoice(choice: NewChoice): void {
  const { change, field = change, write, applies = usualTime(), askServer = ({ send }) => send() } = choice;
  const refill = applies === 'now' ? choice.refill : undefined;
  const clicks = () => clickedInField(field).map(([, { choice }]) => choice);
  const clickedBefore = clicks();
  /** People may have clicked a row or region while their typed values were stored, or before an answer: that counts. */
  const isClickedSince = () => clicks().some((clicked) => !clickedBefore.includes(clicked));
  const made = openChoice(field, (each) => affectedBy(filterWithField(each) ? each : change), write);
  const goBack = () => {
    takeBack(made);
    if (made.isFollowed && !isClickedSince()) refill?.(made);
  };
  const goOn = () => {
    const isInTime = !awaitsData() && (hasMasterFilter() || !isClickedSince());
    // The master filter needs the members all the same, as new data follow it.
    // While the page refills what follows, this choice already counts among those that the figures show.
    made.isFollowed = isInTime || (hasMasterFilter() && dimensionsOfField(field) !== undefined);
    const isComplete = made.isFollowed ? refill?.(made) : undefined;
    made.isFollowed = isComplete !== undefined;
    if (refill && isInTime) hidePogressPage(); // people were asked before
    if (isInTime && isComplete) settle([made]);
    else if (applies === 'now') askServer({ send, takeBack: goBack });
    else if (applies === 'anew') ApplyFilters(goBack);
  };
  const send = () => postPartialUpdate(change, goBack);
  if (refill) askToSaveTyped(goOn, goBack, refilledBy(change));
  else goOn();
}

/** A clicked row or region: the page alone filters what follows, so there is nothing to send or to take back. */
export function applyClick(source: string, refill: () => void): void {
  if (!hasTypedValues()) {
    refill();
    return;
  }
  const goOn = () => {
    refill();
    hidePogressPage(); // no answer ends the sign that the dashboard is busy
  };
  askToSaveTyped(goOn, () => {}, refilledBy(source));
}

/** What the server has painted stays as it is until an answer comes. The master filter reaches others than those that follow. */
function refilledBy(change: string): string[] {
  const reachesOthers = hasMasterFilter() || page.bHaveMultiFilter;
  const reached = reachesOthers ? Object.keys(page.aComponentList) : affectedBy(change);
  return reached.filter((id) => !isPaintedTable(id));
}

/** Where the dashboard has an "Apply" button, most controls leave their choice to that. */
function usualTime(): 'now' | 'later' | 'anew' {
  if (page.bApplyFilters !== 0) return 'later';
  return page.bMaySincFilters ? 'now' : 'anew';
}
