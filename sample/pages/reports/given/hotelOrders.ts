/** What hotels order: the best products as a chart, and all of them in a list. */
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import { reportText } from '../../../../src/surroundings/reportLayout/definition/report';
import {
  NFM_AcumulatedPorc,
  NFM_Porcentage,
  NFM_RankingDesc,
  NFV_80_20,
} from '../../../../src/webclient/table/model/codes';
import { amount, customerGroup, memberTerm, product, sales, units } from '../../../business/cube';
import { stored } from '../../../dashboards/storedColour';
import {
  A4,
  ACCENT,
  band,
  type Column,
  columnName,
  element,
  foot,
  hidden,
  INK,
  LEFT,
  label,
  line,
  member,
  parametersOfReport,
  SOFT,
  title,
  total,
  value,
  WIDTH,
} from './layout';

const HOTELS = 2;
const RANK: Column = [0, 40];
const NAME: Column = [56, 224];
const UNITS: Column = [280, 110];
const AMOUNT: Column = [400, 110];
const SHARE: Column = [520, 90];
const RUNNING: Column = [620, 100];

const BEST_FIRST = ['body', 'Amount', '1', '0'].join('_XWSepSSS_');

/** What the chart shows, as if people had chosen the element from the list: its name, its id and the look of its bars. */
const BLUE = stored(ACCENT);
const SERIES = `Amount_#ID#_body.Amount_Name_S0_${BLUE}_-1_0_bar@0@circle_arial-.ttf|8|0|-1|0_F_1_0_0_0_${BLUE}@${BLUE}_0.7_`;
const font = (size: number) => `calibri-.ttf|${size}|0|-1|0_F_`;
/** The rest as the chart wizard saves it: the legend below, … */
const LOOK = [
  `${font(15)}_TitSup_${font(9)}_TitDer_${font(9)}_TitInf_${font(9)}_TitIzq_`,
  '0_0_3,14737632,1,14737632,1,4,4,-1,0,0_|UserColors|-1_-1_20_30_0_0_0_0_00FF00_10@20@30@10_0_0_1_0_0_-1_1_0_barSide_0_',
  `${font(9)}bottom|0|0_${font(9)}none|0|0_100_0@0_0__1_1_0__2|1_0_0__0_-1.none_0__0`,
].join('');
/** … and the names of the products at an angle, as not all of them would fit side by side. */
const AXES = [
  `0_14737632_1_0_0_1_0_0_1_0_1_0_1_0_0___outside_1___${font(9)}`,
  `1_14737632_0_0_0_1_0_0_1_0_1_0_1_0_0___outside_1___${font(9)}`,
  `2_14737632_1_45_1_1_0_0_1_0_1_1_0_0_0___outside_1___${font(9)}`,
].join('*');

export function hotelOrders(): string {
  const settings = {
    subtype: 0,
    cubekey: sales.key,
    nPageSize: A4,
    nIdOrder: BEST_FIRST,
    filter: memberTerm(customerGroup, HOTELS),
    levels: `${customerGroup.key}`,
  };
  const amounts = { Rep_id: 'Amount' };
  return reportText({
    parameters: parametersOfReport(),
    parts: {
      ReportHeader: hidden,
      ReportTitle: title('Orders of hotels'),
      ReportSummary: hidden,
      ReportFoot: foot(),
    },
    sections: [
      {
        settings: { ...settings, id: 'Section1', section_name: 'Best products' },
        header: band(292, [
          label('Products that make 80 %', [0, WIDTH], { Rep_FontSize: 17, Rep_FontBold: true }),
          element(ELEMENT_TYPES.RepChart, [0, WIDTH], {
            Rep_name: 'Chart',
            Rep_top: 32,
            Rep_height: 248,
            Rep_sElems: 'body.Amount',
            Rep_ChartWizard: `${LOOK}|GENERAL|${SERIES}|SERIES|${AXES}|EJES||PARAMS|`,
          }),
        ]),
        body: {
          ...hidden, // only the chart shows them
          elements: [
            member(product, NAME, { Rep_id: 'Product' }),
            value(amount, AMOUNT, { ...amounts, Rep_nVisibility: NFV_80_20 }),
          ],
        },
        footer: hidden,
        groupBreaks: [],
      },
      {
        settings: { ...settings, id: 'Section2', section_name: 'All products' },
        header: band(28, [
          columnName('Product', NAME, LEFT),
          columnName('Units', UNITS),
          columnName('Amount, €', AMOUNT),
          columnName('Share', SHARE),
          columnName('Running share', RUNNING),
          line(INK, 2, 26),
        ]),
        body: band(22, [
          value(amount, RANK, { Rep_nMask: NFM_RankingDesc, Rep_ForeColor: SOFT }),
          member(product, NAME),
          value(units, UNITS),
          value(amount, AMOUNT, amounts),
          value(amount, SHARE, { Rep_nMask: NFM_Porcentage, Rep_format: '0.0%' }),
          value(amount, RUNNING, { Rep_nMask: NFM_AcumulatedPorc, Rep_format: '0.0%' }),
        ]),
        footer: band(40, [
          line(INK, 2, 2),
          label('Total', NAME, { Rep_FontBold: true, Rep_top: 10 }),
          total(units, UNITS, { Rep_top: 10 }),
          total(amount, AMOUNT, { Rep_top: 10 }),
        ]),
        groupBreaks: [],
      },
    ],
  });
}
