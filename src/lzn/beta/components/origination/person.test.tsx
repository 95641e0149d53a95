/*
 * Drives the steps that gather an applicant's details in a rendered page and compares the requests
 * that reach the test bank. A test opens a step, fills in fields by their visible labels and
 * presses the button, then waits for done before it looks at the bank, as saving is asynchronous.
 * Requests are found by method and path, and the path is built from the IDs of the opened step.
 * Several tests first submit incomplete input to see the messages, then correct it, so the order
 * of the lines matters.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import type { Contact } from "@/components/origination/contact-info/contact";
import { bank } from "@/test/bank";
import { choose, enter, pick, press } from "@/test/open";
import { openStep } from "@/test/open-step";

// Vitest lifts this call above the imports, whereas an ordinary statement here would run after
// them.
vi.hoisted(() => Object.assign(document.documentElement.dataset, { market: "beta" })); // before any text is imported

/**
 * Taken from the clock, so that dates built from it keep their distance from today, whenever the
 * tests run.
 */
const year = new Date().getFullYear();
/**
 * The IDs come from the opened step, so this needs the awaited result of openStep.
 */
const placeOf = ({ step: { about } }: Awaited<ReturnType<typeof openStep>>) =>
  `submissions/${about.submissionId}/applicants/${about.applicantId}`;
/**
 * A function, so that each call looks up the region as it is then. It throws if there is no such
 * region, so a check that a text is absent can't pass merely because the review is missing.
 */
const review = () => within(screen.getByRole("region", { name: "Review" }));

test("a foreigner enters a citizenship status, and an applicant for a card also states any service in the armed forces", async () => {
  const opened = await openStep("primary-registration", { product: "PGCC1", given: { settings: { plain: true } } });
  await choose("Salutation", "^Mr$");
  await enter("First Name", "Vikas");
  await enter("Last Name", "Rao");
  await enter("Date of Birth", "04/03/1990");
  await choose("Citizenship", "^United States$");
  // Citizens of the United States aren't asked for a status. The query returns null for a missing
  // field, where getByRole would throw.
  expect(screen.queryByRole("combobox", { name: "Citizenship Status" })).toBeNull();
  await choose("Citizenship", "India");
  await enter("Email", "vikas@example.com");
  await choose("How did you hear about us?", "From a friend");
  await pick(/^I am a regular or reserve member/);
  // Pressed too early on purpose: the citizenship status and the date of service are still
  // missing, and both messages must appear together.
  await press("Continue");
  for (const text of ["Please select your citizenship status", "Please enter a valid SCRA effective date"])
    expect(screen.getByText(text)).toBeVisible();
  await choose("Citizenship Status", "^Resident Alien");
  await enter("SCRA Effective Date", "02/01/2025"); // the month comes first
  await enter("SCRA Reference No.", "SC-4711");
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());
  expect(bank.sent(`PUT ${placeOf(opened)}`)).toMatchObject([
    { personalInfo: { citizenship: "IN", citizenshipStatus: "RESIDENT_ALIEN", noOfDependants: 0, permanentResidence: null } },
  ]);
  // Compares the whole body, so an additional member would fail here, unlike with toMatchObject
  // above. The date typed as 02/01/2025 is the first of February and is sent as 2025-02-01.
  expect(bank.sent(`POST ${placeOf(opened)}/otherDetails`)).toEqual([
    {
      crmReferenceCode: "FRIEND",
      militaryDisclosureDTO: { protected: true, effectiveDate: "2025-02-01", referenceNo: "SC-4711" },
    },
  ]);
  await opened.step.entered.read();
  expect(review().getByText("From a friend")).toBeVisible();
  // The number of dependents was sent as 0 without having been asked for, so the review must not
  // present it as an answer.
  expect(review().queryByText("Number of Dependents")).toBeNull();
  expect(review().queryByText("Permanent Resident")).toBeNull(); // the applicant hasn't stated this
  expect(bank.sent(`PUT ${placeOf(opened)}`)[0]).toMatchObject({
    applicantRelationshipType: "APPLICANT",
    applicantId: opened.step.about.applicantId,
    newApplicant: true,
  });
});

test("if a foreigner's citizenship is corrected, the details that only foreigners need are neither sent nor shown", async () => {
  const opened = await openStep("primary-registration");
  // The other salutation is filled in and then abandoned. The review at the end must read Ms Tanya
  // Young, without a trace of Rev.
  await choose("Salutation", "Others");
  await enter("Other Salutation", "Rev");
  await choose("Salutation", "^Ms$");
  for (const [label, text] of Object.entries({ "First Name": "Tanya", "Last Name": "Young", "Date of Birth": "04/03/1990" }))
    await enter(label, text);
  await choose("Citizenship", "India");
  await choose("Citizenship Status", "Non Resident Alien");
  expect(await screen.findByRole("combobox", { name: "Country of Residence" })).toBeVisible();
  // Correcting the citizenship takes away the country of residence, which had appeared with the
  // non-resident status.
  await choose("Citizenship", "^United States$");
  expect(screen.queryByRole("combobox", { name: "Country of Residence" })).toBeNull();
  await enter("Email", "tanya@example.com");
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());
  // The status chosen earlier is sent as an empty text, and permanent residence as true although
  // nobody was asked.
  expect(bank.sent(`PUT ${placeOf(opened)}`)).toMatchObject([{ personalInfo: { permanentResidence: true, citizenshipStatus: "" } }]);
  expect(review().getByText("Ms Tanya Young")).toBeVisible();
  expect(review().queryByText("Citizenship Status")).toBeNull();
});

test("for products other than cards, only further applicants are asked about their service here, as the first one has already answered", async () => {
  const serves = () => screen.queryByRole("radiogroup", { name: "Military Disclosures" });
  await openStep("primary-registration");
  // Waits until the form is there. Otherwise the next check would pass on a page that is still
  // empty.
  await screen.findByRole("textbox", { name: "First Name" });
  expect(serves()).toBeNull();
  // Removes the first form, as two fields named First Name would make the next lookup ambiguous.
  cleanup();
  await openStep("primary-registration", { second: true });
  await screen.findByRole("textbox", { name: "First Name" });
  expect(serves()).toBeVisible();
});

test("each type of document has its own texts, and a social security number isn't required", async () => {
  const opened = await openStep("identity-info");
  await choose("Type of Identification", /^Driver's License/);
  await press("Submit Identity Information");
  expect(screen.getByText("Please enter a valid Driver's License Number")).toBeVisible();
  expect(screen.queryByText("Please enter a valid social security number")).toBeNull();
  await enter("Driver's License Number", "TX-4711");
  await choose("Type of Identification", /^Canadian/);
  // Both licences have the same label, yet changing the type empties the number, so TX-4711 can't
  // be sent as a Canadian one.
  expect(screen.getByRole("textbox", { name: "Driver's License Number" })).toHaveValue("");
  await choose("Canadian Province of Issue", "Ontario");
  await enter("Driver's License Number", "ON-4711");
  await enter("Expiration Date", `12/31/${year + 5}`);
  await press("Submit Identity Information");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());
  expect(bank.sent(`POST ${placeOf(opened)}/identifications`)).toMatchObject([
    { identificationDTOs: [{ type: "CDL", id: "ON-4711", placeOfIssue: "ON" }] },
  ]);
  // The step can be submitted again after it's done. That makes a second call of done and a second
  // request, which is at index 1.
  await enter("Driver's License Number", "ON-4712");
  await press("Submit Identity Information");
  await waitFor(() => expect(opened.done).toHaveBeenCalledTimes(2));
  expect(bank.sent(`POST ${placeOf(opened)}/identifications`)[1]).toMatchObject({
    identificationDTOs: [{ identificationId: expect.any(String), id: "ON-4712" }], // the same document, corrected
  });
});

test("a previous address is initially in the same state, and can stay when it's no longer required", async () => {
  const opened = await openStep("contact-info", { product: "PGSAV1" });
  // Both addresses use the same labels, so fields are looked up within the section around a
  // heading.
  const sectionOf = async (heading: string) => within((await screen.findByRole("heading", { name: heading })).closest("section")!);
  await choose("Country", /^United States$/);
  await choose("State", "Texas");
  await enter("City", "Austin");
  // One digit short on purpose. The rest is typed further down.
  await enter("Zip Code (First 5 digits are required)", "7330");
  await enter("Address Line 1", "12 Oak Street");
  await choose("Accommodation Type", "Own Home");
  // The first of January of this year is less than a year ago, which is recent enough for a
  // previous address to be required.
  await enter("Staying Since", `01/01/${year}`);
  await userEvent.tab();
  const before = await sectionOf("Previous Residential Address");
  await waitFor(() => expect(before.getByRole("combobox", { name: "State" })).toHaveValue("Texas"));
  await choose("Phone Type", "Mobile");
  await enter("Phone Number", "5125550100");
  await enter("Email", "vikas@example.com");
  await press("Continue");
  // There is one message for each address: the current one has 7330, and nothing was typed into
  // the previous one.
  expect((await screen.findAllByText("Please enter a valid zip code")).length).toBe(2);
  expect(screen.getByText("Please confirm your email address")).toBeVisible();
  await enter("Re-Enter Email Address", "vikas@example.com");

  const home = await sectionOf("Residential Address");
  // Typing continues after the existing text, so 7330 and 1-0001 become 73301-0001, a zip code
  // with its four optional digits.
  await userEvent.type(home.getByRole("textbox", { name: "Zip Code (First 5 digits are required)" }), "1-0001");
  await userEvent.clear(home.getByRole("textbox", { name: "Staying Since" }));
  // The tab leaves the field. With a stay since 2015, the previous address becomes optional, but
  // its section remains on the page.
  await userEvent.type(home.getByRole("textbox", { name: "Staying Since" }), "01/02/2015{Tab}");
  await waitFor(() => expect(before.getByRole("textbox", { name: "City" })).not.toBeRequired());
  await press("Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());
  expect(screen.queryByText(/^To properly verify your identity/)).toBeNull();
  expect(screen.getByRole("heading", { name: "Previous Residential Address" })).toBeVisible();
  // The address appears twice because it serves as the residence and as the postal address.
  await waitFor(() => expect(review().getAllByText("12 Oak Street, Austin Texas 73301-0001")).toHaveLength(2));
  const postalAddress = { state: "TX", postalCode: "73301-0001" };
  // Arrays must have the same length even in toMatchObject, so this also shows that the unfinished
  // previous address isn't sent.
  expect(bank.sent(`POST ${placeOf(opened)}/addresses`)).toMatchObject([
    {
      applicantAddressDTOs: [
        { type: "RES", status: "CURRENT", postalAddress },
        { type: "PST", postalAddress },
      ],
    },
  ]);
});

test("a landlord's ZIP code is sent under its own name, and also read by it", async () => {
  const opened = await openStep("contact-info", { product: "PGPL1", given: { state: "TX" } });
  const { entered } = opened.step;
  const address = { country: "US", state: "TX", city: "Austin", zipCode: "73301", line1: "12 Oak Street", line2: "" };
  const { residence, phones } = entered.value as Contact;
  // Sets the values directly instead of typing them. Home and landlord share one address object,
  // so the two entries below can differ in the names of their members but not in their values.
  Object.assign(residence, { address, accomodationType: "REN", landlord: { name: "Ann Lee", phone: "5125550100", address } });
  phones[0].type = "HMO";
  phones[0].phone.number = "5125550101";
  Object.assign(entered.value!, { email: "vikas@example.com" });
  await opened.step.save();
  const { city, zipCode } = address;
  // The same 73301 is called zipCode in the landlord's address and postalCode in the postal
  // address.
  expect(bank.sent(`POST ${placeOf(opened)}/addresses`)).toMatchObject([
    { applicantAddressDTOs: [{ landlordAddress: { city, zipCode } }, { type: "PST", postalAddress: { city, postalCode: zipCode } }] },
  ]);
  // Reading again covers the way back: the landlord's address must return with the members it had
  // before it was saved.
  await entered.read();
  expect(entered.value).toMatchObject({ residence: { landlord: { address } } });
});

test("an applicant who no longer shares the first one's address still starts with the same state", async () => {
  await openStep("contact-info", { as: "texan", product: "PGSAV1", second: true });
  const shares = within(await screen.findByRole("radiogroup", { name: "Default as that of Primary Applicant" }));
  await userEvent.click(shares.getByRole("radio", { name: "Yes" }));
  expect(screen.getByRole("textbox", { name: "City" })).toHaveValue("Austin");
  // Answering No discards the city that was taken over from the first applicant, but the state is
  // filled in again.
  await userEvent.click(shares.getByRole("radio", { name: "No" }));
  expect(screen.getByRole("textbox", { name: "City" })).toHaveValue("");
  await waitFor(() => expect(screen.getByRole("combobox", { name: "State" })).toHaveValue("Texas"));
});

test("a further card holder is a citizen of the United States by default, and has their own social security number", async () => {
  const given = { state: "TX", productClassName: "CREDIT_CARD", offer: { offerId: "OF401" } } as const;
  const { application, done } = await openStep("customize-card", { as: "texan", product: "PGCC1", given });
  const holders = within(await screen.findByRole("radiogroup", { name: /authorized user/ }));
  await userEvent.click(holders.getByRole("radio", { name: "Yes" }));
  await choose("Salutation", "^Mr$");
  await enter("First Name", "Henry");
  await enter("Last Name", "Miller");
  await enter("Suffix", "Jr");
  await enter("Date of Birth", "04/03/2001");
  expect(screen.getByRole("combobox", { name: "Citizenship" })).toHaveValue("United States");
  // The last character is the letter O, not a zero. The field is emptied when it's left, so the
  // number has to be entered anew.
  await enter("Social Security Number", "12345678O");
  await userEvent.tab();
  expect(screen.getByRole("textbox", { name: "Social Security Number" })).toHaveValue("");
  await enter("Social Security Number", "123456789");
  await press("Done");
  await pick("No", /Transfer a balance/);
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  // Further card holders belong to the submission and not to an applicant, hence the path without
  // an applicant's ID.
  expect(bank.sent(`PUT submissions/${application.submissionId}/creditCardApplications/addOnCards`)).toMatchObject([
    {
      addOnCards: [
        { applicantDTO: { personalInfo: { suffix: "Jr", citizenship: "US" } }, identifications: [{ type: "SSN", id: "123456789" }] },
      ],
    },
  ]);
});
