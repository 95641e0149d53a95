/*
 * Shows a `TreeView` in the gallery with a made-up structure of accounts on three levels. The tree
 * is built once when the module loads, and the actions and the link do nothing when pressed.
 */
import type { TreeNode } from "@/base-models/tree";
import type { Exhibits } from "../gallery/exhibits";
import { TreeView } from "./tree-view";

interface Account {
  number: string;
  name: string;
  balance: number;
}

/**
 * Without `children`, the node is a leaf.
 */
const node = (number: string, name: string, balance: number, children: TreeNode<Account>[] = []): TreeNode<Account> => ({
  account: { number, name, balance },
  children,
});

/**
 * Gives numbers from 2000100 to 2000139 and balances from 0 to 39,000, enough to see a long list
 * of siblings.
 */
const shops = Array.from({ length: 40 }, (_, at) => node(`2000${100 + at}`, `Shop ${at + 1}`, 1000 * at));
const tree = node("1000", "Headquarters", 250_000, [
  node("2000", "Shops", 12_000, shops),
  node("3000", "Warehouse", 8000, [node("3001", "Deliveries", 400)]),
]);

/**
 * `card` receives the account itself, but the `value` of a column receives an object with
 * `account` and `parent`, which may lack a parent.
 */
export default {
  TreeView: {
    "A structure": (
      <TreeView
        label="Accounts"
        tree={tree}
        card={({ number, name, balance }) => ({
          title: number,
          name,
          notes: ["Currency : INR"],
          balance: { amount: balance, currency: "INR" },
          marked: number === "3001",
        })}
        columns={[
          { key: "number", label: "Account", value: ({ account }) => account.number },
          { key: "name", label: "Name", value: ({ account }) => account.name },
          { key: "parent", label: "Linked to", value: ({ parent }) => parent?.number },
        ]}
        actions={() => [
          { label: "Link", onClick: () => {} },
          { label: "Remove", onClick: () => {} },
        ]}
        link={{ label: "Instructions", onOpen: () => {} }}
      />
    ),
  },
} satisfies Exhibits;
