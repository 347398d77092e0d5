/** Banners and progress bars of designed dashboards look as their authors have chosen, and fit the boxes that they stand in. */
import type { Indicator } from '../business/cube';
import { banner } from '../dashboards/components/banner';
import { progressBar } from '../dashboards/components/progressBar';
import { type Box, type Component, styleOf } from '../dashboards/dashboard';
import { html, script } from '../server/markup';
import type { DesignedBox } from './design';
import { hasIndicators } from './indicators';
import { chosenIn } from './menuChoices';

interface Shown extends Box {
  number: number;
  indicators: readonly [Indicator, ...Indicator[]];
}

/** Where the values of a banner go to, as its menu counts them. */
const DIRECTIONS = ['right', 'left', 'top', 'bottom'];

/** The client puts a banner on the page itself, so it is taken into its box. */
export function fittingBanner(component: DesignedBox, { number, indicators, ...place }: Shown): Component {
  const boxId = `banner${number}`;
  const bannerId = `BAN${number}`;
  const { width, height } = place;
  return {
    ...banner({
      left: 0,
      top: 0,
      width,
      height,
      number,
      indicators,
      speed: Number(chosenIn(component, 'Speed')) * 2 - 1,
      direction: DIRECTIONS[Number(chosenIn(component, 'Direction')) - 1] ?? 'left',
      separator: String(chosenIn(component, 'SETTEXT')),
      hasPeriod: chosenIn(component, 'ViewPeriod') === 1,
      hasAlarms: chosenIn(component, 'ViewAlarm') === 1,
    }),
    markup: () => html`<div id="${boxId}" class="banner" style="${styleOf(place)}"></div>`,
    afterMarkup: () => script`{
  const shown = aBanners[${bannerId}];
  const paint = shown._Paint;
  shown._Paint = function () {
    paint.call(this);
    document.getElementById(${boxId}).append(this.Banner.parentDiv);
  };
}`,
  };
}

export function fittingBar(component: DesignedBox, { indicators, ...place }: Shown): Component {
  const { id, text } = component;
  if (!hasIndicators(component))
    return { id, markup: () => html`<div class="bar" style="${styleOf(place)}"><div>${text}</div></div>` };
  const [value, whole = value] = indicators;
  const chosen = (option: string) => chosenIn(component, option) === 1;
  return progressBar({
    ...place,
    name: text ?? value.name,
    value,
    whole,
    colour: `#${chosenIn(component, 'COLOR1')}`,
    wholeColour: `#${chosenIn(component, 'COLOR2')}`,
    picture: String(chosenIn(component, 'IMAGE_SEL1')),
    wholePicture: String(chosenIn(component, 'IMAGE_SEL2')),
    saysAll: chosen('SHOWTEXT'),
    hasDecimals: chosen('SHOWDEC'),
    isDifference: chosen('SHOWIMP'),
    isUpright: !chosen('Horizontal'),
  });
}
