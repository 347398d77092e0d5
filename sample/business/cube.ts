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
  /** An image that stands for it. */
  image?: string;
}

export interface Indicator {
  key: number;
  name: string;
  measure: Measure;
  format: string;
  alarms: readonly Alarm[];
}

export const region: Dimension = {
  key: 1,
  name: 'Region',
  fullName: '[Region].[RegionKey]',
  members: members(
    ['Andalucía', 'Aragón', 'Asturias', 'Baleares', 'Canarias', 'Cantabria', 'Castilla-La Mancha', 'Castilla y León'],
    ['Cataluña', 'Extremadura', 'Galicia', 'La Rioja', 'Madrid', 'Murcia', 'Navarra', 'País Vasco', 'Valencia'],
  ),
};

export const product: Dimension = {
  key: 2,
  name: 'Product',
  fullName: '[Product].[ProductKey]',
  members: members(
    ['Green tea', 'Earl Grey', 'English Breakfast', 'Camomile', 'Peppermint', 'Rooibos', 'Iced tea, lemon'],
    ['Tea & biscuits gift box', "Barista's blend", 'House coffee', 'Decaf coffee', 'Colombia', 'Ethiopia', 'Cold brew'],
    ['Capsules, 10', 'Capsules, 50', 'Hot chocolate', 'Cocoa', 'Honey', 'Sugar sticks < 4 g', 'Oat drink'],
    ['Almond biscuits', 'Paper filters "No. 4"', 'Travel mug'],
  ),
};

export const customerGroup: Dimension = {
  key: 3,
  name: 'Customer group',
  fullName: '[CustomerGroup].[CustomerGroupKey]',
  members: members(['Cafés', 'Hotels', 'Restaurants', 'Offices', 'Shops', 'Online']),
};

export const amount: Indicator = {
  key: 11,
  name: 'Amount',
  measure: 'amount',
  format: '#,##0',
  alarms: [
    {
      key: 1,
      name: 'Below target',
      operator: '<',
      target: 'target',
      color: 'B42318',
      background: 'FEF3F2',
      image: '../../images/KPIStatus_1.gif',
    },
    {
      key: 2,
      name: 'Target reached',
      operator: '>=',
      target: 'target',
      color: '067647',
      background: 'ECFDF3',
      image: '../../images/KPIStatus1.gif',
    },
  ],
};

export const units: Indicator = {
  key: 12,
  name: 'Units',
  measure: 'units',
  format: '#,##0',
  alarms: [
    {
      key: 3,
      name: 'Hardly sold',
      operator: '<',
      target: 10,
      color: 'B54708',
      background: 'FFFAEB',
      image: '../../images/comment_red.gif',
    },
  ],
};

export const cost: Indicator = { key: 13, name: 'Cost', measure: 'cost', format: '#,##0', alarms: [] };

/** What was expected to be sold. */
export const target: Indicator = { key: 14, name: 'Target', measure: 'target', format: '#,##0', alarms: [] };

export const sales = {
  key: 3,
  name: 'Sales',
  dimensions: [region, product, customerGroup],
  indicators: [amount, units, cost, target],
};

/** Whether it is shown in thousands where people ask for these. Units are few enough. */
export function canBeDivided({ measure }: Indicator): boolean {
  return measure !== 'units';
}

/** Their keys. */
export const alarmsByIndicator = Object.fromEntries(
  sales.indicators.map(({ key, alarms }) => [key, alarms.map((alarm) => alarm.key)]),
);

function members(...names: string[][]): Member[] {
  return names.flat().map((name, index) => ({ key: index + 1, name }));
}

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
