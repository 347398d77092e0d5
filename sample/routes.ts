import { mainPage } from './pages/main';
import { redirect } from './server/request';
import type { Routes } from './server/router';

/** Every address that this server answers; built scripts, pictures and styles come besides. */
export const routes: Routes = {
  '/': () => redirect('main.php'),
  '/main.php': mainPage,
};
