/** A dashboard shows one of its components in full screen; the tab bar has the button that closes it. */
import { page, shareValues } from '../../page';
import { setTabBarVisibility, showTabs } from '../tabs/tabBar';

declare module '../../page' {
  interface PageState {
    /** By the id of the view: what closes it. The dashboard adds its own. */
    close_fs_functions: Record<string, () => void>;
  }
}
page.close_fs_functions ??= {};

const shown = { close_fs_currentId: '' };
shareValues(shown, 'close_fs_currentId');

export function showCloseFSToolbar(viewId: string): void {
  shown.close_fs_currentId = viewId;
  showTabs('fullScreen');
}

export function closeCurrentFS(): void {
  page.close_fs_functions[shown.close_fs_currentId]?.();
  shown.close_fs_currentId = '';
  setTabBarVisibility(true);
}
