/*
 * Runs the vehicle step against a simulated bank, through the same labels and buttons that an
 * applicant uses. The first two tests follow a used and a new car from entry to saving, and check
 * what is sent or stored. The last one opens several stages, to check that a changed purpose leads
 * back to this step.
 */
import { inr } from "@sandbox/data/amounts";
import { screen, waitFor, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { messages } from "@/base-models/messages";
import { bank } from "@/test/bank";
import { beside, choose, enter, pick, press } from "@/test/open";
import { openStages, openStep } from "@/test/open-step";

/**
 * The age limit and the list of years move with the calendar, so the tests count back from the
 * current year.
 */
const year = new Date().getFullYear();
/**
 * There is no purpose here, so `newVehicle` starts with a new vehicle, and the first test has to
 * pick "Used".
 */
const requirements = { requestedAmount: inr(400_000), requestedTenure: { years: 2, months: 0 } };
const value = (name: string) => screen.findByRole("combobox", { name });

test("a used car can be looked up by its number, and can't be too old or have too high a mileage", async () => {
  const { application, step, done } = await openStep("vehicle-info", { product: "PGAUTO2", given: { requirements } });
  await pick("Used");
  await press("Lookup Vehicle");
  expect(screen.getByText(/Please provide vehicle identification number/)).toBeVisible();
  await enter("Vehicle Identification Number", "ma1ta2bc3d4e5678o");
  await press("Lookup Vehicle");
  expect(screen.getByText("Invalid Vehicle Identification Number")).toBeVisible();
  // The number fits the pattern, so the request is made, but it returns no vehicle.
  const lookUpInVain = async () => {
    await enter("Vehicle Identification Number", "ma1ta2bc3d4e56788");
    await press("Lookup Vehicle");
    await waitFor(() => expect(messages).toMatchObject([{ detail: expect.stringMatching(/^No vehicle found/) }]));
  };
  await lookUpInVain();
  // `changeAge` empties the number, so it no longer equals the one that wasn't found, and the
  // message closes. Changing the last digit further down has the same effect.
  await pick("New");
  expect(messages).toEqual([]);
  await pick("Used");
  await lookUpInVain();
  await enter("Vehicle Identification Number", "ma1ta2bc3d4e56789");
  expect(messages).toEqual([]);
  // The failure applies to one request: the second press below succeeds without any reset.
  bank.fail(`GET submissions/${application.submissionId}/vehicles`);
  await press("Lookup Vehicle");
  await waitFor(() => expect(messages).toMatchObject([{ detail: "The bank can't respond right now." }]));
  await press("Lookup Vehicle");
  await waitFor(async () => expect(await value("Model")).toHaveValue("Comet"));
  expect(messages).toEqual([]);
  expect(await value("Make")).toHaveValue("Astra Motors");
  expect(await value("Year")).toHaveValue(`${year - 4}`);
  expect(screen.getByRole("textbox", { name: "Mileage" })).toHaveValue("41000");
  // Switching to another model and back shows that the estimate from the lookup is kept, and not
  // overwritten by the model's price.
  await choose("Model", "Nova");
  expect(await beside("The Bank's Estimate")).toBe("₹ 12,40,000.00");
  await choose("Model", "Comet");
  expect(await beside("The Bank's Estimate")).toBe("₹ 5,20,000.00"); // the price of this car, not of its model

  await choose("Registration State", "Maharashtra");
  await enter("Mileage", "4100.5");
  await press("Continue");
  expect(screen.getByText("Please enter valid mileage")).toBeVisible();
  // Both values are the first ones beyond what's allowed: one mile over 100,000, and exactly 10
  // years.
  await enter("Mileage", "100001");
  await choose("Year", `${year - 10}`);
  await press("Continue");
  // Found twice, as the same sentence is part of the field's hint and is also its error.
  expect(screen.getAllByText(/Should not be more than 100,000/)).toHaveLength(2);
  expect(await value("Year")).toBeInvalid();
  expect(screen.getByText("Should be under 10 years old")).toBeVisible();
  await enter("Mileage", "60000");
  // Nine years is the oldest age that passes a limit of 10.
  await choose("Year", `${year - 9}`);
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  expect(bank.sent(`POST submissions/${application.submissionId}/loanApplications`)).toMatchObject([
    {
      ...requirements,
      vehicleDetails: {
        vehicleNew: false,
        vehicleIdentificationNum: "MA1TA2BC3D4E56789",
        vehicleMakeType: "ASTRA",
        vehicleModel: "Comet",
        vehicleYear: `${year - 9}`,
        distanceTravelled: 60_000,
        registrationState: "MH",
      },
    },
  ]);
  // The estimate isn't part of the saved record. `readVehicle` gets it again by looking up the
  // identification number, and uses it as the model is still the same.
  await step.entered.read(); // as after a reload
  expect(step.entered.value).toMatchObject({ vehicleModel: "Comet", price: 5_20_000 });

  await pick("New");
  expect(await value("Make")).toHaveValue("");
  expect(screen.getByRole("textbox", { name: "Vehicle Identification Number" })).toHaveValue("");
  expect(screen.queryByRole("textbox", { name: "Mileage" })).toBeNull();
});

test("a new car's model is chosen from those of its make, or entered by hand", async () => {
  const { application, done } = await openStep("vehicle-info", { product: "PGAUTO1", given: { requirements } });
  await choose("Make", "Astra Motors");
  await choose("Model", "Nova");
  expect(screen.getByText(/12,40,000/)).toBeVisible();
  // The model belongs to the previous make, so its price has to disappear with it.
  await choose("Make", "Bharat Cars");
  expect(screen.queryByText(/12,40,000/)).toBeNull();
  await choose("Model", "Others");
  await press("Continue");
  expect(screen.getByText("Please enter vehicle Model")).toBeVisible();
  await enter("Name of the Model", "Prototype");
  await choose("Year", `${year}`);
  await choose("Registration State", "Kerala");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  // The typed name is stored in `vehicleModel` itself, not in a separate property. A new car has
  // no mileage field, so its null is saved as 0.
  expect(application.requirements!.vehicleDetails).toMatchObject({ vehicleModel: "Prototype", distanceTravelled: 0 });
  expect(within(screen.getByRole("region", { name: "Review" })).getByText("Prototype")).toBeVisible();
});

test("if a loan's purpose is changed to a used car, the vehicle has to be entered again", async () => {
  // The purpose starts as new, so choosing a used vehicle later reverses what `isForUsed` returns.
  const wishes = { purpose: { code: "MV_NEW" }, purchasePrice: inr(500_000), frequency: "MONTHLY" };
  const { application, journey } = await openStages(["vehicle-info", "requirements", "review"], {
    product: "PGVEH1",
    given: { requirements: { ...requirements, ...wishes } },
  });
  await choose("Make", "Astra Motors");
  await choose("Model", "Nova");
  await choose("Year", `${year}`);
  await choose("Registration State", "Kerala");
  await press("Continue");
  await choose("Loan Purpose", "Vehicle-Used Vehicle");
  await press("Continue");
  // Stages are counted from 0 in the order given to `openStages`, so this is the vehicle step.
  await waitFor(() => expect(journey.at).toBe(0)); // instead of the review
  expect(await screen.findByRole("radio", { name: "Used" })).toBeChecked();
  // The purpose only decides between new and used. The make that was chosen for the new car must
  // not reappear.
  expect(await value("Make")).toHaveValue("");
  expect(application.requirements).toMatchObject({ purpose: { code: "MV_USED" } });
  expect(application.requirements).not.toHaveProperty("vehicleDetails.make");
});
