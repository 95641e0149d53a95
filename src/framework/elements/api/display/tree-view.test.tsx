/*
 * Checks edits to a tree of accounts, then one tree in both of its views. The first test calls
 * withBranch directly and reads the results through namesOf. The second renders TreeView once and
 * moves from the diagram to the table in that same render, so its steps depend on their order and
 * its mocks collect the calls from both views.
 */
import { inr } from "@sandbox/data/amounts";
import { fireEvent, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { flattenTree, type TreeNode, withBranch } from "@/base-models/tree";
import { press } from "@/test/open";
import { show } from "@/test/show";
import { TreeView } from "./tree-view";

type Node = TreeNode<{ name: string }>;
const node = (name: string, children?: Node | Node[]): Node => ({ account: { name }, children });
const numbered = Array.from({ length: 9 }, (_, at) => node(`1.${at + 1}`));
/**
 * Makes 14 accounts: the root, 1 with nine below it, and the chain 2, 2.1, 2.1.1, whose links are
 * bare nodes.
 */
const tree = node("0", [node("1", numbered), node("2", node("2.1", node("2.1.1")))]);
const namesOf = (tree: Node | null) => tree && flattenTree(tree).map(({ account }) => account.name);

test("a branch can be changed or removed, also if a single child comes without a list", () => {
  const small = node("0", [node("1"), node("2", node("2.1", node("2.1.1")))]);
  const named = (name: string) => (account: { name: string }) => account.name === name;
  expect(namesOf(withBranch(small, named("2.1"), () => null))).toEqual(["0", "1", "2"]);
  expect(namesOf(withBranch(small, named("2.1.1"), (branch) => ({ ...branch, children: node("new") })))).toEqual([
    "0",
    "1",
    "2",
    "2.1",
    "2.1.1",
    "new",
  ]);
  expect(withBranch(small, named("0"), () => null)).toBeNull();
  // toBe asks for the same object, so a search without a match must not copy the tree.
  expect(withBranch(small, named("3"), () => null)).toBe(small);
});

test("a tree is shown as a diagram or as a table, with the same actions in both", async () => {
  const onOpen = vi.fn();
  const onDrop = vi.fn();
  const remove = vi.fn();
  show(
    <TreeView
      label="Accounts"
      tree={tree}
      card={({ name }) => ({ title: name, balance: inr(10) })}
      columns={[{ key: "name", label: "Name", value: ({ account }) => account.name }]}
      actions={({ account }) => [{ label: "Remove", onClick: () => remove(account.name) }]}
      link={{ label: "Instructions", onOpen: ({ account, parent }) => onOpen(parent?.name, account.name) }}
      onDrop={({ account }) => onDrop(account.name)}
    />,
  );
  const diagram = screen.getByRole("region", { name: "Accounts" });
  const card = (name: string) => within(diagram).getByText(name).parentElement!;
  // With a balance of 10 on every card, the root's total is 14 × 10 = 140, and that of 2.1 with
  // one account below it is 20. A leaf has no total, which the anchored pattern for 2.1.1 ensures.
  expect(card("0")).toHaveTextContent("Total Balance: ₹ 140.00");
  expect(card("2.1")).toHaveTextContent("2.1Balance: ₹ 10.00Total Balance: ₹ 20.00");
  expect(card("2.1.1")).toHaveTextContent(/^2\.1\.1Balance: ₹ 10\.00$/);
  // Six of the nine children are shown at first, so 1.7 can receive a drop only after the button
  // has revealed the other three.
  expect(within(diagram).queryByText("1.7")).toBeNull();
  await press("3 More");
  fireEvent.drop(card("1.7"));
  expect(onDrop).toHaveBeenCalledWith("1.7");
  await press("Instructions: 2 – 2.1");
  expect(onOpen).toHaveBeenLastCalledWith("2", "2.1");

  await userEvent.click(screen.getByText("Tabular View"));
  const rows = screen.getAllByRole("row");
  expect(rows).toHaveLength(1 + 14);
  // The first row is the header. The root has no parent and so no Instructions, which leaves
  // Remove as its only action, shown as a button. 2.1.1 has both actions, in a menu.
  await userEvent.click(within(rows[1]!).getByRole("button", { name: "Remove" }));
  expect(remove).toHaveBeenCalledWith("0");
  await press("Actions for 2.1.1");
  await userEvent.click(await screen.findByRole("menuitem", { name: "Instructions" }));
  expect(onOpen).toHaveBeenLastCalledWith("2.1", "2.1.1");
});
