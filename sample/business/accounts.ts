import { author, colleagues } from './people';

/** Who may sign in to the app, each with the password "demo". */
export interface Account {
  name: string;
  /** Whose dashboards the account shows. */
  person: number;
  /** Without one, that of the device. */
  language?: string;
  /** What the account may do in the repositories that it has. */
  repositories: readonly { mail: string; isAdministrator: boolean; access: 'open' | 'denied' | 'expired' }[];
}

export const PASSWORD = 'demo';

const open = { isAdministrator: false, access: 'open' } as const;

export const accounts: readonly Account[] = [
  { name: 'demo', person: author.key, repositories: [{ ...open, mail: 'demo@example.com' }] },
  {
    name: 'chief',
    person: author.key,
    language: 'ES',
    repositories: [
      { mail: 'chief@example.com', isAdministrator: true, access: 'open' },
      { ...open, mail: 'guest@example.com' },
      { ...open, mail: 'former@example.com', access: 'expired' },
    ],
  },
  { name: 'visitor', person: author.key, repositories: [{ ...open, mail: 'visitor@example.com', access: 'denied' }] },
  { name: 'former', person: author.key, repositories: [{ ...open, mail: 'former@example.com', access: 'expired' }] },
  ...colleagues.map(({ key, name }) => ({
    name: name.toLowerCase(),
    person: key,
    repositories: [{ ...open, mail: `${name.toLowerCase()}@example.com` }],
  })),
];
