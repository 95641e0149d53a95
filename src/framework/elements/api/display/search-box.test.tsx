/*
 * Checks the search box together with a real table, as a user would see them: which rows a text
 * finds, which page the results start on, and what happens to a selection while rows are filtered
 * out. The box hands the rows it has found to its child function, and the tests read the result
 * from the table's cells, page text and checkboxes.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable, observableRef } from "mobx";
import { observer } from "mobx-react-lite";
import { expect, test } from "vitest";
import { show } from "@/test/show";
import { SearchBox } from "./search-box";
import { Table } from "./table";

test("a search shows the rows that contain the typed text, and a message if there are none", async () => {
  // `account` is an object, and its `displayValue` is what gets searched: "7730" has to find
  // "Yarn".
  const rows = [
    { name: "Spare parts", account: { value: "1", displayValue: "xxxx0412" } },
    { name: "Yarn", account: { value: "2", displayValue: "xxxx7730" } },
    { name: "أحمد", account: { value: "3", displayValue: "xxxx1155" } },
  ];
  show(
    <SearchBox
      rows={{ value: rows, busy: false, failed: false, retry() {} }}
      searchFields={["name", "account"]}
      searchBy="Name, Account"
      downloaded
    >
      {(found) => <Table label="Drafts" rows={found} columns={[{ key: "name", label: "Name" }]} />}
    </SearchBox>,
  );
  const box = screen.getByRole("searchbox", { name: "Search By Name, Account" });
  const names = () => screen.queryAllByRole("cell").map((cell) => cell.textContent);
  // The cases cover capitals, a field that holds an object, an Arabic name typed without its
  // hamza, a blank that counts as no search, and a text that matches nothing.
  for (const [text, found] of [
    ["SPARE", ["Spare parts"]],
    ["7730", ["Yarn"]],
    ["احمد", ["أحمد"]],
    [" ", ["Spare parts", "Yarn", "أحمد"]],
    ["tin", []],
  ] as const) {
    await userEvent.clear(box);
    await userEvent.type(box, text);
    expect(names()).toEqual(found);
    // The note about the download has to appear exactly when rows are left out: for one row of
    // three, but not for the blank, which leaves all three.
    expect(!!screen.queryByText(/^The download includes the full list/)).toBe(found.length < rows.length);
  }
  // The box still holds "tin", the last text of the loop.
  expect(screen.getByRole("status")).toHaveTextContent("Nothing matches “tin”.");
  await userEvent.click(screen.getByRole("button", { name: "Clear" }));
  expect(names()).toHaveLength(3);
});

test("a search starts on the first page of its results, whichever page was shown before", async () => {
  // The first 5 rows are "Cotton" and the other 30 "Yarn". Two clicks lead to page 3. The results
  // have three pages of 10 as well, so a page that was merely kept would read 21–30 instead of
  // 1–10.
  const rows = Array.from({ length: 35 }, (_, at) => ({ name: `${at < 5 ? "Cotton" : "Yarn"} ${at + 1}` }));
  show(
    <SearchBox rows={rows} searchFields={["name"]} searchBy="Name">
      {(found) => <Table label="Payees" rows={found} columns={[{ key: "name", label: "Name" }]} />}
    </SearchBox>,
  );
  for (const _ of [2, 3]) await userEvent.click(screen.getByRole("button", { name: "Next page" }));
  await userEvent.type(screen.getByRole("searchbox"), "yarn");
  expect(screen.getByText("1–10 of 30")).toBeVisible();
});

test("rows that were selected before a search stay selected, in the order of the list, whatever is selected among the results", async () => {
  const rows = [{ name: "Spare parts" }, { name: "Yarn" }, { name: "Yarn, dyed" }];
  const vm = observable({ selected: [] as { name: string }[] }, { selected: observableRef });
  const List = observer(() => (
    <SearchBox rows={rows} searchFields={["name"]} searchBy="Name">
      {(found) => (
        <Table
          label="Drafts"
          rows={found}
          columns={[{ key: "name", label: "Name" }]}
          selected={vm.selected}
          onSelect={(selected) => {
            vm.selected = selected;
          }}
        />
      )}
    </SearchBox>
  ));
  show(<List />);
  await userEvent.click(screen.getByRole("checkbox", { name: "Select Spare parts" }));
  await userEvent.type(screen.getByRole("searchbox"), "yarn");
  await userEvent.click(screen.getByRole("checkbox", { name: "Select all" }));
  // "Spare parts" isn't among the results for "yarn", yet it stays selected and comes first, as in
  // `rows`.
  expect(vm.selected).toEqual(rows);
  await userEvent.click(screen.getByRole("checkbox", { name: "Select all" }));
  // Clearing "Select all" takes away the two results only.
  expect(vm.selected).toEqual([{ name: "Spare parts" }]);
  await userEvent.click(screen.getByRole("checkbox", { name: "Select Yarn, dyed" }));
  await userEvent.clear(screen.getByRole("searchbox"));
  await userEvent.type(screen.getByRole("searchbox"), "parts");
  // The search now finds "Spare parts" alone, while "Yarn, dyed" is selected out of sight. Either
  // checkbox takes "Spare parts" off and puts it back. It must return to its place before "Yarn,
  // dyed", although it was added last.
  for (const box of ["Select Spare parts", "Select all"]) {
    for (const _ of ["off", "on"]) await userEvent.click(screen.getByRole("checkbox", { name: box }));
    expect(vm.selected).toEqual([{ name: "Spare parts" }, { name: "Yarn, dyed" }]);
  }
});
