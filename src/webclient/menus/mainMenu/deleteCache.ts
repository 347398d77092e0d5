/** Has the server throw away the data that it has kept for the dashboards. */
import { page } from '../../../page';
import { askYesNo } from '../../common/dialogs/askYesNo';
import { tell } from '../../common/dialogs/tell';
import { postIntoFrame } from '../../common/requests/framePosts';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import '../../common/texts/table';
import '../../common/pageContext';
import { hidePageConfigMM } from '../../stage/menusInView/hidingIconMenu';
import '../../stage/lifeCycle/thisStage';
import { hidePogressPage, ShowPogressPage } from '../../stage/posts/waitOverlay';

export function deleteCache(): void {
  askYesNo({ title: page.ML[560], message: `${page.ML[560]} ?`, isWarning: true }, () => {
    hidePageConfigMM();
    ShowPogressPage(false);
    postIntoFrame(cacheForm(), hiddenFrame('frameUpdate').name, `${page.jsDir}elim_temp.php`, {
      expects: 'anything',
      answered: hidePogressPage,
      failed(message) {
        hidePogressPage();
        tell(message);
      },
    });
  });
}

function cacheForm(): HTMLFormElement {
  const made = document.forms.namedItem('fDelCache');
  if (made) return made;
  const form = document.createElement('form');
  Object.assign(form, { name: 'fDelCache', id: 'fDelCache', method: 'post', action: `${page.jsDir}elim_temp.php` });
  const sDir = page.repository.replace('projects/', '');
  for (const [name, value] of Object.entries({ sDir, sEnd: page.ML[144], bAll: '1', nCube: '-1', sFechas: '' })) {
    form.append(Object.assign(document.createElement('input'), { type: 'hidden', name, value }));
  }
  document.body.append(form);
  return form;
}
