/** An account with the accounts linked below it. A single one may come without a list around it. */
export interface TreeNode<Account> {
  account: Account;
  children?: readonly TreeNode<Account>[] | TreeNode<Account> | null;
}

export const childrenOf = <Account>({ children }: TreeNode<Account>): readonly TreeNode<Account>[] =>
  children ? ([children].flat() as TreeNode<Account>[]) : [];

/** An account with its position in the tree. */
export interface FlatNode<Account> {
  account: Account;
  /** Null at the top. */
  parent: Account | null;
  /** The number of accounts above it. */
  level: number;
  node: TreeNode<Account>;
}

/** Returns all accounts below an account, each before those below it. */
export const placesBelow = <Account>({ node, level }: Pick<FlatNode<Account>, "node" | "level">): FlatNode<Account>[] =>
  childrenOf(node).flatMap((child) => {
    const place = { account: child.account, parent: node.account, level: level + 1, node: child };
    return [place, ...placesBelow(place)];
  });

/** Returns all accounts of one or several trees, each before those below it. */
export const flattenTree = <Account>(trees: TreeNode<Account> | readonly TreeNode<Account>[]): FlatNode<Account>[] =>
  ([trees].flat() as TreeNode<Account>[]).flatMap((node) => {
    const place = { account: node.account, parent: null, level: 0, node };
    return [place, ...placesBelow(place)];
  });

/**
 * Replaces the first branch whose account `isMeant` accepts, or removes it if `change` returns null. The other branches stay the same
 * objects.
 */
export function withBranch<Account>(
  tree: TreeNode<Account>,
  isMeant: (account: Account) => boolean,
  change: (branch: TreeNode<Account>) => TreeNode<Account> | null,
): TreeNode<Account> | null {
  if (isMeant(tree.account)) return change(tree);
  const children = childrenOf(tree);
  for (const [at, child] of children.entries()) {
    const changed = withBranch(child, isMeant, change);
    if (changed !== child) return { ...tree, children: children.toSpliced(at, 1, ...(changed ? [changed] : [])) };
  }
  return tree;
}
