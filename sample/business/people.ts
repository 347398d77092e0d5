/** Who uses this server: the author, who designs dashboards, and the colleagues whom they can be given to. */
export interface Person {
  key: number;
  name: string;
  /** The keys of the groups that the person belongs to. */
  groups: readonly number[];
}

export const author: Person = { key: 7, name: 'demo', groups: [] };

export const colleagues: readonly Person[] = [
  { key: 8, name: 'Ana', groups: [1] },
  { key: 9, name: 'Luis', groups: [1, 2] },
  { key: 10, name: 'Noor', groups: [2] },
  { key: 11, name: 'Mia', groups: [3] },
];

export const groupsOfPeople = { 1: 'Sales', 2: 'Purchasing', 3: 'R&D <lab>' };

/** As the client's lists have them. */
export const people = {
  aUserKeys: [author, ...colleagues].map(({ key }) => key),
  aUserDescs: ['', ...[author, ...colleagues].map(({ name }) => name)],
};
