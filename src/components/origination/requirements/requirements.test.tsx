/*
 * Runs the requirements step through its visible controls and compares what the bank was sent with
 * what the application keeps. openStep takes a product or given data and returns the application
 * with a done callback, which the tests await as the sign that saving has finished. The requests
 * to one address are collected in order, so a second save appears as a second entry. Loans,
 * deposits and accounts are covered, as are the question before a change and a failed request.
 */
import { inr } from "@sandbox/data/amounts";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, pick, press } from "@/test/open";
import { openStep } from "@/test/open-step";
import { readApplication } from "../application";

/**
 * A function, so the region is looked up when a check needs it and not before the step has been
 * opened.
 */
const inReview = () => within(screen.getByRole("region", { name: "Review" }));

test("a car loan asks for price and down payment, which the draft keeps", async () => {
  const { application, done } = await openStep("requirements", { product: "PGAUTO2" });
  await enter("Loan Amount", "600000");
  // The amount alone isn't enough: the field stays hidden until there is a term, too.
  expect(screen.queryByRole("combobox", { name: "Repayment Frequency" })).toBeNull();
  await press("Continue");
  expect(screen.getByText("Please specify Loan Tenure")).toBeVisible();
  // With a limit of 5 years, the years alone would pass. The extra month makes it 61 months, so
  // the check has to consider both parts together.
  await choose("Years", /^5$/);
  await choose("Months", /^1$/);
  await press("Continue");
  expect(screen.getByText("Please enter at most 5 years.")).toBeVisible();
  await choose("Years", /^2$/);
  await choose("Months", /^6$/);
  await choose("Loan Purpose", "Vehicle-Used Vehicle");
  await enter("Estimated Value", "800000");
  await pick("Yes", /Down payment/);
  // Equal to the price on purpose, as the rule refuses this boundary as well as larger amounts.
  await enter("Down payment Amount", "800000");
  await choose("Repayment Frequency", "Quarterly");
  await pick("Yes", /co-applicant/);
  await press("Continue");
  expect(await screen.findByText("Down payment amount cannot be greater than or equal to purchase price")).toBeVisible();
  await enter("Down payment Amount", "200000");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());

  const address = `POST submissions/${application.submissionId}/loanApplications`;
  expect(bank.sent(address)).toMatchObject([
    {
      requestedAmount: inr(600_000),
      requestedTenure: { years: 2, months: 6, days: 0 },
      purpose: { code: "MV_USED" },
      purposeType: "Vehicle",
      purchasePrice: inr(800_000),
      downpaymentAmount: inr(200_000),
      frequency: "QUARTERLY",
      noOfCoApplicants: 1,
    },
  ]);
  // recordOf leaves the currency undefined here, because a loan is no account and the step's own
  // settings don't set ownCurrency.
  expect(bank.sent(address)[0]).not.toHaveProperty("currency"); // some banks only know the currency as part of an amount
  expect(inReview().getByText("2 years 6 months")).toBeVisible();
  expect(inReview().getByText("Quarterly")).toBeVisible();

  // The 200000 entered before must no longer count: recordOf sends 0 as soon as paysDown is false.
  await pick("No", /Down payment/);
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledTimes(2));
  // Reads the draft through readApplication instead of checking the object that the step has been
  // working on.
  const draft = await readApplication({ submissionId: JSON.stringify(application.submissionKey) });
  expect(draft?.requirements).toMatchObject({ downpaymentAmount: { amount: 0 }, requestedTenure: { years: 2, months: 6 } });
});

test("before a loan is changed that a co-applicant has agreed to, the user is told that the co-applicant will be asked again", async () => {
  // These requirements have no amount, term or purpose, so the first complete loan already differs
  // from them and brings up the question.
  const given = { requirements: { noOfCoApplicants: 1 } };
  const { application, done } = await openStep("requirements", { as: "retail", given });
  const ravi = { partyId: "000816", newApplicant: false, firstName: "Ravi", lastName: "Menon", joined: true };
  // The partyId makes confirmChange ask before saving. As joined is set, changeCoApplicant doesn't
  // remove him while the form knows of no confirmed customer.
  Object.assign(application.applicants[1]!, ravi);
  const continueWith = async (amount: string) => {
    await enter("Loan Amount", amount);
    await press("Continue");
  };
  await choose("Years", /^2$/);
  await choose("Loan Purpose", "Personal-Travel");
  await enter("Loan Amount", "200000");
  await choose("Repayment Frequency", "Monthly");
  await press("Continue");
  await userEvent.click(within(await screen.findByRole("dialog", { name: "Change the loan?" })).getByRole("button", { name: "Yes" }));
  await waitFor(() => expect(done).toHaveBeenCalledTimes(1));
  await continueWith("800000");
  expect(await screen.findByRole("dialog", { name: "Change the loan?" })).toHaveTextContent("Ravi Menon has agreed to the current loan.");
  await press("No");
  await waitFor(() => expect(done).toHaveBeenCalledTimes(2));
  // Declining doesn't cancel the save. confirmChange copies the stored loan back into the wishes
  // and saveWishes carries on, so the second request repeats 200000 instead of sending 800000.
  expect(bank.sent(`POST submissions/${application.submissionId}/loanApplications`)).toMatchObject([
    { requestedAmount: { amount: 2_00_000 } },
    { requestedAmount: { amount: 2_00_000 } },
  ]);
  expect(application.applicants).toHaveLength(2);
});

test("a deposit only asks for amount, term and holders", async () => {
  const deposit = await openStep("requirements", { product: "PGTD1" });
  await enter("Amount", "50000");
  await press("Continue");
  expect(await screen.findByText("Please specify Deposit Tenure")).toBeVisible();
  await enter("Years", "1");
  // Purpose and frequency belong to the product class of loans, whatever the settings ask.
  expect(screen.queryByRole("combobox", { name: "Loan Purpose" })).toBeNull();
  await press("Continue");
  await waitFor(() => expect(deposit.done).toHaveBeenCalledOnce());
  expect(deposit.application.requirements).toMatchObject({ requestedAmount: { amount: 50_000 }, noOfCoApplicants: 0 });
});

test("a deposit keeps a term in days that was chosen in the funding step", async () => {
  // The days field appears because readWishes adds days to the tenure when they aren't 0. On
  // saving, recordOf passes the 400 through without converting it to months.
  const requestedTenure = { years: 0, months: 0, days: 400 };
  const requirements = { requestedAmount: inr(50_000), requestedTenure, noOfCoApplicants: 0 };
  const { application, done } = await openStep("requirements", { as: "retail", product: "PGTD1", given: { requirements } });
  expect(await screen.findByRole("textbox", { name: "Days" })).toHaveValue("400");
  await enter("Amount", "60000");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  expect(bank.sent(`POST submissions/${application.submissionId}/loanApplications`)).toMatchObject([
    { requestedAmount: { amount: 60_000 }, requestedTenure },
  ]);
});

test("an account can have any of the offer's currencies, and a second holder", async () => {
  // Without an offer, fetchCurrencies would return just the application's own currency and there
  // would be no USD to choose.
  const { application, done } = await openStep("requirements", { product: "PGSAV1", given: { offer: { offerId: "OF102" } } });
  await choose("Which currency should this account have ?", "USD");
  await pick("Joint");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  // The two currencies are set separately: recordOf adds one to the requirements, as an account
  // has no amount to carry it, and saveWishes updates the application's own at the end.
  expect(application).toMatchObject({ currency: "USD", requirements: { currency: "USD", noOfCoApplicants: 1 } });
});

test("after a failure, the requirements can be sent again without a question, as they are stored only once", async () => {
  const { application, done } = await openStep("requirements", { product: "PGSAV1" });
  const address = `POST submissions/${application.submissionId}/loanApplications`;
  // Fails a single request, as the second attempt below succeeds without a reset. The error leaves
  // saveWishes at addRequirements, before the co-applicant or the application's currency is
  // touched.
  bank.fail(address);
  await press("Continue");
  // Waits until the failed attempt is over. Checked earlier, done would be uncalled simply because
  // the request was still running.
  await waitFor(() => expect(screen.getByRole("button", { name: "Continue" })).toBeEnabled());
  expect(done).not.toHaveBeenCalled();
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
});

test("if a draft's purpose has no type, the type is looked up and sent back with it", async () => {
  // No frequency is given either, so the test has to choose one before the loan can be saved.
  const requirements = {
    requestedAmount: inr(2_00_000),
    requestedTenure: { years: 2, months: 0 },
    purpose: { code: "RENOVATION" },
  };
  const { application, done } = await openStep("requirements", { as: "retail", given: { requirements } });
  await choose("Repayment Frequency", "Monthly");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  const sent = bank.sent(`POST submissions/${application.submissionId}/loanApplications`);
  // The type was found by purposeTypeOf while the draft was read. The purpose field isn't touched
  // here, so its change handler can't have supplied it.
  expect(sent).toMatchObject([{ purpose: { code: "RENOVATION" }, purposeType: "Home" }]);
});
