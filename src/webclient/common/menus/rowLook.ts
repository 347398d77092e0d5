/** What a row of a menu shows, besides its tick. */
export interface RowLook {
  label: string;
  /** An icon's path from the client's base folder; empty for none. */
  simage: string;
  bdisabled: boolean;
  /** The tooltip; empty for none. */
  stitle: string;
}

const ICONS = ['metric_wd.png', 'dimension_wd.png', 'dimindicator.png'];

/** A label can go on with an icon, a mark that disables the row, and a tooltip. */
export function readLook(text: string): RowLook {
  const [label = '', icon = '', disabled = '', stitle = ''] = text.split('_XWSep_');
  return {
    label,
    simage: ICONS.includes(icon) ? `images/${icon}` : '',
    bdisabled: disabled === '1' || disabled === 'true',
    stitle,
  };
}
