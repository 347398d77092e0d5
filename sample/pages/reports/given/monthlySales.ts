/** What each group of customers bought in each region, with totals, shares and changes. */
import { reportText, type StoredGroupBreak } from '../../../../src/surroundings/reportLayout/definition/report';
import { NFM_Comparative, NFM_PorcentageSup } from '../../../../src/webclient/table/model/codes';
import { amount, customerGroup, region, sales, units } from '../../../business/cube';
import {
  A4,
  ACCENT,
  band,
  CENTRED,
  type Column,
  columnName,
  foot,
  hidden,
  INK,
  LEFT,
  label,
  line,
  member,
  parametersOfReport,
  title,
  total,
  value,
} from './layout';

const NAME: Column = [12, 228];
const AMOUNT: Column = [240, 110];
const SHARE: Column = [360, 100];
const CHANGE: Column = [470, 110];
const ARROW: Column = [582, 20];
const UNITS: Column = [602, 110];
/** How a change is shown. */
const AS_NUMBER = 3;

const change = { Rep_nMask: NFM_Comparative, Rep_format: '+#,##0;-#,##0' };

export function monthlySales(): string {
  const groups: StoredGroupBreak = {
    dimension: `${customerGroup.key}`,
    before: band(38, [
      member(customerGroup, [0, 500], { Rep_top: 12, Rep_FontSize: 17, Rep_FontBold: true, Rep_ForeColor: ACCENT }),
    ]),
    after: band(32, [line('98A2B3', 1, 0), label('Total', NAME, { Rep_FontBold: true, Rep_top: 4 }), ...totals(4)]),
    more: { id: 'Cut1' },
  };
  return reportText({
    parameters: parametersOfReport(),
    parts: {
      ReportHeader: hidden,
      ReportTitle: title('Monthly sales'),
      ReportSummary: hidden,
      ReportFoot: foot(),
    },
    sections: [
      {
        settings: { id: 'Section1', section_name: sales.name, subtype: 0, cubekey: sales.key, nPageSize: A4 },
        header: band(28, [
          columnName('Region', NAME, LEFT),
          columnName('Amount, €', AMOUNT),
          columnName('Of the group', SHARE),
          columnName('Vs last month', CHANGE),
          columnName('Units', UNITS),
          line(INK, 2, 26),
        ]),
        body: band(22, [
          member(region, NAME),
          value(amount, AMOUNT),
          value(amount, SHARE, { Rep_nMask: NFM_PorcentageSup, Rep_format: '0.0%' }),
          value(amount, CHANGE, { ...change, Rep_nTypeVar: AS_NUMBER }),
          value(amount, ARROW, { ...change, Rep_Alignment: CENTRED, Rep_FontSize: 10, Rep_top: 4 }),
          value(units, UNITS),
        ]),
        footer: band(40, [
          line(INK, 2, 6),
          label('All customers', NAME, { Rep_FontBold: true, Rep_top: 14 }),
          ...totals(14),
        ]),
        groupBreaks: [groups],
      },
    ],
  });
}

function totals(Rep_top: number) {
  return [
    total(amount, AMOUNT, { Rep_top }),
    total(amount, CHANGE, { ...change, Rep_nTypeVar: AS_NUMBER, Rep_top }),
    total(amount, ARROW, { ...change, Rep_Alignment: CENTRED, Rep_FontSize: 10, Rep_top: Rep_top + 2 }),
    total(units, UNITS, { Rep_top }),
  ];
}
