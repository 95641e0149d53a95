/*
 * Runs the nominee screens as a customer would, from the list of accounts through form, review and
 * confirmation, against a simulated bank. The first two tests follow one nominee through several
 * screens, so each step relies on what the steps before it have stored. They check what is visible
 * as well as the requests that the bank received. The last two cover joint accounts, whose
 * nominees can't be added or changed here.
 */
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { pendingCalls } from "@/base-models/service-base";
import { bank } from "@/test/bank";
import { agree, beside, choose, enter, open, pick, press } from "@/test/open";

/**
 * Waits for the table and then for the row, since the rows may arrive later. The search is limited
 * to the table's body, and a part of the account number such as `/8154/` is enough to find the
 * row.
 */
const actionOf = async (number: RegExp) => {
  const table = await screen.findByRole("table");
  return within(table.querySelector("tbody")!).findByRole("row", { name: number });
};
const act = async (number: RegExp, name: string) => userEvent.click(within(await actionOf(number)).getByRole("button", { name }));

test("a nominee can be added, changed and deleted, each time from the list of accounts", async () => {
  await open("casa-nominee-list", { as: "saver" });
  await act(/8154/, "Add");
  await pick("Existing Nominee");
  await userEvent.click((await within(await screen.findByRole("dialog")).findAllByRole("button", { name: /Mira/ }))[0]!);
  await pick("New Nominee");
  await enter("Nominee Name", "Arun Subramanian");
  // The date is 1 January four years ago, so the nominee is four years old and a minor in
  // whichever year the test runs.
  await enter("Nominee Date of Birth", `01/01/${new Date().getFullYear() - 4}`);
  expect(await screen.findByText(/since nominee is a minor/)).toBeVisible();
  await enter("Nominee Date of Birth", "15/01/1988");
  // `queryByText` returns null for a missing element, where `getByText` would throw.
  expect(screen.queryByText(/since nominee is a minor/)).toBeNull();
  await choose("Relationship", "Son");
  await choose("State", "Maharashtra");
  await enter("Town/City", "Mumbai");
  // Five digits are one too few, so Review must show the error and keep the form open.
  await enter("Zip Code", "40003");
  await enter("Address Line 1", "9 Sea Face Road");
  await press("Review");
  expect(await screen.findByText("Enter Zip Code of 6 digits.")).toBeVisible();
  await enter("Zip Code", "400030");
  await press("Review");
  expect(await screen.findByText(/Maharashtra India/)).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText("Add nominee Successful.")).toBeVisible();
  // Empty values are sent as null.
  expect(bank.sent("POST nominee")).toMatchObject([
    { accountModule: null, email: null, address: { country: "India", state: "Maharashtra", line2: null }, guardian: null },
  ]);

  await press("Go To Manage Nominee");
  await act(/8154/, "View/Modify/Delete");
  await press("Modify");
  expect(await screen.findByRole("radio", { name: "New Nominee" })).not.toBeChecked(); // it would clear the fields
  await enter("Nominee Name", "Arun T Subramanian");
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Edit Nominee Successful.")).toBeVisible();
  expect(bank.sent("PUT nominee")).toMatchObject([
    { name: "Arun T Subramanian", accountId: { value: "100400008154" }, accountType: "CSA" },
  ]);

  await press("Go To Manage Nominee");
  await act(/8154/, "View/Modify/Delete");
  await press("Delete Nominee");
  await agree("Delete Nominee");
  expect(await screen.findByText("Delete Nominee Successful.")).toBeVisible();
});

test("the nominee of another account is copied with the guardian, who stays when other details are changed", async () => {
  await open("casa-nominee-list", { as: "saver" });
  await act(/8154/, "Add");
  // Copies the first nominee offered whose name contains Mira. It's used twice, once with the
  // answer held back and once without.
  const take = async () => {
    await pick("Existing Nominee");
    await userEvent.click((await within(await screen.findByRole("dialog")).findAllByRole("button", { name: /Mira/ }))[0]!);
  };
  // Holds the answer back until `answer()` is called, so that the window can be closed while the
  // request is still running.
  const answer = bank.hold("GET nominee/100400008151");
  await take();
  await userEvent.keyboard("{Escape}"); // after closing the window, the customer must not get this nominee
  answer();
  // The late answer must have been handled before the name is checked. Otherwise the field could
  // be empty just because the answer hadn't arrived yet.
  await waitFor(() => expect(pendingCalls.get()).toBe(0));
  expect(screen.getByRole("textbox", { name: "Nominee Name" })).toHaveValue("");
  await take();
  await press("Review");
  await press("Proceed");
  await press("Go To Manage Nominee");
  await act(/8154/, "View/Modify/Delete");
  await press("Modify");
  await enter("Nominee Name", "Mira T Subramanian");
  // The date is incomplete for a moment after the Backspace. The guardian has to survive this,
  // which is why `birthChanged` ignores an empty date.
  await userEvent.type(screen.getByRole("textbox", { name: "Nominee Date of Birth" }), "{Backspace}9"); // one digit, corrected
  await press("Review");
  await press("Proceed");
  expect(await screen.findByText("Edit Nominee Successful.")).toBeVisible();
  const guardian = { name: "Arun Subramanian", phone: "9800000816", address: { city: "Pune", line2: "Kothrud", line3: null } };
  // `toMatchObject` also compares the length of arrays, so this proves that exactly one POST and
  // one PUT were sent, both with the copied guardian.
  expect([bank.sent("POST nominee"), bank.sent("PUT nominee")]).toMatchObject([[{ guardian }], [{ guardian, minor: true }]]);
});

test("the nominee of a joint account has to be registered at a branch", async () => {
  await open("casa-nominee-list", { as: "saver" });
  await act(/8152/, "Know More");
  expect(await screen.findByText(/print the Nomination Form/)).toBeVisible();
});

test("the nominee of a joint account can only be viewed", async () => {
  await open("td-nominee-list", { as: "saver" });
  await act(/8213/, "View");
  expect(await screen.findByText("Guardian Name")).toBeVisible();
  expect(await beside("Guardian Name")).toBe("Arun Subramanian");
  expect(screen.queryByRole("button", { name: "Modify" })).toBeNull();
});
