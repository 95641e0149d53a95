import { runInAction } from "mobx";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { VehicleRecord } from "@/records/applications";
import { addRequirements } from "../application";
import { ownershipOf, ownersOf } from "../owners";
import {
  type AskingVehicle,
  estimateOf,
  hasOtherModel,
  modelName,
  newVehicle,
  purposeOf,
  registeredIn,
  usualType,
  type Vehicle,
} from "./vehicle";

interface VehicleModel {
  vehicleModel: string;
  purchasePrice?: Amount;
}

export async function fetchTypes(about: AskingVehicle): Promise<readonly Enumerated[]> {
  if (!about.settings.asks.includes("type")) return [];
  const vehicleSubTypes: { vehicleSubTypeCode: string; vehicleSubTypeDescription: string }[] = await fetchList(
    "vehicleSubTypes",
    { url: "submissions/{submissionId}/vehicleSubTypes", optional: 404 },
    about,
  );
  return vehicleSubTypes.map((type) => ({ code: type.vehicleSubTypeCode, description: type.vehicleSubTypeDescription }));
}

export const fetchModels = ({ submissionId }: AskingVehicle, { vehicleSubType, vehicleMakeType }: Vehicle): Promise<VehicleModel[]> =>
  fetchList(
    "vehicleModels",
    { url: "submissions/{submissionId}/vehicleModels", query: { vehicleSubType, vehicleMakeType }, optional: 404 },
    { submissionId },
  );

/** Reads the maximum age and mileage of a used vehicle. The bank also checks them itself. */
export const fetchPolicy = (about: AskingVehicle): Promise<{ yearPolicy?: number; mileagePolicy?: number }> =>
  unlessFailed(() => baseService.fetch({ url: "submissions/{submissionId}/vehiclePolicy" }, about), {});

/** Returns the vehicle's price. Null if the bank doesn't know it. */
export const priceOf = ({ purchasePrice }: Partial<VehicleModel> = {}): number | null =>
  purchasePrice && purchasePrice.amount > 0 ? purchasePrice.amount : null;

/** Converts a stored vehicle to the form's values. A model that isn't in the bank's list was entered by hand. */
async function entryOf(record: VehicleRecord, about: AskingVehicle): Promise<Vehicle> {
  const { vehicleModel = "", distanceTravelled, ownership, ...same } = record;
  const { vehicleNew, vehicleSubType, vehicleMakeType, vehicleYear, vehicleIdentificationNum } = same;
  const empty = newVehicle(about);
  const vehicle: Vehicle = {
    ...empty,
    vehicleNew: vehicleNew ?? empty.vehicleNew,
    vehicleSubType: vehicleSubType || empty.vehicleSubType,
    vehicleMakeType: vehicleMakeType ?? "",
    vehicleYear: vehicleYear ?? "",
    vehicleIdentificationNum: vehicleIdentificationNum ?? "",
    distanceTravelled: distanceTravelled ?? null,
    registrationState: registeredIn(record) ?? empty.registrationState,
    owners: ownersOf(about.application, ownership),
    vehicleModel: "OTHERS",
  };
  const models = hasOtherModel({ ...vehicle, vehicleModel: "" }) ? [] : await fetchModels(about, vehicle);
  const listed = models.find((model) => model.vehicleModel === vehicleModel);
  const price = priceOf(record) ?? estimateOf(about) ?? priceOf(listed);
  return { ...vehicle, price, ...(listed || !vehicleModel ? { vehicleModel } : { otherModel: vehicleModel }) };
}

/** Returns the vehicle's type. A dealer's offer contains only make and model, so the type is the one that has this model. */
async function typeOf({ vehicleMakeType = "", vehicleModel }: VehicleRecord, about: AskingVehicle): Promise<string | undefined> {
  const types = await fetchTypes(about);
  if (!types.length) return usualType;
  for (const { code: vehicleSubType } of vehicleMakeType ? types : []) {
    const models = await fetchModels(about, { ...newVehicle(about), vehicleSubType, vehicleMakeType });
    if (models.some((model) => model.vehicleModel === vehicleModel)) return vehicleSubType;
  }
}

/** Returns the stored vehicle. If a price was entered with the loan, it's used here, too. */
export async function readVehicle(about: AskingVehicle): Promise<Vehicle | undefined> {
  const held: VehicleRecord | undefined = about.application.requirements?.vehicleDetails;
  if (!held) return undefined;
  const vehicleSubType = held.vehicleSubType || (await typeOf(held, about));
  const vehicle = await entryOf({ ...held, vehicleSubType }, about);
  const price = estimateOf(about) ?? priceOf(held) ?? (await reckonedWorth(vehicle, about)) ?? vehicle.price;
  return { ...vehicle, price };
}

/**
 * Returns the bank's estimate for a used vehicle with an identification number. The estimate is lower than the price of the model, and
 * isn't stored with the application. Null if there is none.
 */
async function reckonedWorth(vehicle: Vehicle, about: AskingVehicle): Promise<number | null> {
  const known = !vehicle.vehicleNew && vehicle.vehicleIdentificationNum ? await unlessFailed(() => lookUp(vehicle, about)) : undefined;
  return known && modelName(known) === modelName(vehicle) ? known.price : null;
}

/** Looks up a used vehicle by its identification number. */
export async function lookUp(vehicle: Vehicle, about: AskingVehicle): Promise<Vehicle | undefined> {
  const { vehicleIdentificationNum, vehicleSubType, vehicleMakeType } = vehicle;
  const lookupVehicles: (VehicleRecord & { vehicleMileage?: number })[] = await fetchList(
    "lookupVehicles",
    {
      url: "submissions/{submissionId}/vehicles",
      query: { vehicleIdentificationNum, vehicleSubType, vehicleMakeType, vehicleModel: modelName(vehicle) },
    },
    { submissionId: about.submissionId },
  );
  const [found] = lookupVehicles;
  if (!found) return undefined;
  const { vehicleMileage, distanceTravelled = vehicleMileage, ...record } = found;
  return entryOf({ vehicleSubType, ...record, vehicleNew: false, vehicleIdentificationNum, distanceTravelled }, about);
}

/**
 * Returns the vehicle as it's sent. The bank's decision depends on the mileage. The state of registration is included, so that it's filled
 * in when the applicant returns.
 */
function recordOf(vehicle: Vehicle, { application, settings }: AskingVehicle): VehicleRecord {
  const { vehicleModel, otherModel, price, registrationState, owners, distanceTravelled, ...same } = vehicle;
  return {
    ...application.requirements?.vehicleDetails,
    ...same,
    vehicleModel: modelName(vehicle),
    distanceTravelled: distanceTravelled ?? 0,
    ...(settings.asks.includes("value") && { purchasePrice: { amount: price ?? 0, currency: application.currency } }),
    ...(settings.asks.includes("owners")
      ? { address: { state: registrationState }, ownership: ownershipOf(application, owners) }
      : { registrationState }),
  };
}

const identityOf = (record: VehicleRecord = {}): string =>
  [record.vehicleMakeType, record.vehicleModel, record.vehicleYear, record.vehicleIdentificationNum].join();

/** Saves the vehicle. If a price was entered before the vehicle was chosen, this vehicle's price replaces it. */
export async function saveVehicle(vehicle: Vehicle, about: AskingVehicle): Promise<void> {
  const { application } = about;
  const { purchasePrice: before, requestedAmount, vehicleDetails: other } = application.requirements ?? {};
  const vehicleDetails = recordOf(vehicle, about);
  const { purchasePrice = before } = vehicleDetails;
  // With a vehicle, this is an application for the loan itself. There is no other loan to pay off.
  const loan = { inPrincipalApproval: false, settlementRequired: false };
  const purpose = purposeOf(vehicle, about);
  const isOther = purpose?.code !== application.requirements?.purpose?.code;
  await addRequirements(application, {
    ...loan,
    vehicleDetails,
    ...(vehicleDetails.address && { state: vehicleDetails.address.state }),
    ...(purpose && { purpose }),
    ...(before?.amount && { purchasePrice }),
  });
  if (other && identityOf(other) !== identityOf(vehicleDetails))
    runInAction(() => {
      application.otherVehicle = true;
    });
  if (isOther || (before?.amount && before.amount !== purchasePrice?.amount))
    runInAction(() => {
      application.revised = [purchasePrice?.amount ?? 0, requestedAmount!.amount, Number(vehicle.vehicleNew)];
    });
}
