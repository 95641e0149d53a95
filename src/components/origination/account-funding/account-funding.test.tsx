/*
 * Drives the account funding step through the labels a user sees, then compares the requests that
 * reached the test bank with what was entered. The first test pays by card as a visitor, the
 * second carries a changed deposit amount through three stages, and the third saves the same step
 * twice and then submits the application. The order of the presses matters, because each time the
 * funding step is saved, one more request joins the list that is checked at the end.
 */
import { inr } from "@sandbox/data/amounts";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { baseService, skipReadCache } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { Account } from "@/records/accounts";
import { bank } from "@/test/bank";
import { choose, enter, pick, press, type } from "@/test/open";
import { openStages, openStep } from "@/test/open-step";

/**
 * Looks requests up by their full address, so only those for this application and this applicant
 * count.
 */
const sent = ({ application, step }: Awaited<ReturnType<typeof openStep>>) =>
  bank.sent(`POST submissions/${application.submissionId}/applicants/${step.about.applicantId}/accountFunding`);

test("a visitor confirms before the card is charged, and only the last digits of its number are kept", async () => {
  const opened = await openStep("account-funding", { product: "PGSAV1" });
  await pick("By credit card");
  // Without a `userId`, `sourcesFor` leaves out both account sources, so a visitor sees no linked
  // account to choose.
  expect(screen.queryByRole("radio", { name: /linked account/ })).toBeNull();
  await choose("Card Type", "Visa");
  await enter("Name on the Card", "Vikas Rao");
  // These are 15 digits, one short of the 16 that groups of 4-4-4-4 add up to, so the field's rule
  // rejects them.
  await enter("Card Number", "411111111111111");
  await choose("Expiry Month", "12");
  // A card that runs until next year can't have expired, whatever the month in which the test
  // runs.
  await choose("Expiry Year", `${new Date().getFullYear() + 1}`);
  await type("Security Code", "123");
  await enter("Initial Amount", "5000");
  await press("Continue");
  expect(await screen.findByText("Please enter a valid card number")).toBeVisible();
  const number = screen.getByRole("textbox", { name: "Card Number" });
  await userEvent.type(number, "4111111111111111");
  await userEvent.tab();
  expect(number).toHaveValue("xxxx-xxxx-xxxx-xxxx");
  await press("Continue");
  const question = within(await screen.findByRole("dialog", { name: "Pay by Card" }));
  expect(question.getByText(/5,000\.00/)).toBeVisible();
  await userEvent.click(question.getByRole("button", { name: "No" }));
  // Answering No makes `saveFunding` throw before it posts. The entries stay in place, so the
  // second Continue needs no typing.
  expect(sent(opened)).toEqual([]);
  await press("Continue");
  await press("Yes");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());

  // An array given to `toMatchObject` must also match in length, so this proves a single request,
  // with the number as bare digits.
  expect(sent(opened)).toMatchObject([
    { savingsAccountConfiguration: { settlementMode: { cardDetails: { aanNumber: "4111111111111111" } } } },
  ]);
  // Neither the start of the card number nor the security code may remain in the step's state
  // after saving.
  expect(JSON.stringify(opened.step.entered.value)).not.toMatch(/411111|123/);
  const review = within(screen.getByRole("region", { name: "Review" }));
  expect(review.getByText("xxxxxxxxxxxx1111")).toBeVisible();
});

test("changing the deposit amount in an earlier step also changes the amount to pay in", async () => {
  const { application } = await openStages(["requirements", "account-funding", "review"], { as: "retail", product: "PGTD1" });
  await enter("Amount", "2000");
  await enter("Years", "1");
  await press("Continue");
  await pick("From my account with the bank");
  expect(screen.queryByRole("radio", { name: "Later" })).toBeNull(); // a deposit can't be opened without money
  await userEvent.click(await screen.findByRole("combobox", { name: "Account" }));
  await userEvent.click((await screen.findAllByRole("option"))[0]!);
  await press("Back");
  await enter("Amount", "2500");
  await press("Continue"); // the account chosen before is kept, though it hasn't been sent yet
  // The amount follows the requirements, now 2500, and not the 2000 with which this step was first
  // shown.
  expect(await screen.findByRole("textbox", { name: "Initial Amount" })).toHaveValue("2,500");
  await press("Continue");
  await press("Click here to edit requirements");
  await enter("Amount", "3000");
  await press("Continue");
  expect(await screen.findByRole("textbox", { name: "Initial Amount" })).toHaveValue("3,000");
  await press("Continue");
  await screen.findByRole("button", { name: "Submit Application" });
  const address = `POST submissions/${application.submissionId}/applicants/${application.applicants[0]!.applicantId}/accountFunding`;
  const paid = (amount: number) => ({ savingsAccountConfiguration: { settlementMode: { txnAmount: { amount } } } });
  // The 2000 is absent because Back was pressed before the funding step was saved with it.
  expect(bank.sent(address)).toMatchObject([paid(2500), paid(3000)]);
});

test("a customer can pay in money later, or from their own account once the new one is opened", async () => {
  const opened = await openStep("account-funding", { as: "retail", product: "PGSAV1" });
  await pick("From my account with the bank");
  await enter("Initial Amount", "100");
  await pick("Later");
  expect(screen.queryByRole("textbox", { name: "Initial Amount" })).toBeNull();
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());

  await pick("From my account with the bank");
  // Choosing Later set the amount to null, and there is no requested amount to fall back on, so
  // the 100 from before doesn't return.
  expect(await screen.findByRole("textbox", { name: "Initial Amount" })).toHaveValue("");
  await userEvent.click(screen.getByRole("combobox", { name: "Account" }));
  await userEvent.click((await screen.findAllByRole("option"))[0]!);
  await enter("Initial Amount", "2500");
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledTimes(2));
  const { id } = (opened.step.entered.value as { account: Account }).account;
  // `toEqual` also rejects extra fields: paying later sends no amount or account, and paying from
  // an account sends no card details.
  expect(sent(opened)).toEqual([
    { fundingType: "LATER" },
    {
      fundingType: "DDAO",
      selectedLinkedAccount: { id },
      savingsAccountConfiguration: { settlementMode: { txnAmount: inr(2500) } },
    },
  ]);

  const balances = async () => {
    // Without this, the second reading could repeat the balances from before the submission.
    skipReadCache();
    const { accounts }: { accounts: Account[] } = await baseService.fetch({ url: "accounts/demandDeposit", version: "cz/v1" });
    return new Map(accounts.map(({ id, availableBalance }) => [id.value, availableBalance!.amount]));
  };
  // Read after the step is saved but before the application is submitted, so the difference of
  // 2500 is due to the submission.
  const before = await balances();
  const { submissionOutputDTO }: { submissionOutputDTO: { applications: { accountId: Identifier }[] } } = await baseService.update(
    { url: "submissions/{submissionId}" },
    opened.application,
  );
  const after = await balances();
  expect(after.get(submissionOutputDTO.applications[0]!.accountId.value)).toBe(2500);
  expect(after.get(id.value)).toBe(before.get(id.value)! - 2500);
});
