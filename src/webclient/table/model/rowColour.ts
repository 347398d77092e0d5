/** Colours and font that a defined row has of its own. Empty texts and 0 keep what the cell has. */
export class JOVRELColor {
  bActive = true; // an inactive one is ignored
  BackColor = ''; // six digits, like all its colours
  ForeColor = '';
  FontSize = 0; // in pixels
  FontName = '';
  FontItalic = 0; // 0 as the cell has it, 1 on, above off
  FontBold = 0;
  FontUnderline = 0;
  PautadoColor = ''; // background while striped
}
