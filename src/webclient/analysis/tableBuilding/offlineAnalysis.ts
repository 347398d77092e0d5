/** An analysis without the server, over the data that the phone app holds for it: a saved one, or else a first table. */
import { page } from '../../../page';
import { fieldWithId, setFieldValue } from '../../common/elements';
import { escapeMarkup } from '../../common/markup';
import { readablePage } from '../../common/windows/otherPages';
import { analysisData } from '../../data/dataPage/dataFrame';
import '../../common/texts/table';
import { getPeriodDescription } from '../../data/periods/description';
import { NFT_Dimension, NFT_Indicator } from '../../table/model/codes';
import { cJovrelTableColumn } from '../../table/model/column';
import type { cJovrelTable } from '../../table/model/table';
import { setColumns } from '../../table/model/table/newColumn';
import { setTDNewTemplate } from '../../table/painting/newTemplate';
import { frameSet } from '../page/frameSet';

export function restoreOfflineAnalysis(table: cJovrelTable): void {
  const definition = page.sLogginFrom === 'appEASOffline' ? savedDefinition() : '';
  if (definition) table._restore(definition);
  else makeFirstTable(table);
}

/** Of the analysis that is open in the app's list, whose name this page takes over. */
function savedDefinition(): string {
  const list = readablePage(parent.parent);
  const selected = list?.getEASOfflineSelected?.();
  const definition = selected ? list?.getMDEASOffline(selected) : '';
  if (!definition) return '';
  const name = list?.getTitleEAS() ?? '';
  if (fieldWithId('sNameFav')) setFieldValue('sNameFav', name);
  const around = frameSet();
  if (around) around.sNameFav = name;
  return definition;
}

/** The first indicator by the first dimension. */
function makeFirstTable(table: cJovrelTable): void {
  const data = analysisData();
  if (!data) return;
  const { nCube = -1, nPeriodKey = -1, sInitialDate = '', sFinalDate = '', aDims = [] } = data;
  Object.assign(table, {
    nKeyTableTemplate: 1,
    bShowShadow: true,
    bShowFilter: true,
    bShowTotal: true,
    sTotalTitle: page.ML[106],
    nCubeKey: nCube,
    nPeriodKey,
    oFI: sInitialDate,
    oFF: sFinalDate,
    dFechaIni: sInitialDate,
    dFechaFin: sFinalDate,
    sFilterDIVEAS: escapeMarkup(getPeriodDescription(nCube, nPeriodKey, sInitialDate, sFinalDate)),
  });
  const [dimension = ''] = aDims;
  const name = data.aIndNames?.[0];
  setColumns(table, [
    firstColumn({
      nId: 0,
      nColumn: 0,
      nType: NFT_Dimension,
      nKey: Number(dimension),
      sName: data.getDimensionName(dimension, nCube),
    }),
    firstColumn({
      nId: 1,
      nColumn: 1,
      nType: NFT_Indicator,
      nKey: Number(data.aIndKeys?.[0]),
      sName: name,
      indicatorName: name,
      sFormat: data.aIndFormats?.[0],
      nGroup: 1,
    }),
  ]);
  table.Table._set_cols(2);
  setTDNewTemplate(table);
}

function firstColumn(values: Partial<cJovrelTableColumn>): cJovrelTableColumn {
  const column = new cJovrelTableColumn();
  column._restore('');
  return Object.assign(column, values);
}
