/*
 * Plays the work of a maker and an approver on the maintenance form against a simulated bank. The
 * maker edits lists and confirms, `bank.sent` shows which lists were sent, and the approver then
 * opens the resulting requests one by one. The tests also cover a request that is sent back and
 * extended, and a batch of which one part is refused.
 */
import { fireEvent, screen, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { beside, enter, flip, open, openNewestRequest, press, sentBack, tick } from "@/test/open";

const rowsOf = (list: string) => within(screen.getByRole("list", { name: list })).getAllByRole("listitem");
const textsOf = (list: string) => rowsOf(list).map((row) => row.textContent);

test("each changed list is sent and approved separately, and applicants then see the change", async () => {
  const dashboard = await open("maintenance-base", { as: "adminmaker" });
  await screen.findByDisplayValue("Pune Motors");
  expect(dashboard.beforeBack?.()).toBeUndefined();
  expect(screen.getByText("Step 1 of 4")).toBeVisible(); // the fourth step is the review
  await enter("Dealer Name", "Poona Motors");
  expect(dashboard.beforeBack?.()).toMatch(/all changes made will be lost/);
  await press("Next");

  await tick("Dividends");
  await tick("Alimony");
  // Both types are ticked, so dragging one row takes the other along. Dropped on the first
  // selected row, they land before Salary and keep their order from the master set.
  fireEvent.dragStart(rowsOf("Master Set")[1]!);
  fireEvent.dragOver(rowsOf("Selected Values")[0]!);
  fireEvent.drop(rowsOf("Selected Values")[0]!);
  expect(textsOf("Selected Values").slice(0, 3)).toEqual(["1Dividends", "2Alimony", "3Salary"]);
  // An empty list still renders one item, which holds the placeholder text.
  expect(textsOf("Master Set")).toEqual(["Nothing here yet"]);
  expect(screen.getByText("Selected Values (8/8 Selected)")).toBeVisible();
  // The move above cleared the ticks, so Remove takes out Pension alone and leaves seven of the
  // eight types.
  await tick("Pension");
  await press("Remove");
  await press("Next");
  await flip("Payday");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // The second dealer is sent unchanged, as the bank replaces the list as a whole.
  expect(bank.sent("PUT dealers")).toEqual([
    {
      listDealers: [
        { dealerId: "DL01", name: "Poona Motors", url: "https://pune-motors.example" },
        { dealerId: "DL02", name: "Konkan Cars", url: "https://konkan-cars.example" },
      ],
    },
  ]);
  expect(bank.sent("PUT financialAssetTypes")).toEqual([]);

  const approve = async () => {
    await press("Approve");
    await screen.findByText("Completed");
  };
  // The number counts back from the newest request. Three lists were changed, so 2 opens the
  // dealers, 1 the income types, and the default the products.
  await openNewestRequest("adminapprover", 2);
  expect(await beside("Dealer Name")).toMatch(/Pune Motors.*Poona Motors/);
  await approve();
  await openNewestRequest("adminapprover", 1);
  const incomes = within((await screen.findByText("Income")).nextSibling as HTMLElement);
  expect(incomes.getByText("Dividends").closest("ins")).toBeVisible();
  expect(incomes.getByText("Pension").closest("del")).toBeVisible();
  await approve();
  await openNewestRequest("adminapprover");
  await screen.findByText("Payday");
  await approve();
  // Asks the simulated bank directly, to see what applicants would be offered after the approvals.
  const read = async (url: string) => (await fetch(`/pern/v1/${url}`)).json();
  expect((await read("financialIncomeTypes")).financialIncometype.map(({ code }: { code: string }) => code).join(" ")).toBe(
    "DIV ALI SAL BUS REN INT OTH",
  );
  expect((await read("productTypes?status=ACTIVE")).productTypes).toHaveLength(8);
});

test("a request that was sent back opens in the form with its entries, and more can be added to it", async () => {
  await open("maintenance-base", { as: "adminmaker" });
  await screen.findByDisplayValue("Pune Motors");
  await enter("Dealer Name", "Poona Motors");
  for (const name of ["Next", "Next", "Review", "Confirm"]) await press(name);
  await screen.findByText("Pending for Approval");
  await sentBack("adminmaker", "adminapprover");
  expect(await screen.findByRole("textbox", { name: "Dealer Name" })).toHaveValue("Poona Motors");
  await enter("Dealer Name", "Poona Cars");
  await press("Next");
  await tick("Dividends");
  for (const name of ["Select", "Next", "Review", "Confirm"]) await press(name);
  await screen.findByText("Pending for Approval");
  // The first round also sent the dealers, so only the last entry shows what was sent after the
  // request came back.
  expect(bank.sent("PUT dealers").at(-1)).toMatchObject({ listDealers: [{ name: "Poona Cars" }, { name: "Konkan Cars" }] });
});

test("if the bank refuses one of several changed lists, the confirmation says so", async () => {
  await open("maintenance-base", { as: "adminmaker" });
  await screen.findByDisplayValue("Pune Motors");
  // Gives the first dealer the ID that the second one already has, which makes this the list to be
  // refused. The income types changed below are the other part of the batch.
  await enter("Dealer ID", "DL02");
  await press("Next");
  await tick("Dividends");
  for (const name of ["Select", "Next", "Review", "Confirm"]) await press(name);
  expect(await screen.findByText("Administrative Maintenance initiated successfully. Some Request seem to have failed.")).toBeVisible();
});
