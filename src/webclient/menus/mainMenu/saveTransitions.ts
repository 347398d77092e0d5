import { page } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';

declare module '../../../page' {
  interface PageState {
    /** The list of effects on the page of settings. */
    oAnimationCombo?: { getChecked(): string[]; setChecked(effects: readonly string[]): void };
  }
}

/** How dashboards take each other's place. `takeBack`: the server doesn't keep it. */
export function saveTransitions(save: (effects: string, takeBack: () => void) => void): void {
  const main = parentPage();
  const combo = page.oAnimationCombo;
  if (!combo || main?.transitionOptions === undefined) return;
  const before = main.transitionOptions;
  main.transitionOptions = combo.getChecked().join(',');
  save(main.transitionOptions, () => {
    main.transitionOptions = before;
    combo.setChecked(before.split(','));
  });
}
