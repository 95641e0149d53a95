/*
 * Runs the steps for incomes, expenses, assets and liabilities against a simulated bank. Each test
 * opens a step, fills it in as a user would, and compares the requests that the bank received with
 * the expected ones, along with what is on the screen. Several tests depend on the order of
 * actions, because a record is sent on Done and not on Continue.
 */
import { inr } from "@sandbox/data/amounts";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, loseAnswer } from "@/test/bank";
import { choose, enter, press } from "@/test/open";
import { openStep } from "@/test/open-step";

/**
 * Takes both IDs from the opened step, so that the expected addresses belong to the applicant
 * whose requests are checked.
 */
const below = ({ application, step }: Awaited<ReturnType<typeof openStep>>) =>
  `submissions/${application.submissionId}/applicants/${step.about.applicantId}`;

// Covers the path through `employ`: the employment has to be saved first, because the income is
// sent with its ID.
test("an applicant without an employment enters one together with the first income", async () => {
  const opened = await openStep("income-info", { type: "INCOME" });
  await choose("Employment Type", "Self Employed");
  await enter("Start Date", "01/04/2015");
  await choose("Type of Income", "Business Income");
  await enter("Gross Income", "64000.50");
  await choose("Frequency", "Monthly");
  await press("Done");
  await press("Add another Income");
  // Saving the first income has set `about.employment`, so the second record no longer asks for
  // one.
  expect(screen.queryByRole("combobox", { name: "Employment Type" })).toBeNull();
  // The second record is still empty and has to be discarded, as a record without an amount would
  // block Continue.
  await userEvent.click(within(screen.getAllByRole("listitem")[1]!).getByRole("button", { name: "Cancel" }));
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());

  const amount = inr(64000.5);
  // The date is entered with the day first, so 01/04/2015 is sent as 2015-04-01.
  expect(bank.sent(`POST ${below(opened)}/employments`)).toEqual([
    { employmentDTOs: [{ type: "S", startDate: "2015-04-01", primary: true, profileStatus: "CURRENT" }] },
  ]);
  // Only the gross amount was entered. The net amount is expected to equal it, and the share of
  // 100 comes from the values of a new record.
  expect(bank.sent(`POST ${below(opened)}/financialProfile/incomes`)).toEqual([
    {
      profileId: opened.step.about.employment!.id,
      incomeDetailsDTO: {
        type: "BUS",
        grossAmount: amount,
        netAmount: amount,
        frequency: "MONTHLY",
        ownershipPercentage: 100,
        financialParameterDescription: "Business Income",
      },
    },
  ]);
  expect(screen.getByRole("region", { name: "Review" })).toHaveTextContent(/Business Income.*64,000\.50.*Monthly/);
});

// An income stored as 0 is read as null for an existing customer, so its record is opened with an
// empty amount instead of counting as complete.
test("a customer has to enter an income if the bank doesn't know its amount", async () => {
  const opened = await openStep("income-info", { as: "careful", type: "INCOME" });
  expect(opened.step.lacking).toBe(true);
  expect(await screen.findByRole("textbox", { name: "Gross Income" })).toHaveValue("");
  // Cancelling closes the record but leaves its amount empty, so the rule for the whole list still
  // stops Continue.
  await userEvent.click(within(screen.getByRole("listitem")).getByRole("button", { name: "Cancel" }));
  await press("Continue");
  expect(await screen.findByText("Please enter a valid amount")).toBeVisible();
  expect(opened.done).not.toHaveBeenCalled();
  await press("Edit");
  await enter("Gross Income", "52000");
  // 101 is the first whole number above the limit. The message names 101 as the bound, and 100 is
  // then accepted.
  await enter("Share of Income (%)", "101");
  await press("Done");
  expect(await screen.findByText("Please enter a percentage less than 101")).toBeVisible();
  await enter("Share of Income (%)", "100");
  await press("Done");
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());
  // The record already has an ID, so it's changed with PUT and not added again.
  expect(bank.sent(`PUT ${below(opened)}/financialProfile/incomes/1`)).toMatchObject([
    { profileId: "0005271", incomeDetailsDTO: { id: "1", grossAmount: { amount: 52000 }, netAmount: { amount: 52000 } } },
  ]);
});

// The last item of each case lists values that are mostly preset: apart from the type, nothing in
// it is entered by the test.
test.each([
  [
    "expense-info",
    "Add an Expense",
    "Type of Expense",
    "Rent",
    "Total Expense Value",
    "expenses",
    { type: "RNT", frequency: "MONTHLY", applicantPercentage: 100 },
  ],
  ["assets-info", "Add an Asset", "Type of Asset", "Gold", "Value", "assets", { type: "GLD", ownershipPercentage: 100 }],
] as const)("%s can be left empty, and saves each record as soon as it's entered", async (name, add, type, option, value, list, record) => {
  const opened = await openStep(name, { as: "retail", type: "any" });
  // Neither category is needed for this applicant, so Continue works without a record.
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());
  await press(add);
  await choose(type, option);
  await enter(value, "12000");
  await press("Done");
  await waitFor(() => expect(bank.sent(`POST ${below(opened)}/financialProfile/${list}`)).toHaveLength(1));
  const [sent] = bank.sent(`POST ${below(opened)}/financialProfile/${list}`) as Record<string, object>[];
  // The record is in a member whose name differs by category, so the values are compared in order:
  // the employment's ID, then the record.
  expect(Object.values(sent!)).toEqual(["0004121", expect.objectContaining(record)]);
});

// Both expenses have the same type, so the lookup tells them apart by amount and by the IDs that
// are already known.
test("if the response to a new expense is lost, it's looked up, at once or before it's sent again, and isn't added twice", async () => {
  const opened = await openStep("expense-info", { as: "retail", type: "any" });
  const address = `${below(opened)}/financialProfile/expenses`;
  const add = async (value: string) => {
    await choose("Type of Expense", "Rent");
    await enter("Total Expense Value", value);
    loseAnswer(`POST ${address}`);
    await press("Done");
  };
  await press("Add an Expense");
  await add("7000");
  await press("Add another Expense");
  // Now the lookup fails too, so the step can't tell whether the second expense was stored.
  bank.fail(`GET ${address}`, 503);
  await add("8000");
  await screen.findByText(/may have gone through/);
  // Pressing Done again looks for the expense first and finds it, so nothing is sent a second
  // time.
  await press("Done");
  await screen.findByRole("button", { name: "Add another Expense" });
  const rows = ["7,000", "8,000"].map((amount) => expect.stringContaining(amount));
  await waitFor(() => expect(screen.getAllByRole("listitem").map(({ textContent }) => textContent)).toEqual(rows));
  expect(bank.sent(`POST ${address}`)).toHaveLength(2);
});

// The share of 50 is never entered here. It's the stored value, which must win over the 100 of a
// new record.
test("a debt keeps its share, and its outstanding part can't exceed the original amount, ignoring decimals", async () => {
  const opened = await openStep("liabilities-info", { as: "retail", type: "LIABILITY" });
  await press("Edit");
  await enter("Original Value", "100");
  await enter("Outstanding Value", "101");
  await press("Done");
  expect(await screen.findByText("Outstanding value entered cannot be greater than original")).toBeVisible();
  await press("Ok");
  // Without decimals, 100.90 is 100 and doesn't exceed the original 100, whereas 101 did. The
  // decimals are still sent.
  await enter("Outstanding Value", "100.90");
  await press("Done");
  const address = `${below(opened)}/financialProfile/liabilities`;
  await waitFor(() =>
    expect(bank.sent(`PUT ${address}/1`)).toMatchObject([
      { liabilityDetails: { original: { amount: 100 }, outstanding: inr(100.9), ownershipPercentage: 50 } },
    ]),
  );
  await press("Delete");
  expect((await screen.findAllByText("No Liabilities Added"))[0]).toBeVisible();
});
