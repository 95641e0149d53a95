import { digits } from "../server/digits";
import { sendCode } from "../server/factor";
import { one } from "../server/records";
import { refuse } from "../server/refusal";
import { stored } from "../server/state";
import type { Account } from "./accounts";
import { ledger } from "./ledger";
import type { Party } from "./parties";
import { renewPassword } from "./password-policies";
import { type User, users } from "./users";

/** Somebody who hasn't signed in, on the way to a user or to a new password. */
export interface Registration {
  registrationId: string;
  party: Party;
  user?: User;
  account?: Account;
  /** The code that went to the customer's phone has come back. */
  confirmed: boolean;
  /** So has something that only the account's holder knows. */
  proven?: boolean;
}

export const registrations = stored((): Registration[] => []);

export const userOf = (party: Party): User | undefined => users.find((user) => user.party.id.value === party.id.value);

export function register(party: Party, more: Partial<Registration> = {}): Registration {
  const registration = { registrationId: digits(10), party, confirmed: false, ...more };
  registrations.unshift(registration);
  return registration;
}

export function sendRegistrationCode({ registrationId, party }: Registration): void {
  sendCode(party.personalDetails.mobileNumber, "Verification, SMS", registrationId);
}

export const registrationOf = (id: string): Registration => one(registrations, id, "registrationId");

export function confirmed(id: string): Registration {
  const registration = registrationOf(id);
  if (!registration.confirmed) refuse("PERN_REG_0002", "Enter the code that was sent to you first.");
  return registration;
}

/** Only the account's holder knows what went in and out of it lately. */
export function checkTransaction({ id }: Account, type: "D" | "C" | undefined, amount: number | undefined): void {
  const latest = ledger.filter(({ key }) => key.accountId === id.value).slice(-5);
  if (!latest.some((entry) => entry.transactionType === type && entry.amount.amount === amount))
    refuse("PERN_REG_0003", "This isn't one of the last five transactions.");
}

export function proven(id: string): Registration {
  const registration = confirmed(id);
  if (!registration.proven) refuse("PERN_REG_0006", "Prove first that this is your account.");
  return registration;
}

/** Lets a customer bank on the internet from now on. */
export function addUser({ party, user }: Registration, userName: string, password: string, tpin = ""): User {
  if (user) refuse("PERN_REG_0007", `You have registered already. Your user ID is ${user.userName}.`);
  const { firstName, lastName } = party.personalDetails;
  const added: User = {
    userName,
    password: "",
    tpin,
    segment: "RETAIL",
    firstName,
    lastName,
    party,
    roles: ["RETAIL", "ALL_TRANSACTIONS"],
    questions: [],
    locked: false,
    firstLoginFlowDone: true,
    lastLoginTime: new Date().toISOString(),
    preferences: { operativeAccount: [], otpDeliveryMode: "SMS" },
  };
  renewPassword(added, password);
  users.push(added);
  return added;
}
