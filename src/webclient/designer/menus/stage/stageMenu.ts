/** The menu of the dashboard as a whole. */
import { page } from '../../../../page';
import { choice, type MenuEntry, numberedChoices, openMenu } from '../../../common/menus/entries';
import '../../../common/texts/table';
import '../../../menus/hoverToolbars/toolbar';
import '../../components/metadata';
import { settingsOf } from '../../layout/components';
import { setMenuStg } from '../../menuChoices/stageMenu';
import '../opened';
import { PLACES } from '../../../common/components/componentSettings';
import { numberOf } from '../properties';

const SIZES = ['800x600', '1024x768', '1280x1024', '1600x1200'];
/** Stands for all sizes that the menu doesn't have. */
const USUAL_SIZE = '1024x768';

export function GetStgMenu(evt?: MouseEvent | null): void {
  page.currentEvent = evt ?? null;
  page.oComponentMenu = null;
  page.oComponentMenuSet = null;
  openMenu(evt, stageMenu(), setMenuStg);
}

function stageMenu(): MenuEntry[] {
  const { ML } = page;
  const stage = settingsOf('Stage', PLACES.stage);
  return [
    {
      title: ML[361],
      entries: [
        choice('IMAGE_SEL', ML[362]),
        choice('IMAGE_DEL', ML[85]),
        choice('IMAGE_POS', ML[725], numberOf(stage.picturePlace) === 1),
      ],
    },
    choice('BCKGCOLOR', ML[104]),
    { title: ML[289], entries: sizes(stage.size) },
    { title: ML.Cache, entries: cachePeriods(numberOf(stage.cache)) },
    { title: ML[756], entries: periodSynchronisation(numberOf(stage.periods)) },
    preloading(stage.isPreloaded),
  ];
}

function sizes(stored: unknown): MenuEntry[] {
  const size = stored === undefined || SIZES.includes(String(stored)) ? stored : USUAL_SIZE;
  return SIZES.map((each) => choice(`Res,${each}`, each.replace('x', ' x '), each === size));
}

/** How long stored data count: 1 has no meaning. */
function cachePeriods(chosen: number): MenuEntry[] {
  const { ML } = page;
  const others = numberedChoices('Cache,', [ML.Weekly, ML.Monthly, ML.Yearly, ML.NeverExpire, ML.Disable], chosen, 2);
  return [choice('Cache,0', ML.Daily, !(chosen >= 2 && chosen <= 6)), ...others];
}

function periodSynchronisation(chosen: number): MenuEntry[] {
  const { ML } = page;
  const names = [ML.SincWTipo, ML.NoSinc, ML.SincNTipo, ML.SincSTipo];
  return numberedChoices('HPer,', names, names[chosen] === undefined ? 0 : chosen);
}

function preloading(isPreloaded: boolean | undefined): MenuEntry {
  const hint = isPreloaded === undefined ? undefined : page.aCompsInfo.INFO.OffLine;
  return choice('Offline', page.ML.Precargado, isPreloaded, false, String(hint ?? ''));
}
