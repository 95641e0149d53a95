/*
 * Tests this market's personal and contact details by filling in the real forms and comparing what
 * the simulated bank receives. The first two tests open one step each and cover its defaults,
 * while the last one runs through both steps up to the review and then goes back. The e-mail
 * address links the steps: it is entered with the personal details, reused for the contacts and
 * sent once more as the value for online access.
 */
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, press } from "@/test/open";
import { openStages, openStep } from "@/test/open-step";

Object.assign(document.documentElement.dataset, { market: "alpha" });

test("an applicant counts as a permanent resident, unless they enter another country of residence", async () => {
  const { application, step, done } = await openStep("primary-registration");
  const address = `submissions/${application.submissionId}/applicants/${step.about.applicantId}`;
  await choose("Salutation", "Others");
  await enter("Other Salutation", "Prof");
  await enter("First Name", "Vikas");
  await enter("Last Name", "Rao");
  await enter("Date of Birth", "04/03/1990");
  await choose("Marital Status", "Single");
  await enter("Number of Dependents", "0");
  await choose("Country of Citizenship", "India");
  await enter("Email", "vikas@example.com");
  const resident = within(screen.getByRole("radiogroup", { name: /Permanent Resident/ }));
  // Nothing has been chosen yet, so "Yes" is the default. Choosing "No" is what makes the country
  // of residence mandatory.
  expect(resident.getByRole("radio", { name: "Yes" })).toBeChecked();
  await userEvent.click(resident.getByRole("radio", { name: "No" }));
  await press("Continue");
  expect(screen.getByText("Please select your country of residence")).toBeVisible();
  await choose("Country of Residence", "Singapore");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalled());
  // One request in total: the attempt without a country of residence was stopped before anything
  // was sent.
  expect(bank.sent(`PUT ${address}`)).toMatchObject([
    { personalInfo: { otherSalutation: "Prof", noOfDependants: 0, permanentResidence: false, residentCountry: "SG" } },
  ]);
  // The salutation that was typed in takes the place of the choice "Others" in the review.
  expect(within(screen.getByRole("region", { name: "Review" })).getByText("Prof Vikas Rao")).toBeVisible();
});

test("an address has a state, there is no mailing address, and the e-mail address is used for the online access", async () => {
  const { application, step, done } = await openStep("contact-info", { product: "PGSAV1" });
  const address = `submissions/${application.submissionId}/applicants/${step.about.applicantId}`;
  // The anchored pattern fits an option with exactly this name, not a longer one that contains it.
  await choose("Country", /^United States$/);
  await choose("State", "Texas");
  await enter("City", "Austin");
  await enter("Zip Code", "73301");
  await enter("Address Line 1", "12 Oak Street");
  await enter("Staying Since", "01/02/2015");
  await choose("Accommodation Type", "Own Home");
  await choose("Phone Type", "Mobile");
  await enter("Phone Number", "5125550100");
  await enter("Email", "vikas@example.com");
  expect(screen.queryByText("Mailing Address")).toBeNull();
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalled());
  // The state is chosen by name but sent as its code, so "Texas" becomes "TX".
  expect(bank.sent(`POST ${address}/addresses`)).toMatchObject([
    { applicantAddressDTOs: [{ type: "RES", status: "CURRENT", postalAddress: { state: "TX", postalCode: "73301" } }] },
  ]);
  expect(bank.sent(`POST ${address}/contacts`)).toMatchObject([
    { contactDTOs: [{ contactType: "HMO", phone: { areaCode: "+1", number: "5125550100" } }, { contactType: "PEM" }] },
  ]);
  // The comparison is exact: the online access gets the e-mail address from the contacts and
  // nothing else, without the applicant having entered it a second time.
  expect(bank.sent(`POST ${address}/otherDetails`)).toEqual([{ onlineAccessDTO: { value: "vikas@example.com" } }]);
});

test("a corrected e-mail address is sent everywhere that the previous one was", async () => {
  const { application, journey } = await openStages(["primary-registration", "contact-info", "review"], { product: "PGSAV1" });
  const { applicantId } = application.applicants[0]!;
  const place = `POST submissions/${application.submissionId}/applicants/${applicantId}`;
  await choose("Salutation", "Ms");
  for (const [label, text] of Object.entries({ "First Name": "Tanya", "Last Name": "Rao", "Date of Birth": "04/03/1990" }))
    await enter(label, text);
  await choose("Marital Status", "Single");
  await enter("Number of Dependents", "0");
  await choose("Country of Citizenship", "India");
  await enter("Email", "tanya@exmaple.com");
  await press("Continue");
  await choose("Country", /^Singapore$/);
  const home = { City: "Singapore", "Zip Code": "018989", "Address Line 1": "1 Marina Way", "Staying Since": "01/02/2015" };
  for (const [label, text] of Object.entries(home)) await enter(label, text);
  await choose("Accommodation Type", "Own Home");
  await choose("Phone Type", "Mobile");
  await enter("Phone Number", "9123456780");
  // No e-mail address was entered in this step. It comes from the first one, misspelled domain
  // included, which is why a later correction has to reach this step's data as well.
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(2));
  // Only the e-mail address is changed on the way back; the other entries of both steps have to
  // survive.
  await journey.show(0);
  await enter("Email", "tanya@example.com");
  await press("Continue");
  // The online access already exists at the bank, so the correction replaces it by PUT, while the
  // contacts are sent again by POST. The last request counts in both cases.
  await waitFor(() =>
    expect(bank.sent(`${place.replace("POST", "PUT")}/otherDetails`).at(-1)).toEqual({ onlineAccessDTO: { value: "tanya@example.com" } }),
  );
  // The dialling code follows from the address in Singapore.
  const phone = { areaCode: "+65", number: "9123456780" };
  expect(bank.sent(`${place}/contacts`).at(-1)).toMatchObject({ contactDTOs: [{ phone }, { email: "tanya@example.com" }] });
});
