/** A button that leads to something else. The author of the dashboard says to what, and gives it a picture. */
import { type Box, type Component, styleOf } from '../dashboards/dashboard';
import { translated } from '../server/language';
import { call, Finished, html } from '../server/markup';
import type { DesignedBox } from './design';
import { chosenIn } from './menuChoices';

/** By the kind of the target; its key follows, or the definition of an internet address: "0,12". */
const ways: Partial<Record<string, (key: string) => Finished>> = {
  0: (key) => call('Stage', `JOVREL_STAGE_${key}.php`),
  2: (key) => call('StageNW', `../../openfav.php?key=${key}`),
  3: (key) => call('ShowTreeScsMenu', Number(key), new Finished('event')),
  20: (definition) => call('window.open', definition.split('_XWSep2_')[0]),
  12: (key) => call('StageNW', `../../openfav.php?bRep=1&key=${key}`),
};

export function linkButton(component: DesignedBox, place: Box, isInDesigner: boolean): Component {
  const { id, text = '', link, picture } = component;
  const [, kind = '', key = ''] = /^(\d+),(.*)$/s.exec(link ?? '') ?? [];
  const way = isInDesigner ? undefined : ways[kind]?.(key);
  const image = picture && html`<img src="../../${picture}" alt="" style="height:20px">`;
  const ground = chosenIn(component, 'TRANSPARENT') === 1 ? 'background:none;border-color:transparent;' : '';
  const style = `${ground}display:flex;align-items:center;justify-content:center;gap:8px;padding:0 12px`;
  return {
    id,
    markup: ({ language }) =>
      html`<button type="button" style="${styleOf(place)};${style}" onclick="${way?.text ?? ''}">${image || undefined}<span id="${id}_name">${translated(text, language)}</span></button>`,
  };
}
