/*
 * Tests the insurance flows from the choice of a card to paying or applying, against the test
 * bank. `bank.sent` returns the requests that a flow made, and `tell` alters an answer, so that
 * missing or unexpected parts can be tried. Several tests also check what must not appear, such as
 * an Apply button without a transaction ID.
 */
import { parties } from "@sandbox/data/parties";
import { cleanup, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { bank, tell } from "@/test/bank";
import { back, beside, choose, enter, open, pick, press } from "@/test/open";

/**
 * Keeps the insurer's page from opening and records the calls. The spy is shared, so the
 * expectations tell the calls apart by the end of the address: twelve digits or no ID.
 */
const opened = vi.spyOn(window, "open").mockReturnValue(null);
const calculation = "POST bajajTravelInsurance/calculatePremium";

test("a vehicle is insured by its make, model and variant, and the premium is paid on the insurer's page", async () => {
  await open("Bajaj_allianz_Motor_insurance");
  await pick("Private Car");
  // The text of this make contains a hyphen itself; the code that is sent must still be "1".
  await choose("Make", "Varuna-Motors");
  await choose("Model", "Comet");
  await choose("Variant", "Diesel 1.5");
  expect(await beside("Cubic Capacity")).toMatch(/^1,?500$/);
  await choose("Model", "Meadow"); // clears the variant; the only one of the new model is chosen automatically
  await enter("Registration Number", "22 bh 1234 aa"); // the format for vehicles that have moved between states
  await enter("Bought On", "01 Jan 2020");
  await enter("Begins On", "01 Jan 2035");
  await press("Calculate Premium");
  expect(await screen.findByText("₹ 8,732.00")).toBeVisible();
  // Expects exactly one request, with the codes of the second model and its automatic variant. The
  // registration number is sent in capitals and without spaces.
  expect(bank.sent("POST cz/v1/bajajMotorInsurance/calculatePremium")).toEqual([
    expect.objectContaining({ vehicleMakeCode: "1", vehicleModelCode: "2", vehicleSubTypeCode: "1", registrationNo: "22BH1234AA" }),
  ]);
  await back();
  await pick("Two Wheeler"); // clears the make
  // No make is chosen here, though models are looked up by make: it must have been filled in
  // automatically, as the variant was above.
  await choose("Model", "125");
  expect(screen.queryByText(/can't find this vehicle/)).toBeNull();
  await pick("Private Car");
  await choose("Make", "Varuna-Motors");
  await choose("Model", "Meadow");
  // Registration number and dates needn't be entered again, because another vehicle type clears
  // only make, model and variant.
  await press("Calculate Premium");
  await press("Apply");
  expect(await screen.findByText(/You're not covered until you pay the premium on the insurer/)).toBeVisible();
  expect(screen.getByText("31 Dec 2035")).toBeVisible();
  await press("Pay the Premium");
  expect(opened).toHaveBeenCalledWith(expect.stringMatching(/INSURANCE\?id=\d{12}$/), "_blank", "noopener");
});

test("a sum above fifteen lakh requires a check-up, a family's policy lists its members, and an accident policy is issued on applying", async () => {
  await open("Bajaj_allianz_Health_insurance");
  await pick("Health Guard Family");
  // 15 lakh is still one of the sums in `limits`, so the check-up begins with the next one, 20
  // lakh.
  await choose("Sum Insured", /15,00,000/);
  expect(screen.queryByText(/check-up is needed/)).toBeNull();
  await choose("Sum Insured", /20,00,000/);
  expect(screen.getByText(/check-up is needed/)).toBeVisible();
  await choose("Gender", "Female");
  await press("Add");
  await enter("Name", "Rohan Verma");
  await enter("Date of Birth", "01 Feb 2015");
  // The proposer's gender field has the same name and comes first, so the last one is the
  // member's.
  await userEvent.click(screen.getAllByRole("combobox", { name: "Gender" }).at(-1)!);
  await userEvent.click(await screen.findByRole("option", { name: "Male" }));
  await choose("Relation", "Child");
  await press("Calculate Premium");
  expect(await beside("Family Members")).toBe("Rohan Verma, Child, Male, 01 Feb 2015");
  expect(await beside("Gender")).toBe("Female");
  const [{ insured }] = bank.sent("POST cz/v1/bajajHealthInsurance/calculatePremium") as [{ insured: object[] }];
  // The proposer comes first, with the name and birth date from the bank's data, as neither was
  // entered.
  expect(insured).toMatchObject([
    { name: "Asha Verma", dob: "1986-04-12", relation: "SELF" },
    { name: "Rohan Verma", dob: "2015-02-01", relation: "CHILD" },
  ]);

  // Removes the health form, as `screen` searches the whole document and would find its fields
  // too.
  cleanup();
  // Birth date and email must then be entered, as happens below. The home test expects the
  // original email, so this change mustn't outlast the test.
  Object.assign(parties.asha.personalDetails, { birthDate: undefined, email: "" }); // not every bank returns them
  await open("tata-aig");
  await pick("₹ 10 Lakh");
  await enter("Date of Birth", "12 Apr 1986");
  await enter("Nominee", "Ryan D'Souza");
  await choose("Relation to the Nominee", "Parent");
  await enter("Email", "asha@home.example");
  await press("Calculate Premium");
  expect(await screen.findByText("Salaried Employee")).toBeVisible();
  await press("Apply");
  expect(await screen.findByText(/^PA\d{9}$/)).toBeVisible();
});

test("a home is insured at the customer's own address, which can be changed", async () => {
  await open("Bajaj_allianz_Home_insurance");
  await pick("Building");
  // Waits until the customer's own address has been filled in, before its first line is replaced.
  expect(await screen.findByRole("textbox", { name: "City" })).toHaveValue("Pune");
  await enter("Value of the Building", "2500000");
  await enter("Year Built", "1999");
  await enter("Begins On", "01 Jan 2035");
  await enter("Address Line 1", "3 Hill Road");
  await press("Calculate Premium");
  // Only the first line was changed; the others still come from the bank's data.
  expect(await beside("Address of the Home")).toMatch(/^3 Hill Road\n.*\nPune 411038/);
  expect(await beside("Email")).toBe("asha.verma@example.com");
  expect(bank.sent("POST cz/v1/bajajHomeInsurance/calculatePremium")).toMatchObject([
    { building: 2_500_000, email: "asha.verma@example.com", address: { line1: "3 Hill Road", city: "Pune", zipCode: "411038" } },
  ]);
});

test("a single traveller only gets a price, and buys the policy on the insurer's page", async () => {
  await open("Bajaj_allianz_Travel_insurance");
  await pick("Individual");
  // The plan isn't chosen, as there is only one for individuals.
  await choose("Travel Area", "Asia");
  await enter("Trip Begins On", "10 Jan 2035");
  await enter("Trip Ends On", "19 Jan 2035");
  // Even if the response contains a number, there's no proposal, as no person was named who could be insured.
  tell(calculation, (answer) => ({ ...answer, transactionId: "1" }));
  await press("Calculate Premium");
  expect(await screen.findByText("₹ 531.00")).toBeVisible();
  // The proposal for a single traveller names nobody, so there is no name to show.
  expect(screen.queryByText("Asha Verma")).toBeNull();
  expect(screen.queryByRole("button", { name: "Apply" })).toBeNull();
  await press("Go to the Insurer's Page");
  // The address ends after `id=`, since `quoteOf` drops the transaction ID.
  expect(opened).toHaveBeenCalledWith(expect.stringMatching(/INSURANCE\?id=$/), "_blank", "noopener");
  expect(screen.getByText("₹ 531.00")).toBeVisible();
});

test("the price for a family's trip includes the proposer, who can only apply if the insurer returns a price and a transaction ID", async () => {
  await open("Bajaj_allianz_Travel_insurance");
  await pick("Family");
  await choose("Travel Area", "Asia");
  await enter("Trip Begins On", "10 Jan 2035");
  await enter("Trip Ends On", "19 Jan 2035");
  // There are two plans for families, so one has to be chosen.
  await choose("Plan", "Silver");
  await enter("Passport Number", "Z1234567");
  await enter("Nominee", "Ravi Menon");
  await choose("Gender", "Female");
  await press("Add");
  await enter("Name", "Rohan Verma");
  await enter("Date of Birth", "01 Feb 2015");
  // The proposer's own passport field comes first, so the last one is the member's.
  await userEvent.type(screen.getAllByRole("textbox", { name: "Passport Number" }).at(-1)!, "Z7654321");
  await userEvent.click(screen.getAllByRole("combobox", { name: "Gender" }).at(-1)!);
  await userEvent.click(await screen.findByRole("option", { name: "Male" }));
  await choose("Relation", "Child");
  await press("Done");
  await press("Calculate Premium");
  expect(await screen.findByText("₹ 743.40")).toBeVisible(); // for two
  expect(await beside("Name")).toBe("Asha Verma");
  expect(await beside("Family Members")).toMatch(/^Rohan Verma, .*Z7654321$/);
  expect(screen.getByText(/You're not covered yet/)).toBeVisible(); // the response contains no ID by which to pay
  expect(screen.queryByRole("button", { name: "Apply" })).toBeNull();

  await back();
  // This answer has an ID but no prices: the flow must report a failure and keep what was entered
  // in the form.
  tell(calculation, () => ({ transactionId: "1" }));
  await press("Calculate Premium");
  expect(await screen.findByText("We couldn't complete this. Please try again later.")).toBeVisible();
  expect(screen.getByRole("textbox", { name: "Nominee" })).toHaveValue("Ravi Menon");

  // Price and ID together allow applying, and the ID given here must reach the last page
  // unchanged.
  tell(calculation, (answer) => ({ ...answer, transactionId: "1" }));
  await press("Calculate Premium");
  await press("Apply");
  expect(await screen.findByText("Premium due")).toBeVisible();
  expect([await beside("Total Premium"), await beside("Transaction ID")]).toEqual(["₹ 743.40", "1"]);
});
