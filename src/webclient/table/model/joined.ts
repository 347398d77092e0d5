/** The operations of several feature modules together: what a class has once `addOperations` put them on it. */
export type Joined<Modules extends readonly object[]> = Modules extends readonly [
  infer First,
  ...infer Others extends readonly object[],
]
  ? First & Joined<Others>
  : object;
