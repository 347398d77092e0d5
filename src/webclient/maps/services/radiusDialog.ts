/** The dialog in which people choose a place on a map, and how much around it counts. */
import { page, type StagePage } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { closeOnEscape } from '../../common/dialogs/dialogInPage';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { GetPath } from '../../common/requests/addresses';
import { closeWDDialog_ } from '../../common/windows/designerWindow';
import '../../common/texts/table';
import { PLACES } from '../../common/components/componentSettings';
import { onlyOnServer } from '../../common/requests/onServer';
import { AWAITED, GIVEN_UP } from './handOver';

type Fields = Readonly<Record<string, string | number>>;

const stage = window as unknown as StagePage;

export function radioInfluencia(parameters: Fields, isOnMapKit = false): void {
  const session = fieldWithId('ckid');
  const [name, maker] = isOnMapKit
    ? ['gmRadioInfluenciaAppleMaps', 'Apple Maps']
    : ['gmRadioInfluencia', 'Google Maps'];
  const address = onlyOnServer(`${GetPath()}${name}.php?${session ? `ckid=${session.value}` : ''}`);
  OpendhtmlDialog_(address, 410, 550, `${maker} - ${page.ML.RadioInfluencia}`, parameters);
}

/** Opens one of the server's pages over the dashboard, in place of the dialog that is open. */
export function OpendhtmlDialog_(address: string, width: number, height: number, title = '', fields?: Fields): void {
  closeWDDialog_();
  const layer = GetElementWithId('DRAW');
  const before = layer?.style.cssText ?? '';
  if (layer) raise(layer);
  const opened = ui.windows(layer ?? document.body).open({ id: 'w1', width, height, title, center: true, modal: true });
  opened.on('close', () => {
    if (layer) layer.style.cssText = before;
    page.objWDDialog = null;
    if (page.sGoogleMapUpdate === AWAITED) page.sGoogleMapUpdate = GIVEN_UP; // else its map takes what another one gets
    return undefined;
  });
  opened.on('contentLoaded', () => closeOnEscape(opened));
  opened.load(address, fields);
  page.objWDDialog = opened;
}

/** The layer in which the dashboard shows its maps covers all of it meanwhile. */
function raise({ style }: HTMLElement): void {
  const window_ = `${innerWidth || screen.width}x${outerHeight || screen.height}`;
  const size = String(stage.aCompsInfo?.INFO?.Stage?.[PLACES.stage.size] ?? window_).split('x');
  const minHeight = size.length === 2 ? `${size[1]}px` : '';
  Object.assign(style, { zIndex: '100000', minHeight, visibility: 'visible', width: '100%', height: '100%' });
}
