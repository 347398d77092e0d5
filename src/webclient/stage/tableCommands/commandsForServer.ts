/** Commands to the tables of a dashboard that a table doesn't carry out itself. */
import { page } from '../../../page';
import { EASParamsJS } from '../../chart/requests/requests';
import { call } from '../../common/attempt';
import { GetElementWithId, setFieldValue } from '../../common/elements';
import { isDesigning } from '../../common/pageKind';
import { formWithId, submitForm } from '../../common/requests/forms';
import { takeRuleBack } from '../../table/commands/visibility';
import { tableWithId } from '../../table/model/tablesOfPage';
import '../lifeCycle/thisStage';
import { fillAnew, openChoices } from '../choices/openChoices';
import { postFields } from '../posts/updateFrame';
import { StageSubmit } from '../posts/wholeStage';
import { designedComponent } from './designedComponent';
import { aimAt, targetTable } from './target';

/** Sends a command to this table. */
export function commandTable(tableId: string, word: string, value: string): void {
  aimAt(tableId);
  EASParams(word, value);
}

/**
 * Charts are drawn in the page where it has their data. All else the server does, whose reply brings the table up to
 * date; in the designer it becomes a change of the design. The chart's element is `indexDIV`.
 */
export function EASParams(word: string, value: string, table?: object | null, chart?: { indexDIV: string }): void {
  if (EASParamsJS(word, value, table, chart)) return;
  const tableId = targetTable();
  if (isDesigning()) {
    call(window, { StgParams: [designedComponent(tableId), word, value, 1] });
    return;
  }
  const { TDOption, TDValue } = page;
  if (!GetElementWithId(TDOption)) return;
  setFieldValue('EASTD', tableId);
  const takeBack = () => {
    const table = tableWithId(tableId);
    if (table && word === 'Visibility') takeRuleBack(table);
  };
  // Choices without an answer yet, or that people are still to apply, wait for that in this table, too.
  const choices = openChoices();
  const goes = (form: HTMLFormElement) => fillAnew(form, choices, []);
  postFields({ [TDOption]: word, [TDValue]: value }, '../../eassolo.php', { takeBack, goes });
}

/** On a server of components, a table may have a frame of its own that its server page runs in. */
export function frameEASParams(tableId: string, word: string, value: string): void {
  setFieldValue('EASTD', tableId);
  setFieldValue(`${tableId}Option`, word);
  setFieldValue(`${tableId}Value`, value);
  if (page.bCompServer) submitForm(formWithId('ScenForm'), `F${tableId}`, '../../eassolo.php');
  else StageSubmit();
}
