/*
 * Tests the steps about an applicant's contacts, work, income and identity, and some about the
 * loan, as a user would go through them, against a simulated bank. A test opens a step, fills in
 * the fields, continues, waits for done and then compares what was sent to the bank. tell and fail
 * change the answer for one address, so they have to come before the action that calls it.
 * Requests add up within a test, so a second save is found after the first.
 */
import { act, cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { saveEmployments } from "@/components/origination/employments";
import { bank, tell } from "@/test/bank";
import { choose, enter, pick, press } from "@/test/open";
import { openStages, openStep } from "@/test/open-step";

// Vitest moves this call above the imports, which would otherwise run first.
vi.hoisted(() => Object.assign(document.documentElement.dataset, { market: "gamma" })); // before any text is imported
vi.stubEnv("MARKET", "gamma");

/**
 * The dates are built from the current year, so that past and future paydays and ages stay so
 * whenever the tests run.
 */
const now = new Date();
const year = now.getFullYear();
/**
 * Gives the start of the addresses for the opened applicant's records, as the ids are only known
 * once the step is open.
 */
const placeOf = ({ step: { about } }: Awaited<ReturnType<typeof openStep>>) =>
  `submissions/${about.submissionId}/applicants/${about.applicantId}`;
/**
 * Uses the first group with this label, which is the current one, as a previous employment or
 * address can add a group of the same name.
 */
const since = async (label: string, chosen: string, month: string) => {
  const group = within((await screen.findAllByRole("group", { name: label }))[0]!);
  await userEvent.click(group.getByRole("combobox", { name: "Years" }));
  await userEvent.click(await screen.findByRole("option", { name: chosen }));
  await userEvent.click(group.getByRole("combobox", { name: "Months" }));
  await userEvent.click(await screen.findByRole("option", { name: month }));
  await userEvent.tab();
};
/**
 * The second State field belongs to the mailing address. While only one is shown this is
 * undefined, so checks on it have to wait.
 */
const mailingState = () => screen.getAllByRole("combobox", { name: "State" })[1];

test("an employment that has started recently requires the previous one, until its start is changed", async () => {
  const opened = await openStep("occupation-info", { product: "PGPL1" });
  await choose("Employment Type", "^Employed");
  await choose("Employment Status", "Full Time");
  await enter("Company Name or Employer", "Deccan Tools");
  await press("Continue");
  expect(screen.getByText("Please provide start date")).toBeVisible();
  // From here on the bank refuses a start that is too recent. January of this year therefore
  // brings up the previous employment, and March 2015 makes it disappear again.
  bank.refuseInside();
  await since("Start Date", `${year}`, "January");
  expect(await screen.findByRole("heading", { name: "Previous Employment" })).toBeVisible();
  await press("Continue");
  expect(screen.getByText("Please provide end date")).toBeVisible();
  await since("Start Date", "2015", "March");
  await waitFor(() => expect(screen.queryByRole("heading", { name: "Previous Employment" })).toBeNull());
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());
  expect(bank.sent(`POST ${placeOf(opened)}/employments`)).toMatchObject([
    { employmentDTOs: [{ type: "EM", status: "FUL", startDate: "2015-03-01", profileStatus: "CURRENT" }] },
  ]);

  // The stored start now has a time of day. The form has already read the earlier answer, so the
  // step has to read again to get this one.
  tell<{ employmentProfiles?: object[] }>(`GET ${placeOf(opened)}/employments`, ({ employmentProfiles }) => ({
    employmentProfiles: employmentProfiles?.map((one) => ({ ...one, startDate: "2014-07-01T00:00:00" })),
  }));
  await act(() => opened.step.entered.read());
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledTimes(2));
  const asked = bank.calls.map((call) => call.address).filter((address) => address.includes("validateStartDate"));
  // The date is sent as digits without its time: 2014-07-01T00:00:00 becomes 20140701.
  expect(asked.at(-1)).toMatch(/startDate=20140701$/);

  // The failure applies to this exact query, so the month picked next has to be March 2013, which
  // is asked as its first day.
  bank.fail(`GET ${placeOf(opened)}/employments/validateStartDate?startDate=20130301`);
  await since("Start Date", "2013", "March");
  await press("Continue"); // though the bank can't check the date
  await waitFor(() => expect(opened.done).toHaveBeenCalledTimes(3));
});

test("rent is stored as an expense, which is removed if the applicant pays a mortgage instead", async () => {
  const opened = await openStep("contact-info", { product: "PGPL1", given: { state: "TX" } });
  const place = placeOf(opened);
  await saveEmployments(opened.step.about, [{ type: "EM", startDate: "2015-01-01", primary: true }]);
  await waitFor(() => expect(screen.getByRole("combobox", { name: "State" })).toHaveValue("Texas"));
  await pick("No", /mailing address the same/);
  await waitFor(() => expect(mailingState()).toHaveValue(""));
  await pick("Yes", /mailing address the same/);
  await enter("City", "Austin");
  await enter("Zip Code (First 5 digits are required)", "73301");
  await enter("Address Line 1", "12 Oak Street");
  await since("Staying Since", "2015", "March");
  await choose("Accommodation Type", "Rented");
  expect(screen.queryByRole("textbox", { name: "Landlord's Full Name" })).toBeNull();
  await enter("Monthly Rent", "900");
  await choose("Phone Type", "Mobile");
  await enter("Phone Number", "5125550100");
  await enter("Email", "vikas@example.com");
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());
  expect(bank.sent(`POST ${place}/financialProfile/expenses`)).toMatchObject([{ expense: { type: "RNT", amount: { amount: 900 } } }]);
  // A second address, of type PST, is sent although the mailing address is the same. The picked
  // month is sent as its first day, so March 2015 becomes 2015-03-01.
  expect(bank.sent(`POST ${place}/addresses`)).toMatchObject([
    { applicantAddressDTOs: [{ stayingSince: "2015-03-01", postalAddress: { country: "US", state: "TX" } }, { type: "PST" }] },
  ]);

  // The change moves the payment to another kind of record: the mortgage of 1200 is added as a
  // liability, and the rent of 900 from the first save has to be deleted, or the applicant would
  // seem to pay both.
  await choose("Accommodation Type", "Own Home");
  await pick("Yes", /pay mortgage/);
  await enter("Monthly Mortgage", "1200");
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledTimes(2));
  expect(bank.sent(`POST ${place}/financialProfile/liabilities`)).toMatchObject([{ liabilityDetails: { original: { amount: 1200 } } }]);
  expect(bank.calls.map(({ address }) => address)).toContainEqual(expect.stringMatching(/^DELETE .*expenses\/\d+/));

  // Other banks use other codes for this error.
  bank.refuseInside();
  const reason = { validationError: [{ errorCode: "ADR-7", errorMessage: "Two years are needed." }] };
  // The message is only replaced where the bank sends one, so that a date it accepts stays
  // accepted.
  tell<{ status: { message?: object } }>(`GET ${place}/addresses/validateStayingSince`, ({ status }) => ({
    status: { ...status, message: status.message && reason },
  }));
  await since("Staying Since", `${year}`, "January");
  // The search is limited to the section of the previous address, as the current one has a City
  // field too.
  const before = within((await screen.findAllByRole("heading", { name: "Previous Residential Address" }))[0]!.closest("section")!);
  await userEvent.type(before.getByRole("textbox", { name: "City" }), "Dallas");
  await since("Staying Since", "2015", "March");
  await waitFor(() => expect(before.getByRole("textbox", { name: "City" }), "cleared, as it's no longer needed").toHaveValue(""));
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledTimes(3));

  // A failed check leads to the previous address being required here, whereas a failed check of an
  // employment's start lets the applicant go on.
  bank.fail(`GET ${place}/addresses/validateStayingSince?stayingSince=20140301`);
  await since("Staying Since", "2014", "March");
  await press("Continue"); // the bank can't check this date
  expect(await before.findByText("Please enter a valid city")).toBeVisible();
});

test("a customer's stored documents are kept until the customer changes them", async () => {
  const opened = await openStep("payday-identity-info", { as: "texan", product: "PGPAY1", given: { state: "TX" } });
  expect((await screen.findAllByText(/^xxx-xx-/))[0]).toBeVisible();
  await press("Submit Identity Information");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());
  // Nothing was changed, so not even the stored documents may be sent again.
  expect(bank.sent(`POST ${placeOf(opened)}/identifications`)).toEqual([]);
  await press("Edit");
  await choose("Type of Identification", /^Canadian/);
  await choose("Canadian Province of Issue", "Ontario");
  await enter("Driver's License Number", "ON-4711");
  await enter("Issue Date", "01/02/2024");
  await press("Submit Identity Information");
  await waitFor(() => expect(opened.done).toHaveBeenCalledTimes(2));
  // No expiry date is entered above, yet one is sent. This is what keepsExpiry is set for in the
  // payday step.
  expect(bank.sent(`POST ${placeOf(opened)}/identifications`)).toMatchObject([
    { identificationDTOs: [{ type: "SSN" }, { type: "CDL", placeOfIssue: "ON", expiryDate: "2031-06-13" }] },
  ]);
  // toMatchObject ignores additional properties, so the absence of the id needs its own check.
  // Searching the request as text finds it at any depth.
  expect(JSON.stringify(bank.sent(`POST ${placeOf(opened)}/identifications`))).not.toContain("identificationId");
});

test("a customer can change the mobile number for a payday loan from the review", async () => {
  const given = { state: "TX", settings: { consents: [] } };
  // Both stages are opened, as the edit starts from the review and has to lead back to it.
  const { application } = await openStages(["payday-contact-info", "review"], { as: "texan", product: "PGPAY1", given });
  expect(await screen.findByText("Mobile: +1 5125550151")).toBeVisible();
  expect(screen.getByRole("button", { name: "Edit" })).toBeVisible();
  await press("Continue");
  await press("Click here to edit payday-contact-info");
  await choose("Accommodation Type", "Own Home");
  await pick("No", /mailing address the same/);
  // In the plain contact step this field starts empty. Here it already has the state, as the
  // payday step sets mailingInState.
  await waitFor(() => expect(mailingState()).toHaveValue("Texas"));
  await pick("Yes", /mailing address the same/);
  // Six digits are too few, so the step stays open. The second attempt shows that brackets, spaces
  // and hyphens are accepted, but not sent: (512) 555-0199 becomes 5125550199.
  await enter("Mobile Phone number", "512555");
  await press("Continue");
  expect(screen.getByText("Please enter a valid phone number")).toBeVisible();
  await enter("Mobile Phone number", "(512) 555-0199");
  await press("Continue");
  expect(await screen.findByText("Mobile: +1 5125550199")).toBeVisible();
  const place = `submissions/${application.submissionId}/applicants/${application.applicants[0]!.applicantId}`;
  expect(bank.sent(`POST ${place}/contacts`)).toMatchObject([
    { contactDTOs: [{ contactType: "HMO", phone: { areaCode: "+1", number: "5125550199" } }, { contactType: "PEM" }] },
  ]);
  // The payday step doesn't ask since when the applicant has lived there, so no such date may be
  // sent either.
  expect(JSON.stringify(bank.sent(`POST ${place}/addresses`))).not.toContain("stayingSince");
});

test("a customer with a stored home number needs no mobile number for a payday loan, but can add one", async () => {
  const opened = await openStep("payday-contact-info", { as: "texan", product: "PGPAY1", given: { state: "TX" } });
  // Turns the stored mobile number into a home number. This only reaches the form with the read
  // that follows, since the step was already open.
  tell<{ applicantContacts: { contactType: string }[] }>(`GET ${placeOf(opened)}/contacts`, ({ applicantContacts: [phone, email] }) => ({
    applicantContacts: [{ ...phone, contactType: "HPH" }, email],
  }));
  await act(() => opened.step.entered.read());
  expect((await screen.findAllByText("Home: +1 5125550151"))[0]).toBeVisible();
  expect(screen.queryByText(/^Mobile: /)).toBeNull();
  await press("Edit");
  await choose("Accommodation Type", "Own Home");
  await pick("Yes", /Alternate/);
  await enter("Mobile Phone number", "(512) 555-0199");
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalled());
  // The home number has to stay, with the mobile number added as a further contact instead of
  // taking its place.
  expect(bank.sent(`POST ${placeOf(opened)}/contacts`)).toMatchObject([
    { contactDTOs: [{ contactType: "HPH" }, { contactType: "HMO", phone: { number: "5125550199" } }, { contactType: "PEM" }] },
  ]);
});

test("an income that is stored by month is shown for a year", async () => {
  await openStep("income-info", { as: "texan", product: "PGPL1", type: "INCOME" });
  expect(await screen.findByText(/Salary, \$.10,200\.00/)).toBeVisible();
});

test("a payday loan asks for the employer, which is cleared if the applicant isn't employed", async () => {
  const work = await openStep("payday-occupation-info", { product: "PGPAY1" });
  await pick("Yes", /currently employed/);
  await enter("Company Name or Employer", "Deccan Tools");
  await enter("Work phone number", "5125550100");
  await press("Continue");
  await waitFor(() => expect(work.done).toHaveBeenCalledOnce());
  // Going to no and straight back to yes shows that the employer is cleared by the answer itself,
  // without a save in between.
  await pick("No", /currently employed/);
  await pick("Yes", /currently employed/);
  expect(screen.getByLabelText("Company Name or Employer")).toHaveValue("");
  await pick("No", /currently employed/);
  await press("Continue");
  await waitFor(() => expect(work.done).toHaveBeenCalledTimes(2));
  // The first request is from the employed answer and the second from the other one, for which
  // saveWork sends an empty employer and leaves out the phone.
  expect(bank.sent(`POST ${placeOf(work)}/employments`)).toMatchObject([
    {
      employmentDTOs: [
        { type: "EM", employerName: "Deccan Tools", contactDTOs: [{ contactType: "WPH", phone: { number: "5125550100" } }] },
      ],
    },
    { employmentDTOs: [{ type: "UN", employerName: "" }] },
  ]);
});

test("after a change of employer, only the entered details are sent for a payday loan", async () => {
  const work = await openStep("payday-occupation-info", { as: "texan", product: "PGPAY1" });
  await enter("Company Name or Employer", "Lone Star Tools");
  await enter("Work phone number", "5125550100");
  await press("Continue");
  await waitFor(() => expect(work.done).toHaveBeenCalledOnce());
  const [sent] = bank.sent(`POST ${placeOf(work)}/employments`) as { employmentDTOs: object[] }[];
  // The complete list of keys is compared, so any detail carried over from the former employer
  // fails the test. The id is expected, as saveWork passes on that of the stored employment even
  // if the employer changes.
  const told = ["contactDTOs", "employerName", "id", "primary", "profileStatus", "type"];
  expect(Object.keys(sent!.employmentDTOs[0]!).sort()).toEqual(told);
});

test("if a draft is resumed after the payday, the next one has to be entered", async () => {
  const settings = { as: "texan", product: "PGPAY1", type: "INCOME" };
  // The second payday lies two years ahead and the holiday choice is made, so only the next payday
  // can make the step incomplete.
  const paydays = { secondPayDate: `${year + 2}-01-29`, alternatePayDay: "NO_CHANGE" as const };
  const opened = async (nextPayDate: string) =>
    (await openStep("payday-income-info", { ...settings, given: { requirements: { ...paydays, nextPayDate } } })).step;
  expect((await opened(`${year + 1}-01-15`)).done).toBe(true);
  expect(await opened(`${year - 1}-01-15`)).toMatchObject({ done: false, lacking: true });
});

// Runs once for the payday step and once for the general one, which have to agree on this.
test.each(["payday-income-info", "income-info"])("a co-applicant who isn't employed can continue without an income: %s", async (name) => {
  const opened = await openStep(name, { product: "PGPAY1", second: true, type: "INCOME", employed: "UN" });
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());
  // In the payday step isNeeded is false here, as nothing is entered or stored, so save returns
  // before any request.
  expect(bank.sent(`POST ${placeOf(opened)}/financialProfile/incomes`)).toEqual([]);
  expect(screen.getByRole("region", { name: "Review" })).toHaveTextContent("No Income Details added");
});

test("an income from one source doesn't replace that from another", async () => {
  const opened = await openStep("payday-income-info", { as: "texan", product: "PGPAY1", type: "INCOME" });
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Income Source" })).toHaveValue("Salary"));
  await choose("Income Source", "Pension");
  // The bank has no pension stored, so chooseSource has to empty the amount. Otherwise the salary
  // would be saved as a pension.
  expect(screen.getByRole("textbox", { name: "Income earned on your last paycheck" })).toHaveValue("");
  await enter("Income earned on your last paycheck", "700");
  await choose("How often are you paid?", "Fortnightly");
  await enter("Next payday", `01/15/${year + 1}`);
  // This is the same day as the next payday, which is refused because the second has to be later.
  await enter("Second payday", `01/15/${year + 1}`);
  await pick("Day before the holiday", /falls on a holiday/);
  await press("Continue");
  expect(screen.getByText("Second Pay day can not be less than or same as next pay day.")).toBeVisible();
  await enter("Second payday", `01/29/${year + 1}`);
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());
  const { submissionId } = opened.application;
  // The paydays belong to the application, while the income below is stored for the applicant.
  expect(bank.sent(`POST submissions/${submissionId}/loanApplications`)).toMatchObject([
    { nextPayDate: `${year + 1}-01-15`, secondPayDate: `${year + 1}-01-29`, alternatePayDay: "DAY_BEFORE" },
  ]);
  // The step asks for a single amount, which is sent as both gross and net.
  expect(bank.sent(`POST ${placeOf(opened)}/financialProfile/incomes`)).toMatchObject([
    { incomeDetailsDTO: { type: "PEN", grossAmount: { amount: 700 }, netAmount: { amount: 700 }, frequency: "FORTNIGHTLY" } },
  ]);
});

test("the bank only lends to adults who live in the country, and in the state that they have chosen", async () => {
  const person = await openStep("primary-registration", { product: "PGVEH1", given: { state: "AL" } });
  // Someone born on 1 January eighteen years ago is 18 on every day of this year, one year short
  // of the required 19.
  await enter("Date of Birth", `01/01/${year - 18}`);
  await choose("Citizenship", "India");
  await choose("Citizenship Status", "Non Resident Alien");
  expect(screen.queryByRole("radiogroup", { name: /Permanent Resident/ })).toBeNull();
  await press("Continue");
  expect(screen.getByText("You must be 19 or over to apply")).toBeVisible();
  expect(screen.getByText("Only citizens and residents can apply")).toBeVisible();
  expect(person.done).not.toHaveBeenCalled();

  // Removes the first screen, whose fields would otherwise be found along with those of the next
  // one.
  cleanup();
  await openStep("contact-info", { product: "PGPAY1", given: { state: "TX" } });
  await choose("State", "New York");
  await press("Continue");
  expect(screen.getByText(/your state of residence does not match the state you have selected/)).toBeVisible();
});

test("only applicants who are new to the bank have to say how they heard about it, even in a resumed draft", async () => {
  const { journey } = await openStep("payday-primary-registration", { as: "texan", product: "PGPAY1", second: true });
  await journey.steps[0]!.entered.read();
  // The first applicant is a stored customer and has nothing mandatory to add, while the second is
  // new and has to give the referral.
  expect(journey.steps.map(({ mandatory }) => mandatory)).toEqual([[], ["referral"]]);
});

test("a loan for a vehicle can't exceed its price", async () => {
  const { done } = await openStep("requirements", { product: "PGVEH1" });
  await enter("Loan Amount", "9000");
  await choose("Years", /^2$/);
  await choose("Loan Purpose", "Used Vehicle");
  await enter("Estimated Value", "8500");
  await pick(/^I am neither/);
  await press("Continue");
  expect(screen.getByText("The loan is larger than the purchase price")).toBeVisible();
  // A loan equal to the price is accepted: 9000 is refused for a value of 8500, but 8500 isn't.
  await enter("Loan Amount", "8500");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
});
