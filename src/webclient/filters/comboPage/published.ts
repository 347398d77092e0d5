/** What the page in the frame of a dimension filter offers by name: to its own markup and to the page around it. */
import { fillData } from './control';
import { DataClick, HandleDragDim, Reload, SHLikeClick, setColor } from './controlClicks';
import { SetDimData } from './listBox';
import { setLoadedGJD } from './ownData';
import { ButtonClick, ButtonLikeClick } from './request';

export const comboPage = {
  ButtonClick,
  ButtonLikeClick,
  DataClick,
  HandleDragDim,
  Reload,
  SHLikeClick,
  SetDimData,
  fillData,
  setColor,
  setLoadedGJD,
};
