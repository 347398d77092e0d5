/** A line without axes, grid, legends and labels: how an analysis shows a trend in a table cell. */
const noLegend = 'calibri-.ttf|9|0|16777215|0_F_none|0';
const titleFont = 'arial-.ttf|8|0|-1|0_F_';
const axisFont = 'calibri-.ttf|10|0|-1|0_F_';

export const trendDefinition = [
  '0,0,0,0,1,1|POS|',
  `line#line@line,0,0,30,0,${noLegend},${noLegend},0,1,1,0,none,1,1,0,0,0,1,00FF00,0@0@0@0,0,0,-1,1,0,0,100,0,1,0,0,,,0,0|EFFECTS|`,
  '|Exp||Depth||Icons||Texture|layCIR!Text!5,35,0,0,0,0|Layout||Fmt|RoundedEdge|Style||Rot|0|StartAngle|0|TwoLinesText||PIE|',
  `${titleFont}|TSup|${titleFont} |TInf|${titleFont} |TIzq|${titleFont}|TDer||TIT|`,
  '|UserColors|-1,-1|ChartColors|8404992,2830038,7327737,12497049,8867367,14535349,5403620,11264092,6217679,1482490,13257415,13540262,10260442,7114237,11922418,10483707|SeriesColor||COLORS|',
  'TD1|IDX||STRIPES|',
  `${axisFont}1|14737632|0|0|1|0|0|1|0|0||1|1||0|outside|1||@`,
  `${axisFont}1|0|0|0|1|0|0|1|0|0||1|0||0|outside|1||@`,
  `${axisFont}1|14737632|0|1|1|0|0|1|0|1||1|1||0|outside|1|||AXIS|`,
  '-1,1,-1,1,4,4,-1,0,0|GRID|,@.|REG|',
  'arial-.ttf|8|0|-1|0_F_,-1,-1;3;2;0;1,1,0,0,255@255,0,0.7,0,0|SER||INF||CHARTGUI|',
].join('');
