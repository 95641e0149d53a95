/*
 * Plays one applicant's path through a term deposit application against the fake bank, and counts
 * the calls that set the deposit up. The steps build on each other: the first set-up fails and is
 * retried, then the same terms, changed terms and a changed amount on an earlier page follow. The
 * order matters, as each part starts from the page and the calls that the one before left behind.
 */
import { screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { back, choose, enter, open, pick, press } from "@/test/open";

Object.assign(document.documentElement.dataset, { market: "alpha" });

test("the deposit is set up before the review, once for the same terms, and Back skips this stage", async () => {
  const deposits = { productCode: "PGTD1", productDescription: "Fixed Deposits", productClassName: "TERM_DEPOSITS", productType: "" };
  await open("product-base", { params: { sessionStorageData: deposits } });
  await press("Start your Application");
  await enter("Amount", "50000");
  await enter("Years", "2");
  await press("Continue");
  await choose("Salutation", "Ms");
  await enter("Number of Dependents", "0");
  await choose("Marital Status", "Married");
  await choose("Country of Citizenship", "India");
  await press("Continue");
  await pick("From my account with the bank");
  await choose("Interest Payout Frequency", "Monthly");
  await screen.findByText("7.10%");
  // The second part of the address is the submission's id: "POST submissions/12/loanApplications"
  // would give "12".
  const submission = bank.calls.find(({ address }) => address.includes("/loanApplications"))!.address.split("/")[1];
  const address = `POST submissions/${submission}/depositApplications/account`;
  // Has to be in place before the stage is reached, because the deposit is sent without any click
  // there.
  bank.fail(address);
  await press("Continue");
  await screen.findByRole("button", { name: /Fund Your Deposit/, expanded: false });
  await press("Continue");
  await press("Try again");
  expect(await screen.findByRole("button", { name: "Submit Application" })).toBeVisible();
  const deposit = {
    requestedAmount: 50_000,
    currency: "INR",
    requestedTenure: { years: 2, months: 0, days: 0 },
    frequency: "MONTHLY",
    noOfCoApplicants: 0,
    productGroupSerialNumber: "1",
  };
  // Compares the last call only, as the failed attempt may be recorded too.
  expect(bank.sent(address).at(-1)).toEqual(deposit);
  const sent = bank.sent(address).length;

  // Back from the review lands on the funding section, not on the set-up stage. Continuing with
  // the same terms must leave the number of calls as it was.
  await back();
  expect(await screen.findByRole("button", { name: /Fund Your Deposit/, expanded: false })).toBeVisible();
  await press("Continue");
  expect(await screen.findByRole("button", { name: "Submit Application" })).toBeVisible();
  expect(bank.sent(address)).toHaveLength(sent);

  const step = (name: RegExp) => userEvent.click(within(screen.getByRole("navigation", { name: "Steps" })).getByRole("button", { name }));
  await step(/Fund Your Deposit/);
  // 60,000 instead of 50,000 changes the JSON of the terms, so the deposit is sent again.
  await enter("Initial Amount", "60000");
  await choose("Interest Payout Frequency", "Monthly");
  await screen.findByText("7.10%");
  await press("Continue");
  await screen.findByRole("button", { name: /Fund Your Deposit/, expanded: false });
  await step(/Review/);
  expect(await screen.findByRole("button", { name: "Submit Application" })).toBeVisible();
  expect(bank.sent(address).at(-1)).toEqual({ ...deposit, requestedAmount: 60_000 });

  // Opens the requirements and leaves them unchanged; the review must still be reachable from
  // there.
  await press(/edit Term Deposit Requirements/);
  await screen.findByRole("textbox", { name: "Amount" });
  await step(/Review/);
  expect(await screen.findByRole("button", { name: "Submit Application" })).toBeVisible();

  await step(/Term Deposit Requirements/);
  await enter("Amount", "70000");
  await step(/Primary Information/);
  await press("Save for Later");
  await press("Return to Application");
  // The new amount of 70,000 has replaced the 60,000 entered here, and the payout frequency has to
  // be chosen again.
  expect(await screen.findByRole("textbox", { name: "Initial Amount" })).toHaveValue("70,000");
  expect(screen.getByRole("combobox", { name: "Interest Payout Frequency" })).toHaveValue("");
});
