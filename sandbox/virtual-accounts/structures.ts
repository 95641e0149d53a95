import type { BalanceDetails, StoredVirtualStructure, StructureSummary, VirtualStructure } from "@/components/virtual-account/structures";
import { sumOf, totalIn, totalsOf } from "@/framework/base-models/money";
import { accounts } from "../data/accounts";
import type { User } from "../data/users";
import { now } from "../server/clock";
import { where } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post, put, remove, type Task, task } from "../server/resource";
import { listOf } from "../server/shape";
import { customerOf, listed, node } from "./data/customers";
import { groups, type Structure, structures, structureWith } from "./data/structures";
import { details, realAccountOf, virtualAccountOf, virtualAccountsOf } from "./data/virtual-accounts";

const takes = {
  structureCode: "text",
  structureDesc: "text",
  "realAccountNo?": "text",
  "accountGroupId?": "text",
  interestCalcReqd: "flag",
  accounts: listOf({ virtualAccountNo: "text", "parentAccountNo?": "text" }),
} as const;

type Link = VirtualStructure["accounts"][number];

/** An account with all below it, each after the one above it. */
const branchOf = (number: string, links: readonly Link[]): string[] => [
  number,
  ...links.filter(({ parentAccountNo }) => parentAccountNo === number).flatMap((link) => branchOf(link.virtualAccountNo, links)),
];

const numbersOf = ({ accounts: links }: Structure) => links.map(({ virtualAccountNo }) => virtualAccountNo);
const moneyOf = (user: User, number: string) => {
  const { availableBal: amount, currency } = virtualAccountOf(user, number);
  return { amount, currency };
};

function summaryOf(user: User, structure: Structure): StructureSummary {
  const { accounts: links, realAccountNo, accountGroupId, ...known } = structure;
  const headerAccountNo = links[0]!.virtualAccountNo;
  return {
    ...known,
    headerAccountNo,
    realAccountNo: accounts.find(({ id }) => id.value === realAccountNo)?.id,
    accountGroupId: accountGroupId || undefined,
    availableBalance: moneyOf(user, headerAccountNo),
    totalBalances: totalsOf(numbersOf(structure).map((number) => moneyOf(user, number))),
    childAccounts: links.length - 1,
  };
}

/** Those of which a user reaches every account. */
function reachedBy(user: User): Structure[] {
  const reached = new Set(virtualAccountsOf(user).map(({ virtualAccountNo }) => virtualAccountNo));
  return structures.filter(
    (structure) => structure.realCustomerNo === user.party.id.value && numbersOf(structure).every((number) => reached.has(number)),
  );
}

const structureOf = (user: User, id: string): Structure =>
  reachedBy(user).find(({ structureCode }) => structureCode === id) ??
  refuse("PERN_VAM_0060", `You have no access to a structure "${id}".`, 404);

function openOne(user: User, id: string): Structure {
  const structure = structureOf(user, id);
  if (structure.status === "close") refuse("PERN_VAM_0061", "This structure is closed.");
  return structure;
}

function told(user: User, structure: Structure): StoredVirtualStructure {
  const nodeOf = (number: string): StoredVirtualStructure["accounts"] => {
    const { virtualAccountNo, virtualAccountName, creationDate, currency, availableBal, virtualEntityName } = virtualAccountOf(
      user,
      number,
    );
    const children = structure.accounts
      .filter(({ parentAccountNo }) => parentAccountNo === number)
      .map((link) => nodeOf(link.virtualAccountNo));
    return {
      account: { virtualAccountNo, virtualAccountName, creationDate, currency, availableBal, virtualEntityName },
      children: children.length === 1 ? children[0] : children,
    };
  };
  return { ...summaryOf(user, structure), accounts: nodeOf(structure.accounts[0]!.virtualAccountNo) };
}

type Sent = Omit<VirtualStructure, "realAccountNo" | "accountGroupId"> & { realAccountNo?: string; accountGroupId?: string };

/** The real account that holds each currency's money in a structure. */
function homesOf(user: User, taskCode: string, { realAccountNo, accountGroupId }: Sent): Map<string, string> {
  if (!realAccountNo === !accountGroupId)
    refuse("PERN_VAM_0062", "A structure is served by one real account or by one multi-currency account.");
  if (realAccountNo) return new Map([[realAccountOf(user, realAccountNo, taskCode).currencyCode, realAccountNo]]);
  const group = groups.find((one) => one.accountGroupId === accountGroupId && one.realCustomerNo === user.party.id.value);
  if (group?.recordStat !== "active") return refuse("PERN_VAM_0050", "You have no such virtual multi-currency account.");
  return new Map(group.accounts.map(({ currency, realAccountNo: number }) => [currency, number]));
}

/** Refuses what is no tree, and accounts whose money lies elsewhere. Those that remain belong to the structure. */
function link(user: User, taskCode: string, sent: Sent): void {
  const numbers = sent.accounts.map(({ virtualAccountNo }) => virtualAccountNo);
  const [first, ...others] = sent.accounts;
  const header = (others.length && first) || refuse("PERN_VAM_0063", "Link at least one account to the header account.");
  if (new Set(numbers).size < numbers.length) refuse("PERN_VAM_0064", "An account stands twice in the structure.");
  if (header.parentAccountNo || others.some(({ parentAccountNo }) => !parentAccountNo))
    refuse("PERN_VAM_0065", "A structure has one header account.");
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
    if (!home) refuse("PERN_VAM_0067", `No real account of this structure holds ${currency}.`);
    if (status === "closed" || (realAccountNo && realAccountNo.value !== home))
      refuse("PERN_VAM_0068", `Account ${number} is closed, or its money lies elsewhere.`);
    const other = structureWith(number);
    if (other && other.structureCode !== sent.structureCode)
      refuse("PERN_VAM_0069", `Account ${number} belongs to structure ${other.structureCode}.`);
  }
  for (const number of numbers) details[number]!.realAccountNo = homes.get(virtualAccountOf(user, number).currency)!;
}

const alone: Pick<Task, "single"> = { single: ({ id }) => `virtual structure ${id}` };

export default [
  get("virtualAccounts/structureCodes", ({ user, query }) => {
    customerOf(user, query);
    return listed(
      where(
        reachedBy(user).map((structure) => summaryOf(user, structure)),
        query,
        "structureCode~",
        "structureDesc~",
        "headerAccountNo~",
        "realAccountNo",
        "accountGroupId",
        "status",
      ),
      query,
    );
  }),
  get("virtualAccounts/structures/{id}/overview", ({ user, id }) => node(told(user, structureOf(user, id)))),
  get("virtualAccounts/structures/{id}/accounts/{number}/balance", ({ user, id, number }) => {
    const structure = structureOf(user, id);
    if (!numbersOf(structure).includes(number)) refuse("PERN_VAM_0070", "The structure has no such account.", 404);
    const { amount: ownBalance, currency } = moneyOf(user, number);
    const [, ...below] = branchOf(number, structure.accounts).map((one) => moneyOf(user, one));
    const childContributions = totalIn(currency, below).amount;
    const totalBalance = sumOf([ownBalance, childContributions], currency);
    return node<BalanceDetails>({
      virtualAccountNo: number,
      currency,
      ownBalance,
      childContributions,
      totalBalance,
      overdraftAmount: 0,
      blockedAmount: 0,
      unauthorizedDebit: 0,
      unauthorizedCredit: 0,
      blockedChildContributions: 0,
      benefitFromPool: childContributions,
      availableBalance: ownBalance,
      effectiveAvailableBalance: totalBalance,
      contributionsByCurrency: totalsOf(below),
    });
  }),
  task(
    "VAMS_M_CVAS",
    "Create Virtual Accounts Structure",
    post("virtualAccounts/structures", takes, ({ user, body }) => {
      if (structures.some(({ structureCode }) => structureCode === body.structureCode))
        refuse("PERN_VAM_0071", `There is a structure ${body.structureCode} already.`);
      link(user, "VAMS_M_CVAS", body);
      const kept = { realCustomerNo: user.party.id.value, creationDate: now().toISOString(), status: "active" as const };
      structures.push({ realAccountNo: "", accountGroupId: "", ...body, ...kept });
    }),
    { single: ({ body }) => `virtual structure ${body.structureCode}`, shows: () => ({ isNew: true }) },
  ),
  task(
    "VAMS_M_UVAS",
    "Modify Virtual Accounts Structure",
    put("virtualAccounts/structures/{id}", takes, ({ user, id, body }) => {
      const structure = openOne(user, id);
      link(user, "VAMS_M_UVAS", { ...body, structureCode: id });
      Object.assign(structure, { realAccountNo: "", accountGroupId: "", ...body, structureCode: id });
    }),
    alone,
  ),
  task(
    "VAMS_M_DVAS",
    "Delete Virtual Accounts Structure",
    remove("virtualAccounts/structures/{id}", ({ user, id }) => {
      const structure = openOne(user, id);
      const [, ...children] = numbersOf(structure);
      if (children.some((number) => moneyOf(user, number).amount))
        refuse("PERN_VAM_0072", "Balance of all the child accounts should be zero to delete this structure");
      structure.status = "close";
    }),
    { ...alone, shows: ({ user, id }) => ({ ...structureOf(user as User, id), status: "close", isDeletion: true }) },
  ),
];
