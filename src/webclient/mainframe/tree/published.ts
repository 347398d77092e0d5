/** What pages with trees offer by name: to the server's pages, to the replies that bring branches, and to other frames. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { stagePage } from '../../common/requests/stagePages';
import { Reset_Inputs_UpdDimForm } from './branches/dimensionForm';
import { SetGroupBy } from './branches/dimensionRows';
import { FillDimLikeData, GetLikeDataDiv } from './branches/memberSearch';
import { Get_Checkeds, Set_Checkeds } from './branches/storedFilter';
import { getHierarDims } from './hierarchies';
import type { JovrelTreeNode } from './node/node';
import { getNodeHRoot } from './node/relations';
import { Show_Hide_Nodes } from './widget/levelTitles';
import { JovrelTree } from './widget/tree';

export const trees = {
  FillDimLikeData,
  GetLikeDataDiv,
  Get_Checkeds,
  JovrelTree,
  Reset_Inputs_UpdDimForm,
  SetGroupBy,
  Set_Checkeds,
  Show_Hide_Nodes,
  getElementWithId: GetElementWithId, // pages around a tree write it so
  getHierarDims,
  getNodeHRoot,

  SliceValuesArray<Entry>(list: readonly Entry[]): Entry[] {
    return [...list];
  },

  /** Fills every tree of the page. One that fails leaves the others alone. */
  drawTrees(): void {
    for (const tree of page.jovrelTrees)
      try {
        tree.drawTree();
      } catch (error) {
        logFailure('drawTrees', error);
      }
  },

  /** The page that a tree has its children from has answered. */
  loadedChildren(tree: number): void {
    page.jovrelTrees[tree]?.takeLoadedChildren();
  },

  // Replies to requests for branches

  FillCubeData(cube: number | string, tree: number, kind?: string | null): void {
    page.jovrelTrees[tree]?.fill_cube_data(`CUB_${cube}`, kind ?? '');
  },

  FillCubeDateData(cube: number | string, tree: number, ranges?: string | null): void {
    page.jovrelTrees[tree]?.fill_cube_DateData(`CUB_${cube}`, ranges ?? '');
  },

  FillDimData(node: number | string, tree: number, reply?: string | null): void {
    page.jovrelTrees[tree]?.fill_dimension_values(node, reply);
  },

  FillDimFilterData(node: number | string, tree: number, reply?: string | null): void {
    page.jovrelTrees[tree]?.updateDimByClickTree(node, reply);
  },

  // What other frames and the server's pages ask of a tree

  MarkStage(stage: number | string, tree: number): void {
    page.jovrelTrees[tree]?.mark_Stage_in_tree(`STA,${stagePage(stage)}`);
  },

  ExpandCube(cube: number | string, tree: number): void {
    page.jovrelTrees[tree]?.expand_Cube_in_tree(`CUB_${cube}`);
  },

  ExpandStage(group: number, stage: number): JovrelTreeNode | undefined {
    return page.jovrelTrees[0]?.expand_Stage_in_tree(group, stage);
  },

  Show_Hide_Childs(node: JovrelTreeNode): void {
    page.jovrelTrees[0]?.updateTree(node.id);
  },

  UnCheck_All(tree: number): void {
    page.jovrelTrees[tree]?.unchek_all();
  },

  GetNodeWithId(_event: Event | null, tree: number, node: number): JovrelTreeNode | undefined {
    return page.jovrelTrees[tree]?.detectNode_withId(node);
  },

  GetCheckedValues(tree: number, mode?: 'dragValue' | 'gadgetInf'): string {
    return page.jovrelTrees[tree]?.getCheckedValues(mode) ?? '';
  },

  GetCheckedNodesValues(event: Event | null, tree: number, node: number): string {
    return page.jovrelTrees[tree]?.getCheckedNodesValues(event, node) ?? '';
  },

  GetDatesCheckedValues(tree: number): string[] {
    return page.jovrelTrees[tree]?.getDatesCheckedValues() ?? [];
  },
};
