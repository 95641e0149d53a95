import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { show } from "@/test/show";
import { SearchBox } from "./search-box";
import { Table } from "./table";

test("a list shows the rows that hold the typed text, and says when there are none", async () => {
  const rows = [
    { name: "Spare parts", account: { value: "1", displayValue: "xxxx0412" } },
    { name: "Yarn", account: { value: "2", displayValue: "xxxx7730" } },
  ];
  show(
    <SearchBox rows={{ value: rows, busy: false, failed: false, retry() {} }} searchFields={["name", "account"]} searchBy="Name, Account">
      {(found) => <Table label="Drafts" rows={found} columns={[{ key: "name", label: "Name" }]} />}
    </SearchBox>,
  );
  const box = screen.getByRole("searchbox", { name: "Search By Name, Account" });
  const names = () => screen.queryAllByRole("cell").map((cell) => cell.textContent);
  for (const [text, found] of [
    ["SPARE", ["Spare parts"]],
    ["7730", ["Yarn"]],
    [" ", ["Spare parts", "Yarn"]],
    ["tin", []],
  ] as const) {
    await userEvent.clear(box);
    await userEvent.type(box, text);
    expect(names()).toEqual(found);
  }
  expect(screen.getByRole("status")).toHaveTextContent("Nothing matches “tin”.");
  await userEvent.click(screen.getByRole("button", { name: "Clear" }));
  expect(names()).toHaveLength(2);
});
