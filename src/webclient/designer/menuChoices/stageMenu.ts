/** What is chosen in the menu of the dashboard itself. */
import { fnShowChooseColorDlg } from '../../common/colours/colourWindow';
import { StgParams } from '../channel/commands';
import '../components/metadata';
import { PLACES } from '../../common/components/componentSettings';
import { settingsOf } from '../layout/components';
import { ImageSel } from '../wizards/pictures';

const STAGE = 'Stage';
const NO_COLOUR = '-1';
const FIRST_COLOUR = '0080C0';

/** These stand before the value that was chosen: "Res,1024x768". */
const WITH_VALUE = ['Res', 'Cache', 'HPer'];

export function setMenuStg(key: string): void {
  const [option = '', value = ''] = key.split(',');
  if (key === 'BCKGCOLOR') chooseBackground();
  else if (key === 'IMAGE_SEL') ImageSel(STAGE, false, key);
  else if (WITH_VALUE.includes(option)) StgParams(STAGE, option, value, 1);
  else if (key.startsWith('IMAGE_') && key !== 'IMAGE_DEL')
    StgParams(STAGE, 'IMAGE_POS', key.slice('IMAGE_'.length), 1);
  else StgParams(STAGE, key, '', 1);
}

function chooseBackground(): void {
  const colour = String(settingsOf('Stage', PLACES.stage).background ?? FIRST_COLOUR);
  fnShowChooseColorDlg(colour === NO_COLOUR ? colour : `#${colour}`, `${STAGE};BackColor`, '');
}

/** Puts what was copied at this place. */
export function PasteComp(x: number, y: number): void {
  StgParams(`${x},${y}`, 'Paste', '', 1);
}
