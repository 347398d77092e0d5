/** Lines and progress bars are drawn in a style, from one colour to another. */
import { page } from '../../../page';
import { type MenuEntry, when } from '../../common/menus/entries';
import '../../common/texts/table';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { entry } from '../../designer/menus/table/entries';
import { elementOfMenu } from './target';

export function lineStyles(): MenuEntry[] {
  const { ML } = page;
  // A line keeps both in its font name, joined by "@": "CilBar@Hor" ticks the cylinder and the
  // horizontal gradient. Without "@" the direction is undefined, and neither gradient is ticked.
  const [style, direction] = (elementOfMenu().node.Rep_FontName ?? '').split('@');
  const directions = [
    entry('LINE,DEG,Ver', ML[242], 'gradient_ver.gif', direction === 'Ver'),
    entry('LINE,DEG,Hor', ML[243], 'gradient_hor.gif', direction === 'Hor'),
  ];
  const gradient = { title: withIcon(ML[363], 'gradient.gif'), entries: directions };
  return [styleMenu('LINE', style), colourMenu('LINE'), gradient];
}

export function progressBarStyles(): MenuEntry[] {
  // A progress bar keeps its style in the border colour, with no direction, so the value is
  // compared whole.
  return [styleMenu('PGB', elementOfMenu().node.Rep_BorderColor), colourMenu('PGB')];
}

function styleMenu(word: 'LINE' | 'PGB', chosen: string | undefined): MenuEntry {
  const { ML } = page;
  // The name is both the end of the menu's key and the value compared with the element's, so the
  // two have to stay the same.
  const style = (name: string, text: string, icon: string) => entry(`${word},STY,${name}`, text, icon, name === chosen);
  const entries = [
    ...when(word === 'LINE', style('Grad', ML[363], 'style_gradient.gif')),
    style('CilBar', ML.cilindro, 'style_cylinder.gif'),
    style('GlassBar', ML.vidrio, 'style_glass.gif'),
    style('SoftBar', ML.suave, 'style_soft.gif'),
  ];
  return { title: withIcon(ML[288], 'line_style.gif'), entries };
}

function colourMenu(word: 'LINE' | 'PGB'): MenuEntry {
  const { ML } = page;
  // Neither is ticked: they tell which end of the gradient gets a colour, not which one is chosen.
  const entries = [
    entry(`${word},COL,Initial`, ML.inicial, 'color_initial.gif'),
    entry(`${word},COL,Final`, ML.final, 'color_final.gif'),
  ];
  return { title: withIcon(ML[270], 'border_color.gif'), entries };
}
