/** The toolbar page that comes with the client knows no language and no person: it learns both when it opens. */
import { page } from '../../../page';
import { setFieldValue } from '../../common/elements';
import '../../common/texts/table';
import { fSetValueItemTB } from './buttonState/elements';
import { TBKeyDown } from './escapeKey';
import { frames } from './pagesAround';
import { setML } from './tooltips';

export function prepareOwnPage(): void {
  const { ML } = page;
  document.documentElement.lang = page.lang === 'ES' ? 'es' : 'en';
  document.addEventListener('keydown', TBKeyDown);
  document.addEventListener('contextmenu', (event) => event.preventDefault());
  const captions = {
    botSaveANF: ML[90],
    botAdd: ML[157],
    botShowTable: ML.Chart,
    botSumRows: ML[106],
    botFilter: ML[108],
    botchartseries: ML[250],
    botchartaxis: ML[251],
    botchartgrid: ML[241],
    botclose: ML[67],
  };
  for (const [id, caption] of Object.entries(captions)) fSetValueItemTB(document, id, caption);
  setML(ML);
  setFieldValue('user_key', String(frames?.CurrentUserKey ?? ''));
}
