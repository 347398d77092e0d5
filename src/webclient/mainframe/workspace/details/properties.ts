/** The form of the dashboard's name, of how its filters and periods work together, and of the designer's grid. */
import { page } from '../../../../page';
import type { Form, FormField } from '../../../../surroundings/ui/form';
import { ui } from '../../../../surroundings/ui/ui';
import '../../../common/texts/table';
import { isSet } from '../../../common/values/flags';
import '../../mainPage/designedStageName';
import { stageNumber } from '../designedStage';
import { BACKGROUND, changeBackground } from './background';
import { changeStage, NOTED, SHOWN } from './changing';
import { checkName, leaveName } from './name';
import { note } from './renewal';
import { designedPage, isStored, stored, storedText } from './stored';

const FIRST_GRID = 5;
/** Periods come from the dashboard before, but their kind stays. */
const KEEPS_KIND = 'HPer,2';

/**
 * Fills the form from the stored settings, then hides what doesn't apply, and listens last, so
 * that this first filling sends no commands. The stored name goes to sLastStageName, because an
 * emptied name is put back from there.
 */
export function buildProperties(place: HTMLElement): void {
  const form = ui.form(place, fields());
  page.formDashProperties = form;
  page.sLastStageName.changed_name = storedText('name');
  // A dashboard that was never saved has the number -1, and 0 means that none is open.
  if (stageNumber() <= 0) form.disable('dash_name');
  if (isStored('isPreloaded')) form.setLabel('dash_offline', ...preloadedLabel());
  showWhatApplies(form);
  form.on('change', (id) => changes[id]?.(form));
  form.on('leave', (id) => id === 'dash_name' && leaveName(form));
  // While the slider moves, its label follows; the command waits for 'change'.
  form.on('slide', (id) => id === 'snap_grid' && form.setLabel(id, gridLabel(form.value(id))));
}

function fields(): FormField[] {
  const { ML } = page;
  const { bInheritFilters, bMasterFilter } = designedPage();
  // The place in this list is the code in the id: the third label belongs to HPer,2.
  const periods = [ML.SincWTipo, ML.NoSinc, ML.SincNTipo, ML.SincSTipo];
  // A missing setting gives NaN, which isn't among 1 to 3, so the choice falls back to HPer,0.
  const synchronisation = Number(stored('periods'));
  const grid = Number(stored('grid') ?? FIRST_GRID);
  // The dashboard's own value wins, even a stored 0; the page's value counts where there is none.
  const isOn = (setting: 'inheritsFilters' | 'cumulatesFilters', otherwise: unknown) =>
    isSet(stored(setting) ?? otherwise);
  // The ids are also the keys of changes, which finds the command by them. dimfilterhiera shows
  // the opposite of its setting: it is ticked while ignoresHierarchy isn't set.
  return [
    { kind: 'text', id: 'dash_name', label: ML[74], value: storedText('name') },
    { kind: 'line' },
    {
      kind: 'tick',
      id: 'dash_inhfilters',
      label: ML.apply_filters_from_prev_dash,
      isTicked: isOn('inheritsFilters', bInheritFilters),
    },
    { kind: 'tick', id: 'dash_offline', label: ML.Precargado, isTicked: isStored('isPreloaded') },
    { kind: 'tick', id: 'dash_multifilter', label: ML.auth_sync, isTicked: isStored('synchronisesComponents') },
    {
      kind: 'tick',
      id: 'masterfilter',
      label: ML.cumm_applied_filters,
      isIndented: true,
      isTicked: isOn('cumulatesFilters', bMasterFilter),
    },
    {
      kind: 'tick',
      id: 'dimfilterhiera',
      label: ML.res_hie_dim_filt,
      isIndented: true,
      isTicked: !isStored('ignoresHierarchy'),
    },
    { kind: 'colour', id: BACKGROUND, label: ML[104] },
    { kind: 'slider', id: 'snap_grid', label: gridLabel(grid), value: grid, least: 1, most: 100 },
    {
      kind: 'slider',
      id: 'opacity_grid',
      label: `${ML.opacity} (${ML[924]})`,
      value: Number(stored('opacity') ?? 1),
      least: 1,
      most: 10,
    },
    {
      kind: 'text',
      id: 'dash_timing',
      label: ML.automatic_refresh_minutes,
      isNarrow: true,
      value: String(Number(stored('refreshMinutes') ?? 0)),
    },
    {
      kind: 'choice',
      id: 'dash_syncperiod',
      label: ML[822],
      value: `HPer,${[1, 2, 3].includes(synchronisation) ? synchronisation : 0}`,
      choices: periods.map((label, code) => ({ id: `HPer,${code}`, label })),
    },
  ];
}

const gridLabel = (pixels: string | number) => `${page.ML.snap_to_grid}(${pixels}px)`;

/** What the server tells about the data that it has ready, and a warning. */
function preloadedLabel(): (Node | string)[] {
  const { ML } = page;
  const { aCompsInfo, bAdvInd } = designedPage();
  const label = `${ML.Precargado}(${aCompsInfo?.INFO.OffLine ?? ''})`;
  if (!isSet(bAdvInd)) return [label];
  // textContent shows the text as it is, without reading markup in it.
  const warning = document.createElement('b');
  warning.textContent = ML.calcdim;
  return [`${label} `, warning];
}

/** Some settings only mean something together with others. */
function showWhatApplies(form: Form): void {
  // Reads the ticks and not the stored settings, so callers change the ticks first.
  const isSynchronised = form.isTicked('dash_multifilter');
  for (const id of ['masterfilter', 'dimfilterhiera']) form.setShown(id, isSynchronised);
  form.setShown('dash_syncperiod', !form.isTicked('dash_inhfilters'));
}

/**
 * Looked up by field id. Commands sent as NOTED are followed by note, so that the stored entry and
 * the shown settings agree and the details aren't built anew over what people are typing.
 */
const changes: Partial<Record<string, (form: Form) => void>> = {
  dash_name(form) {
    if (!checkName(form)) return;
    changeStage('dash_name', form.value('dash_name'), NOTED);
    note('name', form.value('dash_name'));
  },
  dash_timing(form) {
    const minutes = Math.max(0, Number.parseInt(form.value('dash_timing'), 10) || 0);
    // With a second argument, value writes to the field, so people see the number that is sent:
    // "12.7" becomes 12.
    changeStage('dash_timing', form.value('dash_timing', String(minutes)), NOTED);
    note('refreshMinutes', minutes);
  },
  dash_inhfilters(form) {
    const isTicked = form.isTicked('dash_inhfilters');
    // False means that no dashboard takes the change, so the fields that depend on it stay as they
    // are.
    if (!changeStage('dash_inhfilters', String(isTicked), SHOWN)) return;
    if (isTicked) form.value('dash_syncperiod', KEEPS_KIND);
    showWhatApplies(form);
  },
  /** The server turns this setting, and the next one, into its opposite. */
  dash_offline(form) {
    changeStage('Offline', '', SHOWN);
    // The longer label told about data that are ready; without the tick the plain one comes back.
    if (!form.isTicked('dash_offline')) form.setLabel('dash_offline', page.ML.Precargado);
  },
  dash_multifilter(form) {
    if (!changeStage('Multifilter', '', SHOWN)) return;
    // Unticked before it is hidden, and without a command of its own.
    if (!form.isTicked('dash_multifilter')) form.tick('masterfilter', false);
    showWhatApplies(form);
  },
  masterfilter: (form) => changeStage('masterfilter', String(form.isTicked('masterfilter')), SHOWN),
  dimfilterhiera(form) {
    const ignores = form.isTicked('dimfilterhiera') ? '0' : '1';
    changeStage('res_hie_dim_filt', ignores, NOTED);
    note('ignoresHierarchy', ignores);
  },
  [BACKGROUND]: changeBackground,
  // Without a flag it still counts as an own change, as changeStage tests for NOTED alone.
  snap_grid: (form) => changeStage('snap_grid', form.value('snap_grid')),
  opacity_grid: (form) => changeStage('opacity_grid', form.value('opacity_grid')),
  dash_syncperiod: (form) => changeStage('HPer', form.value('dash_syncperiod').slice('HPer,'.length), SHOWN),
};
