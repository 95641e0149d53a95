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

/** The number of a pool's header, which is kept in the books only. */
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

/** Nothing names a notional header as the account above it. */
const parentKeyOf = (parent: StructuredAccount) => (isNotional(parent) ? undefined : parent.accountDetails.accountKey);

/** An account by itself: nothing of a link that it had stays with it. */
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

/** What a link says until there is more to say. */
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

/** The tree with more accounts below one of its own, behind those that hang there already. */
export const withLinked = (tree: LiquidityTree, parent: string, links: readonly NewLink[], method: CashMethod): LiquidityTree =>
  withBranch(tree, isAccount(parent), (branch) => ({
    ...branch,
    children: [
      ...childrenOf(branch),
      ...links.map(({ account, priority }) => ({ account: linkedAccount(account, branch.account, method, priority) })),
    ],
  }))!;

/** The tree without an account and all below it. */
export const withoutAccount = (tree: LiquidityTree, number: string): LiquidityTree | null =>
  withBranch(tree, isAccount(number), () => null);

/** The tree with another account in the place of one of its own. Those below hang on the new one, as they did before. */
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

/** The tree with something changed of one account. */
export const withChanged = (tree: LiquidityTree, number: string, change: Partial<StructuredAccount>): LiquidityTree =>
  withBranch(tree, isAccount(number), (branch) => ({ ...branch, account: { ...branch.account, ...change } }))!;

/** The tree with something made of each account that is linked to another. */
export const withEach = (
  tree: LiquidityTree,
  change: (account: StructuredAccount, parent: StructuredAccount) => StructuredAccount,
): LiquidityTree => ({
  ...tree,
  children: childrenOf(tree).map((child) => withEach({ ...child, account: change(child.account, tree.account) }, change)),
});

/** The tree as it was sent once: of its links and their instructions, too, the bank leaves out what is empty. */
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

/** The accounts that were chosen and don't stand in the tree. */
export function availableFor(tree: LiquidityTree | null, chosen: readonly LiquidityAccount[]): LiquidityAccount[] {
  const taken = new Set(tree ? flattenTree(tree).map(({ account }) => numberOf(account)) : []);
  return chosen.filter((account) => !taken.has(numberOf(account)));
}

/** Whether a tree still holds when only these accounts are left to choose from. Its header isn't asked about. */
export const holdsWith = (tree: LiquidityTree, chosen: readonly LiquidityAccount[]): boolean => {
  const left = new Set(chosen.map(numberOf));
  return flattenTree(tree).every(({ account, parent }) => !parent || left.has(numberOf(account)));
};

const without = <Row extends object>(record: Row, names: readonly string[]): Row =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name))) as Row;

/** What the bank knows of an account by itself. */
const leftOut =
  `accountNo audit balCompParticpationChk bankId bankType bicCode casaBlockedAmount country customerId lastBalUpdatedTime limitCcy
  locationUTC multipleStrCheck notionalAccFlag selectedAccount`.split(/\s+/);

/** A structure as it is sent. The bank makes the header of a new pool itself. */
export function flatOf(structure: LiquidityStructure, tree: LiquidityTree): SentLiquidityStructure {
  const withHeader = structure.structureType === "Sweep" || (structure.structureKey.versionNo ?? 1) > 1;
  const accounts = flattenTree(tree).filter(({ parent }) => parent || withHeader);
  return { ...structure, accountlst: accounts.map(({ account }) => without(account, leftOut)) };
}

/** What is sent of a structure that is only paused or resumed. */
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

/** What somebody has settled in a structure: balances change by themselves. */
export const settledIn = (structure: StoredLiquidityStructure): object => statusChange(structure, "");

/** The tree of a structure that was sent. `customer` is its owner's name. */
export function treeOf(structure: SentLiquidityStructure, customer: string): LiquidityTree | null {
  const { structureType, structureKey, accountlst } = structure;
  const isMade = structureType !== "Sweep" && (structureKey.versionNo ?? 1) === 1;
  const header = isMade ? notionalHeader(structure, customer) : accountlst?.find(({ parentAccountKey }) => !parentAccountKey);
  const left = new Set((accountlst ?? []).filter((account) => account !== header));
  // An account that was listed above itself is shown once.
  const nodeOf = (account: StructuredAccount): LiquidityTree => {
    const number = numberOf(account);
    const below = [...left].filter(({ parentAccountKey }) => (parentAccountKey?.accountNo.value ?? notional) === number);
    for (const child of below) left.delete(child);
    return { account, children: below.map(nodeOf) };
  };
  return header ? wholeTree(nodeOf(header)) : null;
}
