/*
 * Serves structures, which are trees of virtual accounts stored as flat lists of links from child
 * to parent. Every service starts from the structures whose accounts the user can all reach,
 * except creating one, which goes straight to the linking code. Balances aren't kept in a
 * structure: they are read from the accounts on each request and summed over the whole tree or one
 * branch. The first link is treated as the header account throughout, so the order of the links
 * matters.
 */
import { sumOf, totalIn, totalsOf } from "@/base-models/money";
import type { ListedVirtualStructure, StoredVirtualStructure, VirtualBalance, VirtualStructure } from "@/records/virtual-accounts";
import { accounts } from "../data/accounts";
import type { User } from "../data/users";
import { where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, post, put, remove, task } from "../server/resource";
import { listOf } from "../server/shape";
import { customerOf, listed, node } from "./data/customers";
import { buildStructure, link } from "./data/linking";
import { type Structure, structures } from "./data/structures";
import { virtualAccountOf, virtualAccountsOf } from "./data/virtual-accounts";

/**
 * Creating and modifying share this shape, so a change here affects both requests.
 */
const takes = {
  structureCode: "text",
  structureDesc: "text",
  "realAccountNo?": "text",
  "accountGroupId?": "text",
  interestCalcReqd: "flag",
  accounts: listOf({ virtualAccountNo: "text", "parentAccountNo?": "text" }),
} as const;

type Link = VirtualStructure["accounts"][number];

/** The numbers of an account and of all accounts below it. Each comes after the one above it. */
const branchOf = (number: string, links: readonly Link[]): string[] => [
  number,
  ...links.filter(({ parentAccountNo }) => parentAccountNo === number).flatMap((link) => branchOf(link.virtualAccountNo, links)),
];

/**
 * Keeps the order of the links, so the header's number comes first. Deleting a structure relies on
 * that.
 */
const numbersOf = ({ accounts: links }: Structure) => links.map(({ virtualAccountNo }) => virtualAccountNo);
/**
 * Renames the available balance to the amount that the money helpers work with.
 */
const moneyOf = (user: User, number: string) => {
  const { availableBal: amount, currency } = virtualAccountOf(user, number);
  return { amount, currency };
};

/**
 * Totals cover the header and everything below it. The count of child accounts takes in every
 * level, not just the header's direct children: four links give three. A structure needs at least
 * one link, or reading the header fails.
 */
function summaryOf(user: User, structure: Structure): ListedVirtualStructure {
  // The links and the two account references are taken out so that the spread below doesn't return
  // them in their stored form.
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

/** The structures in which a user has access to every account. */
function reachedBy(user: User): Structure[] {
  // One account out of reach hides the whole structure. Summaries and overviews can therefore look
  // up each account in it on the user's behalf.
  const reached = new Set(virtualAccountsOf(user).map(({ virtualAccountNo }) => virtualAccountNo));
  return structures.filter(
    (structure) => structure.realCustomerNo === user.party.id.value && numbersOf(structure).every((number) => reached.has(number)),
  );
}

/**
 * A structure that doesn't exist and one that the user can't fully reach get the same answer.
 */
const structureOf = (user: User, id: string): Structure =>
  reachedBy(user).find(({ structureCode }) => structureCode === id) ??
  refuse("PERN_VAM_0060", say`You have no access to a structure "${id}".`, 404);

/**
 * Used before changes only. Closed structures can still be viewed, because the overview and
 * balance services call structureOf directly.
 */
function openOne(user: User, id: string): Structure {
  const structure = structureOf(user, id);
  if (structure.status === "close") refuse("PERN_VAM_0061", "This structure is closed.");
  return structure;
}

function toStructure(user: User, structure: Structure): StoredVirtualStructure {
  // Builds the tree from the given account downwards, scanning the flat links once per account to
  // find its children.
  const nodeOf = (number: string): StoredVirtualStructure["accounts"] => {
    const { virtualAccountNo, virtualAccountName, creationDate, currency, availableBal, virtualEntityName } = virtualAccountOf(
      user,
      number,
    );
    const children = structure.accounts
      .filter(({ parentAccountNo }) => parentAccountNo === number)
      .map((link) => nodeOf(link.virtualAccountNo));
    // An only child is returned as an object, not as an array of one. No children give an empty
    // array, so readers of this answer must handle both forms.
    return {
      account: { virtualAccountNo, virtualAccountName, creationDate, currency, availableBal, virtualEntityName },
      children: children.length === 1 ? children[0] : children,
    };
  };
  return { ...summaryOf(user, structure), accounts: nodeOf(structure.accounts[0]!.virtualAccountNo) };
}

export default [
  get("virtualAccounts/structureCodes", ({ user, query }) => {
    customerOf(user, query);
    return listed(
      where(
        reachedBy(user).map((structure) => summaryOf(user, structure)),
        query,
        "structureCode~",
        "structureDesc~",
        "realAccountNo",
        "accountGroupId",
        "status",
      ),
      query,
    );
  }),
  get("virtualAccounts/structures/{id}/overview", ({ user, id }) => node(toStructure(user, structureOf(user, id)))),
  get("virtualAccounts/structures/{id}/accounts/{number}/balance", ({ user, id, number }) => {
    const structure = structureOf(user, id);
    // Without this check, a number from elsewhere would pass as a branch with nothing below it.
    if (!numbersOf(structure).includes(number)) refuse("PERN_VAM_0070", "The structure has no such account.", 404);
    const { amount: ownBalance, currency } = moneyOf(user, number);
    // The branch starts with the account itself, which is dropped here. If A has the child B, and
    // B has the child C, the branch of A is A, B, C, and this keeps B and C.
    const [, ...below] = branchOf(number, structure.accounts).map((one) => moneyOf(user, one));
    const childContributions = totalIn(currency, below).amount;
    // With 100 of its own and 30 and 20 below it in the same currency, an account gets
    // contributions of 50 and a total of 150.
    const totalBalance = sumOf([ownBalance, childContributions], currency);
    return node<VirtualBalance>({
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
      buildStructure(user, body);
    }),
  ),
  task(
    "VAMS_M_UVAS",
    "Modify Virtual Accounts Structure",
    put("virtualAccounts/structures/{structureCode}", takes, ({ user, structureCode: id, body }) => {
      const structure = openOne(user, id);
      // Linking comes before the fields are written, so if it refuses, the structure's own fields
      // are unchanged. The code from the path comes last in both objects and overrides the one in
      // the body.
      link(user, "VAMS_M_UVAS", { ...body, structureCode: id });
      // As the blanks come first, leaving out the real account or the account group clears it.
      Object.assign(structure, { realAccountNo: "", accountGroupId: "", ...body, structureCode: id });
    }),
  ),
  task(
    "VAMS_M_DVAS",
    "Delete Virtual Accounts Structure",
    remove("virtualAccounts/structures/{structureCode}", ({ user, structureCode: id }) => {
      const structure = openOne(user, id);
      const [, ...children] = numbersOf(structure);
      // The header's own balance isn't checked. Any amount other than zero counts, so an overdrawn
      // child also prevents deletion.
      if (children.some((number) => moneyOf(user, number).amount))
        refuse("PERN_VAM_0072", "Balance of all the child accounts should be zero to delete this structure");
      // The record and its links stay in place. From now on openOne refuses it, so it can't be
      // modified or deleted again.
      structure.status = "close";
    }),
  ),
];
