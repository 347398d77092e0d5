/** What the server's pages fill or read although no script of ours does. Without these names theirs would stop. */

const VALUES = {
  bDebugSave: false,
  bIsComponentServer: false,
  bMF: false,
  bNewH: 0,
  cf_USE_G8_CHARTMAKER: false,
  is_iOS: /iPad|iPhone|iPod/.test(navigator.platform),
  paletteForDynamicChartEditWiz: 0,
  stageVarsVersion: 1,
};

const LISTS = [
  ...['aAttributeParam', 'aConceptName', 'aEscGroupUserKeysGP', 'aEscUsers', 'aStageBackDirKeys', 'aStageBackDirNames'],
  ...['aStageBackImageKeys', 'aStageBackImageNames', 'aColsHidden', 'aDimsShowImgC', 'aGoogleMapCurrentInd'],
  ...['aNFTPeriod', 'aPivoteDates', 'aRowsHidden', 'aTBPeriod_Key', 'anDimsTD', 'anIndsTD', 'asDimsTD', 'arrBU'],
  ...['arrBUProp', 'arrColIndsAdv', 'arrColNoFDims', 'arrColTotType', 'arrColnMask', 'arrColorCol', 'arrColsIdsInd'],
  ...['arrColsNamInd', 'arrColsOrderIdName', 'arrCubes', 'arrGrafCol', 'arrIdOrder', 'arrPeriods', 'arrPivots'],
  ...['arrShowSubtotal', 'arrTBPer', 'arrVisCol', 'currentChangeDimIndMeta'],
  ...['aBICompWhoSyncR', 'aDescMenuChangeDim', 'aKeysMenuChangeDim', 'aDimRowDataTableFilter', 'aFixedTotals'],
];

const missing = [...Object.entries(VALUES), ...LISTS.map((name) => [name, []] as const)].filter(
  ([name]) => !(name in window),
);
Object.assign(window, Object.fromEntries(missing));
