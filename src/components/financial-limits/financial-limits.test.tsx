/*
 * Checks the limit screens through what users read, enter and press, against a simulated bank.
 * bank.fail and tell alter its answers, and bank.sent returns the requests it got, so that both
 * the screen and the data sent can be compared. The tests cover the limits shown before a payment,
 * the definition of cooling periods and monthly limits, and the conditions for deletion. Where one
 * test opens several screens in turn, cleanup removes the previous one, so that lookups can't
 * match its elements.
 */
import { inr } from "@sandbox/data/amounts";
import { cleanup, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { agree, beside, choose, enter, open, pick, press } from "@/test/open";

test("before a payment, users see what they can pay now, and the limits at each touch point", async () => {
  await open("payments-money-transfer", { params: { transferDataPayee: undefined } });
  await press("View Limits");
  const window = await screen.findByRole("dialog", { name: "My Limits" });

  await within(window).findByText("Daily Transfer Limit");
  expect(await beside("Max Amount")).toContain("10,00,000.00");
  expect(await beside("Max Amount :")).toContain("10,00,000.00");
  expect(within(window).getByText("Monthly Transfer Limit")).toBeVisible();

  await choose("Select channel to view its limits", "Mobile Application");
  expect(await within(window).findAllByText(/2,00,000.00/)).not.toHaveLength(0);
  // The absence is checked only after the awaited lookup has found the chosen channel's limits.
  // Before that, the text could be missing just because nothing was loaded yet.
  expect(within(window).queryByText("Monthly Transfer Limit")).toBeNull();

  await choose("Select channel to view its limits", "Partner Application");
  expect(await within(window).findAllByText("No Limits Found")).toHaveLength(1); // limits for all touch points apply here, too
});

test("users see what they can pay now even if the touch points can't be loaded", async () => {
  // Has to precede open, so that the request for the touch points already meets the failure.
  bank.fail("GET accessPoints?accessType=All", 500);
  await open("card-pay", { params: {} });
  await press("View Limits");
  const window = await screen.findByRole("dialog", { name: "My Limits" });
  expect(await within(window).findByText("Max Amount")).toBeVisible();
  // Means something only after "Max Amount" has appeared, since an error couldn't be expected
  // while the screen was still loading.
  expect(within(window).queryByText("We couldn't load this.")).toBeNull();
});

test("staff can define a cooling period, whose parts follow each other without a gap", async () => {
  await open("limit-search", { as: "adminapprover" });
  await press("Create");
  await pick("Cooling Period");
  await enter("Limit Name", "First day");
  await enter("Limit Description", "Little at first");
  await choose("Currency", "Indian Rupee");
  // Fills in one period. The minutes aren't entered, as nextSlot presets them to 0.
  const slot = async (days: string, hours: string, amount: string, isFirst = false) => {
    if (!isFirst) await press("Add Time Period"); // the first one is already open
    await enter("Days", days);
    await enter("Hours", hours);
    await enter("Amount", amount);
    await press("Done");
  };
  await slot("0", "4", "0", true);
  // This period starts at 4 hours, where the first one ends, so an end at 3 hours is refused: 180
  // <= 240 minutes. Its fields stay open, and setting the days to 1 moves the end to 27 hours, or
  // 1620 minutes.
  await slot("0", "3", "50000");
  expect(await screen.findByText("End Time cannot be lesser than Start Time")).toBeVisible();
  await enter("Days", "1");
  await press("Done");
  await slot("7", "0", "100000");
  // The next period closes the gap.
  await userEvent.click(screen.getAllByRole("button", { name: "Delete" })[1]!);
  await press("Review");
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
  const time = (days: number, hours: number) => ({ days, hours, minutes: 0, seconds: 0 });
  // Two of the three periods are left. The last one started at 1 day and 3 hours until the second
  // was deleted, and chain then moved its start to 4 hours, the end of the first.
  expect(bank.sent("POST financialLimits")).toEqual([
    {
      limitType: "DUR",
      limitName: "First day",
      limitDescription: "Little at first",
      currency: "INR",
      durationLimitSlots: [
        { startDuration: time(0, 0), endDuration: time(0, 4), amount: inr(0) },
        { startDuration: time(0, 4), endDuration: time(7, 0), amount: inr(100000) },
      ],
    },
  ]);
});

test("staff can define a monthly limit, and choosing another type clears the entries", async () => {
  await open("create-limit", { as: "adminapprover" });
  await enter("Limit Name", "By the day");
  await pick("Cumulative");
  // Moves the focus to another field, so that an error for the cleared name would have had the
  // chance to appear before the check below.
  await userEvent.click(screen.getByRole("textbox", { name: "Limit Description" }));
  expect(screen.getByRole("textbox", { name: "Limit Name" })).toHaveValue("");
  expect(screen.queryByText("Please fill in this field."), "an error for fields that were cleared by choosing another type").toBeNull();
  // The name has to be entered again, because choosing the type reset it.
  await enter("Limit Name", "By the month");
  await enter("Limit Description", "For students");
  await choose("Currency", "Indian Rupee");
  await pick("Monthly");
  await enter("Cumulative Transaction Amount", "5000");
  await enter("Maximum Transactions", "3");
  await press("Review");
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
  const [limit] = bank.sent("POST financialLimits");
  expect(limit).toMatchObject({ limitType: "PER", periodicity: "MONTHLY", maxAmount: inr(5000), maxCount: 3 });
  // toMatchObject ignores additional properties, so the absence of another type's values needs a
  // check of its own.
  expect(limit).not.toHaveProperty("amountRange");
});

test("a limit can't be deleted if a package uses it or a company created it", async () => {
  await open("limit-search", { as: "adminapprover" });
  await enter("Limit Name", "petty");
  await press("Search");
  await press("Petty cash");
  expect(await screen.findByText(/created by a corporate administrator/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Delete Limit" })).toBeNull();
  cleanup();

  tell("GET financialLimits/", ({ limitDTO }) => ({ financialLimitDTO: limitDTO })); // some banks return it under another name
  // The button is offered for this limit, and the refusal appears only after the user has agreed.
  // For the limit above, the button itself is missing.
  await open("limit-view", { as: "adminapprover", params: { id: "1002" } });
  await press("Delete Limit");
  await agree("Delete Limit");
  expect(await screen.findByText('The limit package "RETAIL_STANDARD" uses this limit.')).toBeVisible();
  cleanup();

  await open("limit-view", { as: "adminapprover", params: { id: "4001" } });
  await press("Delete Limit");
  await agree("Delete Limit");
  expect(await screen.findByText("Completed")).toBeVisible();
});
