/** The colours and fonts that the sample's tables are saved with. */
import type { TableSettings } from './tableDefinition';

export const tableLook: TableSettings = {
  'Header.BackColor': 'F2F4F7',
  'Header.ForeColor': '344054',
  'Header.FontSize': 13,
  'Header.FontBold': true,
  'Body.ForeColor': '1D2939',
  'Body.FontSize': 13,
  'Subtotal.BackColor': 'F9FAFB',
  'Subtotal.ForeColor': '1D2939',
  'Subtotal.FontSize': 13,
  'Total.BackColor': 'F2F4F7',
  'Total.ForeColor': '1D2939',
  'Total.FontSize': 13,
  ColorGrid: 'E4E7EC',
  bFreezeDims: true, // and the head stays in view
  bCellDrillDown: true,
  bShowPeriodTitle: false, // the dashboard says it
  nRowHeight: 28,
  paddingCell: 6,
};
