/*
 * Follows loans for homes and vehicles from the details of the purchase to the review, with a
 * simulated bank that calculates the applicant's contribution. Price, loan amount, owners and
 * vehicle are shared by several steps, so the tests change one of them in one place and check what
 * the other steps then show, send or ask again. A change can reopen a step that was already
 * complete, and `journey.at` tells on which page that leaves the applicant. Amounts are grouped
 * the Indian way: 45,00,000 is 4.5 million.
 */
import { inr } from "@sandbox/data/amounts";
import { act, screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { handoff } from "@/base-models/page";
import { readApplication } from "@/components/origination/application";
import { createJourney } from "@/components/origination/journey-model";
import { bank, tell } from "@/test/bank";
import { choose, enter, pick, press } from "@/test/open";
import { openStages, openStep } from "@/test/open-step";

Object.assign(document.documentElement.dataset, { market: "alpha" });

/**
 * Supplies the loan request that these steps build on, so that a test can start after the page
 * where it would be entered. The term is fixed at five years, and the purpose decides, for
 * instance, whether a vehicle is new or used.
 */
const wishes = (amount: number, purpose = "HOME_PURCHASE") => ({
  requirements: { requestedAmount: { amount, currency: "INR" }, requestedTenure: { years: 5, months: 0 }, purpose: { code: purpose } },
});

test("the bank calculates the applicant's contribution to a home, and does so again after a change of price or loan", async () => {
  const stages = [
    { id: "property-info", name: "Property" },
    { id: "funding-table", name: "Funding" },
  ];
  const { application, journey } = await openStages([{ id: "form", name: "Home", stages }, "requirements"], {
    as: "retail",
    product: "PGHL1",
    given: { requirements: { ...wishes(40_00_000).requirements, frequency: "QUARTERLY" } },
  });
  const address = `submissions/${application.submissionId}`;
  // A commercial property comes first to show that the question about the primary residence is
  // left out for it. After the switch to a residential one, the sub-type is chosen anew.
  await choose("Type of Property", "Commercial Property");
  await choose("Sub-Type", "Shop");
  expect(screen.queryByText(/primary place of residence/)).toBeNull();
  await choose("Type of Property", "Residential Property");
  await choose("Sub-Type", "House");
  await enter("Purchase Price", "4500000");
  await choose("Country", "Singapore");
  await enter("City", "Singapore");
  await enter("Zip Code", "018989");
  await enter("Address Line 1", "1 Marina Way");
  // Answers the question about the primary residence, which arrives at the bank as
  // `primaryResidence: false` below.
  await pick("No");
  await press("Continue");
  const { applicantId } = application.applicants[0]!;
  await waitFor(() => expect(bank.sent(`POST ${address}/loanApplications`)).toHaveLength(1));
  expect(bank.sent(`POST ${address}/loanApplications`)[0]).toMatchObject({
    settlementRequired: false,
    propertyDetails: {
      propertyType: "RESIDENTIAL_PROPERTY",
      propertySubType: "HOUSE",
      primaryResidence: false,
      purchasePrice: inr(45_00_000),
      ownership: [{ partyId: applicantId }],
      address: { country: "SG", postalCode: "018989" },
    },
  });

  // 45 lakh for the home, 12,000 for legal costs, 40,000 for insurance, as the loan exceeds 80 %, and fees of 4,000, 20,000 and 15,000,
  // minus the loan.
  expect(await screen.findByText(/^₹\s5,91,000\.00/)).toBeVisible();
  // The share of the loan in the price: 40,00,000 / 45,00,000 = 88.89 %, which is above the 80 %
  // from which the insurance is charged.
  expect(screen.getByText("88.89%")).toBeVisible();
  // While the price is open for editing, the contribution on display may not fit it, so "Continue"
  // is refused until the price is saved.
  await press("Edit Price");
  await press("Continue");
  expect(await screen.findByText("Please save the price first to see your contribution")).toBeVisible();
  // 47 lakh is more than the price of 45 lakh. The refused amount must not affect the
  // contribution, which stays at 5,91,000.
  await enter("Requested Loan Amount", "4700000");
  await press("Save Price");
  expect(await screen.findByText("The loan can't be larger than the purchase price.")).toBeVisible();
  expect(screen.getByText(/^₹\s5,91,000\.00/)).toBeVisible();
  // 30 of 45 lakh is about 67 %, so the insurance of 40,000 is dropped. With 12,000 for legal
  // costs and fees that now come to 33,000, the contribution is 45,00,000 + 45,000 - 30,00,000 =
  // 15,45,000.
  await enter("Requested Loan Amount", "3000000");
  await press("Save Price");
  expect(await screen.findByText(/^₹\s15,45,000\.00/)).toBeVisible();
  // The request contains the whole table, not just the changed loan. The insurance of 40,000 from
  // the earlier calculation is still in it, and the bank's answer is what removes it from the
  // contribution.
  const sent = bank.sent(`PUT ${address}/fundingTable`).at(-1) as { fundingTableDetailDTO: { fundingItemDetailDTOs: object[] } };
  expect(sent.fundingTableDetailDTO.fundingItemDetailDTOs).toMatchObject([
    { fundingItemType: "CUSTOMER", customerFundingItemDTOs: [{ totalFeeValue: { amount: 0 } }] },
    { fundingItemType: "LEGAL", totalAmount: { amount: 12_000 } },
    { fundingItemType: "MORTGAGE_INSURANCE", totalAmount: { amount: 40_000 } },
    { fundingItemType: "FACILITY", totalAmount: { amount: 30_00_000 } },
    { fundingItemType: "BANK_FEE", bankFeeFundingItemDTOs: [{ totalFeeType: "MortgRegistrationfee" }, {}, {}] },
    { fundingItemType: "PROPERTY_PURCHASE_COST", totalAmount: { amount: 45_00_000 } },
  ]);

  // Such a small loan can only be repaid monthly.
  await press("Property Done");
  // Left unsaved on purpose: the price is changed in the other step next, and that must not
  // discard this entry.
  await enter("City", "Jurong");
  // The second argument names the step to open within the page, here the funding instead of the
  // property.
  await act(() => journey.show(0, "funding-table/0/0"));
  await pick("Modify");
  await enter("Requested Loan Amount", "50000");
  await enter("Property Purchase Price", "4600000");
  await press("Save Price");
  // The quarterly repayment from the start isn't possible for a loan of 50,000, so the funding
  // step itself now asks for the frequency.
  await screen.findByRole("combobox", { name: "Repayment Frequency" });
  await press("Property 1");
  // The price that was changed with the funding has reached the property step, because both steps
  // work on the same purchase.
  expect(await screen.findByRole("textbox", { name: "Purchase Price" })).toHaveValue("46,00,000");
  expect(screen.getByRole("textbox", { name: "City" })).toHaveValue("Jurong"); // kept, though it wasn't sent yet
  await press("Continue");
  await choose("Repayment Frequency", "Monthly");
  expect(screen.queryByRole("option", { name: "Quarterly" })).toBeNull();
  await press("Continue");
  await screen.findByText(/^These sections are complete/);
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(1));
  // The change made in the funding step is written back to the loan request, where "MONTHLY" has
  // replaced the quarterly repayment.
  expect(application.requirements).toMatchObject({ requestedAmount: { amount: 50_000 }, frequency: "MONTHLY" });
  // Both steps show the same loan amount.
  expect(await screen.findByRole("textbox", { name: "Loan Amount" })).toHaveValue("50,000");
});

test("an applicant who is removed no longer owns a part of the home, and a larger loan requires the funding step again", async () => {
  const { application, journey } = await openStages(["requirements", "property-info", "funding-table", "review"], {
    as: "retail",
    product: "PGHL1",
  });
  await enter("Loan Amount", "3000000");
  await choose("Years", /^5$/);
  await choose("Loan Purpose", "Home-Purchase of a Home");
  await choose("Repayment Frequency", "Monthly");
  await pick("Yes", /add a co-applicant/);
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(1));
  // Jumping ahead to the funding is possible, but without a property there is nothing to
  // calculate, so a hint is shown instead of a contribution.
  await journey.show(2);
  expect(await screen.findByText(/first enter what you're buying/)).toBeVisible();
  // Adding and removing a co-applicant keeps the entries about the home.
  const isAsked = async (choice: string) => {
    await journey.show(0);
    await pick(choice, /add a co-applicant/);
    await press("Continue");
    await waitFor(() => expect(journey.at).toBe(1));
  };
  // The co-applicant is removed and added again around an entry that hasn't been sent yet, so the
  // check below fails if the home's form is rebuilt from the bank's data.
  await isAsked("No");
  await enter("Address Line 2", "Flat 7");
  await isAsked("Yes");
  expect(await screen.findByRole("textbox", { name: "Address Line 2" })).toHaveValue("Flat 7");
  await pick("Joint");
  await choose("Type of Property", "Land");
  await choose("Sub-Type", "Building Plot");
  await enter("Purchase Price", "4500000");
  await choose("Country", "Singapore");
  await enter("City", "Singapore");
  await enter("Zip Code", "018989");
  await enter("Address Line 1", "1 Marina Way");
  await press("Continue");
  // The same figures as in the test above, 30 lakh for a home of 45 lakh, lead to the same
  // contribution.
  expect(await screen.findByText(/^₹\s15,45,000\.00/)).toBeVisible();
  await press("Continue");
  const address = `POST submissions/${application.submissionId}/loanApplications`;
  // Reads the latest request each time it is called, so it can be used before and after the
  // co-applicant is removed.
  const owners = () => (bank.sent(address).at(-1) as { propertyDetails: { ownership: object[] } }).propertyDetails.ownership;
  expect(owners()).toHaveLength(2);

  await waitFor(() => expect(journey.at).toBe(3));
  await journey.show(0);
  // 50 lakh exceeds the price of 45 lakh. The funding that was complete no longer holds, and the
  // review can't be opened until it has been dealt with.
  await enter("Loan Amount", "5000000");
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(1));
  expect(screen.getByRole("button", { name: /funding/ })).toBeEnabled();
  expect(screen.getByRole("button", { name: /Review/ })).toBeDisabled();
  await journey.show(0);
  await pick("No", /add a co-applicant/);
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(1));
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(2));
  // The property was sent again, although nothing was changed on its page. The array has to match
  // in length, so the removed applicant is no longer among the owners.
  expect(owners()).toMatchObject([{ partyId: application.applicants[0]!.applicantId }]);
  // The funding step doesn't let the applicant go on with this loan and says why.
  await press("Continue");
  expect(await screen.findByText("The loan is larger than the purchase price")).toBeVisible();
});

test("after a change of vehicle or offer from the review, the applicant has to agree to a higher contribution again", async () => {
  const stages = [
    { id: "vehicle-info", name: "Vehicle" },
    { id: "funding-table", name: "Funding" },
  ];
  const { journey } = await openStages([{ id: "form", name: "Car", stages }, "offers", "review"], {
    as: "retail",
    product: "PGAUTO1",
    given: wishes(6_00_000, "MV_NEW"),
  });
  // Used on the first visit and again from the review. "Continue" leads from the vehicle to its
  // funding, which shows the contribution.
  const chooseModel = async (model: string) => {
    await choose("Model", model);
    await choose("Year", `${new Date().getFullYear()}`);
    await press("Continue");
  };
  await choose("Vehicle Type", "Car");
  await choose("Make", "Astra Motors");
  await choose("Registration State", "Maharashtra");
  await chooseModel("Comet");
  expect(await screen.findByText(/^₹\s1,56,750\.00/)).toBeVisible();
  // The first press agrees to the contribution, and the second one leaves the page once its
  // sections are complete.
  await press("Continue");
  await press("Continue");
  // Waits until the offer is shown as selected. Pressing "Continue" earlier could still act on the
  // previous choice.
  const chooseOffer = async (name: RegExp) => {
    await press(name);
    await screen.findByRole("button", { name, pressed: true });
    await press("Continue");
  };
  await chooseOffer(/Drive Easy/);
  await waitFor(() => expect(journey.at, "a lower contribution needs no consent").toBe(2));
  await press("Click here to edit Offers");
  // The amount is the same 1,56,750 that was accepted at the start, but it is higher than with the
  // offer chosen in between. Consent is thus measured against the latest contribution, not the
  // highest one ever accepted.
  await chooseOffer(/Drive Long/);
  expect(await screen.findByText("Are you okay with this contribution?")).toBeVisible();
  expect(screen.getByText(/^₹\s1,56,750\.00/)).toBeVisible();
  await press("Continue");
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(2));

  await press("Click here to edit Vehicle");
  // The other model raises the contribution by 4,90,000, from 1,56,750 to 6,46,750, so the funding
  // step asks again instead of returning to the review.
  await chooseModel("Nova");
  expect(await screen.findByText("Are you okay with this contribution?")).toBeVisible();
  expect(screen.getByText(/^₹\s6,46,750\.00/)).toBeVisible();
});

test("make and model of a vehicle are sent even if the bank has no types of vehicles", async () => {
  // Removes the list of vehicle types from the bank's answer and keeps the rest. It has to be in
  // place before the step is opened and loads its choices.
  tell("GET submissions", ({ vehicleSubTypes: _, ...told }) => told);
  const { application, done } = await openStep("vehicle-info", { as: "retail", product: "PGAUTO1", given: wishes(3_00_000, "MV_NEW") });
  await choose("Make", "Astra Motors");
  await choose("Model", "Comet");
  // Without types there is nothing to choose from, so the field is missing, and make and model are
  // offered straight away.
  expect(screen.queryByRole("combobox", { name: "Vehicle Type" })).toBeNull();
  await choose("Year", `${new Date().getFullYear()}`);
  await choose("Registration State", "Maharashtra");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  expect(application.requirements!.vehicleDetails).toMatchObject({ vehicleMakeType: "ASTRA", vehicleModel: "Comet" });
  // The code of the type must not turn up as text on the page, as the bank has no name for it.
  expect(screen.queryByText("CAR")).toBeNull();
});

test.each([
  [{ vehicleMakeType: "ASTRA", vehicleModel: "Comet" }, "CAR"], // as a dealer sends it
  [{ vehicleSubType: "VAN", vehicleMakeType: "ASTRA", vehicleModel: "Carrier" }, "VAN"],
])("a vehicle that was entered before, %o, is found among the models of a bank without types of vehicles", async (vehicleDetails, type) => {
  tell("GET submissions", ({ vehicleSubTypes: _, ...told }) => told);
  const { requirements } = wishes(3_00_000, "MV_NEW");
  const given = { requirements: { ...requirements, vehicleDetails } };
  const { step } = await openStep("vehicle-info", { as: "retail", product: "PGAUTO1", given });
  // The model appears after the choices have been loaded, so the type is compared only after this
  // wait.
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Model" })).toHaveValue(vehicleDetails.vehicleModel));
  // In the first case no type was given, and "CAR" is found by way of the model. In the second
  // case the given "VAN" is kept.
  expect(step.entered.value).toMatchObject({ vehicleSubType: type });
});

/**
 * Fills in a vehicle without its registration number, so that the tests can check whether the
 * number is required.
 */
async function describeCar(model: string) {
  await choose("Category", "Passenger Vehicle");
  await choose("Vehicle Make Type", "Astra Motors");
  await enter("Vehicle Model", model);
  await choose("Vehicle Year", `${new Date().getFullYear()}`);
  await enter("Estimated Value", "420000");
}

test("a used car that secures a loan requires its registration number", async () => {
  const { application, step, done } = await openStep("collateral-info", {
    as: "retail",
    product: "PGAUTO2",
    given: wishes(3_00_000, "MV_USED"),
  });
  await describeCar("Comet");
  await press("Continue");
  // The number is missing, so the step sends nothing. The purpose "MV_USED" makes the difference:
  // the next test gets through with a new vehicle and the same entries.
  expect(bank.sent(`POST submissions/${application.submissionId}/applicants/${step.about.applicantId}/collateral`)).toEqual([]);
  await enter("Registration Number", "MH12AB1234");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  // The comparison covers the whole body, including parts that were never entered: the address has
  // a country and otherwise empty strings, and the only applicant owns 100 percent. Year, serial
  // number and percentage are strings.
  expect(bank.sent(`POST submissions/${application.submissionId}/applicants/${step.about.applicantId}/collateral`)).toEqual([
    {
      facilityId: application.facilityId,
      passengerVehicle: {
        available: true,
        collateralType: "AUTOMOBILE",
        collateralCategoryType: "PASSENGER_VEHICLE",
        ownershipType: "SINGLE",
        vehicleMake: "ASTRA",
        vehicleModel: "Comet",
        vehicleYear: `${new Date().getFullYear()}`,
        regNum: "MH12AB1234",
        address: { country: "AU", state: "", city: "", zipCode: "", line1: "", line2: "" },
        ownerEstimatedValue: inr(4_20_000),
        ownership: [{ applicantSerialNumber: "1", percentage: "100" }],
      },
    },
  ]);
});

test("if the loan's purpose changes to a used car, the registration number of the car that secures the loan is required", async () => {
  const { application, journey } = await openStages(["collateral-info", "review"], {
    as: "retail",
    product: "PGAUTO2",
    given: wishes(3_00_000, "MV_NEW"),
  });
  await describeCar("Comet");
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(1));
  // The purpose is changed directly in the application, since no step of this journey asks for it.
  // `proceed` then has to notice that the finished step is no longer complete and return to page
  // 0.
  await act(async () => {
    application.requirements!.purpose = { code: "MV_USED" };
    await journey.proceed();
  });
  expect(journey.at).toBe(0);
  expect(screen.getByRole("textbox", { name: "Registration Number" })).toBeRequired();
});

test("choosing another car replaces the one that secures the loan", async () => {
  const { application, journey } = await openStages(["vehicle-info", "collateral-info", "review"], {
    as: "retail",
    product: "PGAUTO2",
    given: wishes(3_00_000, "MV_USED"),
  });
  await journey.allSteps(); // as when a draft is resumed
  const chooseCar = async (make: string, model: string) => {
    await choose("Make", make);
    await choose("Model", model);
  };
  // Follows from the purpose "MV_USED" in the loan request; the test doesn't choose it.
  expect(await screen.findByRole("radio", { name: "Used" })).toBeChecked();
  await choose("Vehicle Type", "Car");
  await chooseCar("Astra Motors", "Comet");
  await choose("Year", `${new Date().getFullYear()}`);
  await enter("Vehicle Identification Number", "1HGCM82633A004352");
  await enter("Mileage", "12000");
  await choose("Registration State", "Maharashtra");
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(1));
  // Takes the last request, in case the vehicle was sent more than once.
  const [sent] = bank.sent(`POST submissions/${application.submissionId}/loanApplications`).slice(-1) as { vehicleDetails: object }[];
  // The state of registration is sent both at the top level and in the vehicle's address. The
  // form's own name for it must not reach the bank.
  expect(sent).toMatchObject({ state: "MH", vehicleDetails: { vehicleModel: "Comet", address: { state: "MH" } } });
  expect(sent!.vehicleDetails).not.toHaveProperty("registrationState");
  // The details that were already entered for the car are filled in.
  await choose("Category", "Passenger Vehicle");
  await enter("Registration Number", "MH12AB1234");
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(2));
  const address = `submissions/${application.submissionId}/applicants/${application.applicants[0]!.applicantId}/collateral`;
  const bought = { vehicleMake: "ASTRA", vehicleModel: "Comet", vehicleYear: `${new Date().getFullYear()}`, vinNum: "1HGCM82633A004352" };
  // Neither the identification number nor the value of 7,50,000 was entered in this step. Both
  // come from the vehicle chosen before.
  expect(bank.sent(`POST ${address}`)).toMatchObject([{ passengerVehicle: { ...bought, ownerEstimatedValue: inr(7_50_000) } }]);

  await press("Click here to edit vehicle-info");
  // Only make and model are changed. "Continue" leads to the collateral instead of the review,
  // because the car described there is no longer the one being bought.
  await chooseCar("Bharat Cars", "Pioneer");
  await press("Continue");
  expect(await screen.findByRole("textbox", { name: "Vehicle Model" })).toHaveValue("Pioneer");
  // The previous car doesn't secure the loan after a reload either, nor if the draft is resumed on another device.
  for (const known of [handoff(), {}]) {
    const again = (await readApplication({ ...known, submissionId: JSON.stringify(application.submissionKey) }))!;
    const later = createJourney(
      again,
      ["vehicle-info", "collateral-info", "review"].map((id) => ({ id, name: id })),
      { coApp: [], stages: [] },
    );
    // Resuming stops at the first step that isn't complete. Had the old collateral been accepted,
    // the journey would have ended up at the review.
    await later.resume();
    expect(later.page.id).toBe("collateral-info");
  }
  await choose("Category", "Goods Vehicle");
  await enter("Registration Number", "MH14CD5678");
  await enter("Description", "Long wheelbase");
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(2));
  expect(bank.sent(`POST ${address}`).at(-1)).toMatchObject({
    goodsVehicle: { vehicleModel: "Pioneer", regNum: "MH14CD5678", collateralDescription: "Long wheelbase" },
  });

  await press("Click here to edit vehicle-info");
  // This time the car stays the same and just its value changes. The collateral has to be
  // confirmed and sent again, but its category, registration number and description are kept,
  // unlike after the change of model.
  await enter("Estimated Value", "800000");
  await press("Continue");
  expect(await screen.findByRole("textbox", { name: "Description" })).toHaveValue("Long wheelbase");
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(2));
  expect(bank.sent(`POST ${address}`).at(-1)).toMatchObject({
    goodsVehicle: { regNum: "MH14CD5678", ownerEstimatedValue: { amount: 8_00_000 } },
  });
});
