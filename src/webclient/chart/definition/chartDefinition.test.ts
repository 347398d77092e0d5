import { expect, test } from 'vitest';
import { oChartGeneric } from './chartDefinition';
import { definitionParts } from './published';

const font = 'calibri-.ttf|10|0|-1|0_F_';
const axisFont = 'calibri-.ttf|9|0|-1|0_F_';
const timeLine = '0|Active|-1|Cube|-1|Inds|-1|Dims|4|PK||FI||FF||nAttDate||Filters||Levels|1500|Interval||Operando|';
const pyramidLook = 'pyr|Style|none|Labels|0|Angle|0|Gap|soft|Ilum|';

/** How a new chart is stored. */
const stored = [
  '0,0,0,0,0,0|POS|',
  `barSide#,0,20,30,0,${font}none|0|0,${font}none|0|0,0,0,1,0,none,0,0,0,0,0,0,00FF00,40@20@30@10,0,0,-1,0,0,0,100,0,1,1,0,,2|1,0,0,`,
  `${pyramidLook}0.0.0.0.0.1.none..0.0|SingleOpts|${timeLine}|TimeLine||Pyramid|,0,-1,0,|EFFECTS|`,
  '|Exp||Depth||Icons||Texture|layCIR!Text!5,35,0,0,0,3,0,3|Layout||Fmt|roundedEdge|Style||Rot|0|StartAngle|0|TwoLinesText||PIE|',
  `${font}|TSup|${font}|TInf|${font}|TIzq|${font}|TDer||TIT|`,
  '|UserColors|-1,-1|ChartColors|7770368,2830038,13434879,16777164,6684774,8421631,13395456,16764108,8388608,16711935,65535,16776960,8388736|SeriesColor||LinkedColor||COLORS|',
  '-1|IDX||STRIPES|',
  `${axisFont}1|14737632|1|0|1|0|0|1|0|0|Notation|1|0||0|outside|1||@`,
  `${axisFont}1|14737632|0|0|1|0|0|1|0|0|Notation|1|0||0|outside|1||@`,
  `${axisFont}1|14737632|1|1|1|0|0|1|0|1|Notation|0|0||0|outside|1|||AXIS|`,
  '14737632,1,14737632,1,4,4,-1,0,0|GRID|,@.|REG||SER||INF||CHARTGUI|',
].join('');

test('a new chart is stored in one form', () => {
  expect(new oChartGeneric()._strSave()).toBe(stored);
  for (const text of ['  ', 'no definition', '|EFFECTS|x']) expect(new oChartGeneric(text)._strSave()).toBe(stored);
});

test('what a chart was given comes back as it was', () => {
  const serie = `${axisFont},-1,32/soft;3;2;0;0,1,1,1,255@65280,0,0.5,5%,0,2,3;4,2Y`;
  const changes: readonly [text: string, replacement: string][] = [
    ['0,0,0,0,0,0|POS|', '84,274,321,181,8,1|POS|'],
    ['barSide#', 'barSide#barSide@lineCurve|barIncSettings|1|255|0|0|All|1|barIncSettings|'],
    ['|Filters|', 'a_XWComa_b|Filters|'],
    ['|TSup|', 'Sales|TSup|'],
    ['|UserColors|', '1,0@255,0|UserColors|'],
    ['|LinkedColor|', '23_0_XWSep_3_XWSep_:10241491@XWSep@1_:#d3459c|LinkedColor|'],
    ['|STRIPES|', '0|[goal]|255_Stripe_5|9|0|STRIPES|'],
    ['|SER||INF||CHARTGUI|', `${serie}#S#${serie}|SER||INF||CHARTGUI|SeriesColor|@|255|thisIsTheEnd|`],
  ];
  const text = changes.reduce((changed, change) => changed.replace(...change), stored);
  const definition = new oChartGeneric(`${text}|EndMetadata|and more`);
  expect(definition._strSave()).toBe(text);
  expect(definition.objEffects).toMatchObject({ MainGallery: 'barSide', objPyramid: { timeLine: { sFilter: 'a,b' } } });
  expect(definition.objColors.aLinkedColors['1_']).toBe('#d3459c');
  expect(definition.objSeries[1]).toMatchObject({ markers: '32/soft;3;2;0;0', zIndex: 2, objFont: { size: '9' } });
});

test('each part reads and writes its own text, with or without its tag', () => {
  const { oCG_Font, oCG_Idx, oCG_Pos, oCG_Pyramid, oCG_Serie, oCG_Series } = definitionParts;
  for (const text of ['arial-.ttf|8|0|-1|0', 'arial-.ttf|8|0|-1|0_F_']) {
    expect(new oCG_Font(text)._strSave()).toBe('arial-.ttf|8|0|-1|0_F_');
  }
  expect(new oCG_Idx('7|IDX|and more')._strSave()).toBe('7|IDX|');
  const series = new oCG_Series(`${font},-1#S#${font},255`);
  expect([series.length, series[1]?.border, series._strSave().endsWith('|SER|')]).toEqual([2, '255', true]);
  expect(series.map(({ border }) => border)).toEqual(['-1', '255']);

  // New objects differ from what a text leaves out.
  expect([new oCG_Pos()._strSave(), new oCG_Pos('1,2,3,4')._strSave()]).toEqual([
    '0,0,0,0,1,1|POS|',
    '1,2,3,4,0,0|POS|',
  ]);
  expect([new oCG_Serie().zIndex, new oCG_Serie(font).zIndex]).toEqual([-1, 0]);
  expect([new oCG_Pyramid().chartUpdateCtrl, new oCG_Pyramid('').chartUpdateCtrl]).toEqual(['20200401', '0']);
});

test('charts of older versions lose nothing and are saved in the present form', () => {
  const older: readonly [now: string, then: string][] = [
    ['0.0.0.0.0.1.none..0.0|SingleOpts|', '0'],
    [`${timeLine}|TimeLine|`, ''],
    ['|Pyramid|,0,-1,0,|EFFECTS|', '|Pyramid||EFFECTS|'],
    ['|LinkedColor|', ''],
  ];
  const text = older.reduce((changed, change) => changed.replace(...change), stored);
  expect(new oChartGeneric(text)._strSave()).toBe(stored);
  expect(new oChartGeneric(text.replace('soft|Ilum|0', ''))._strSave()).toBe(stored);
  expect(new oChartGeneric(stored.replace('barSide#', 'line').replace('00FF00', '255')).objEffects).toMatchObject({
    MainGallery: 'line',
    aGallery: [],
    DefaultColorAlarm: '255',
  });
  const versions = new oChartGeneric(stored.replace('0.0.0.0.0.1', '0.0.auto.0.0.1'));
  expect(versions.objEffects.objPyramid.chartUpdateCtrl).toBe('20200401');
});
