/** The slider below a chart, by the names that server pages call its parts by. */
import { getDIVslider, redrawLineRange, setDIVTitle, setInfodivTitle } from './elements';
import {
  doDragStartSlider,
  doMouseDownSlider,
  doMouseMoveSlider,
  doMouseUpSlider,
  getMouseXPos,
  getMouseYPos,
} from './moving';
import { retrieveZoomPos, updateZoomPos } from './shownCategories';
import { jovrelSlider } from './slider';
import { checkSliderDates, getPosSlider, initializeSliders, updateSliders } from './sliders';

export const chartSliders = {
  checkSliderDates,
  doDragStartSlider,
  doMouseDownSlider,
  doMouseMoveSlider,
  doMouseUpSlider,
  getDIVslider,
  getMouseXPos,
  getMouseYPos,
  getPosSlider,
  initializeSliders,
  jovrelSlider,
  redrawLineRange,
  retrieveZoomPos,
  setDIVTitle,
  setInfodivTitle,
  updateSliders,
  updateZoomPos,
};
