/**
 * Puts everything behind what its formulas take values from, however the columns or rows are numbered. Those that need
 * each other keep their order.
 */
export function inOrderOfNeed<Node>(nodes: readonly Node[], operandsOf: (node: Node) => readonly Node[]): Node[] {
  const places = new Map(nodes.map((node, place) => [node, place]));
  const operands = new Map<Node, readonly Node[]>(); // to find them, formulas are read: once is enough
  const needs = new Map(nodes.map((node) => [node, allNeeded(node)]));
  const ordered = new Set<Node>();
  for (const node of nodes) add(node);
  return [...ordered];

  function add(node: Node): void {
    for (const needed of needs.get(node) ?? []) {
      if (!ordered.has(needed) && !needs.get(needed)?.includes(node)) add(needed);
    }
    ordered.add(node);
  }

  function knownOperands(node: Node): readonly Node[] {
    const known = operands.get(node) ?? operandsOf(node);
    operands.set(node, known);
    return known;
  }

  function allNeeded(node: Node): Node[] {
    const found = new Set(knownOperands(node));
    for (const operand of found) for (const other of knownOperands(operand)) found.add(other);
    const known = Array.from(found, (one) => [one, places.get(one) ?? -1] as const).filter(([, place]) => place >= 0);
    return known.sort(([, one], [, other]) => one - other).map(([one]) => one);
  }
}
