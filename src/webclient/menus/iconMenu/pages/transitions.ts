/** The setting of how dashboards take each other's place: one effect, several in turn, or none. */
import { page } from '../../../../page';
import type { CheckCombo } from '../../../../surroundings/ui/checkCombo';
import { ui } from '../../../../surroundings/ui/ui';
import { call } from '../../../common/attempt';
import { GetElementWithId } from '../../../common/elements';
import { escapeMarkup } from '../../../common/markup';
import { parentPage } from '../../../common/windows/parentPage';
import '../../../common/texts/table';
import { MainMenu } from '../../mainMenu/commands';
import '../../mainMenu/saveTransitions';

const NONE = '0';

/**
 * Gives an empty text, and so no row, when the parent page has no list of effects or no setting
 * for them.
 */
export function transitionRow(): string {
  const { ML } = page;
  const main = parentPage();
  if (!main?.aChangeStageEffects || main.transitionOptions === undefined) return '';
  const chosen = main.transitionOptions.split(',');
  const options = main.aChangeStageEffects.map((effect) => {
    const isTicked = chosen.includes(effect);
    // Several effects are ticked, but only a lone one is also selected: "a,b" ticks both and
    // selects neither, "a" does both.
    const marks = `${isTicked ? ' checked="1"' : ''}${isTicked && chosen.length === 1 ? ' selected' : ''}`;
    return `<option value="${escapeMarkup(effect)}"${marks}>${escapeMarkup(effect)}</option>`;
  });
  const name = escapeMarkup(ML.transition_options);
  const list = `<select id="combo_stage_effects" opt_type="checkbox" style="width:300px" aria-label="${name}">`;
  const all = `${list}<option value="${NONE}">${ML[245]}</option>${options.join('')}</select>`;
  return `<div class="mm_setting"><b>${name}</b><div>${all}</div></div>`;
}

/**
 * Does nothing if the row wasn't painted.
 */
export function makeTransitionCombo(): void {
  const choices = GetElementWithId('combo_stage_effects');
  if (!(choices instanceof HTMLSelectElement)) return;
  const combo = ui.checkCombo(choices);
  // NONE is a row of the list but no effect, so it is kept out of what is read and saved.
  const getChecked = () => combo.checked.filter((effect) => effect !== NONE);
  const setChecked = (effects: readonly string[]) => {
    combo.checked = effects;
    onCloseTransitionCombo(combo);
  };
  page.oAnimationCombo = { getChecked, setChecked };
  onCloseTransitionCombo(combo);
  combo.on('change', (effect, isTicked) => {
    // Ticking or unticking NONE clears the effects. Any other change drops NONE, and when no
    // effect is left, onCloseTransitionCombo ticks it again.
    setChecked(effect === NONE ? [] : getChecked());
    // A newly ticked effect is played at once as a sample.
    if (isTicked && effect !== NONE) call(parentPage(), { animateChangingStage: [effect] });
  });
  combo.on('close', () => {
    // Saves on closing, not at each tick, and only if the joined list differs from the setting;
    // "b,a" differs from "a,b".
    if (getChecked().join() !== parentPage()?.transitionOptions) MainMenu('transitionOptions');
  });
}

/** Says what is chosen. */
export function onCloseTransitionCombo(combo: CheckCombo | null | undefined): void {
  if (!combo) return;
  // An empty list reads as NONE. One effect shows its own name, two or more show the text for
  // several.
  const [effect = NONE, another] = combo.checked;
  if (effect === NONE) combo.checked = [NONE];
  if (another) combo.text = page.ML.multiple;
  else combo.text = effect === NONE ? page.ML[245] : effect;
}
