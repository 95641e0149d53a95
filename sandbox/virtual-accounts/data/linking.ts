/*
 * Checks that a set of virtual accounts forms a tree under one header account, finds the real
 * account that holds the money of each, and stores the result. `checkLinks` makes the checks and
 * changes nothing, `link` runs it and writes the real account numbers to `details`, and
 * `buildStructure` then adds the record to `structures`. A new structure has to pass
 * `checkStructure` first, as `link` doesn't look for a code that is already taken.
 */
import type { VirtualStructure } from "@/records/virtual-accounts";
import type { User } from "../../data/users";
import { now } from "../../server/clock";
import { refuse, say } from "../../server/refusal";
import { groups, structures, structureWith } from "./structures";
import { details, realAccountOf, virtualAccountOf } from "./virtual-accounts";

export type SentStructure = Omit<VirtualStructure, "realAccountNo" | "accountGroupId"> & {
  realAccountNo?: string;
  accountGroupId?: string;
};

/** The real account for each currency in a structure. */
function homesOf(user: User, taskCode: string, { realAccountNo, accountGroupId }: SentStructure): Map<string, string> {
  // The two sides are equal if both numbers are missing or both are given, so exactly one has to
  // be there. An empty string counts as missing.
  if (!realAccountNo === !accountGroupId)
    refuse("PERN_VAM_0062", "A structure needs either one real account or one multi-currency account.");
  if (realAccountNo) return new Map([[realAccountOf(user, realAccountNo, taskCode).currencyCode, realAccountNo]]);
  const group = groups.find((one) => one.accountGroupId === accountGroupId && one.realCustomerNo === user.party.id.value);
  if (group?.recordStat !== "active") return refuse("PERN_VAM_0050", "You have no such virtual multi-currency account.");
  // The group MCA5001, for example, gives INR → 100300009001 and USD → 100300009003.
  return new Map(group.accounts.map(({ currency, realAccountNo: number }) => [currency, number]));
}

/**
 * Refuses a structure if its accounts don't form a tree, or if one of them can't be part of it, e.g. because its money is elsewhere.
 * Returns the real account for each virtual one.
 */
function checkLinks(user: User, taskCode: string, sent: SentStructure): Map<string, string> {
  const numbers = sent.accounts.map(({ virtualAccountNo }) => virtualAccountNo);
  const [first, ...others] = sent.accounts;
  const header = (others.length && first) || refuse("PERN_VAM_0063", "Link at least one account to the header account.");
  if (new Set(numbers).size < numbers.length) refuse("PERN_VAM_0064", "The same account is in the structure twice.");
  if (header.parentAccountNo || others.some(({ parentAccountNo }) => !parentAccountNo))
    refuse("PERN_VAM_0065", "A structure must have one header account.");
  // Climbs from each account through its parents until there is none, or until one comes up again,
  // so a loop such as A → B → A ends without the header. In STR7001, VA9001007 collects VA9001005
  // and then VA9001004, which is the header. A parent that isn't in the structure ends the climb
  // too.
  const reached = others.every((one) => {
    const above = new Set<string | undefined>();
    for (
      let at = one.parentAccountNo;
      at && !above.has(at);
      at = sent.accounts.find((other) => other.virtualAccountNo === at)?.parentAccountNo
    )
      above.add(at);
    return above.has(header.virtualAccountNo);
  });
  if (!reached) refuse("PERN_VAM_0066", "An account isn't linked to the header account.");
  const homes = homesOf(user, taskCode, sent);
  for (const number of numbers) {
    const { currency, status, realAccountNo } = virtualAccountOf(user, number);
    const home = homes.get(currency);
    if (!home) refuse("PERN_VAM_0067", say`This structure has no real account in ${currency}.`);
    // An account without a real account can join, and so can one that already has the right real
    // account for its currency.
    if (status === "closed" || (realAccountNo && realAccountNo.value !== home))
      refuse("PERN_VAM_0068", say`Account ${number} is closed, or belongs to another real account.`);
    const other = structureWith(number);
    // The structure's own code is let through, so that accounts which are already in it can be
    // checked again.
    if (other && other.structureCode !== sent.structureCode)
      refuse("PERN_VAM_0069", say`Account ${number} belongs to structure ${other.structureCode}.`);
  }
  return new Map(numbers.map((number) => [number, homes.get(virtualAccountOf(user, number).currency)!]));
}

/** Links the accounts of a structure to its real accounts. */
export function link(user: User, taskCode: string, sent: SentStructure): void {
  // All checks have run before the first write, so a refusal leaves `details` unchanged.
  for (const [number, realAccountNo] of checkLinks(user, taskCode, sent)) details[number]!.realAccountNo = realAccountNo;
}

/**
 * The code of a deleted structure stays taken, since the search doesn't look at the status.
 */
export function checkStructure(user: User, sent: SentStructure): void {
  if (structures.some(({ structureCode }) => structureCode === sent.structureCode))
    refuse("PERN_VAM_0071", say`A structure ${sent.structureCode} already exists.`);
  checkLinks(user, "VAMS_M_CVAS", sent);
}

/** Creates a structure from a form, or from a record of an uploaded file. */
export function buildStructure(user: User, sent: SentStructure): void {
  checkStructure(user, sent);
  link(user, "VAMS_M_CVAS", sent);
  const kept = { realCustomerNo: user.party.id.value, creationDate: now().toISOString(), status: "active" as const };
  structures.push({ realAccountNo: "", accountGroupId: "", ...sent, ...kept });
}
