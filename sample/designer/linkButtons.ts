/** A button that leads to something else, or does something with other components. Its author says what, and gives it a picture. */
import { dimensionWith } from '../business/cube';
import { MONTHLY } from '../business/periods';
import { type Box, type Component, styleOf } from '../dashboards/dashboard';
import { divisors, operands } from '../pages/analysis/properties';
import { type Language, translated } from '../server/language';
import { call, Finished, html, lines } from '../server/markup';
import { tableIdOf } from './componentIds';
import type { DesignedBox } from './design';
import { showingParts } from './hiddenParts';
import type { Link } from './links';
import * as links from './links';
import { chosenIn } from './menuChoices';
import { chosenOperandField, operandInputs } from './operands';
import { pictureStyle } from './placedPictures';

const toFirst = call('MainMenu', 1);

/** Values count their targets otherwise. */
const waysFromValues: Partial<Record<number, (key: string) => Finished>> = {
  1: () => toFirst,
  2: () => call('MainMenu', 2), // back
  3: (key) => call('leadTo', Number(key)),
  4: (key) => call('leadToAnalysis', Number(key)),
};

export function wayFromValue({ link }: DesignedBox): string | undefined {
  // Undefined without a link, and also for a kind that isn't in the table above.
  return link && waysFromValues[link.kind]?.(link.target).text;
}

interface Choice {
  name: string;
  action: Finished;
}
/** At a press something happens, or there are several things to choose from. */
type Way = (link: Link, button: DesignedBox) => Finished | Choice[];

/** By the kind of the target. */
const ways: Partial<Record<number, Way>> = {
  0: ({ target }) => call('Stage', `JOVREL_STAGE_${target}.php`),
  1: () => toFirst,
  2: ({ target }) => call('StageNW', `../../openfav.php?key=${target}`),
  3: ({ target }) => call('ShowTreeScsMenu', Number(target), new Finished('event')),
  // `Finished` puts the word into the script as code, so the client gets the event of the press
  // and not a text.
  4: () => call('MainMenu', 8), // a document with a picture
  5: () => call('MainMenu', 45), // a document with its elements
  6: () => call('MainMenu', 26), // slides
  7: () => call('MainMenu', 19), // on paper
  8: () => call('MainMenu', 9), // with others
  9: () => call('MainMenu', 18), // signs out
  // Only the number at the start is used: "12,1" gives 12, where `Number` would give NaN.
  12: ({ target }) => call('StageNW', `../../openfav.php?bRep=1&key=${Number.parseInt(target, 10)}`),
  20: ({ on = '' }) => call('window.open', on.split('_XWSep2_')[0]),
  25: () => call('location.assign', '../../update_data.php?NOM_CONFIGURA=checkXylarDesigner&bShowDIP=1'),
  [links.OPERAND]: (link, button) => choicesOf(operands, link, button, 'pOPE'),
  [links.DIVISOR]: (link, button) => choicesOf(divisors, link, button, 'pOPD'),
  [links.PERIOD_KIND]: ({ target }) => call('UpdStage', 'paramDate_1_PK', target || MONTHLY),
  // One call for each table, all run at the same press.
  [links.SPREADSHEET]: ({ on = '' }) => lines(on.split(',').map((table) => call('TDEAS', `Excel${tableIdOf(table)}`))),
  // In the button's `onclick`, `this` is the button itself, and `openTab` reads its `data-tab`.
  [links.TAB]: () => call('openTab', new Finished('this')),
  [links.HIDE_OR_SHOW]: ({ on = '' }) => call('turnParts', on.split(',')),
  /** "3_2,3_3" */
  [links.DIMENSIONS]: ({ target, on = '' }) =>
    target.split(',').flatMap((key) => {
      // The dimension's key is the second number, 2 in "3_2", but the client gets the whole
      // "3_2_0". Keys without a dimension are left out.
      const dimension = dimensionWith(Number(key.split('_')[1]));
      return dimension ? { name: dimension.name, action: call('ChangeInd', `${key}_0`, [tableIdOf(on)]) } : [];
    }),
  /** "2-,3-" */
  [links.COLUMNS]: ({ target, on = '' }) => call('ExecTDShowCol', tableIdOf(on), target.replaceAll('-', '')),
};

function choicesOf(
  all: readonly { key: number; name: string }[],
  { target }: Link,
  { id }: DesignedBox,
  field: 'pOPE' | 'pOPD',
): Choice[] {
  const keys = target.split(',').map(Number);
  return keys.map((key) => {
    // A key that isn't in the list still gives a choice, called "None".
    const { name } = all.find((each) => each.key === key) ?? { name: 'None' };
    return { name, action: call('execOperand', chosenOperandField(field), `${id},${key}`, name) };
  });
}

/** The client fills it with what there is to choose from. All such buttons of a table open the same one. */
export function panelOf({ link }: DesignedBox): string | undefined {
  // Kind 22 on "155_1" makes "panel22_155_1".
  return link && [links.COLUMN_LIST, links.ROW_LIST].includes(link.kind) ? `panel${link.kind}_${link.on}` : undefined;
}

export function linkButton(component: DesignedBox, place: Box, isInDesigner: boolean): Component {
  const { id, text = '', link } = component;
  // In the designer, without a link or with a kind that has no way, this is an empty list, so a
  // press does nothing.
  const way = (!isInDesigner && link && ways[link.kind]?.(link, component)) || [];
  // A single choice needs no list: an operand button with the target "3" acts at once, while "3,5"
  // opens two rows to choose from.
  const [action, choices] = Array.isArray(way)
    ? way.length === 1
      ? [way[0]?.action, []]
      : [undefined, way]
    : [way, []];
  const panel = isInDesigner ? undefined : panelOf(component);
  // This id joins button and list: the button names it in `popovertarget`, and the list carries
  // it. A panel goes before choices.
  const list = panel ?? (choices.length > 0 ? `choices${id}` : undefined);
  const isTab = link?.kind === links.TAB;
  const ground =
    chosenIn(component, 'TRANSPARENT') === 1 ? 'background-color:transparent;border-color:transparent;' : '';
  // The list has the same anchor name in its `position-anchor`, which ties it to this button.
  // Names must therefore differ, as the ids do.
  const style = `${pictureStyle(component)};${ground}display:flex;align-items:center;justify-content:center;box-sizing:border-box;anchor-name:--${id}`;
  const attributes = html`${list ? html` popovertarget="${list}"` : ''}${isTab ? html` data-tab="${link.on}"` : ''}`;
  // A condition that is false spreads nothing, so other buttons have neither `inputs` nor
  // `declare`. The script for tabs and hidden parts is declared for readers only.
  return {
    id,
    ...([links.OPERAND, links.DIVISOR].includes(link?.kind ?? -1) && { inputs: operandInputs }),
    ...(!isInDesigner && (isTab || link?.kind === links.HIDE_OR_SHOW) && { declare: () => showingParts }),
    // A list of choices closes at a click inside it; a panel stays open.
    markup: ({ language }) =>
      html`<button type="button" style="${styleOf(place)};${style}" onclick="${action?.text ?? ''}"${attributes}><span id="${id}_name">${translated(text, language)}</span></button>
${list ? html`<div id="${list}" class="periods" style="position-anchor:--${id}" popover${panel ? '' : html` onclick="this.hidePopover()"`}>${rowsOf(choices, language)}</div>` : undefined}`,
  };
}

function rowsOf(choices: readonly Choice[], language: Language): Finished | undefined {
  // For a panel there are no rows, so its element stays empty until the client fills it.
  if (choices.length === 0) return undefined;
  const rows = choices.map(
    ({ name, action }) => html`<tr><td onclick="${action.text}">${translated(name, language)}</td></tr>`,
  );
  return html`<table role="grid">${rows}</table>`;
}
