/*
 * Runs the contact step against a simulated bank and checks both what the user sees and which
 * requests are sent. Most tests fill in the form by its labels, press Continue and then compare
 * the recorded requests; the last one changes the entered values directly and finishes the steps
 * of two applicants in turn. The helpers below work within one section, because the same labels
 * occur in several of them.
 */
import { inr } from "@sandbox/data/amounts";
import { act, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { AddressEntry } from "@/framework/elements/api/places/address-input";
import { bank, tell } from "@/test/bank";
import { choose, enter, pick, press } from "@/test/open";
import { openStep } from "@/test/open-step";
import type { OpenStep } from "../step";
import { type Contact, shareHome } from "./contact";

/**
 * The first of January of the current year is at most a year ago, so it counts as a recent move
 * whenever the tests run.
 */
const year = new Date().getFullYear();
/**
 * Finds the heading, waiting for it if necessary, and limits queries to the section around it.
 * Without this, "City" or "Country" would match the home, the landlord and the mailing address at
 * once.
 */
const sectionOf = async (heading: string) => within((await screen.findByRole("heading", { name: heading })).closest("section")!);

type Section = Awaited<ReturnType<typeof sectionOf>>;
/**
 * Types the texts one after the other in the order of the keys, which are the labels of the boxes.
 * Each box is cleared first, as typing would otherwise add to its content.
 */
async function fill(section: Section, texts: Record<string, string>) {
  for (const [name, text] of Object.entries(texts)) {
    const box = section.getByRole("textbox", { name });
    await userEvent.clear(box);
    await userEvent.type(box, text);
  }
}
/**
 * The click is retried until the box exists, since lists are loaded and sections appear late. The
 * option is looked up on the whole page, not within the section.
 */
async function chooseIn(section: Section, name: string, option: string) {
  await waitFor(() => userEvent.click(section.getByRole("combobox", { name })));
  await userEvent.click(await screen.findByRole("option", { name: option }));
}

/**
 * The country is missing here because it is chosen from a list and can't be typed by fill.
 */
const place = { City: "Singapore", "Zip Code": "018989", "Address Line 1": "1 Marina Way" };

test("a visitor who rents and has moved recently enters the landlord and the previous address", async () => {
  const { application, step, done } = await openStep("contact-info");
  const address = `submissions/${application.submissionId}/applicants/${step.about.applicantId}`;
  const home = await sectionOf("Residential Address");
  await chooseIn(home, "Country", "Singapore");
  await fill(home, place);
  await chooseIn(home, "Accommodation Type", "Rented");
  const landlord = await sectionOf("Landlord");
  // The landlord's country starts as the one of the home, without being chosen.
  expect(landlord.getByRole("combobox", { name: "Country" })).toHaveValue("Singapore");
  await chooseIn(home, "Accommodation Type", "Leased"); // clears the landlord's details
  // Picks another country and then goes back, which shows that the preset can be changed. The
  // address typed below is then the same as the home's.
  await chooseIn(landlord, "Country", "India");
  expect(landlord.getByRole("combobox", { name: "Country" })).toHaveValue("India");
  await chooseIn(landlord, "Country", "Singapore");
  await fill(landlord, { ...place, "Monthly Rent": "2500", "Landlord's Full Name": "Lee Tan", "Landlord's Phone Number": "65 1234" });
  await choose("Phone Type", "Home");
  await userEvent.type(screen.getByRole("textbox", { name: "Phone Number" }), "2025512345");
  await userEvent.type(screen.getByRole("textbox", { name: "Email" }), "vikas@example.com");

  // The bank then asks for the previous address, which has to be valid before anything is sent.
  bank.refuseInside();
  // The date comes last because it is what makes the section for the previous address appear; the
  // landlord and contact details are complete by then.
  await userEvent.type(home.getByRole("textbox", { name: "Staying Since" }), `01/01/${year}{Enter}`);
  const before = await sectionOf("Previous Residential Address");
  expect(await before.findByText("Please select a country")).toBeVisible();
  // The previous address is still empty, so its own validation has to stop the request, although
  // everything else is valid.
  expect(bank.sent(`POST ${address}/addresses`)).toEqual([]);
  await chooseIn(before, "Country", "Singapore");
  await fill(before, { ...place, "Address Line 1": "2 Old Road" });
  await chooseIn(before, "Accommodation Type", "With Parents");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalled());

  const postalAddress = { country: "SG", city: "Singapore", postalCode: "018989", line1: "1 Marina Way" };
  // The past address comes first, then the current one, then the mailing address, which repeats
  // the home. toMatchObject ignores further properties but still requires exactly these three
  // entries.
  expect(bank.sent(`POST ${address}/addresses`)).toMatchObject([
    {
      applicantAddressDTOs: [
        { type: "RES", status: "PAST", accomodationType: "PAR", postalAddress: { line1: "2 Old Road" } },
        {
          type: "RES",
          status: "CURRENT",
          accomodationType: "LEA",
          stayingSince: `${year}-01-01`,
          postalAddress,
          landlordName: "Lee Tan",
          landlordAddress: postalAddress,
          sameAsCurrent: true,
        },
        { type: "PST", accomodationType: "LEA", postalAddress },
      ],
    },
  ]);
  // toEqual allows no further contact, so this also proves that the unused second phone isn't
  // sent. The dialling code +65 follows from the home in Singapore.
  expect(bank.sent(`POST ${address}/contacts`)).toEqual([
    {
      contactDTOs: [
        { contactType: "HPH", phone: { areaCode: "+65", number: "2025512345" } },
        { contactType: "PEM", email: "vikas@example.com" },
      ],
    },
  ]);

  // From here on the contacts can't be read back, so the ids in the next requests have to come
  // from what the step already knows.
  bank.fail(`GET ${address}/contacts`);
  // Each round adds one digit and saves: 2025512345 becomes 20255123456 and then 202551234567. The
  // first save above was call 1 of done, so the rounds wait for calls 2 and 3.
  for (const [at, digit] of ["6", "7"].entries()) {
    await userEvent.type(screen.getByRole("textbox", { name: "Phone Number" }), digit);
    await press("Continue");
    await waitFor(() => expect(done).toHaveBeenCalledTimes(at + 2));
  }
  expect(bank.sent(`POST ${address}/contacts`).slice(1)).toMatchObject([
    { contactDTOs: [{ contactId: expect.any(String), phone: { number: "20255123456" } }, {}] }, // changes the existing contact
    { contactDTOs: [{ contactId: expect.any(String), phone: { number: "202551234567" } }, {}] },
  ]);
  // The rent is saved separately from the address.
  expect(bank.sent(`POST ${address}/otherDetails`)).toEqual([{ monthlyRent: inr(2500) }]);
  // Reads the contact anew from the bank, which shows that the separately saved rent and the
  // address are joined again.
  await step.entered.read();
  expect(step.entered.value).toMatchObject({ residence: { monthlyRent: 2500, address: { line1: "1 Marina Way" } } });
});

test("the second phone needs another type, a new type clears the number, and choosing the same mailing address clears the other one", async () => {
  await openStep("contact-info", { product: "PGSAV1" });
  await choose("Phone Type", "Mobile");
  await pick("Yes", /Alternate/);
  const [, second] = await screen.findAllByRole("combobox", { name: "Phone Type" });
  const [, number] = screen.getAllByRole("textbox", { name: "Phone Number" });
  await userEvent.type(number!, "9800000001");
  await userEvent.click(second!);
  const offered = within(await screen.findByRole("listbox", { name: "Phone Type" }));
  // Mobile is missing because the first phone already has that type.
  expect(offered.getAllByRole("option").map(({ textContent }) => textContent)).toEqual(["Home", "Work"]);
  await userEvent.click(offered.getByRole("option", { name: "Work" }));
  // Choosing a type for the first time keeps the number that was typed before; only the change
  // from Work to Home below clears it.
  expect(number).toHaveValue("9800000001");
  await userEvent.click(second!);
  await userEvent.click(await screen.findByRole("option", { name: "Home" }));
  expect(number).toHaveValue("");
  await chooseIn(await sectionOf("Residential Address"), "Accommodation Type", "Rented");
  expect(screen.queryByRole("heading", { name: "Landlord" })).toBeNull(); // only asked for loans and credit cards

  const mailElsewhere = () => pick("No", /mailing address the same/);
  await mailElsewhere();
  const mailing = await sectionOf("Mailing Address");
  await fill(mailing, { City: "Singapore" });
  // Going to yes and back to no has to give an empty address, not the city typed before.
  await pick("Yes", /mailing address the same/);
  await mailElsewhere();
  expect((await sectionOf("Mailing Address")).getByRole("textbox", { name: "City" })).toHaveValue("");
});

test("if the bank has no accommodation and phone types, none are sent, and a date with a time is checked by its day", async () => {
  // Both lists are answered without any entries, so the form can't offer or require a type.
  for (const list of ["accommodationTypes", "enumerations/phoneType"]) tell(`GET ${list}`, () => ({}));
  const { application, step } = await openStep("contact-info", { product: "PGSAV1" });
  const home = await sectionOf("Residential Address");
  await chooseIn(home, "Country", "Singapore");
  await fill(home, { ...place, "Staying Since": "01/02/2015" });
  await enter("Phone Number", "2025512345");
  await enter("Email", "vikas@example.com");
  await press("Continue");
  const address = `submissions/${application.submissionId}/applicants/${step.about.applicantId}`;
  // The phone has no contactType here, in contrast to the first test, where Home was sent as HPH.
  const contactDTOs = [{ phone: { areaCode: "+65", number: "2025512345" } }, { contactType: "PEM", email: "vikas@example.com" }];
  await waitFor(() => expect(bank.sent(`POST ${address}/contacts`)).toEqual([{ contactDTOs }]));
  // The whole request is searched as text, so the property can't hide in any of the addresses.
  expect(JSON.stringify(bank.sent(`POST ${address}/addresses`))).not.toContain("accomodationType");

  // The time and the dashes have to be gone: 2015-03-05T00:00:00 is checked as 20150305.
  const isChecked = () => bank.calls.some((call) => call.address === `GET ${address}/addresses/validateStayingSince?stayingSince=20150305`);
  // This day differs from the typed one, so the check expected below can't be mistaken for an
  // earlier one.
  tell<{ partyAddressDTO: object[] }>(`GET ${address}/addresses`, ({ partyAddressDTO }) => ({
    partyAddressDTO: partyAddressDTO.map((one) => ({ ...one, stayingSince: "2015-03-05T00:00:00" })),
  }));
  await act(() => step.entered.read());
  await press("Continue");
  await waitFor(() => expect(isChecked()).toBe(true));
});

test("a second applicant can copy the first one's address, but not the date since when they live there", async () => {
  await openStep("contact-info", { as: "retail", second: true });
  const home = await sectionOf("Residential Address");
  await pick("Yes", /Primary Applicant/);
  await waitFor(() => expect(home.getByRole("textbox", { name: "Address Line 1" })).toHaveValue("14 Lake View Road"));
  // The address is shared, but the date is personal and has to be entered by the second applicant.
  expect(home.getByRole("textbox", { name: "Staying Since" })).toHaveValue("");
  await pick("No", /Primary Applicant/);
  expect(home.getByRole("textbox", { name: "Address Line 1" })).toHaveValue("");
});

test("a co-applicant who lives with the first applicant moves with them, until they enter an address of their own", async () => {
  const { application, journey } = await openStep("contact-info", { product: "PGSAV1", second: true });
  const [first, second] = journey.steps;
  // Changes the entered values without the form and finishes the step. The phone and email are set
  // each time, so the step is complete whatever the address is.
  const state = async (step: OpenStep, address: Partial<AddressEntry>) => {
    const contact = step.entered.value as Contact;
    Object.assign(contact.residence.address, address);
    Object.assign(contact.phones[0], { type: "HPH", phone: { country: "SG", number: "2025512345" } });
    contact.email = "vikas@example.com";
    await act(() => journey.finish(step));
  };
  await state(first!, { country: "SG", city: "Singapore", zipCode: "018989", line1: "1 Marina Way" });
  // Has the effect of answering yes to the shared home. It needs application.home, which exists
  // once the first applicant's step is finished.
  shareHome(second!.entered.value as Contact, application.home!);
  await state(second!, {});
  // Finishing the first step also sends the second applicant's address again, without their step
  // being finished by hand.
  await state(first!, { line1: "2 Marina Way" });
  // The second line makes this an address of their own, so the first applicant's next move to 3
  // Marina Way must not reach it.
  await state(second!, { line2: "Flat 3" });
  await state(first!, { line1: "3 Marina Way" });
  const line = (line1: string, line2 = "") => ({ applicantAddressDTOs: [{ postalAddress: { line1, line2 } }, { type: "PST" }] });
  // Three requests are expected from two finishes of the second step, as the middle one results
  // from the first applicant's move. A fourth would fail the test, since the length of the list
  // has to match.
  expect(bank.sent(`POST submissions/${application.submissionId}/applicants/${second!.about.applicantId}/addresses`)).toMatchObject([
    line("1 Marina Way"),
    line("2 Marina Way"),
    line("2 Marina Way", "Flat 3"),
  ]);
});
