/** What the page in the frame of a dimension filter offers by name: to its own markup and to the page around it. */
import { styleTemplates } from '../../table/painting/styleTemplates';
import { fillData } from './control';
import { DataClick, HandleDragDim, Reload, SHLikeClick, setColor } from './controlClicks';
import { getDimInputParams } from './form';
import { SetDimData } from './listBox';
import { setJovrelDim } from './localList';
import { ButtonClick, ButtonLikeClick, SendData } from './openingList';
import { goOnWithoutData, requestOwnData, setLoadedGJD } from './ownData';
import { GetParentElementWithId } from './settings';
import { setDesignTemplate } from './template';

export const comboPage = {
  ButtonClick,
  ButtonLikeClick,
  DataClick,
  GetParentElementWithId,
  HandleDragDim,
  Reload,
  SHLikeClick,
  SendData,
  SetDimData,
  fillData,
  getDimInputParams,
  goOnWithoutData,
  gotoSubmitGJDDim: requestOwnData,
  setColor,
  setDesignTemplate,
  setJovrelDim,
  setLoadedGJD,
  ...styleTemplates,
};
