/** An account with those linked below it. The bank may send a single one without a list around it. */
export interface TreeNode<Account> {
  account: Account;
  children?: readonly TreeNode<Account>[] | TreeNode<Account> | null;
}

export const childrenOf = <Account>({ children }: TreeNode<Account>): readonly TreeNode<Account>[] =>
  children ? ([children].flat() as TreeNode<Account>[]) : [];

/** Where an account stands in its tree. */
export interface FlatNode<Account> {
  account: Account;
  /** Null at the top. */
  parent: Account | null;
  /** How many stand above it. */
  level: number;
  node: TreeNode<Account>;
}

/** All that stand below an account, each before those below it. */
export const placesBelow = <Account>({ node, level }: Pick<FlatNode<Account>, "node" | "level">): FlatNode<Account>[] =>
  childrenOf(node).flatMap((child) => {
    const place = { account: child.account, parent: node.account, level: level + 1, node: child };
    return [place, ...placesBelow(place)];
  });

/** All accounts of a tree, or of several, each before those below it. */
export const flattenTree = <Account>(trees: TreeNode<Account> | readonly TreeNode<Account>[]): FlatNode<Account>[] =>
  ([trees].flat() as TreeNode<Account>[]).flatMap((node) => {
    const place = { account: node.account, parent: null, level: 0, node };
    return [place, ...placesBelow(place)];
  });

/** The tree with another branch in place of the first whose account is meant, or without it. The other branches stay the same objects. */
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
