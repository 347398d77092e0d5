/** The help button of the toolbar offers what there is to read and to watch. */
import { page } from '../../../page';
import { choice, openMenu, SEPARATOR } from '../../common/menus/entries';
import { fromThisPage } from '../../common/requests/addresses';
import '../../common/texts/table';
import { windowName } from '../../common/windows/windowName';
import { frameSet } from '../page/frameSet';

const GENERAL = 'General';

export function HelpMenu(press?: MouseEvent | null): void {
  const { ML } = page;
  const variation = `${ML[123]}->${ML[537]}`;
  const films = {
    dimensions: ML[121],
    add_kpi: ML[122],
    see_as: ML[123],
    duplicate_as: ML[124],
    see_as_variation: variation,
    dup_as_variation: variation,
    charts: ML[217],
    visibility: ML[125],
    bubble_up: 'Bubble Up',
    comparative_periods: ML[344],
    add_operand: ML[539],
    add_operanddivisor: ML[540],
    TEMPLATE: ML[570],
  };
  const entries = Object.entries(films).map(([key, name]) => choice(key, name));
  openMenu(press, [choice(GENERAL, ML[249]), SEPARATOR, ...entries], helpAction, press?.clientX ?? 0, 0);
}

export function helpAction(subject: string | number): void {
  const isGeneral = subject === GENERAL;
  const address = isGeneral
    ? `help/${frameSet()?.lang ?? page.lang}/index.html?_child=:child:`
    : `show_video.php?lang=${page.lang}&linkv=${subject}&_child=:child:`;
  const size = isGeneral ? 'width=800,height=600' : 'width=665,height=565';
  const features = `menubar=no,toolbar=no,status=no,scrollbars=no,resizable=yes,${size}`;
  window.open(fromThisPage(address), windowName(), features);
}
