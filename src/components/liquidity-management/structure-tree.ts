import { restoreEmpty } from "@/base-models/left-out";
import { childrenOf, flattenTree, withBranch } from "@/base-models/tree";
import {
  type CashMethod,
  type LiquidityAccount,
  type LiquidityStructure,
  type LiquidityTree,
  type SentLiquidityStructure,
  type StoredLiquidityStructure,
  type StructuredAccount,
  sweepInstructionOf,
} from "@/records/liquidity";
import { newInstruction } from "./instructions";
import { nls } from "./notional-account-details.texts";
import { newStructure, numberOf } from "./structure";

/** The number of every notional header. Such an account exists only in the books. */
const notional = "xxxxxxxxxxxxxxxx";

export const isNotional = (account: LiquidityAccount): boolean => numberOf(account) === notional;

export const notionalHeader = (
  { systemAccBranch = "", systemAccCcy = "" }: Partial<LiquidityStructure>,
  customerDesc: string,
): StructuredAccount => ({
  accountDetails: {
    accountKey: { accountNo: { value: notional, displayValue: notional }, branchCode: systemAccBranch, ccyId: systemAccCcy },
    accountDesc: nls.notionalAccount,
    customerDesc,
  },
  level: 0,
});

/** Returns the key by which an account refers to its parent. Undefined if the parent is a notional header. */
const parentKeyOf = (parent: StructuredAccount) => (isNotional(parent) ? undefined : parent.accountDetails.accountKey);

/** Returns an account without everything that belongs to its link in a structure. */
const unlinked = ({
  parentAccountKey,
  cashCCMethod,
  instructionPriority,
  instructionList,
  sweepDirection,
  allowRevSweep,
  reallocationMethod,
  level,
  ...account
}: StructuredAccount): LiquidityAccount => account;

export const headerOf = (account: LiquidityAccount): StructuredAccount => ({ ...unlinked(account), level: 0 });

/** The initial values of a link. */
const newLink = {
  instructionList: "",
  instructionPriority: "",
  percentageShare: 0,
  allowRevSweep: false,
  hold: false,
  rateType: "STANDARD",
  eodexecution: false,
  baseAmt: 0,
  thirdPartAccountChk: false,
  sweepDirection: "",
  paymentInstructionList: "",
} as const;

const linkedAccount = (
  account: LiquidityAccount,
  parent: StructuredAccount,
  cashCCMethod: CashMethod,
  instructionPriority = "",
): StructuredAccount => ({
  ...unlinked(account),
  ...newLink,
  parentAccountKey: parentKeyOf(parent),
  instructionPriority,
  level: (parent.level ?? 0) + 1,
  cashCCMethod,
});

export interface NewLink {
  account: LiquidityAccount;
  priority?: string;
}

const isAccount = (number: string) => (account: StructuredAccount) => numberOf(account) === number;

/** Returns the tree with more accounts below one of its accounts, after those that are already there. */
export const withLinked = (tree: LiquidityTree, parent: string, links: readonly NewLink[], method: CashMethod): LiquidityTree =>
  withBranch(tree, isAccount(parent), (branch) => ({
    ...branch,
    children: [
      ...childrenOf(branch),
      ...links.map(({ account, priority }) => ({ account: linkedAccount(account, branch.account, method, priority) })),
    ],
  }))!;

/** Returns the tree without an account and all accounts below it. Null if nothing is left. */
export const withoutAccount = (tree: LiquidityTree, number: string): LiquidityTree | null =>
  withBranch(tree, isAccount(number), () => null);

/** Returns the tree with one account replaced by another. The accounts below it stay there. */
export const withReplaced = (tree: LiquidityTree, number: string, by: LiquidityAccount): LiquidityTree =>
  withBranch(tree, isAccount(number), (branch) => {
    const { parentAccountKey, cashCCMethod, instructionPriority, level, reallocationMethod } = branch.account;
    const placed = cashCCMethod
      ? { ...linkedAccount(by, branch.account, cashCCMethod, instructionPriority), parentAccountKey, level }
      : headerOf(by);
    const account = reallocationMethod ? { ...placed, reallocationMethod } : placed;
    const children = childrenOf(branch).map((child) => ({
      ...child,
      account: { ...child.account, parentAccountKey: parentKeyOf(account) },
    }));
    return { account, children };
  })!;

/** Returns the tree with changes to one account. */
export const withChanged = (tree: LiquidityTree, number: string, change: Partial<StructuredAccount>): LiquidityTree =>
  withBranch(tree, isAccount(number), (branch) => ({ ...branch, account: { ...branch.account, ...change } }))!;

/** Returns the tree with `change` applied to every account except the header. */
export const withEach = (
  tree: LiquidityTree,
  change: (account: StructuredAccount, parent: StructuredAccount) => StructuredAccount,
): LiquidityTree => ({
  ...tree,
  children: childrenOf(tree).map((child) => withEach({ ...child, account: change(child.account, tree.account) }, change)),
});

/** Returns the tree with the empty values of links and instructions, which the bank omits. */
const wholeTree = (tree: LiquidityTree): LiquidityTree =>
  withEach(tree, (account) => {
    const instruction = sweepInstructionOf(account);
    if (instruction) restoreEmpty(instruction, newInstruction());
    return restoreEmpty({ ...account }, newLink);
  });

export const wholeStructure = ({ accountlst, ...structure }: StoredLiquidityStructure): StoredLiquidityStructure => {
  const { accountlst: _, ...begun } = newStructure();
  return { ...restoreEmpty(structure, begun), accountlst: wholeTree(accountlst) };
};

/** Returns the chosen accounts that aren't in the tree yet. */
export function availableFor(tree: LiquidityTree | null, chosen: readonly LiquidityAccount[]): LiquidityAccount[] {
  const taken = new Set(tree ? flattenTree(tree).map(({ account }) => numberOf(account)) : []);
  return chosen.filter((account) => !taken.has(numberOf(account)));
}

/** True if the chosen accounts include all accounts of the tree, apart from its header. */
export const holdsWith = (tree: LiquidityTree, chosen: readonly LiquidityAccount[]): boolean => {
  const left = new Set(chosen.map(numberOf));
  return flattenTree(tree).every(({ account, parent }) => !parent || left.has(numberOf(account)));
};

const without = <Row extends object>(record: Row, names: readonly string[]): Row =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name))) as Row;

/** Members that aren't sent, as they belong to the account itself and not to the structure. */
const leftOut =
  `accountNo audit balCompParticpationChk bankId bankType bicCode casaBlockedAmount country customerId lastBalUpdatedTime limitCcy
  locationUTC multipleStrCheck notionalAccFlag selectedAccount`.split(/\s+/);

/**
 * Returns a structure as it is sent, with its accounts in a flat list. The notional header of a new structure is omitted, as the bank
 * creates it.
 */
export function flatOf(structure: LiquidityStructure, tree: LiquidityTree): SentLiquidityStructure {
  const withHeader = structure.structureType === "Sweep" || (structure.structureKey.versionNo ?? 1) > 1;
  const accounts = flattenTree(tree).filter(({ parent }) => parent || withHeader);
  return { ...structure, accountlst: accounts.map(({ account }) => without(account, leftOut)) };
}

/** Members that the bank only returns. They aren't sent when a structure is paused or resumed. */
const toldOnly = {
  structure: ["onlineBalFetch", "headerAccount", "customerDesc"],
  account: `forceDebitBeyondLine isNominatedAcc multipleAmt partialReverseSweep partialTransferAllowedChk reallocReqdChk status
    onlineBalFetch`.split(/\s+/),
  accountDetails: `availableBalance bankId bankName locationUTC bankType casaBlockedAmount country currentBalance lastBalUpdatedTime
    limitCcy`.split(/\s+/),
};

export function statusChange(structure: StoredLiquidityStructure, customerId: string): { structureList: [SentLiquidityStructure] } {
  const { structureKey, structureStatus, accountlst } = structure;
  return {
    structureList: [
      {
        ...without(structure, toldOnly.structure),
        structureKey: { ...structureKey, versionNo: structureKey.versionNo! + 1 },
        structureStatus: structureStatus === "Resumed" ? "Paused" : "Resumed",
        customerId,
        accountlst: flattenTree(accountlst).map(({ account }) => ({
          ...without(account, toldOnly.account),
          accountDetails: without(account.accountDetails, toldOnly.accountDetails),
        })),
      },
    ],
  };
}

/** Returns the parts of a structure that users decide on. Two versions are compared by them, as balances change by themselves. */
export const settledIn = (structure: StoredLiquidityStructure): object => statusChange(structure, "");

/** Returns the tree of a structure that was sent, or null if its header is missing. `customer` is the name of its owner. */
export function treeOf(structure: SentLiquidityStructure, customer: string): LiquidityTree | null {
  const { structureType, structureKey, accountlst } = structure;
  const isMade = structureType !== "Sweep" && (structureKey.versionNo ?? 1) === 1;
  const header = isMade ? notionalHeader(structure, customer) : accountlst?.find(({ parentAccountKey }) => !parentAccountKey);
  const left = new Set((accountlst ?? []).filter((account) => account !== header));
  // Each account is shown only once, even if the list places it below itself.
  const nodeOf = (account: StructuredAccount): LiquidityTree => {
    const number = numberOf(account);
    const below = [...left].filter(({ parentAccountKey }) => (parentAccountKey?.accountNo.value ?? notional) === number);
    for (const child of below) left.delete(child);
    return { account, children: below.map(nodeOf) };
  };
  return header ? wholeTree(nodeOf(header)) : null;
}
