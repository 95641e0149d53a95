import type { AuditEntry as AppAuditEntry } from "@/records/audit";
import { touchPoint } from "../payments/data/limit-use";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { stored } from "../server/state";
import { creditCards, debitCards, keyOf, maskedCard } from "./cards";
import { enterpriseRoleOf } from "./roles";
import { fullNameOf, type User, users } from "./users";

/** An entry in the audit log, as administrators see it. */
export interface AuditEntry extends Omit<AppAuditEntry, "userType"> {
  userType: string;
  /** The channel through which the user reached the bank. */
  touchPoint: string;
}

const personOf = (user: User) => ({
  userName: user.userName,
  fullName: fullNameOf(user),
  userType: enterpriseRoleOf[user.segment],
  partyId: user.party.id.value,
  partyName: user.party.personalDetails.fullName,
});

/** The newest comes first. */
const log = stored((): AuditEntry[] => []);

const secret = /pass|pin|otp|secret|answer|cvv|nonce|token|key/i;

/** Writes a request's body without its secrets, so that the log contains no passwords, codes or keys. Long texts are left out, too. */
const withoutSecrets = (body: unknown): string =>
  JSON.stringify(body ?? {}, (name, value) => (secret.test(name) || (typeof value === "string" && value.length > 200) ? "•••" : value));

const isCard = (key: string) =>
  debitCards.some(({ cardNo }) => cardNo.value === key) || creditCards.some(({ creditCard }) => creditCard.value === key);

/** Masks card numbers. References with as many digits stay readable, because administrators search for them. */
const withoutCards = (text: string): string =>
  text.replace(/(?<!\d)\d{16}(?!\d)/g, (number) => (isCard(keyOf(number)) ? maskedCard(number).displayValue : number));

const actions: Record<string, AuditEntry["action"]> = {
  GET: "ENQUIRED",
  POST: "CREATED",
  PUT: "EDITED",
  PATCH: "EDITED",
  DELETE: "DELETED",
};

/**
 * Names a request that isn't a transaction after its address, e.g. "Demand deposit transactions" for
 * `v1/accounts/demandDeposit/{accountId}/transactions`.
 */
export function eventOf(address: string): string {
  const [, ...parts] = address
    .replace(/\?.*/, "")
    .split("/")
    .filter((part) => !part.startsWith("{"));
  const words = parts
    .slice(-2)
    .join(" ")
    .replace(/([a-z\d])([A-Z])/g, "$1 $2")
    .toLowerCase()
    .replace(/^me$/, "own profile")
    .replace(/^me /, "own ");
  return words.charAt(0).toUpperCase() + words.slice(1);
}

/** The HTTP status of a request and, for a transaction, the reference number that its confirmation shows. */
export interface Outcome {
  status: number;
  reference?: string;
}

export function note(user: User, method: string, path: string, event: string, body: unknown, { status, reference }: Outcome): void {
  const approved = path.startsWith("v1/transactions/") && (body as { action?: string } | undefined)?.action === "APPROVE";
  const outcome = status < 400 ? "SUCCESSFUL" : "FAILED";
  log.unshift({
    ...personOf(user),
    id: reference ?? digits(16),
    transactionDate: now().toISOString(),
    event,
    touchPoint,
    action: status === 202 ? "INITIATED" : approved ? "APPROVED" : actions[method]!,
    status: outcome,
    restUrl: withoutCards(`${method} ${path}`),
    request: withoutCards(withoutSecrets(body)),
    response: outcome,
  });
  if (log.length > 5000) log.pop();
}

const older = 30_000;
const halfHour = 1_800_000;
const touchPoints = [touchPoint, "APMOBAPP", "APMOBRESP"];
const events: [event: string, action: AuditEntry["action"], restUrl: string][] = [
  ["Account statement", "ENQUIRED", "GET v1/accounts/demandDeposit/100100004121/transactions"],
  ["Stop/Unblock Cheque", "EDITED", "PATCH v1/accounts/demandDeposit/issuedCheques"],
  ["Cheque Book Request", "CREATED", "POST v1/accounts/demandDeposit/100100004121/chequeBooks"],
  ["Delete Sweep-in", "DELETED", "DELETE v1/accounts/demandDeposit/100100004121/sweepInInstructions/700412"],
];

/** Midnight of the day on which the log began, in ms. */
const first = stored(() => ({ day: now().setHours(0, 0, 0, 0) }));

/** Sample entries from the time before the log began, one every half hour. They're only created for the period that is searched. */
function* earlier(from: number, to: number): Generator<AuditEntry> {
  const begin = first.day;
  const people = users.map(personOf);
  const last = Math.min(older, Math.floor((begin - from) / halfHour));
  for (let at = Math.max(1, Math.ceil((begin - to) / halfHour)); at <= last; at++) {
    const [event, action, restUrl] = events[at % events.length]!;
    const outcome = at % 13 ? "SUCCESSFUL" : "FAILED";
    yield {
      ...people[at % people.length]!,
      id: `${9_000_000_000_000_000 + at}`,
      transactionDate: new Date(begin - at * halfHour).toISOString(),
      event,
      touchPoint: touchPoints[at % touchPoints.length]!,
      action,
      status: outcome,
      restUrl,
      request: "{}",
      response: outcome,
    };
  }
}

/** One page of the matching entries in a period, and the number of all matching entries. */
export function search(passes: (entry: AuditEntry) => boolean, page: number, size: number, from = 0, to = now().getTime()) {
  const auditList: AuditEntry[] = [];
  let totalRecords = 0;
  const latest = log.filter(({ transactionDate }) => Date.parse(transactionDate) >= from && Date.parse(transactionDate) <= to);
  for (const entries of [latest, earlier(from, to)])
    for (const entry of entries) if (passes(entry) && Math.floor(totalRecords++ / size) === page - 1) auditList.push(entry);
  return { auditList, totalRecords };
}
