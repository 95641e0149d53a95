import { runInAction } from "mobx";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { VehicleRecord } from "@/records/applications";
import type { StepContext } from "../step";

/** The vehicle that secures a loan. */
export interface Collateral {
  category: string;
  make: string;
  model: string;
  year: string;
  value: number | null;
  regNum: string;
  vinNum: string;
  description: string;
}

interface CollateralRecord {
  collateralCategoryType: string;
  vehicleMake: string;
  vehicleModel: string;
  vehicleYear: string;
  ownerEstimatedValue: Amount;
  regNum?: string;
  vinNum?: string;
  collateralDescription?: string;
}

/** Returns the initial values: the vehicle to buy. The applicant can change them if another vehicle secures the loan. */
export function newCollateral({ application: { requirements } }: StepContext): Collateral {
  const bought: VehicleRecord = requirements?.vehicleDetails ?? {};
  return {
    category: "",
    make: bought.vehicleMakeType ?? "",
    model: bought.vehicleModel ?? "",
    year: bought.vehicleYear ?? "",
    value: bought.purchasePrice?.amount || null,
    regNum: "",
    vinNum: bought.vehicleIdentificationNum ?? "",
    description: "",
  };
}

/** Returns the details that identify the vehicle to buy. If they change, the collateral has to be entered again. */
export function vehicleBought({ application: { requirements } }: StepContext): unknown[] {
  const { vehicleMakeType, vehicleModel, vehicleYear, vehicleIdentificationNum } = requirements?.vehicleDetails ?? {};
  return [vehicleMakeType, vehicleModel, vehicleYear, vehicleIdentificationNum];
}

/**
 * True if the stored collateral may still be the previous vehicle, because the applicant left the draft after choosing another one. They
 * then have to confirm it.
 */
export function mayBeFormer({ make, model, year }: Collateral, about: StepContext): boolean {
  const bought = newCollateral(about);
  return (
    about.application.otherVehicle === undefined &&
    !!bought.model &&
    [make, model, year].join() !== [bought.make, bought.model, bought.year].join()
  );
}

export const priceBought = ({ application }: StepContext): number => application.requirements?.vehicleDetails?.purchasePrice?.amount ?? 0;

/**
 * True if the collateral's value was the vehicle's price, and this price has changed since. The applicant then has to confirm the new price
 * here, too.
 */
export const isRepriced = ({ value }: Collateral, about: StepContext): boolean =>
  value === priceBought(about) && about.application.securedPrice !== value;

const keepPrice = (about: StepContext): void =>
  runInAction(() => {
    about.application.securedPrice = priceBought(about);
  });

const url = "submissions/{submissionId}/applicants/{applicantId}/collateral";

export async function fetchCollateral(about: StepContext): Promise<Collateral | undefined> {
  if (about.application.otherVehicle) return undefined;
  const vehicles: { goodsVehicle?: CollateralRecord[]; passengerVehicle?: CollateralRecord[] } | undefined = await fetchRecord(
    "collateralRequirement",
    { url },
    about,
  );
  const held = vehicles?.goodsVehicle?.[0] ?? vehicles?.passengerVehicle?.[0];
  if (held && about.application.securedPrice === undefined) keepPrice(about);
  const worth = held?.ownerEstimatedValue.amount;
  return (
    held && {
      category: held.collateralCategoryType,
      make: held.vehicleMake,
      model: held.vehicleModel,
      year: held.vehicleYear,
      value: worth === about.application.securedPrice ? priceBought(about) : worth!,
      regNum: held.regNum ?? "",
      vinNum: held.vinNum ?? "",
      description: held.collateralDescription ?? "",
    }
  );
}

export async function saveCollateral(collateral: Collateral, about: StepContext): Promise<void> {
  const { category, make, model, year, value, regNum, vinNum, description } = collateral;
  const { facilityId, currency } = about.application;
  const record: CollateralRecord & Record<string, unknown> = {
    available: true,
    collateralType: "AUTOMOBILE",
    collateralCategoryType: category,
    ownershipType: "SINGLE",
    vehicleMake: make,
    vehicleModel: model,
    vehicleYear: year,
    address: { country: "AU", state: "", city: "", zipCode: "", line1: "", line2: "" },
    ownerEstimatedValue: { amount: value!, currency },
    ownership: [{ applicantSerialNumber: "1", percentage: "100" }],
    ...(regNum && { regNum }),
    ...(vinNum && { vinNum }),
    ...(description && { collateralDescription: description }),
  };
  const body: object = { facilityId, [category === "GOODS_VEHICLE" ? "goodsVehicle" : "passengerVehicle"]: record };
  await baseService.add({ url, body }, about);
  runInAction(() => {
    about.application.otherVehicle = false;
  });
  keepPrice(about);
}
