/*
 * Renders the table through `show` and checks what a user sees and can press: order, pages,
 * selection, printing, reviews, actions and loading. The helpers `rows`, `column` and `sortBy`
 * query the page again at each call, so they are right after every change but expect a single
 * table on it. Several tests depend on the order of their steps, because sorting, page and
 * selection carry over from one step to the next.
 */
import { act, fireEvent, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable, observableRef } from "mobx";
import { observer } from "mobx-react-lite";
import { expect, test, vi } from "vitest";
import { reading } from "@/base-models/calls/reading";
import { FailedCall } from "@/base-models/request";
import { NamedComponent, provide } from "@/framework/component";
import { screen as screenWith, viewModel } from "@/framework/screen";
import { show } from "@/test/show";
import { Compared } from "./compared";
import { InReview } from "./in-review";
import { labelsFrom } from "./options";
import { SearchBox } from "./search-box";
import { Table } from "./table";

/**
 * `id` is an object, so the table has to pick a text to show from it. Leaving out `rate` gives a
 * row with an empty cell in that column.
 */
const account = (name: string, balance: number | null, opened: string, rate?: number, currency = "INR") => ({
  id: { value: name, displayValue: `xx${name}` },
  balance,
  currency,
  opened,
  rate,
  status: "A",
});
/**
 * The figures would come out differently if compared as text: "1000" would stand before "200" and
 * "90". Account 2 has neither balance nor rate, which shows where empty values go.
 */
const accounts = [
  account("9", 200, "2024-03-01", 7.4),
  account("10", 1000, "2023-12-31", 7.25),
  account("2", null, "2025-01-05"),
  account("3", 90, "2024-01-01", 10),
];
const columns = [
  { key: "id", label: "Account" },
  { key: "balance", label: "Balance", amount: "currency" },
  { key: "opened", label: "Opened" },
  { key: "status", label: "Status", options: [{ code: "A", description: "Active" }] },
  { key: "rate", label: "Rate", percentage: true },
] as const;

/**
 * Leaves out the row of headings. Rows for groups or sums would be counted too, so use this only
 * for tables without them.
 */
const rows = () => screen.getAllByRole("row").slice(1);
/**
 * Counts cells from 0 and includes the one with the checkbox: in a table with `onSelect`, the
 * first column of data is at 1.
 */
const column = (at: number) => rows().map((row) => within(row).getAllByRole("cell")[at]?.textContent);
const sortBy = (name: string) => userEvent.click(screen.getByRole("button", { name }));

// The orders are checked one after another on the same table, so the second "Balance" reverses the
// first. Reversing moves the empty balance to the top: 90, 200, 1000, none becomes none, 1000,
// 200, 90.
test("values are shown in the user's format, and sorted by their meaning", async () => {
  show(<Table label="Accounts" rows={accounts} columns={columns} />);
  expect(column(0)).toEqual(["xx9", "xx10", "xx2", "xx3"]);
  expect(column(3)[0]).toBe("Active");
  expect(column(1)[1]).toContain("1,000.00");
  expect(column(4)).toEqual(["7.4%", "7.25%", "", "10%"]);
  const orders: [string, string[]][] = [
    ["Account", ["xx2", "xx3", "xx9", "xx10"]],
    ["Balance", ["xx3", "xx9", "xx10", "xx2"]],
    ["Balance", ["xx2", "xx10", "xx9", "xx3"]],
    ["Rate", ["xx10", "xx9", "xx3", "xx2"]],
    ["Opened", ["xx10", "xx3", "xx9", "xx2"]],
  ];
  for (const [name, order] of orders) {
    await sortBy(name);
    expect(column(0)).toEqual(order);
  }
  // "Opened" was pressed last and only once, hence ascending.
  expect(screen.getByRole("columnheader", { name: "Opened" })).toHaveAttribute("aria-sort", "ascending");
});

// Both rows share the deposit, and a figure such as `paid` isn't used as a title. The table
// therefore takes the first column whose values all differ, here the voucher.
test("the label of a row's checkbox contains the value that distinguishes the row", () => {
  const vouchers = ["V1", "V2"].map((voucher) => ({ deposit: "9-1", paid: 5, voucher }));
  const columns = [
    { key: "deposit", label: "Deposit" },
    { key: "paid", label: "Paid" },
    { key: "voucher", label: "Voucher" },
  ] as const;
  show(<Table label="Tax" rows={vouchers} columns={columns} selected={[]} onSelect={() => {}} />);
  expect(screen.getByRole("checkbox", { name: "Select V2" })).toBeInTheDocument();
});

// Apart from the first column, the longest texts may have 22 characters together. "Active" fits
// beside a balance, but "Station Road, Pune" has 18 and "1,000.00" at least 8 more. Four further
// columns are too many, and actions rule out the narrow form whatever the lengths are.
test("a table with a name and one or two short values keeps its columns in a narrow frame, others become cards", () => {
  const [id, balance, , status] = columns;
  const branch = { key: "branch", label: "Branch", value: () => "Station Road, Pune" };
  const cases = [
    { columns: [id, balance], isSlim: true },
    { columns: [id, balance, status], isSlim: true },
    { columns: [id, balance, branch], isSlim: false },
    { columns, isSlim: false },
    { columns: [id, balance], actions: () => [{ label: "Close", onClick() {} }], isSlim: false },
  ];
  for (const { isSlim, ...props } of cases) {
    const { container, unmount } = show(<Table label="Accounts" rows={accounts} {...props} />);
    // The attribute is left out entirely when the table isn't slim, so the number of matches is 1
    // or 0.
    expect(container.querySelectorAll("[data-slim]")).toHaveLength(Number(isSlim));
    unmount();
  }
});

test("10,000 rows are shown page by page, and can all be selected at once", async () => {
  const many = Array.from({ length: 10_000 }, (_, at) => ({ no: at + 1 }));
  // The table recognises selected rows by identity. `observableRef` keeps the array as it is; a
  // deep observable would turn the rows into new objects that no longer equal those in `many`.
  const vm = observable({ selected: [] as { no: number }[] }, { selected: observableRef });
  // Must be an observer, or the checkboxes wouldn't follow `vm.selected`.
  const List = observer(() => (
    <Table
      label="Cheques"
      rows={many}
      columns={[{ key: "no", label: "No." }]}
      selected={vm.selected}
      onSelect={(selected) => {
        vm.selected = selected;
      }}
      selectable={({ no }) => no !== 2}
    />
  ));
  show(<List />);
  expect(rows()).toHaveLength(10);
  expect(screen.getByText("1–10 of 10,000")).toBeVisible();
  // Ticked in reverse on purpose: the table passes the selection on in the order of its rows.
  for (const no of [3, 1]) await userEvent.click(screen.getByRole("checkbox", { name: `Select ${no}` }));
  expect(vm.selected, "in the order of the list").toEqual([{ no: 1 }, { no: 3 }]);
  expect(screen.getByRole("checkbox", { name: "Select 2" })).toBeDisabled();

  await userEvent.click(screen.getByRole("checkbox", { name: "Select all" }));
  // All rows of all pages except number 2, which isn't selectable.
  expect(vm.selected).toHaveLength(9_999);
  await userEvent.click(screen.getByRole("button", { name: "Next page" }));
  expect(screen.getByRole("checkbox", { name: "Select 11" })).toBeChecked();
  // Row 2 doesn't count as missing, so everything counts as selected and this press clears the
  // selection.
  await userEvent.click(screen.getByRole("checkbox", { name: "Select all" }));
  expect(vm.selected).toEqual([]);

  // The first press sorts upwards, the second downwards. Sorting also returns from the second page
  // to the first, where 10000 now stands on top.
  await sortBy("No.");
  await sortBy("No.");
  expect(column(1)[0]).toBe("10000");
});

// With no selectable row, the checkbox counts all rows instead. Of two rows, none missing means
// checked, one missing means indeterminate, and two missing means neither.
test("if no row can be selected, the checkbox for all rows still shows whether all are selected", () => {
  const accounts = [{ no: 1 }, { no: 2 }];
  for (const selected of [accounts, accounts.slice(1), []]) {
    const lock = { selected, onSelect() {}, selectable: () => false };
    const { unmount } = show(<Table label="Accounts" rows={accounts} columns={[{ key: "no", label: "No." }]} {...lock} />);
    const all = screen.getByRole<HTMLInputElement>("checkbox", { name: "Select all" });
    expect(all).toBeDisabled();
    expect([all.checked, all.indeterminate]).toEqual([selected.length === 2, selected.length === 1]);
    unmount();
  }
});

// With `total`, the table has only the 10 rows of the current page, so printing can't add the
// other 70. Without it, the 25 rows go onto one page while printing and return to pages of 10
// afterwards.
test("printouts and reviews contain all rows, unless the bank returns them page by page", () => {
  const some = Array.from({ length: 25 }, (_, at) => ({ no: at + 1 }));
  for (const [total, printed] of [
    [undefined, 25],
    [80, 10],
  ]) {
    const { unmount } = show(
      <Table label="Cheques" rows={total ? some.slice(0, 10) : some} total={total} columns={[{ key: "no", label: "No." }]} />,
    );
    fireEvent(window, new Event("beforeprint"));
    expect(rows()).toHaveLength(printed!);
    fireEvent(window, new Event("afterprint"));
    expect(rows()).toHaveLength(10);
    unmount();
  }
  // 25 rows are below the limit of 200 up to which a review shows everything on one page.
  show(
    <InReview value>
      <Table label="Cheques" rows={some} columns={[{ key: "no", label: "No." }]} />
    </InReview>,
  );
  expect(rows()).toHaveLength(25);
});

test("a list starts on its first page if it's read for another period, and stays on the same page if it's reloaded", async () => {
  const months = reading(async (month: string) => Array.from({ length: 25 }, (_, at) => ({ name: `${month} ${at + 1}` })));
  show(<Table label="Payments" rows={months} columns={[{ key: "name", label: "Name" }]} />);
  await act(() => months.read("May"));
  await userEvent.click(screen.getByRole("button", { name: "Next page" }));
  // The page goes back to 1 when the rows disappear, so this passes only if the old rows stay in
  // place while the same month is read again.
  await act(() => months.read("May"));
  expect(column(0)[0]).toBe("May 11");
  await act(() => months.read("June"));
  expect(column(0)[0]).toBe("June 1");
});

// Of the 45 payments, the 23 with odd numbers are "Tax". Sorted downwards, they fill three pages,
// the last with 5, 3 and 1.
test("a user who returns to a list finds the same search, order and page, or the last page if the list is shorter now, and the next visit starts afresh", async () => {
  const vm = viewModel({ payments: Array.from({ length: 45 }, (_, at) => ({ name: `${at % 2 ? "Rent" : "Tax"} ${at + 1}` })) });
  const columns = [{ key: "name", label: "Name" }] as const;
  const list = screenWith(
    () => vm,
    ({ payments }) => (
      <SearchBox rows={payments} searchFields={["name"]} searchBy="Name">
        {(found) => <Table label="Payments" rows={found} columns={columns} />}
      </SearchBox>
    ),
  );
  provide("payments", "test", list);
  // What the user chose is kept for this object. Passing it again means coming back, while a new
  // object as in the last step starts a new visit.
  const visit = {};
  const come = (holder: object) => show(<NamedComponent name="payments" family="test" holder={holder} />);
  const { unmount } = come(visit);
  await userEvent.type(screen.getByRole("searchbox"), "tax");
  await sortBy("Name");
  await sortBy("Name");
  await userEvent.click(screen.getByRole("button", { name: "Next page" }));
  await userEvent.click(screen.getByRole("button", { name: "Next page" }));
  expect(column(0)).toEqual(["Tax 5", "Tax 3", "Tax 1"]);
  unmount();
  const again = come(visit);
  expect(column(0)).toEqual(["Tax 5", "Tax 3", "Tax 1"]);
  again.unmount();
  // Leaves 15 "Tax" payments on two pages, so the kept page 3 becomes page 2, which starts at "Tax
  // 9".
  vm.payments = vm.payments.slice(0, 30);
  const shorter = come(visit);
  expect(column(0)).toEqual(["Tax 9", "Tax 7", "Tax 5", "Tax 3", "Tax 1"]);
  await userEvent.clear(screen.getByRole("searchbox"));
  // Another search starts on its first page but keeps the order, so the highest number comes
  // first.
  await userEvent.type(screen.getByRole("searchbox"), "rent");
  expect(column(0)[0]).toBe("Rent 30");
  shorter.unmount();
  come({});
  expect(column(0)[0]).toBe("Tax 1");
});

// Removed rows are listed too, which makes 251 rows, more than the 200 that a review shows at
// once. Only then are changed rows moved to the front.
test("if a changed list is too long for one page of a review, new, changed and removed rows come first", () => {
  const approvers = (count: number, limit: number) => Array.from({ length: count }, (_, at) => ({ name: `User ${at + 1}`, limit }));
  const before = approvers(250, 5);
  const now = [
    ...before.toSpliced(220, 1).map((one) => (one.name === "User 240" ? { ...one, limit: 7 } : one)),
    { name: "Maya", limit: 5 },
  ];
  // Both versions need the same label, because the table finds its earlier content by it.
  const list = (of: typeof before) => (
    <Table
      label="Approvers"
      rows={of}
      columns={[
        { key: "name", label: "Name" },
        { key: "limit", label: "Limit" },
      ]}
    />
  );
  show(
    <InReview value>
      <Compared before={list(before)}>{list(now)}</Compared>
    </InReview>,
  );
  expect(column(0).slice(0, 5)).toEqual([
    "User 240",
    expect.stringContaining("Maya"),
    expect.stringContaining("User 221"),
    "User 1",
    "User 2",
  ]);
});

test("a row can be opened, show its details and run actions, some of them after a question", async () => {
  // `answer` is declared only on the next line. That works because the mock reads it when it's
  // called, not here.
  const [onOpen, remove, rename, loadComponent] = [vi.fn(), vi.fn(async (_: string) => answer), vi.fn(), vi.fn()];
  const answer = { getResponseStatus: () => 200, getResponseHeader: () => null };
  show(
    <Table
      label="Payees"
      rows={[{ name: "Ravi" }, { name: "Maya" }]}
      columns={[{ key: "name", label: "Name" }]}
      onOpen={onOpen}
      details={({ name }) => `About ${name}`}
      actions={({ name }) => [
        { label: "Rename", onClick: () => rename(name) },
        { label: "Pay", onClick: undefined }, // leads to a screen that this user can't open
        name === "Maya" && {
          label: "Delete",
          question: "Delete this payee?",
          transactionName: "Delete Payee",
          onClick: () => remove(name),
        },
      ]}
    />,
    { loadComponent },
  );
  await userEvent.click(screen.getByRole("button", { name: "Ravi" }));
  expect(onOpen).toHaveBeenCalledWith({ name: "Ravi" });
  await userEvent.click(screen.getByRole("button", { name: "Details of Maya" }));
  expect(screen.getByText("About Maya")).toBeVisible();
  await userEvent.click(screen.getByRole("button", { name: "Rename" })); // Ravi's only action
  expect(rename).toHaveBeenCalledWith("Ravi");

  // Maya has two actions, so hers are in a menu, whereas Ravi's single one is a button of its own.
  const choose = async (answer: string) => {
    await userEvent.click(screen.getByRole("button", { name: "Actions for Maya" }));
    await userEvent.click(await screen.findByRole("menuitem", { name: "Delete" }));
    const question = screen.getByRole("dialog", { name: "Delete: Maya" });
    expect(question).toHaveTextContent("Delete this payee?");
    await userEvent.click(within(question).getByRole("button", { name: answer }));
    expect(question).not.toBeInTheDocument();
  };
  await choose("No");
  expect(remove).not.toHaveBeenCalled();
  await choose("Yes");
  expect(remove).toHaveBeenCalledExactlyOnceWith("Maya");
  // The row's title and name are handed on with the action, so that the confirmation can say which
  // payee is meant.
  expect(loadComponent.mock.lastCall![1]).toMatchObject({ confirmScreenDetails: [{ label: "Name", value: "Maya" }] });
});

test("a list says that it's empty only once it has loaded, and can be read again after a failure", async () => {
  // Functions rather than promises, so that the rejection arises only when the first reading asks
  // for it.
  const answers: (() => Promise<{ name: string }[]>)[] = [() => Promise.reject(new FailedCall(500)), async () => []];
  const payees = reading(() => answers.shift()!());
  show(<Table label="Payees" rows={payees} columns={[{ key: "name", label: "Name" }]} empty="No payee yet" />);
  // Not awaited, so that the next line sees the table while it's still loading.
  payees.read();
  expect(screen.queryByText("No payee yet")).toBeNull();
  await waitFor(() => expect(screen.getByRole("table")).toHaveAttribute("aria-busy", "false"));
  await userEvent.click(screen.getByRole("button", { name: "Try again" }));
  expect(await screen.findByText("No payee yet")).toBeVisible();
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a code isn't shown while its label is loading, but is shown if there is no label", async () => {
  let answer = (_: { value: string; label: string }[]) => {};
  // The promise stays open until the test calls `answer`, which holds the labels in their loading
  // state.
  const types = reading(() => new Promise<{ value: string; label: string }[]>((resolve) => (answer = resolve)));
  types.read();
  const Types = observer(() => (
    <Table label="Types" rows={[{ id: 1, type: "SAV" }]} columns={[{ key: "type", label: "Type", options: labelsFrom(types) }]} />
  ));
  show(<Types />);
  expect(screen.queryByText("SAV")).toBeNull();
  act(() => answer([{ value: "SAV", label: "Savings" }]));
  expect(await screen.findByText("Savings")).toBeVisible();
  // Takes the labels away with no reading under way, so the table falls back to the code.
  types.value = undefined;
  expect(await screen.findByText("SAV")).toBeVisible();
});
