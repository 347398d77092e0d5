/** What a tree is filled with: rows, made by the functions that fill trees and by the pages that load branches. */

export type NodeType =
  | 'Drag' // can be dragged; below a "Multiple" node it can be ticked, too
  | 'NoDrag' // a group, a title or a placeholder
  | 'CheckBox' // can be ticked
  | 'CheckDrag' // a member of a hierarchy that can be ticked and dragged
  | 'CheckAll' // the entry "All" of a list of members
  | 'Multiple' // its picture unticks everything below it
  | 'TitleTree'; // a heading

/** A node as a list, whose end may be missing. */
export type TreeNodeRow = readonly [
  state: 0 | 1,
  type: NodeType,
  /** Markup: whoever puts a text from the data here escapes it. */
  name: string,
  dragValue: string | null,
  /** Pictures: see `nodeImages.ts`. */
  image: string | null,
  goForChildren: boolean | null,
  children?: readonly TreeNodeRow[] | null,
  key?: string | null,
  gadgetInf?: string | null,
];

interface NodeDescription {
  type?: NodeType;
  name: string;
  dragValue?: string;
  image?: string;
  children?: readonly TreeNodeRow[];
  key?: string;
}

/** The row of a closed node. */
export function nodeRow({ type = 'NoDrag', name, dragValue, image, children, key }: NodeDescription): TreeNodeRow {
  return [0, type, name, dragValue ?? null, image ?? null, false, children ?? null, key ?? null];
}

/** Joins the pictures of a node, the parts of a drag value and the terms that it carries. */
export const SEPARATOR = '_XWSep_';
