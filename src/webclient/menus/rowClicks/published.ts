/** Clicks on rows and the menus that they open, by name: dashboards and analyses have the same. */
import { TCClick, TCDD, TCMenu, TCMenuEvent } from './definedRows';
import { searchInternet } from './internetSearch';
import { DDRowDescs, DDRowKeys } from './levelMenu';
import { go, searchLocal } from './localSearch';
import { changeImgPreLoaded, checkPreLoadedRows } from './preloadedRows';
import { DDRow } from './rowClick';
import { TDOthers, TDOthersChart, TDRow, TDRowEAS, TDRowEASChart, TDRowGraph, TDRowNav, TDRowNavEAS } from './rowMenu';

export const rowClicks = {
  DDRow,
  DDRowDescs,
  DDRowKeys,
  TCClick,
  TCDD,
  TCMenu,
  TCMenuEvent,
  TDOthers,
  TDOthersChart,
  TDRow,
  TDRowEAS,
  TDRowEASChart,
  TDRowGraph,
  TDRowNav,
  TDRowNavEAS,
  changeImgPreLoaded,
  checkPreLoadedRows,
  go,
  searchInternet,
  searchLocal,
};
