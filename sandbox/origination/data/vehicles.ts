/*
 * Holds the vehicle types, makes and models that a loan can be requested for, and the rules a
 * vehicle must meet. checkVehicle tests a vehicle against the make list and the limits from
 * policy, which depend on the market. securedBy is separate: it runs no such checks and only
 * assigns or keeps the collateral number.
 */
import type { Amount } from "@/base-models/values";
import type { VehicleRecord } from "@/records/applications";
import { isThirdMarket, local } from "../../data/market";
import { now } from "../../server/clock";
import { digits } from "../../server/digits";
import { refuse, say } from "../../server/refusal";
import type { Submission } from "./submissions";

export const vehicleTypes = [
  { vehicleSubTypeCode: "CAR", vehicleSubTypeDescription: "Car" },
  { vehicleSubTypeCode: "VAN", vehicleSubTypeDescription: "Van" },
];

/**
 * checkVehicle accepts only these keys as makes, and the application form looks up the names by
 * the same keys.
 */
export const makes = { ASTRA: "Astra Motors", BHARAT: "Bharat Cars", OTHERS: "Others" };

/**
 * Digits are grouped in the Indian way, so 7_50_000 is 750,000.
 */
const models: { type: string; make: string; vehicleModel: string; purchasePrice: Amount }[] = [
  { type: "CAR", make: "ASTRA", vehicleModel: "Comet", purchasePrice: local(7_50_000) },
  { type: "CAR", make: "ASTRA", vehicleModel: "Nova", purchasePrice: local(12_40_000) },
  { type: "CAR", make: "BHARAT", vehicleModel: "Pioneer", purchasePrice: local(9_10_000) },
  /** Its price isn't known yet. */
  { type: "CAR", make: "BHARAT", vehicleModel: "Ranger", purchasePrice: local(0) },
  { type: "VAN", make: "ASTRA", vehicleModel: "Carrier", purchasePrice: local(10_80_000) },
];

/**
 * The type and make only serve to filter and are left out of the results. "OTHERS" always comes
 * last, so an unknown or null type or make still gives one choice.
 */
export const modelsOf = (type: string | null, make: string | null) => [
  ...models.filter((model) => model.type === type && model.make === make).map(({ type, make, ...model }) => model),
  { vehicleModel: "OTHERS", purchasePrice: local(0) },
];

/** Used vehicles that can be looked up by their identification number. */
export const registered = () => [
  {
    vehicleIdentificationNum: "MA1TA2BC3D4E56789",
    vehicleSubType: "CAR",
    vehicleMakeType: "ASTRA",
    vehicleYear: `${now().getFullYear() - 4}`,
    vehicleModel: "Comet",
    vehicleMileage: 41_000,
    distanceTravelled: 41_000,
    purchasePrice: local(5_20_000),
  },
];

/** Limits for the age and mileage of used vehicles and, in the third market, for their value. */
export const policy = (): { yearPolicy: number; mileagePolicy: number; valuePolicy?: number } =>
  isThirdMarket() ? { yearPolicy: 11, mileagePolicy: 1_24_999, valuePolicy: 5_000 } : { yearPolicy: 10, mileagePolicy: 1_00_000 };

/**
 * Owners are named by partyId alone here, since that is all the ownership check compares.
 */
interface Vehicle extends Omit<VehicleRecord, "ownership"> {
  ownership?: { partyId: string }[];
  collateralId?: string;
}

/**
 * Gives a vehicle with owners a collateral number, since it secures the loan. There is only one such vehicle: a change has to state the
 * existing number.
 */
export function securedBy(vehicle: Vehicle, collateralId?: string): Vehicle & { collateralId?: string } {
  // Without owners the vehicle is returned as it came, and no number is drawn.
  if (!vehicle.ownership?.length) return vehicle;
  // A vehicle that states no number is refused as well once the loan has one, since undefined
  // differs from it.
  if (collateralId && vehicle.collateralId !== collateralId) refuse("PERN_VEH_0007", "This loan is already secured by a vehicle.");
  // An existing number is kept, so changes to the vehicle don't alter it.
  return { ...vehicle, collateralId: collateralId ?? `COL${digits(5)}` };
}

export function checkVehicle({ applicants }: Submission, vehicle: Vehicle): void {
  // Markets without a value limit get 0, which no price from 0 upwards falls below.
  const { yearPolicy, mileagePolicy, valuePolicy = 0 } = policy();
  const { vehicleNew, vehicleIdentificationNum, vehicleMakeType, vehicleYear, distanceTravelled = 0, ownership = [] } = vehicle;
  if (vehicleMakeType && !(vehicleMakeType in makes)) refuse("PERN_VEH_0001", "This make isn't on the bank's list.");
  // Exactly 17 digits or capital letters, without I, O and Q.
  if (vehicleIdentificationNum && !/^[A-HJ-NPR-Z\d]{17}$/.test(vehicleIdentificationNum))
    refuse("PERN_VEH_0002", "Invalid Vehicle Identification Number");
  // The limit itself is already too old: with a yearPolicy of 10, a difference of 9 years passes
  // and 10 is refused. New vehicles skip this check.
  if (!vehicleNew && vehicleYear && now().getFullYear() - Number(vehicleYear) >= yearPolicy)
    refuse("PERN_VEH_0003", "The bank doesn't lend for a vehicle of this age.");
  // Here the limit itself still passes, unlike the one for age.
  if (distanceTravelled > mileagePolicy) refuse("PERN_VEH_0004", "The bank doesn't lend for a vehicle of this mileage.");
  if (vehicle.purchasePrice && vehicle.purchasePrice.amount < valuePolicy)
    refuse("PERN_VEH_0006", say`The bank doesn't lend for a vehicle worth less than ${valuePolicy}.`);
  // The partyId of an owner has to equal the applicantId of an applicant. A vehicle without owners
  // passes.
  if (!ownership.every(({ partyId }) => applicants.some(({ applicantId }) => applicantId.value === partyId)))
    refuse("PERN_VEH_0005", "Only applicants can own the vehicle.");
}
