/** A button that leads to something else. The author of the dashboard says to what, and gives it a picture. */
import { type Box, type Component, styleOf } from '../dashboards/dashboard';
import { translated } from '../server/language';
import { call, Finished, html } from '../server/markup';
import type { DesignedBox } from './design';
import { chosenIn } from './menuChoices';
import { pictureStyle } from './placedPictures';

const toFirst = call('MainMenu', 1);

/** Values count their targets otherwise. */
const waysFromValues: Partial<Record<string, (key: string) => Finished>> = {
  1: () => toFirst,
  2: () => call('MainMenu', 2), // back
  3: (key) => call('leadTo', Number(key)),
  4: (key) => call('StageNW', `../../openfav.php?key=${key}`),
};

export function wayFromValue({ link = '' }: DesignedBox): string | undefined {
  const [kind = '', key = ''] = link.split(',');
  return waysFromValues[kind]?.(key).text;
}

/** By the kind of the target; its key follows, or the definition of an internet address: "0,12". */
const ways: Partial<Record<string, (key: string) => Finished>> = {
  1: () => toFirst,
  5: () => call('MainMenu', 45), // a document with its elements
  6: () => call('MainMenu', 26), // slides
  7: () => call('MainMenu', 19), // on paper
  8: () => call('MainMenu', 9), // with others
  9: () => call('MainMenu', 18), // signs out
  0: (key) => call('Stage', `JOVREL_STAGE_${key}.php`),
  2: (key) => call('StageNW', `../../openfav.php?key=${key}`),
  3: (key) => call('ShowTreeScsMenu', Number(key), new Finished('event')),
  20: (definition) => call('window.open', definition.split('_XWSep2_')[0]),
  12: (key) => call('StageNW', `../../openfav.php?bRep=1&key=${key}`),
};

export function linkButton(component: DesignedBox, place: Box, isInDesigner: boolean): Component {
  const { id, text = '', link } = component;
  const [, kind = '', key = ''] = /^(\d+),(.*)$/s.exec(link ?? '') ?? [];
  const way = isInDesigner ? undefined : ways[kind]?.(key);
  const ground =
    chosenIn(component, 'TRANSPARENT') === 1 ? 'background-color:transparent;border-color:transparent;' : '';
  const style = `${pictureStyle(component)};${ground}display:flex;align-items:center;justify-content:center;box-sizing:border-box`;
  return {
    id,
    markup: ({ language }) =>
      html`<button type="button" style="${styleOf(place)};${style}" onclick="${way?.text ?? ''}"><span id="${id}_name">${translated(text, language)}</span></button>`,
  };
}
