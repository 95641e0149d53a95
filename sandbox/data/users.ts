import type { UserSegment } from "@/records/users";
import { now } from "../server/clock";
import { stored } from "../server/state";
import { day } from "./dates";
import { parties } from "./parties";
import type { User } from "./records/users";

export type { User };

export const fullNameOf = ({ firstName, lastName }: Partial<User>): string => [firstName, lastName].filter(Boolean).join(" ");

/** True if the user can only view or approve what others in the company request. */
export const onlyLooks = ({ segment, duty }: User): boolean => duty === "viewer" || (duty === "approver" && segment === "CORP");

/** All sandbox users have these passwords. */
export const password = "Sandbox@1";
export const tpin = "1234567";

/** The security questions that users can choose. */
export const questions = stored(() => [
  { questionId: "1", question: "What was the name of your first pet?" },
  { questionId: "2", question: "In which city were you born?" },
  { questionId: "3", question: "What was the name of your first school?" },
  { questionId: "4", question: "Which was your favourite subject at school?" },
]);

/** Questions that can't be chosen any more. Users who have answered one are still asked it. */
export const formerQuestions = stored((): { questionId: string; question: string }[] => []);

type Sample = Pick<User, "userName" | "segment" | "firstName" | "party"> & Partial<User>;

const samples = (): Sample[] => [
  { userName: "retail", segment: "RETAIL", firstName: "Asha", lastName: "Verma", party: parties.asha },
  { userName: "careful", segment: "RETAIL", firstName: "Ravi", lastName: "Menon", party: parties.ravi, factor: "OTP", loginCode: true },
  {
    userName: "newcomer",
    segment: "RETAIL",
    firstName: "Nila",
    lastName: "Kapoor",
    party: parties.nila,
    firstLoginFlowDone: false,
    questions: [],
  },
  { userName: "saver", segment: "RETAIL", firstName: "Tara", lastName: "Subramanian", party: parties.tara },
  { userName: "texan", segment: "RETAIL", firstName: "Grace", lastName: "Miller", party: parties.grace },
  { userName: "maker", segment: "CORP", firstName: "Meera", lastName: "Iyer", party: parties.company, duty: "maker" },
  { userName: "approver", segment: "CORP", firstName: "Arjun", lastName: "Rao", party: parties.company, duty: "approver" },
  { userName: "director", segment: "CORP", firstName: "Divya", lastName: "Shah", party: parties.company, duty: "approver" },
  /** Both passwords expire soon. */
  {
    userName: "clerk",
    segment: "CORP",
    firstName: "Sunil",
    party: parties.company,
    duty: "maker",
    passwordSince: day(-175),
    tpinSince: day(-172),
  },
  { userName: "viewer", segment: "CORP", firstName: "Vikram", lastName: "Das", party: parties.company, duty: "viewer" },
  /** Can view everything that the company does, and is one of its approvers. */
  {
    userName: "auditor",
    segment: "CORP",
    firstName: "Padma",
    lastName: "Venkataraman",
    party: parties.company,
    duty: "viewer",
    roles: ["CORP", "ALL_TRANSACTIONS"],
  },
  { userName: "corpadmin", segment: "CORPADMIN", firstName: "Chitra", lastName: "Nair", party: parties.company, duty: "approver" },
  { userName: "corpadminmaker", segment: "CORPADMIN", firstName: "Gopal", lastName: "Reddy", party: parties.company, duty: "maker" },
  {
    userName: "adminmaker",
    segment: "ADMIN",
    firstName: "Manoj",
    lastName: "Kulkarni",
    party: parties.bank,
    duty: "maker",
    roles: ["ADMIN", "ALL_TRANSACTIONS", "AuthAdmin"],
  },
  /** Looks after the customers of a branch. Can only give them the limit packages meant for branches. */
  {
    userName: "adminbranch",
    segment: "ADMIN",
    firstName: "Lakshmi",
    lastName: "Prasad",
    party: parties.bank,
    duty: "maker",
    roles: ["ADMIN", "ALL_TRANSACTIONS", "BRANCH_ADMIN_MAKER"],
  },
  { userName: "adminapprover", segment: "ADMIN", firstName: "Anita", lastName: "Bose", party: parties.bank, duty: "approver" },
  /** A rule of the company says that her requests need no approval. */
  { userName: "founder", segment: "CORP", firstName: "Kamala", lastName: "Reddy", party: parties.company, duty: "maker" },
  /** Works for a company that trades with that of the other users. His requests need no approval. */
  { userName: "buyer", segment: "CORP", firstName: "Rohan", lastName: "Mehta", party: parties.retailer },
];

export const users = stored((): User[] =>
  samples().map((user, index) => ({
    createdOn: day(30 * index - 500),
    password,
    tpin,
    passcode: tpin,
    passwordSince: day(0),
    tpinSince: day(0),
    roles: [user.segment, ...(user.duty === "viewer" ? [] : ["ALL_TRANSACTIONS"])],
    questions: [
      { questionId: "1", answer: "Rex" },
      { questionId: "2", answer: "Pune" },
    ],
    locked: false,
    firstLoginFlowDone: true,
    lastLoginTime: new Date(now().getTime() - 26 * 3_600_000).toISOString(),
    preferences: { operativeAccount: [], otpDeliveryMode: "SMS" },
    ...user,
  })),
);

/** Deleted users. What they have requested belongs to their company and continues. Their user IDs aren't given out again. */
export const formerUsers = stored((): User[] => []);
export const everyUser = (): User[] => [...users, ...formerUsers];

const numbers = stored(() => new Map(users.map((user, index) => [user, index])));

/** A number that stays the same if the user ID changes or other users are deleted. */
export function userNumber(user: User): number {
  if (!numbers.has(user)) numbers.set(user, numbers.size);
  return numbers.get(user)!;
}

const segmentNames: Record<UserSegment, string> = {
  RETAIL: "retail customer",
  CORP: "corporate",
  CORPADMIN: "corporate administrator",
  ADMIN: "bank administrator",
};

/** Lists the sandbox users, for people who try out the app. */
export const greeting = [
  `  Sandbox users (made-up people in a made-up bank). Password: ${password}, transaction password: ${tpin}`,
  ...samples().map(({ userName, segment, duty, factor, firstLoginFlowDone, ...person }) => {
    const notes = [factor && "with one-time codes", firstLoginFlowDone === false && "at the first login"].filter(Boolean);
    return `    ${userName.padEnd(16)}${[fullNameOf(person), `${segmentNames[segment]} ${duty ?? ""}`.trim(), ...notes].join(", ")}`;
  }),
  "  The bank's staff sign in at /?module=adminlogin",
  "  Codes that the bank sends appear here and on /sandbox/codes",
].join("\n");
