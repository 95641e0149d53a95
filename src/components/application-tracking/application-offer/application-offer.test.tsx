/*
 * Tests how an applicant decides on the bank's offer and then fills in the additional details of a
 * loan, in pages that talk to the test bank. A test opens an application with `follow`, acts on
 * what the user reads there, and checks both the page and the requests recorded in `bank.calls`.
 * `sent` picks request bodies out of that record, and `link` prepares a linked account before the
 * page is opened. `bank.fail`, `loseAnswer`, `bank.hold` and `tell` change what the bank answers
 * or when, so they must come before the step whose request they concern.
 */
import { accounts } from "@sandbox/data/accounts";
import { inr } from "@sandbox/data/amounts";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { baseService } from "@/base-models/service-base";
import type { ApplicationChange } from "@/records/applications";
import { bank, loseAnswer, signIn, tell } from "@/test/bank";
import { follow } from "@/test/follow";
import { agree, beside, choose, enter, pick, press, rowOf, tick } from "@/test/open";

Object.assign(document.documentElement.dataset, { market: "alpha" });

/** Returns the bodies of the PUT requests to an address below the application, e.g. `repayment`. */
const sent = (end: string) =>
  bank.calls.filter(({ address }) => address.startsWith("PUT ") && address.endsWith(`/${end}`)).map(({ body }) => body);

/** Links an account at another bank, with the same requests as the app. */
async function link(bankCode: string, account: string) {
  signIn("retail");
  const send = <T,>(url: string, record: object): Promise<T> => baseService.add({ url, body: record }) as Promise<T>;
  // The order matters: the `state` from the authorization goes into the next request, with a code
  // such as `agreed-NORD`, and the account is marked as linked last.
  const { state } = await send<{ state: string }>("accesstokens/authorizations", { bankCode });
  await send("accesstokens", { code: `agreed-${bankCode}`, state });
  await baseService.patch({ url: `externalBankAccounts/${account}`, body: { bankCode, linked: true } });
}

test("the primary applicant accepts the offer and chooses repayment, fees and statements, which completes the application", async () => {
  // `fetchModes` leaves out the linked type for a customer without linked accounts, so the link
  // must exist before the step reads its options.
  await link("NORD", "77001004121");
  // Changes the sandbox's own record before the page reads it, so that the accounts offered for
  // the fees have one to leave out.
  accounts.find(({ id }) => id.value === "A4122")!.currencyCode = "USD";
  const dashboard = await follow("New Car Loan", "Approved");
  await press("Additional Preferences Offer Letter Acceptance");
  expect(await screen.findByRole("button", { name: "Offer Letter" })).toBeVisible();
  await tick(/^I, Asha Verma hereby confirm/);
  await press("Accept");
  // One of the two confirmations is still missing, so this press of Accept mustn't reach the bank.
  expect(sent("offers/ACCEPTED")).toHaveLength(0);
  await tick(/my co-applicant/);
  await press("Accept");
  expect(await screen.findByText("You have accepted the offer")).toBeVisible();
  expect(sent("offers/ACCEPTED")).toHaveLength(1);
  dashboard.hideDetails();

  await press("Account Configuration Additional Information");
  await choose("Bank Account", "Linked account");
  // The test picks no linked account, but the details appear only if `repayment.account` matches
  // an account that was read. So this also proves that the form has chosen the account itself.
  await waitFor(() => expect(screen.getByRole("group", { name: "Account Details" })).toHaveTextContent("Asha Verma Nordhaven Bank"));
  await choose("Bank Account", "My account with the bank");
  await choose("Account Number", /4121/);
  expect(screen.getByRole("group", { name: "Account Details" })).toHaveTextContent("Household Pune Main Branch");
  await press("Continue");

  await choose(/^Documentation Fee/, "Add to the loan");
  await userEvent.click(screen.getByRole("combobox", { name: "Pay from this Account" }));
  expect(await screen.findByRole("option", { name: /4121/ })).toBeVisible();
  expect(screen.queryByRole("option", { name: /4122/ })).toBeNull(); // its currency differs from the fees'
  await userEvent.click(screen.getByRole("option", { name: /4121/ }));
  const totals = screen.getAllByText("Total Fees", { selector: "dt" }).map(({ nextElementSibling }) => nextElementSibling!.textContent);
  // The fees are totalled separately: 9,000 to be paid from the account, and 750 for the
  // documentation fee, which was added to the loan.
  expect(totals).toEqual([expect.stringContaining("9,000.00"), expect.stringContaining("750.00")]);
  await press("Continue");

  await pick("Yes", "Do you require a statement?");
  await press("Continue");
  expect(sent("configuration")).toEqual([]); // no channel is chosen yet
  const [byEmail, byPost] = ["Email", "Post"].map((name) => screen.getByRole("checkbox", { name }));
  // The first click ticks Email and the second unticks it. The third, further down, ticks it again
  // next to Post, so that `BOTH` is sent.
  await userEvent.click(byEmail!);
  await userEvent.click(byEmail!);
  expect(byPost).toBeChecked(); // unticking the only channel ticks the other
  await userEvent.click(byEmail!);
  await press("Continue");
  await waitFor(() => expect(sent("configuration")).toEqual([{ statementRequired: true, statementType: "BOTH", frequency: "MONTHLY" }]));
  // The linked account was chosen first, but the request must contain the later choice: the
  // customer's own account, identified by its ID.
  expect(sent("repayment")).toMatchObject([{ settlementAccountMode: "OWN", account: { id: { value: "100100004121" } } }]);
  expect(sent("fees")).toMatchObject([
    {
      fees: [
        { id: "1", amount: inr(9000), collectionType: "COLLECT" },
        { id: "2", amount: inr(750), collectionType: "CAPITALIZE" },
      ],
      account: { id: { value: "100100004121" }, type: "L" },
    },
  ]);

  dashboard.hideDetails();
  expect(await screen.findByText("100%")).toBeVisible();
  await press("Offer");
  expect(await screen.findByText("The offer has been accepted")).toBeVisible();
  await pick("Status History");
  // The history holds the code `ACCEPTED` as its remark, which the table replaces by the sentence
  // expected here.
  expect(await rowOf(/^Details Awaited The offer has been accepted Offer accepted Asha Verma/)).toBeVisible();
});

test("rejecting the offer ends the application, even if the response is lost, but not if the bank refuses the rejection", async () => {
  await follow("New Car Loan", "Approved");
  await press("Offer");
  await screen.findByRole("button", { name: "Reject" });
  // Takes the application's path from a recorded request, e.g. `submissions/1/applications/2` from
  // `GET submissions/1/applications/2/offerDocuments`.
  const place = bank.calls.findLast(({ address }) => address.endsWith("/offerDocuments"))!.address.replace(/^GET (.*)\/\w+$/, "$1");
  // A refusal has a status, so `decide` shows the message for this decision instead of the one
  // about contacting the server.
  bank.fail(`PUT ${place}/offers/REJECTED`);
  await press("Reject");
  await agree("Reject");
  expect(await screen.findByText("Unable to process the application. Please contact the bank.")).toBeVisible();
  // Without an answer, the outcome has to come from `findOutcome`, which looks for the same
  // decision in the application's history and then reports success.
  loseAnswer(`PUT ${place}/offers/REJECTED`); // the bank gets it, only the response is lost
  // Holding the request back keeps the decision pending long enough to see that Accept is disabled
  // meanwhile.
  const release = bank.hold(`PUT ${place}/offers/REJECTED`);
  await press("Reject");
  await agree("Reject");
  await waitFor(() => expect(screen.getByRole("button", { name: "Accept" })).toBeDisabled());
  release();
  expect(await screen.findByText("You have rejected the offer")).toBeVisible();
  await waitFor(async () => expect(await beside("Status")).toContain("Rejected"));

  // Removes the remarks from the history in the bank's answers and leaves other records as they
  // are. `fetchDecision` then finds nothing, so the page must conclude from the status that the
  // offer is decided.
  tell("GET submissions", ({ statusUpdateDetails, ...others }: { statusUpdateDetails?: ApplicationChange[] }) =>
    statusUpdateDetails ? { statusUpdateDetails: statusUpdateDetails.map(({ remarks: _, ...told }) => told) } : others,
  );
  await follow("New Car Loan", "Rejected");
  await press("Offer");
  // Waits until the offer is shown. Otherwise the check for a missing button would also pass on a
  // page that is still loading.
  await screen.findByRole("button", { name: "Offer Letter" });
  expect(
    screen.queryByRole("button", { name: "Accept" }),
    "a rejected offer can't be accepted, even if the history doesn't contain the decision",
  ).toBeNull();
});

test("a co-applicant can only read the offer, and there is none until the bank has the documents", async () => {
  // The third argument opens the application as another user, here the co-applicant.
  await follow("New Car Loan", "Approved", "careful");
  await press("Offer");
  expect(await screen.findByText("Note: Only primary applicant can accept or reject the offer")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Accept" })).toBeNull();

  await follow("Personal Loan", "Documents Missing");
  await press("Offer");
  expect(await screen.findByText("Offer generation pending")).toBeVisible();
  await press("Documents");
  const photo = new File(["x"], "june.png", { type: "image/png" });
  await userEvent.upload(await screen.findByLabelText(/^Salary Slips/), photo);
  await press("Upload Documents");
  expect(await screen.findByRole("button", { name: "Offer Letter" })).toBeVisible(); // in the section that was already open
});

test("a section that the user opens while the application is still being reloaded stays open", async () => {
  await follow("Personal Loan", "Conditioned");
  await press("Account Configuration Additional Information");
  await press(/Loan Statement/);
  // Holds the next request to the address from which the actions were last read, so that the
  // reload after saving can't finish before the user opens another section.
  const release = bank.hold(bank.calls.findLast(({ address }) => address.endsWith("/actions"))!.address);
  await press("Continue");
  await screen.findByRole("button", { name: /Repayments/, expanded: true });
  await press(/Application Fees/);
  release();
  // The expected result is that nothing changes, so there is no new text to wait for, just a fixed
  // time.
  await new Promise((resolve) => setTimeout(resolve, 100)); // time for the response to arrive
  expect(screen.getByRole("button", { name: /Application Fees/, expanded: true })).toBeVisible();
});

test("a new customer repays from an account at another bank", async () => {
  const dashboard = await follow("Personal Loan", "Conditioned");
  await press("Account Configuration Additional Information");
  await press(/Loan Statement/);
  await press("Continue"); // opens the first section, which was skipped
  await enter("Account Name", "Asha Verma");
  // Opens another component and returns, to show that a name that was entered but not saved is
  // still in the form.
  await dashboard.loadComponent("multiple-payments");
  await screen.findByText("Transfer 1");
  dashboard.hideDetails();
  expect(await screen.findByLabelText("Account Name")).toHaveValue("Asha Verma");
  await enter("Account Number", "77001004121");
  await choose("Institution Code Type", "IFSC Code");
  await enter("Bank Code", "HARB0000999");
  await press("Continue");
  expect(await screen.findByText("There is no bank with the code HARB0000999.")).toBeVisible();
  await enter("Bank Code", "HARB0000303");
  await press("Continue");
  await screen.findByText("How should the application fee be treated ?");
  // Looks at the last request alone, so it doesn't matter whether one was sent with the refused
  // bank code. The comparison is exact: an account entered by hand has no ID.
  expect(sent("repayment").at(-1)).toEqual({
    settlementAccountMode: "EXTERNAL",
    account: {
      accountName: "Asha Verma",
      accountNumber: "77001004121",
      institutionCodeType: "IFSC",
      institutionCode: "HARB0000303",
    },
  });
});
