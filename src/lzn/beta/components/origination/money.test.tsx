/*
 * Checks how the beta market's steps treat employment, income, deposits, homes and vehicle loans.
 * A single step is opened with openStep, while openStages joins several, so that a change in an
 * earlier step can be followed into a later one. Results are read from the screen, the application
 * object and the requests that the bank received. The steps of a loan or deposit share the
 * application's requirements, which is why a new price or term in one step affects what another
 * shows and sends.
 */
import { inr } from "@sandbox/data/amounts";
import { screen, waitFor, within } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, pick, press } from "@/test/open";
import { openStages, openStep } from "@/test/open-step";

// Imports run before a module's own statements, so a plain assignment at this place would come too
// late.
vi.hoisted(() => Object.assign(document.documentElement.dataset, { market: "beta" })); // before any text is imported

test("an employment consists of type, status and employer, and an applicant without an employer doesn't need to enter one", async () => {
  const { application, step, done } = await openStep("occupation-info");
  await choose("Employment Type", "Full Time");
  await choose("Employment Status", "Permanent");
  await enter("Company Name or Employer", "Deccan Tools");
  expect(screen.queryByRole("textbox", { name: "Designation" })).toBeNull();
  await choose("Employment Type", "Others");
  await choose("Employment Status", "Student");
  expect(screen.queryByRole("textbox", { name: "Company Name or Employer" })).toBeNull();
  await enter("Start Date", "08/01/2012");
  await press("Done");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  // A student has no employer field, so Not_Applicable is sent in its place. The start date is
  // entered with the month first: 08/01/2012 becomes 2012-08-01.
  expect(bank.sent(`POST submissions/${application.submissionId}/applicants/${step.about.applicantId}/employments`)).toMatchObject([
    { employmentDTOs: [{ type: "OTHERS", status: "STU", employerName: "Not_Applicable", startDate: "2012-08-01" }] },
  ]);
  // Reads the entries again, as the employer name that was sent could come back with them and must
  // not be shown to the applicant.
  await step.entered.read();
  expect(screen.queryByText(/Not_Applicable/)).toBeNull();
});

test("if the employer changes, the previous one's address, position and salary aren't sent", async () => {
  const { application, step, done } = await openStep("occupation-info", { as: "texan" });
  await press("Edit");
  await enter("Company Name or Employer", "Lone Star Tools");
  await press("Done");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  const [sent] = bank.sent(`POST submissions/${application.submissionId}/applicants/${step.about.applicantId}/employments`);
  // Takes out the fields that a change of employer leaves alone. The rest is compared with
  // toEqual, so an address or salary left over from the previous employer would fail the test.
  const [{ id, type, status, startDate, ...job }] = (sent as { employmentDTOs: [Record<string, unknown>] }).employmentDTOs;
  expect(job).toEqual({ employerName: "Lone Star Tools", designation: "", primary: true, profileStatus: "CURRENT" });
  expect(screen.queryByText(/Industrial Estate/)).toBeNull();
});

test("an income is entered once and also counts as the net income", async () => {
  const { application, step, done } = await openStep("income-info", { as: "careful", type: "INCOME" });
  await enter("Gross Income", "70000");
  expect(screen.queryByRole("textbox", { name: "Net Income" })).toBeNull();
  await press("Done");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  const address = `submissions/${application.submissionId}/applicants/${step.about.applicantId}/financialProfile/incomes/1`;
  // The single entry of 70000 is sent as both gross and net amount, although no Net Income field
  // is shown.
  expect(bank.sent(`PUT ${address}`)).toMatchObject([
    { incomeDetailsDTO: { grossAmount: { amount: 70000 }, netAmount: { amount: 70000 } } },
  ]);
});

test("after a change of a deposit's amount or term, the payout has to be chosen again and the interest is recalculated", async () => {
  const { application, journey } = await openStages(["requirements", "account-funding", "review"], { as: "retail", product: "PGTD1" });
  await enter("Amount", "50000");
  await enter("Years", "2");
  await pick(/^I am neither/);
  await press("Continue");
  await pick("From my account with the bank");
  await choose("Interest Payout Frequency", "At Maturity");
  // The rate belongs to this combination of term and payout: 2 years at maturity give 7.29%, while
  // 5 years with quarterly payout give 6.75% below.
  expect(await screen.findByText("7.29%")).toBeVisible();
  await press("Continue");
  await press("Click here to edit requirements");
  await enter("Years", "5");
  await press("Continue");

  // Index 1 is account-funding. Continue has to stop there and not return to the review, because
  // the payout chosen for 2 years no longer holds for 5.
  await waitFor(() => expect(journey.at).toBe(1));
  expect(await screen.findByRole("combobox", { name: "Interest Payout Frequency" })).toHaveValue("");
  expect(screen.queryByText("7.29%")).toBeNull();
  await choose("Interest Payout Frequency", "Quarterly");
  expect(await screen.findByText("6.75%")).toBeVisible();
  await press("Continue");
  expect(await screen.findByRole("button", { name: "Submit Application" })).toBeVisible();
  // Searches only the region of account-funding, to show that the review has the recalculated rate
  // in the right section.
  expect(within(screen.getByRole("region", { name: "account-funding" })).getByText("6.75%")).toBeVisible();
  expect(application.requirements).toMatchObject({ requestedTenure: { years: 5 }, frequency: "QUARTERLY" });
});

test("the names of a home's type and sub-type are sent, too", async () => {
  const { application, done } = await openStep("property-info", { as: "texan", product: "PGHL1", given: { state: "TX" } });
  await choose("Type of Property", "Residential Property");
  await choose("Sub-Type", "House");
  await enter("Purchase Price", "450000");
  await choose("Country", "Singapore");
  await enter("City", "Singapore");
  // A six-digit code with a leading zero has to be accepted for an address abroad, even though the
  // label speaks of five digits.
  await enter("Zip Code (First 5 digits are required)", "018989");
  await enter("Address Line 1", "1 Marina Way");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  // The options' visible names have to be in selectedValues. Other fields of the request are
  // ignored by toMatchObject.
  expect(bank.sent(`POST submissions/${application.submissionId}/loanApplications`)).toMatchObject([
    { selectedValues: { propertyTypeName: "Residential Property", propertySubTypeName: "House" } },
  ]);
});

/**
 * Fills in the vehicle step and presses Continue, without waiting for what follows, so callers
 * have to do that. It enters no value, which leaves the price to the step: for a newly chosen
 * Pioneer, 910,000 replaces the estimate. The year is computed so that the choice doesn't age with
 * the test.
 */
async function chooseCar() {
  await choose("Vehicle Type", "Car");
  await choose("Make", "Bharat Cars");
  await choose("Model", "Pioneer");
  await choose("Year", `${new Date().getFullYear()}`);
  await choose("Registration State", "Texas");
  await press("Continue");
}

test("the price of the chosen vehicle replaces the estimated one", async () => {
  const requirements = {
    requestedAmount: inr(500_000),
    purchasePrice: inr(800_000),
    downpaymentAmount: inr(300_000),
  };
  const { application, done } = await openStep("vehicle-info", { product: "PGAUTO1", given: { requirements } });
  await chooseCar();
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  // The estimate of 800,000 gives way to 910,000 in both places that hold a price, the loan and
  // its vehicle. If they differed, later steps could work with the old one.
  expect(application.requirements).toMatchObject({
    inPrincipalApproval: false,
    settlementRequired: false,
    purchasePrice: { amount: 910_000 },
    vehicleDetails: { purchasePrice: { amount: 910_000 } },
  });
});

test("a changed vehicle price applies to the whole loan, and a loan that exceeds the price is reported immediately", async () => {
  // The loan of 980,000 fits the estimated price of 990,000 but not the car's 910,000, so the
  // message is due as soon as the car has been chosen.
  const requirements = {
    requestedAmount: inr(980_000),
    requestedTenure: { years: 3, months: 0 },
    purchasePrice: inr(990_000),
    downpaymentAmount: inr(200_000),
  };
  const { application } = await openStages(["vehicle-info", "funding-table", "review"], { product: "PGAUTO1", given: { requirements } });
  await chooseCar();
  expect(await screen.findByText("The loan is larger than the purchase price")).toBeVisible();
  await press("Total fees detail");
  await press("ok");
  await press("Edit Price");
  // The down payment is 200,000 too, and an equal price is already refused, which tests the limit
  // itself.
  await enter("Estimated value of vehicle", "200000");
  await press("Save Price");
  expect(await screen.findByText("Down payment amount cannot be greater than or equal to purchase price")).toBeVisible();
  // 1,200,000 is above both the down payment and the loan of 980,000, so the price is accepted and
  // the message about the loan disappears.
  await enter("Estimated value of vehicle", "1200000");
  await press("Save Price");
  const price = inr(1_200_000);
  // Looks at the last loan request, as earlier ones can carry an earlier price, and retries until
  // the new one has arrived.
  await waitFor(() =>
    expect(bank.sent(`POST submissions/${application.submissionId}/loanApplications`).at(-1)).toMatchObject({
      purchasePrice: price,
      vehicleDetails: { purchasePrice: price },
    }),
  );
  expect(screen.queryByText("The loan is larger than the purchase price")).toBeNull();
});

test("if the price is changed in the loan step, the applicant confirms it for the chosen vehicle", async () => {
  const { application } = await openStages(["requirements", "vehicle-info", "review"], { as: "texan", product: "PGAUTO1" });
  await enter("Loan Amount", "18000");
  await choose("Years", "3");
  await enter("Estimated Value", "22000");
  await choose("Repayment Frequency", "Monthly");
  await pick(/^I am neither/);
  await press("Continue");
  await chooseCar();
  await press("Click here to edit requirements");
  // The vehicle has been chosen by now, so this price no longer concerns only the loan: 24,000 has
  // to reach the vehicle's details as well.
  await enter("Estimated Value", "24000");
  await press("Continue");
  // The vehicle step opens again with the earlier choice filled in, so the applicant confirms the
  // new price with Continue alone.
  expect(await screen.findByRole("combobox", { name: "Model" })).toHaveValue("Pioneer");
  await press("Continue");
  const vehicle = await screen.findByRole("region", { name: "vehicle-info" });
  expect(vehicle).toHaveTextContent("24,000.00");
  // Both prices have to be 24,000 in the last request, so neither the first estimate of 22,000 nor
  // the model's own price may remain.
  expect(bank.sent(`POST submissions/${application.submissionId}/loanApplications`).at(-1)).toMatchObject({
    purchasePrice: { amount: 24_000 },
    vehicleDetails: { purchasePrice: { amount: 24_000 } },
  });
});

test("the address of a home is initially in the state where the buyer lives", async () => {
  await openStep("property-info", { as: "texan", product: "PGHL1", given: { state: "TX" } });
  // Retries because the state may be filled in after the step has opened. The code TX appears
  // under its name, Texas.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "State" })).toHaveValue("Texas"));
  expect(screen.getByRole("combobox", { name: "Country" })).toHaveValue("United States");
});
