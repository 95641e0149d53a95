/*
 * Tests the loan applications of the gamma market from the applicant's side: they fill in forms by
 * their labels, then check what is shown and what was sent to the simulated `bank`. Some tests
 * open a single step or a few stages, others the review or the whole product page. `bank.sent`
 * gives the bodies sent to one address, `bank.calls` all calls in order, and `bank.fail` prepares
 * a refusal. The market is set once for all tests, before the first of them runs.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { dayFromToday } from "@/base-models/dates";
import { bank } from "@/test/bank";
import { choose, enter, open, pick, press, tick, type } from "@/test/open";
import { openReview, openStages, openStep } from "@/test/open-step";

// Imports are evaluated before this line, so the market is set for the screens that the tests
// open, but not yet while the imported modules load.
Object.assign(document.documentElement.dataset, { market: "gamma" });
vi.stubEnv("MARKET", "gamma");

// The expected figures belong together: 12 payments of 888.49 make 10,661.88, which is the
// 10,000.00 financed plus a charge of 661.88.
test("the cost of a loan is shown before the application is submitted, and again after a change of the requirements", async () => {
  const { application } = await openStages(["requirements", "disclosures", "review"], {
    product: "PGPL1",
    given: { state: "TX", settings: { consents: [] } },
  });
  await enter("Loan Amount", "10000");
  await choose("Years", /^1$/);
  await choose("Loan Purpose", "Personal-Travel");
  await userEvent.click(screen.getAllByRole("radio", { name: "No" })[0]!);
  await pick(/^I am neither/);
  await press("Continue");
  for (const figure of ["12.00%", "$ 661.88", "$ 10,000.00", "$ 10,661.88"]) expect(await screen.findByText(figure)).toBeVisible();
  // The unescaped dot accepts whichever single character the formatter puts between the dollar
  // sign and the number.
  expect(screen.getByText(/^12 monthly payments in the amount of \$.888\.49, the first due on /)).toBeVisible();
  expect(bank.sent(`POST submissions/${application.submissionId}/loanApplications`)).toMatchObject([{ state: "TX", frequency: "Monthly" }]);

  await press("Continue");
  await press("Click here to edit requirements");
  await enter("Loan Amount", "20000");
  await press("Continue");
  // Twice the loan at the same rate and term costs twice as much: 2 × 10,661.88 = 21,323.76. The
  // old total here would mean that the step had kept its earlier cost.
  expect(await screen.findByText("$ 21,323.76")).toBeVisible();
  // The requirements had an edit button above, but the disclosures, which only inform, don't offer
  // one.
  expect(screen.queryByRole("button", { name: "Click here to edit disclosures" })).toBeNull();
});

test("the applicant confirms the car that the dealer has described, and does so again after a change of its price", async () => {
  const { application } = await openStages(["requirements", "vehicle-info", "review"], {
    product: "PGVEH1",
    given: { dealerId: "DL01", state: "TX", settings: { consents: [] } },
  });
  await choose("Loan Purpose", "New Vehicle");
  await pick(/^I am neither/);
  await press("Continue");
  // The test hasn't entered a model. It comes from the dealer's description and arrives after the
  // step has opened, hence the wait.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Model" })).toHaveValue("Comet"));
  expect(screen.getByRole("textbox", { name: "Estimated Value" })).toHaveValue("7,490");
  // This is entered before going back, to show that a new price doesn't discard what the applicant
  // has already typed.
  await enter("Vehicle Identification Number", "MA1TA2BC3D4E56781");
  await press("Back");
  await enter("Estimated Value", "7500");
  await press("Continue");
  expect(await screen.findByRole("textbox", { name: "Vehicle Identification Number" })).toHaveValue("MA1TA2BC3D4E56781");
  // The value follows the requirements, from 7,490 to 7,500, while the identification number above
  // is kept.
  expect(screen.getByRole("textbox", { name: "Estimated Value" })).toHaveValue("7,500");
  await press("Continue");
  await press("Click here to edit requirements");
  // The description of the car becomes part of the requirements, together with the state in which
  // the applicant applies.
  expect(application.requirements!.vehicleDetails).toMatchObject({
    vehicleSubType: "CAR",
    vehicleMakeType: "ASTRA",
    vehicleModel: "Comet",
    registrationState: "TX",
  });
  await enter("Estimated Value", "8000");
  await press("Continue");
  // The step was complete, but the new price of 8,000 brings it back for another confirmation.
  expect(await screen.findByRole("combobox", { name: "Model" })).toBeVisible();
  expect(screen.getByRole("textbox", { name: "Estimated Value" })).toHaveValue("8,000");
  await pick("Used");
  // Changing from a new to a used car must not clear the price that the requirements have set.
  expect(screen.getByRole("textbox", { name: "Estimated Value" })).toHaveValue("8,000");
  await enter("Vehicle Identification Number", "MA1TA2BC3D4E56780");
  await choose("Vehicle Type", "Car");
  await choose("Make", "Bharat Cars");
  await choose("Model", "Ranger"); // the bank doesn't know the price of this model
  // Last year is worked out from the clock, so that the choice doesn't go out of date.
  await choose("Year", `${new Date().getFullYear() - 1}`);
  await enter("Mileage", "9000");
  await press("Continue");
  expect(await screen.findAllByText(/8,000\.00/)).toHaveLength(2);
  // As the bank can't supply a price for this model, the applicant's 8,000 has to remain, as a
  // number and not as the formatted text.
  expect(application.requirements!.vehicleDetails!.purchasePrice!.amount).toBe(8000);
});

test("a payday loan has no term: it's sent as zero, and isn't shown", async () => {
  const { application } = await openStages(["payday-requirements", "review"], { as: "texan", product: "PGPAY1" });
  await enter("Loan Amount", "400");
  await pick(/^I am neither/);
  await press("Continue");
  expect(await screen.findByRole("region", { name: "payday-requirements" })).toHaveTextContent(/400\.00/);
  // The term has to be sent with all its parts as zero; leaving it out would fail this match.
  expect(bank.sent(`POST submissions/${application.submissionId}/loanApplications`)).toMatchObject([
    { requestedAmount: { amount: 400 }, requestedTenure: { days: 0, months: 0, years: 0 } },
  ]);
  // The zero term must not show up anywhere on the page, for instance as "0 year(s)".
  expect(document.body).not.toHaveTextContent(/year\(s\)|tenure/i);
});

test("a payday loan can be settled by an account at any bank, whose number is entered twice", async () => {
  const { application, done } = await openStep("payday-account-details", { product: "PGPAY1" });
  // This number has eight digits, one fewer than the valid one below.
  await enter("Routing Number", "11100002");
  await enter("Account Number", "000123456789");
  // Only the last digit differs from the number above, so the comparison has to cover the whole
  // number.
  await enter("Re-enter Account Number", "000123456788");
  await enter("Bank Name", "Lone Star Bank");
  await choose("Account Type", "Checking");
  await press("Continue");
  // Both mistakes are reported after one press, so the applicant can correct them together.
  expect(screen.getByText("Please enter a valid routing number")).toBeVisible();
  expect(screen.getByText("Account numbers do not match. Please try again.")).toBeVisible();
  await enter("Routing Number", "111000025");
  await enter("Re-enter Account Number", "000123456789");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  // After a first success the bank already has the details, so saving again has to update them
  // with PUT instead of adding a second set.
  await enter("Bank Name", "Lone Star Bank of Texas");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledTimes(2));
  const account = { routingNumber: "111000025", accountNumber: "000123456789", accountType: "CHECKING" };
  const address = `submissions/${application.submissionId}/settlementDetails`;
  // `toEqual` allows no further fields, which shows that the repeated account number stays in the
  // form. The refused attempt with the wrong numbers isn't in the list either.
  expect(bank.sent(`POST ${address}`)).toEqual([{ ...account, bankName: "Lone Star Bank" }]);
  expect(bank.sent(`PUT ${address}`)).toEqual([{ ...account, bankName: "Lone Star Bank of Texas" }]);
});

test("a borrower accepts the bank's disclosures and both statements, on behalf of all applicants", async () => {
  const consents = ["LOANACCOUNTAGREEMENT", "ESIGNDISCLOSURE", "PRIVACYPOLICY"];
  const statements = [{ disclosureCode: "WIRELESS", description: "The bank may call me." }];
  const given = { state: "TX", settings: { consents, statements, oneConsents: true } };
  const { address } = await openReview({ as: "texan", product: "PGPL1", applicants: ["Grace", "Vikas"], given });
  await screen.findByRole("checkbox", { name: "The bank may call me." });
  const boxes = screen.getAllByRole("checkbox");
  // There are two applicants but only four boxes in all: one person answers for everybody.
  expect(boxes).toHaveLength(4);
  for (const box of boxes.slice(0, 3)) await userEvent.click(box);
  // Three of the four boxes aren't enough; the button stays disabled until the last one is ticked.
  expect(screen.getByRole("button", { name: "Submit Application" })).toBeDisabled();
  await userEvent.click(boxes[3]!);
  await press("Submit Application");
  await waitFor(() => expect(bank.sent(`PUT ${address}`)).toHaveLength(1));
});

test("a visitor is registered as a user and has completed the first login before the application is submitted", async () => {
  const { address } = await openReview({ product: "PGPL1", given: { state: "TX", settings: { consents: [] } } });
  await screen.findByRole("checkbox", { name: /Privacy Policy/ });
  await press("Submit Application");
  // `entries()` counts from 0, whereas the labels of the questions count from 1.
  for (const [at, question] of [/first pet/, /were you born/].entries()) {
    await choose(`Security Question ${at + 1}`, question);
    await enter(`Answer ${at + 1}`, "Rex");
  }
  await enter("Confirm Email", "vikas@example.com");
  for (const label of ["Enter Password", "Confirm Password"]) await type(label, "Monsoon#27");
  await press("Terms and Conditions");
  await userEvent.keyboard("{Escape}");
  await tick(/I have read/);
  // A refusal has to be prepared before the press that leads to the call. This one interrupts the
  // first login, when the user has already been registered.
  bank.fail("POST me/loginFlow", 400, "Come back in a minute.");
  await press("Register");
  await type(/Verification Code/, bank.codes[0]!.code);
  await press("Submit");
  await screen.findByText("Come back in a minute.");
  bank.fail(`PUT ${address}`, 400, "The bank is closed.");
  // The second press continues where the first one stopped: no new verification code is entered,
  // and the next obstacle is the submission itself.
  await press("Register");
  await screen.findByText("The bank is closed.");
  await press("Submit Application");
  expect(await screen.findByText("Thank you for submitting your application, Vikas.")).toBeVisible();
  expect(screen.getByText("Application submitted. We need to review your information in order to take a decision.")).toBeVisible();
  // Keeps the calls for registration, security questions, login and the application itself. The
  // `$` after the digits leaves out addresses below the application, such as its consents or
  // applicants.
  const sent = bank.calls.map((call) => call.address).filter((one) => /^(POST|PUT) (registration|me.(sec|log)|submissions.\d+$)/.test(one));
  const loginFlow = "POST me/loginFlow";
  // The order matters here. Registration and security questions appear once although two calls
  // were refused, so a retry doesn't repeat what has succeeded. The login calls and the
  // submissions include the refused ones.
  expect(sent).toEqual([
    "POST registration/prospect",
    "POST me/securityQuestion",
    loginFlow,
    loginFlow,
    loginFlow,
    `PUT ${address}`,
    `PUT ${address}`,
  ]);
  // The last step of the login is the acceptance of the terms, which has to come before the
  // application is sent.
  expect(bank.sent(loginFlow).at(-1)).toEqual({ loginConfigId: "ACCEPT_TERMS_CONDS" });
});

test("when a customer starts to apply for a payday loan, the bank checks this once, without an amount", async () => {
  const product = { productCode: "PGPAY1", productDescription: "Payday Loan", productClassName: "LOANS", productType: "PAYDAY" } as const;
  await open("product-base", { as: "texan", params: { sessionStorageData: { ...product, selectedState: "TX" } } });
  expect(await screen.findByText("Have an active savings or checking account")).toBeVisible();
  await press("Cancel");
  await press("Return to Application");
  await press("Start Application");
  await enter("Loan Amount", "400");
  expect(screen.queryByRole("combobox", { name: "Loan Purpose" })).toBeNull();
  await pick(/^I am neither/);
  await press("Continue");
  // This is a function because the list of calls grows during the test, and each check needs its
  // present state.
  const looks = () => bank.calls.filter(({ address }) => address.endsWith("loanApplications/validation"));
  await choose("Salutation", "^Ms$");
  await choose("Citizenship", "^United States$");
  // Filling in the form alone doesn't cause the check.
  expect(looks()).toHaveLength(0);
  await press("Continue");
  const section = (name: RegExp) => screen.findByRole("button", { name, expanded: false });
  // After a section with details that the bank already had, no other one opens.
  await userEvent.click(await section(/Employment Information/));
  await enter("Work phone number", "5125550100");
  await press("Continue");
  await userEvent.click(await section(/Income/));
  expect(await screen.findByLabelText("Next payday")).toBeVisible();
  // Several sections have been completed by now, but the check must not be repeated for each of
  // them.
  expect(looks()).toHaveLength(1);
  // Removes the method and the last part of the address, which leaves the address that the check
  // and the application itself share.
  const place = looks()[0]!.address.replace("POST ", "").replace("/validation", "");
  // The check has the amount 0 although the applicant has entered 400; the real amount is sent
  // only with the application below.
  expect(bank.sent(`POST ${place}/validation`)).toMatchObject([{ requestedAmount: { amount: 0 }, noOfCoApplicants: "0", state: "TX" }]);
  expect(bank.sent(`POST ${place}`)).toMatchObject([{ requestedAmount: { amount: 400 } }]);

  // A draft is resumed at its form, even if that is complete.
  await enter("Next payday", dayFromToday(10));
  // The paydays are two weeks apart and counted from today, so they are in the future whenever the
  // test runs.
  await enter("Second payday", dayFromToday(24));
  await pick("Day before the holiday");
  await press("Continue");
  await enter("Routing Number", "111000025");
  await enter("Account Number", "000123456789");
  await enter("Re-enter Account Number", "000123456789");
  await enter("Bank Name", "Lone Star Bank");
  await choose("Account Type", "Checking");
  await press("Continue");
  await section(/Account Information/);
  await press("Continue");
  expect(await screen.findByRole("table", { name: "Federal Info Disclosure." })).toHaveTextContent("Total Due in USD");
  // Removes the page, so that the draft is opened afresh with nothing but its ID and the product.
  cleanup();
  // The ID is the part of the address that follows `submissions/`. It is stored as JSON with a
  // value and a text to display.
  const [, value] = /submissions.([^/]+)/.exec(place)!;
  const submissionId = JSON.stringify({ value, displayValue: value });
  await open("product-base", { as: "texan", params: { sessionStorageData: { ...product, submissionId } } });
  expect(await screen.findAllByRole("button", { name: /Account Information/ })).not.toHaveLength(0);
  expect(await screen.findByRole("button", { name: "Continue" })).toBeVisible();
  // `queryByRole` doesn't wait, so this check has to follow the two above; on a page that is still
  // loading it would prove nothing.
  expect(screen.queryByRole("table", { name: "Federal Info Disclosure." })).toBeNull();
});
