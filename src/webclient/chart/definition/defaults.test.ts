import { expect, test } from 'vitest';
import { oChartGeneric } from './chartDefinition';
import { definitionPieces, getChartDefault } from './defaults';

const axisFont = 'calibri-.ttf|9|0|-1|0_F_';

test('a new table has a chart with bars, which is saved whole from the first time on', () => {
  const definition = getChartDefault();
  expect(definition).toBe(
    [
      '0,0,0,0,0,0|POS|barSide#barSide@barSide,0,20,30,0,calibri-.ttf|9|0|-1|0_F_none|0|0,calibri-.ttf|9|0|-1|0_F_none|0|0,',
      '0,0,1,0,none,0,0,0,0,0,0,00FF00,40@20@30@10,0,0,-1,1,0,0,100,0,1,1,0,,2|1,0,0,pyr|Style|none|Labels|0|Angle|0|Gap|soft|Ilum|0|Pyramid|,0,-1|EFFECTS|',
      '|Exp||Depth||Icons||Texture|layCIR!Text!5,35,0,0,0,3|Layout||Fmt|RoundedEdge|Style||Rot|0|StartAngle|0|TwoLinesText||PIE|',
      `calibri-.ttf|15|0|-1|0_F_|TSup|${axisFont}|TInf|${axisFont}|TIzq|${axisFont}|TDer||TIT|`,
      '|UserColors|-1,-1|ChartColors|7770368,2830038,13434879,16777164,6684774,8421631,13395456,16764108,8388608,16711935,65535,16776960,8388736|SeriesColor||COLORS|',
      `-1|IDX||STRIPES|${axisFont}1|14737632|1|0|1|0|0|1|0|0||1|0||0|outside|1||@${axisFont}1|14737632|0|0|1|0|0|1|0|0||1|0||0|outside|1||@`,
      `${axisFont}1|14737632|1|1|1|0|0|1|0|1||0|0||0|outside|1|||AXIS|14737632,1,14737632,1,4,4,-1,0,0|GRID|,@.|REG|`,
      `${axisFont},-1,32;3;2;0;0,1,0,0,7770368,0,0.7,0,0#S#${axisFont},-1,32;3;2;0;0,1,0,0,2830038,0,0.7,0,0|SER||INF|`,
    ].join(''),
  );
  const saved = new oChartGeneric(definition)._strSave();
  const added = [/0\.0\.0\.0\.0\.1\.none.*TimeLine\|/, /0,(?=\|EFFECTS)/, '|LinkedColor|', ',0,,1Y', ',0,,1Y'];
  expect(added.reduce<string>((text, addition) => text.replace(addition, ''), saved)).toBe(
    definition.replace('Ilum|0|', 'Ilum||').replace('-1|EFFECTS|', '-1,|EFFECTS|'),
  );
  expect(new oChartGeneric(saved)._strSave()).toBe(saved);
});

test('pages that create charts choose some effects themselves', () => {
  const effects = definitionPieces.getEffects_Src('Zoom,Border', '150,1').split(',');
  expect([effects[26 - 7], effects[11 - 7], effects.length]).toEqual(['150', '1', 31]);
});
