import { childrenOf, flattenTree, withBranch } from "@/base-models/tree";
import type {
  LinkedVirtualAccount,
  RealAccount,
  StoredVirtualAccount,
  StoredVirtualAccountGroup,
  VirtualAccountTree,
  VirtualStructure,
} from "@/records/virtual-accounts";

type Links = VirtualStructure["accounts"];

const isAccount = (number: string) => (account: LinkedVirtualAccount) => account.virtualAccountNo === number;

/** Returns the tree with more accounts below one of its accounts, after those that are already there. */
export const withLinked = (tree: VirtualAccountTree, parent: string, accounts: readonly LinkedVirtualAccount[]): VirtualAccountTree =>
  withBranch(tree, isAccount(parent), (branch) => ({
    ...branch,
    children: [...childrenOf(branch), ...accounts.map((account) => ({ account }))],
  }))!;

/** Returns the tree without an account and all accounts below it. Null if nothing is left. */
export const withoutAccount = (tree: VirtualAccountTree, number: string): VirtualAccountTree | null =>
  withBranch(tree, isAccount(number), () => null);

export const linksOf = (tree: VirtualAccountTree): Links =>
  flattenTree(tree).map(({ account, parent }) => ({
    virtualAccountNo: account.virtualAccountNo,
    parentAccountNo: parent?.virtualAccountNo,
  }));

/**
 * Returns the tree of a structure that was sent, or null if it has no header. An account that the user can't access has only its number.
 */
export function treeOf(links: Links, known: readonly LinkedVirtualAccount[]): VirtualAccountTree | null {
  const left = new Set(links);
  const nodeOf = (link: Links[number]): VirtualAccountTree => {
    left.delete(link);
    const { virtualAccountNo } = link;
    const account = known.find(isAccount(virtualAccountNo)) ?? {
      virtualAccountNo,
      virtualAccountName: "",
      virtualEntityName: "",
      creationDate: "",
      currency: "",
      availableBal: 0,
    };
    return { account, children: [...left].filter(({ parentAccountNo }) => parentAccountNo === virtualAccountNo).map(nodeOf) };
  };
  const header = links.find(({ parentAccountNo }) => !parentAccountNo);
  return header ? nodeOf(header) : null;
}

/** Returns the real accounts that hold a structure's money, by currency. */
export const homesOf = (
  { realAccountNo, accountGroupId }: Pick<VirtualStructure, "realAccountNo" | "accountGroupId">,
  real: readonly RealAccount[],
  groups: readonly StoredVirtualAccountGroup[],
): Map<string, string> =>
  new Map(
    realAccountNo
      ? real.filter((one) => one.realAccountNo.value === realAccountNo).map(({ currency }) => [currency, realAccountNo])
      : groups.find((group) => group.accountGroupId === accountGroupId)?.accounts.map((one) => [one.currency, one.realAccountNo.value]),
  );

/**
 * Returns the accounts that a structure can contain. They aren't closed, have one of its currencies, and belong neither to another
 * structure nor to another real account.
 */
export const candidatesFor = (
  structureCode: string,
  homes: ReadonlyMap<string, string>,
  accounts: readonly StoredVirtualAccount[],
): StoredVirtualAccount[] =>
  accounts.filter((account) => {
    const home = homes.get(account.currency);
    const isFree = !account.structureCode || account.structureCode === structureCode;
    return !!home && isFree && account.status !== "closed" && (!account.realAccountNo || account.realAccountNo.value === home);
  });
