/** The rows and regions by which people filter a dashboard. Only its page knows them: the next one takes them over. */
import { page } from '../../../page';
import { tableWithId } from '../../table/model/tablesOfPage';
import { chosenMembers, takeOverChosenRows } from '../../table/rowActions/chosenRows';
import { type ClickedChoice, clickedChoices, keepClickedChoice, sayInTexts } from '../localRefill/clickedChoices';
import './thisStage';

export interface Clicks {
  stage: string;
  choices: [source: string, made: ClickedChoice][];
  /** By table, the members of its chosen rows. */
  rows: Record<string, ReturnType<typeof chosenMembers>>;
}

/** `counts`: whether those in this component do. */
export function clicksHere(counts: (source: string) => boolean = () => true): Clicks {
  const choices = clickedChoices().filter(([source]) => counts(source));
  const rows = choices.flatMap(([source]) => {
    const table = tableWithId(source);
    return table ? [[source, chosenMembers(table)] as const] : [];
  });
  return { stage: String(page.nAuxStage), choices, rows: Object.fromEntries(rows) };
}

/** The tables have just been made. Their data come later, and follow the choices. */
export function takeOverClicks({ stage, choices, rows }: Clicks): void {
  if (stage !== String(page.nAuxStage)) return;
  for (const [source, made] of choices) {
    keepClickedChoice(source, made);
    sayInTexts(made);
  }
  for (const [id, members] of Object.entries(rows)) {
    const table = tableWithId(id);
    if (table) takeOverChosenRows(table, members);
  }
}
