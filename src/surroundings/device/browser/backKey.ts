import { dismissDialog } from './dialogs';

/** The back key is the browser's own back step, and Escape. It dismisses an open dialog first. */
export function listenToBackKey(pressed: () => void): void {
  const press = () => {
    if (!dismissDialog()) pressed();
  };
  addEventListener('keydown', (event) => {
    if (event.key !== 'Escape' || event.defaultPrevented) return;
    event.preventDefault();
    press();
  });
  // A step back from this entry reaches the one before it, which is this page too.
  if (history.state !== 'app') history.pushState('app', '');
  addEventListener('popstate', ({ state }) => {
    if (state === 'app') return;
    history.pushState('app', '');
    press();
  });
}
