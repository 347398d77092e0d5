/** In the hosted service's portal: tells the support widget of the main page who asks. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { isInPhoneApp } from '../../common/pageContext';
import { isInWorkspace } from '../../common/pageKind';
import { parentPage } from '../../common/windows/parentPage';
import './thisStage';

declare module '../../../page' {
  interface PageState {
    /** The signed-in user's name and mail address. */
    username: string;
    usermail: string;
    /** Repositories whose users get their support elsewhere. */
    repositoriesWithoutSupport: readonly string[];
    /** The portal's support widget, on the main page. */
    gsc?: (message: 'params', values: Readonly<Record<string, string | number>>) => void;
  }
}
page.username ??= '';
page.usermail ??= '';
page.repositoriesWithoutSupport ??= [];

const PRODUCT = 3;

export function introduceToSupport(): void {
  const repository = page.repository.replace('projects/', '');
  const isHosted = page.gbQTM_WMode && !isInWorkspace() && !isInPhoneApp() && window.top && 'xylarmainF' in window.top;
  if (!isHosted || !repository || page.repositoriesWithoutSupport.includes(repository)) return;
  const email = page.usermail || page.username;
  if (!email) return;
  call(parentPage(), { gsc: ['params', { authenticated: 1, project: repository, email, productID: PRODUCT }] });
}
