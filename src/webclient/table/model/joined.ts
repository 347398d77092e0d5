/** The operations of several feature modules together: what a class has once `addOperations` put them on it. */
export type Joined<Modules extends readonly object[], Known = object> = Modules extends readonly [
  infer First,
  ...infer Others extends readonly object[],
]
  ? Joined<Others, Known & First> // in the last place, where the compiler allows for many more than fifty
  : Known;
