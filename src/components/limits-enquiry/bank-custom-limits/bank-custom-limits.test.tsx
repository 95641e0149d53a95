/*
 * Runs the form against a simulated bank, with `adminmaker` revising the limits of `retail`. The
 * tests control the bank's side: `bank.hold` delays an answer, `send` makes a change as another
 * user, and `bank.sent` returns the requests that arrived. They concentrate on what can come
 * between entering a figure and sending it, such as a late answer, a question or a conflict.
 */
import { inr } from "@sandbox/data/amounts";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { getDate } from "@/base-models/dates";
import { bank, send } from "@/test/bank";
import { beside, choose, open, press } from "@/test/open";

test("saving limits waits until the bank has returned the first day on which they can apply", async () => {
  // Has to come before `open`, as the form requests this day as soon as it starts.
  const answer = bank.hold("GET limitPackages/config/effectiveToday");
  await open("bank-custom-limits", { as: "adminmaker", params: { userId: "retail" } });
  await choose("Transactions", "Internal Transfer");
  const [entry] = await screen.findAllByRole("textbox", { name: "Revised Limit, Daily Amount" });
  await userEvent.type(entry!, "100");
  await press("Save");
  // Released only after Save was pressed. In the opposite order, the test would pass without any
  // waiting.
  answer();
  expect(await screen.findByText(/^You initiated a request to revise user limits/)).toBeVisible();
  expect(await beside("Full Name")).toContain("Asha Verma");
});

test("if the chosen transaction has no limits at another touch point, no other transaction is selected instead", async () => {
  await open("bank-custom-limits", { as: "adminmaker", params: { userId: "retail" } });
  await choose("Transactions", "Bill Payment");
  await choose("Touch Point", "Mobile Browser");
  // `readLimits` noted that a transaction had been chosen, so it doesn't fill the emptied field
  // with the first one available.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Transactions" })).toHaveValue(""));
  await press("Save");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Transactions" })).toBeInvalid());
});

test("if limits of two transactions were revised, a question says that only those of one are sent", async () => {
  await open("bank-custom-limits", { as: "adminmaker", params: { userId: "retail" } });
  // Internal Transfer comes last and stays in view, so Bill Payment is the one that the question
  // names.
  for (const transaction of ["Bill Payment", "Internal Transfer"]) {
    await choose("Transactions", transaction);
    await userEvent.type((await screen.findAllByRole("textbox", { name: "Revised Limit, Daily Count" }))[0]!, "2");
  }
  await press("Save");
  // Each `.?` allows for a character that formatting may add around the name.
  await screen.findByText(/^Your changes to .?Bill Payment \(Internet Banking\).? aren't included/);
  await press("No");
  // The form is still open with its figures, so the next Save asks the same question again.
  expect(screen.getByRole("button", { name: "Save" })).toBeVisible();
  await press("Save");
  await press("Yes");
  expect(await screen.findByText(/^You initiated a request to revise user limits/)).toBeVisible();
});

test("a limit above the bank's is refused with the reason", async () => {
  await open("bank-custom-limits", { as: "adminmaker", params: { userId: "retail" } });
  await choose("Transactions", "Internal Transfer");
  const [entry] = await screen.findAllByRole("textbox", { name: "Revised Limit, Daily Amount" });
  await userEvent.type(entry!, "99999999999");
  await press("Save");
  expect(await screen.findByText(/Total Cumulative Amount for the day cannot exceed the defined bank limit/)).toBeVisible();
});

test("revising a limit doesn't undo another user's change to a different limit", async () => {
  const effectiveDate = getDate("ISO_DATE");
  // Sets only a daily amount, as a different user. The form's daily count belongs to the same
  // limit, so the two have to be combined.
  const lower = (amount: number) => {
    const limits = [{ limitType: "PER", periodicity: "DAILY", maxAmount: inr(amount) }];
    const target = { value: "PC_F_INTRNL", type: { id: "TASK" } };
    const place = { accessPointGroupType: "SINGLE", accessPointValue: "APINTERNET", currency: "INR" };
    return send("adminapprover", "POST users/retail/customLimitPackage", {
      limitPackageDTOList: [{ ...place, targetLimitLinkages: [{ target, effectiveDate, limits }] }],
      transactionName: "Internal Transfer",
      accessPointValue: "Internet Banking",
      effectiveDate,
    });
  };
  // Gives the user a limit of their own before the form reads it, so that the second call changes
  // a figure that the form already holds.
  await lower(90_000);
  await open("bank-custom-limits", { as: "adminmaker", params: { userId: "retail" } });
  await choose("Transactions", "Internal Transfer");
  const [entry] = await screen.findAllByRole("textbox", { name: "Revised Limit, Daily Count" });
  await userEvent.type(entry!, "3");
  // The form still holds 90,000 at this point, so its baseline no longer matches when Save is
  // pressed.
  await lower(9_000);
  await press("Save");
  expect(await screen.findByText(/This has changed. You're now seeing the latest version/)).toBeVisible();
  expect((await screen.findAllByText("₹ 9,000.00"))[0]).toBeVisible();
  // The count of 3 wasn't typed again: it outlasts the conflict, while the amount now comes from
  // the new read.
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // `lower` posts to the same endpoint, so the form's request is the last one. An outdated form
  // would have sent 90,000 with the count and undone the other change.
  expect(JSON.stringify(bank.sent("POST users/retail/customLimitPackage").at(-1))).toContain(
    '"maxAmount":{"amount":9000,"currency":"INR"},"maxCount":3',
  );
});
