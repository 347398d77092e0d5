/** What the business is about: a wholesaler of tea and coffee, its cube "Sales" and how the client knows it. */

export interface Member {
  key: number;
  name: string;
}

export interface Dimension {
  key: number;
  name: string;
  /** How filter texts call it. */
  fullName: string;
  members: readonly Member[];
}

/** What is added up in every row of the business. */
export type Measure = 'amount' | 'units' | 'cost' | 'target';

export interface Alarm {
  key: number;
  name: string;
  operator: '<' | '>=';
  /** A number, or what each row has as its target. */
  target: number | Measure;
  color: string;
  background: string;
}

export interface Indicator {
  key: number;
  name: string;
  measure: Measure;
  format: string;
  alarms: readonly Alarm[];
}

export const regions = members(
  ['Andalucía', 'Aragón', 'Asturias', 'Baleares', 'Canarias', 'Cantabria', 'Castilla-La Mancha', 'Castilla y León'],
  ['Cataluña', 'Extremadura', 'Galicia', 'La Rioja', 'Madrid', 'Murcia', 'Navarra', 'País Vasco', 'Valencia'],
);

export const products = members(
  ['Green tea', 'Earl Grey', 'English Breakfast', 'Camomile', 'Peppermint', 'Rooibos', 'Iced tea, lemon'],
  ['Tea & biscuits gift box', "Barista's blend", 'House coffee', 'Decaf coffee', 'Colombia', 'Ethiopia', 'Cold brew'],
  ['Capsules, 10', 'Capsules, 50', 'Hot chocolate', 'Cocoa', 'Honey', 'Sugar sticks < 4 g', 'Oat drink'],
  ['Almond biscuits', 'Paper filters "No. 4"', 'Travel mug'],
);

export const customerGroups = members(['Cafés', 'Hotels', 'Restaurants', 'Offices', 'Shops', 'Online']);

function members(...names: string[][]): Member[] {
  return names.flat().map((name, index) => ({ key: index + 1, name }));
}

export const sales: { key: number; name: string; dimensions: readonly Dimension[]; indicators: readonly Indicator[] } =
  {
    key: 3,
    name: 'Sales',
    dimensions: [
      { key: 1, name: 'Region', fullName: '[Region].[RegionKey]', members: regions },
      { key: 2, name: 'Product', fullName: '[Product].[ProductKey]', members: products },
      { key: 3, name: 'Customer group', fullName: '[CustomerGroup].[CustomerGroupKey]', members: customerGroups },
    ],
    indicators: [
      {
        key: 11,
        name: 'Amount',
        measure: 'amount',
        format: '#,##0',
        alarms: [
          { key: 1, name: 'Below target', operator: '<', target: 'target', color: 'B42318', background: 'FEF3F2' },
          { key: 2, name: 'Target reached', operator: '>=', target: 'target', color: '067647', background: 'ECFDF3' },
        ],
      },
      {
        key: 12,
        name: 'Units',
        measure: 'units',
        format: '#,##0',
        alarms: [{ key: 3, name: 'Hardly sold', operator: '<', target: 10, color: 'B54708', background: 'FFFAEB' }],
      },
      { key: 13, name: 'Cost', measure: 'cost', format: '#,##0', alarms: [] },
    ],
  };

export function dimensionWith(key: number): Dimension | undefined {
  return sales.dimensions.find((dimension) => dimension.key === key);
}

export function indicatorWith(key: number): Indicator | undefined {
  return sales.indicators.find((indicator) => indicator.key === key);
}

/** How a filter text names one member. */
export function memberTerm(dimension: Dimension, key: number | string): string {
  return `${dimension.fullName}.[${key}]`;
}
