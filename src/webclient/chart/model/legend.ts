import type { Paint } from '../colours/paint';
import { type FontStyle, oCommonProps } from './textLook';

/** One of a chart's two legends: its series, or its categories. */
export class oLegend {
  backgroundColor: Paint | null = null;
  borderColor = '#909090';
  borderRadius = 5;
  borderWidth = 1;
  common = new oCommonProps();
  enabled = true;
  itemStyle: FontStyle | null = null;
  itemWidth = 0; // the width that one item is given
  itemWidthMax = 0; // of the categories: the width of all items when they have room in one row
  itemWidthBack?: number; // of the points of a funnel or pyramid: the width of an item before it was narrowed
  layout: 'horizontal' | 'vertical' = 'horizontal';
  width = 0; // 0: as wide as it needs
  height = 0; // as high as it may get; 0: as high as it needs
  position: string | 0 = 0; // "top", "bottom", "left", "right" or "none"
  x = 0;
  y = 0;
  floating = false;

  constructor(readonly id: 'seriesBox' | 'legendBox') {}
}
