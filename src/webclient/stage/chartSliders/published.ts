/** The slider below a chart, by the names that server pages call its parts by. */

import {
  doDragStartSlider,
  doMouseDownSlider,
  doMouseMoveSlider,
  doMouseUpSlider,
  getMouseXPos,
  getMouseYPos,
} from './movingThumbs';
import { retrieveZoomPos, updateZoomPos } from './shownCategories';
import { jovrelSlider } from './slider';
import { getDIVslider, redrawLineRange, setDIVTitle, setInfodivTitle } from './sliderLook';
import { checkSliderDates, getPosSlider, initializeSliders, updateSliders } from './slidersBelowCharts';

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
