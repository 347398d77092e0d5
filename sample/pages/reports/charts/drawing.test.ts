import { expect, test } from 'vitest';
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import { newElement } from '../../../../src/surroundings/reportLayout/definition/newElement';
import { reportText } from '../../../../src/surroundings/reportLayout/definition/report';
import { amount, customerGroup, region } from '../../../business/cube';
import type { PageRequest } from '../../../server/request';
import { band, type Column, hidden, member, parametersOfReport, value } from '../given/layout';
import { readReportPage } from '../reading/page';
import type { Drawing } from './plottedData';

const AT: Column = [0, 100];

test('A chart can show the columns of a pivot, which add up to its total', () => {
  const settings = { id: 'Section1', cubekey: 3, sPivots: `${customerGroup.key}`, bShowPivotTotal: true };
  const body = band(20, [member(region, AT), value(amount, AT, { Rep_id: 'Amount' })]);
  const chart = newElement(ELEMENT_TYPES.RepChart, { Rep_sElems: 'body.Amount', Rep_bPivResumen: true });
  const EASMD = reportText({
    parameters: parametersOfReport(),
    parts: { ReportHeader: hidden, ReportTitle: hidden, ReportSummary: hidden, ReportFoot: hidden },
    sections: [{ settings, header: hidden, body, footer: band(200, [chart]), groupBreaks: [] }],
  });
  const { text } = readReportPage({ form: new URLSearchParams({ EASMD }), headers: {} } as PageRequest);
  const [, described = ''] = /data-drawing="([^"]*)"/.exec(text) ?? [];
  const { names, series } = JSON.parse(described.replaceAll('&quot;', '"').replaceAll('&amp;', '&')) as Drawing;
  expect(names).toHaveLength(region.members.length);
  expect(series.map(({ name }) => name)).toEqual(
    [...customerGroup.members.map(({ name }) => name), 'Total'].map((column) => `Amount ${column}`),
  );
  const ofFirstRow = series.map(({ values: [first = 0] }) => first);
  const total = ofFirstRow.pop() ?? 0;
  expect(ofFirstRow.reduce((sum, each) => sum + each, 0)).toBeCloseTo(total);
});
