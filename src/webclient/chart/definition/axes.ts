import { withFont } from './fonts';
import { joined, text } from './formats';
import { storedObject } from './storedObjects';

/** An axis: the font of its labels, whose rotation is theirs, and its settings. */
function axisWith(visible: string, bMinCalc: string, step: string, showEach: string) {
  const settings = joined('|', {
    wordwrap: text('1'), // long labels break
    axisColor: text('14737632'),
    visible: text(visible),
    bMinCalc: text(bMinCalc), // the bounds follow the data:
    bMaxCalc: text('1'),
    dMin: text('0'), // otherwise these hold
    dMax: text('0'),
    scale: text('1'), // values are shown divided by it
    decimals: text('0'), // carried
    step: text(step), // between two marks; 0 as it suits
    format_per: text('Notation'), // display mask; "Notation" shortens numbers, none: that of the values
    showEach: text(showEach), // a label every that many points; 0 as they fit
    zeroLine: text('0'), // carried
    valorMedio: text(), // line between quadrants: colour, width, dash and value
    numSep: text('0'), // parts of the axis
    TickMark: text('outside'),
    TickWidth: text('1'), // carried
    varMax: text(), // variables that hold the bounds
    varMin: text(),
  });
  return storedObject('', withFont(settings, '9'), { axisColor: '0' });
}

/** The first and the second axis of values, and that of the categories. */
const members = {
  objAxisY: axisWith('1', '0', '0', '1'),
  objAxisY2: axisWith('0', '0', '0', '1'),
  objAxisX: axisWith('1', '1', '1', '0'),
};
export const axes = storedObject('|AXIS|', joined('@', members));
export const axis = members.objAxisY;
