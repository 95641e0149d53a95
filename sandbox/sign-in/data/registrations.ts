import type { Account } from "../../data/accounts";
import { ledger } from "../../data/ledger";
import type { Party } from "../../data/parties";
import { type User, users } from "../../data/users";
import { renewPassword } from "../../security/data/password-policies";
import { now } from "../../server/clock";
import { digits } from "../../server/digits";
import { sendCode } from "../../server/factor";
import { discard, findOrRefuse } from "../../server/records";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";

/** The purposes of a registration before the login. A registration for one purpose can't be used for another. */
type Aim = "user or password" | "forgotten password" | "new password" | "unlocking";

export interface Registration {
  registrationId: string;
  aim: Aim;
  party: Party;
  user?: User;
  account?: Account;
  /** True if the customer has entered the code that was sent to their phone. */
  confirmed: boolean;
  /** True if the customer has also proved that the account is theirs. */
  proven?: boolean;
  /** How often that proof was wrong. */
  failures: number;
}

const registrations = stored((): Registration[] => []);

export const userOf = (party: Party): User | undefined => users.find((user) => user.party.id.value === party.id.value);

export function register(aim: Aim, party: Party, more: Partial<Registration> = {}): Registration {
  const registration = { registrationId: digits(10), aim, party, confirmed: false, failures: 0, ...more };
  registrations.unshift(registration);
  return registration;
}

export function sendRegistrationCode({ registrationId, party }: Registration, to = party.personalDetails.mobileNumber): void {
  sendCode(to, "Verification, SMS", registrationId);
}

export const registrationOf = (id: string, aim?: Aim): Registration =>
  findOrRefuse(aim ? registrations.filter((registration) => registration.aim === aim) : registrations, id, "registrationId");

/** Removes a registration, so that it can't be used again. */
export const conclude = ({ registrationId }: Registration): void => void discard(registrations, registrationId, "registrationId");

export function confirmed(id: string, aim: Aim = "user or password"): Registration {
  const registration = registrationOf(id, aim);
  if (!registration.confirmed) refuse("PERN_REG_0002", "Please enter the code we sent you first.");
  return registration;
}

/** Refuses an amount that isn't among the account's last five transactions. Only the account's holder knows these. */
export function checkTransaction({ id }: Account, type: "D" | "C" | undefined, amount: number | undefined): void {
  const latest = ledger.filter(({ key }) => key.accountId === id.value).slice(-5);
  if (!latest.some((entry) => entry.transactionType === type && entry.amount.amount === amount))
    refuse("PERN_REG_0003", "This isn't one of the last five transactions.");
}

const attempts = 3;

/**
 * Lets customers prove that an account is theirs. After three wrong attempts, the registration becomes invalid, because a PIN has few
 * digits.
 */
export function prove(id: string, check: (registration: Registration) => void): void {
  const registration = confirmed(id);
  try {
    check(registration);
  } catch (error) {
    if (++registration.failures === attempts) conclude(registration);
    throw error;
  }
  registration.proven = true;
}

export function proven(id: string): Registration {
  const registration = confirmed(id);
  if (!registration.proven) refuse("PERN_REG_0006", "Please verify first that this is your account.");
  return registration;
}

/** Creates a user for a customer who registers for internet banking. */
export function addUser(registration: Registration, userName: string, password: string, tpin = ""): User {
  const { party, user } = registration;
  if (user) refuse("PERN_REG_0007", say`You are already registered. Your user ID is ${user.userName}.`);
  const { firstName, lastName } = party.personalDetails;
  const added: User = {
    userName,
    password: "",
    tpin,
    tpinSince: tpin ? now().toISOString() : undefined,
    segment: "RETAIL",
    firstName,
    lastName,
    party,
    roles: ["RETAIL", "ALL_TRANSACTIONS"],
    questions: [],
    locked: false,
    firstLoginFlowDone: false,
    lastLoginTime: now().toISOString(),
    createdOn: now().toISOString(),
    preferences: { operativeAccount: [], otpDeliveryMode: "SMS" },
  };
  renewPassword(added, password);
  users.push(added);
  conclude(registration);
  return added;
}
