/*
 * Tests the funding step where a deposit's amount, period and payout frequency can still change
 * while its money is arranged. The requirements given at the start fill the terms, the bank is
 * asked about them once a frequency is chosen, and what is settled goes back into the application.
 * Three tests open the step alone, and the last one runs it between two others to see that the
 * earlier step shows the new terms.
 */
import { inr } from "@sandbox/data/amounts";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, pick, press } from "@/test/open";
import { openStages, openStep } from "@/test/open-step";

Object.assign(document.documentElement.dataset, { market: "alpha" });

test("a deposit's terms are settled together with its funding, and the bank returns the interest rate", async () => {
  const requirements = {
    requestedAmount: inr(50_000),
    requestedTenure: { years: 2, months: 0 },
    noOfCoApplicants: 0,
  };
  const { application, done } = await openStep("account-funding", { as: "retail", product: "PGTD1", given: { requirements } });
  expect(screen.queryByRole("radio", { name: "Later" })).toBeNull();
  await pick("From my account with the bank");
  await userEvent.click(await screen.findByRole("combobox", { name: "Account" }));
  await userEvent.click((await screen.findAllByRole("option"))[0]!);
  await choose("Interest Payout Frequency", "At Maturity");
  expect(await screen.findByText("7.29%")).toBeVisible();

  await enter("Years", "5");
  // The rate was for 2 years, so it disappears with the change to 5. A new one is shown after the
  // frequency is chosen again.
  expect(screen.queryByText("7.29%")).toBeNull();
  await choose("Interest Payout Frequency", "Quarterly");
  expect(await screen.findByText("6.75%")).toBeVisible();
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  const terms = {
    requestedAmount: inr(50_000),
    requestedTenure: { years: 5, months: 0, days: 0 },
    frequency: "QUARTERLY",
  };
  // Arrays have to be equally long to match, so this also shows that the terms were sent just
  // once.
  expect(bank.sent(`POST submissions/${application.submissionId}/loanApplications`)).toMatchObject([terms]);
  // The application began with 2 years. The step has to write the 5 years back, or later steps
  // would go on with the old period.
  expect(application.requirements).toMatchObject(terms);
  expect(within(screen.getByRole("region", { name: "Review" })).getByText("Quarterly")).toBeVisible();
});

test("if the bank wouldn't accept a deposit, the payout field says why, and the bank isn't asked again", async () => {
  const requirements = { requestedAmount: inr(50), requestedTenure: { years: 2, months: 0 } };
  const { application, done } = await openStep("account-funding", { as: "retail", product: "PGTD1", given: { requirements } });
  await pick("From my account with the bank");
  await userEvent.click(await screen.findByRole("combobox", { name: "Account" }));
  await userEvent.click((await screen.findAllByRole("option"))[0]!);
  await choose("Interest Payout Frequency", "Quarterly");
  await userEvent.tab();
  const frequency = screen.getByRole("combobox", { name: "Interest Payout Frequency" });
  // The bank's refusal becomes the description of the field. Waiting for it ensures that the
  // answer has arrived before Continue is pressed.
  await waitFor(() => expect(frequency).toHaveAccessibleDescription(/^The amount must be between/));
  await press("Continue");
  expect(done).not.toHaveBeenCalled();
  // The one call was made for the chosen frequency. Continue relies on its answer.
  expect(bank.sent(`POST submissions/${application.submissionId}/depositApplications`)).toHaveLength(1);

  await enter("Initial Amount", "50000");
  bank.fail(`POST submissions/${application.submissionId}/depositApplications`);
  await choose("Interest Payout Frequency", "Quarterly");
  await userEvent.tab();
  await press("Continue"); // the last check failed, but the next one may succeed
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
});

test("a deposit has to match the amounts and terms of its offer, even if they are only settled with the funding", async () => {
  const requirements = { requestedAmount: inr(50_000), requestedTenure: { years: 1, months: 0 } };
  const given = { requirements, productClassName: "TERM_DEPOSITS", offer: { offerId: "OF301" } } as const;
  const { done } = await openStep("account-funding", { as: "retail", product: "PGTD1", given });
  await pick("From my account with the bank");
  // One less than the 10000 that is accepted further down.
  await enter("Initial Amount", "9999");
  // The period starts as 1 year, from the requirements. Without this 0, the 5 months would make it
  // 17 months, which is within the offer's range, and no message would appear.
  await enter("Years", "0");
  await enter("Months", "5");
  await press("Continue");
  expect(screen.getByText(/^Please enter at least/)).toBeVisible();
  expect(screen.getByText("Please enter a value from 6 months to 10 years.")).toBeVisible();
  expect(done).not.toHaveBeenCalled();

  await enter("Initial Amount", "10000");
  await enter("Months", "0");
  await enter("Days", "400");
  await choose("Interest Payout Frequency", "At Maturity");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
});

test("after going back to terms that were settled with the funding, the list of steps shows the right place", async () => {
  await openStages(["requirements", "account-funding", "contact-info"], { as: "retail", product: "PGTD1" });
  await enter("Amount", "50000");
  await enter("Years", "2");
  await pick("No");
  await press("Continue");
  await pick("From my account with the bank");
  await choose("Account", /4121/);
  // Replaces the 2 years from the first step, so that the period consists of the 400 days alone.
  await enter("Years", "0");
  await enter("Days", "400");
  await choose("Interest Payout Frequency", "At Maturity");
  await press("Continue");
  await screen.findByText("Step 3 of 3");
  await press(/requirements/);
  // Nothing was entered under Days in this step before: the value comes from the funding step.
  expect(await screen.findByRole("textbox", { name: "Days" })).toHaveValue("400");
  expect(screen.getByText("Step 1 of 3")).toBeVisible();
});
