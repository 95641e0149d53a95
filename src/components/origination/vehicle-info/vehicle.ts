import { getDate } from "@/base-models/dates";
import type { VehicleRecord } from "@/records/applications";
import { restOf } from "../dealer-offer";
import { nls as funding } from "../funding-table/texts";
import { type Owners, ownersOf } from "../owners";
import type { StepContext } from "../step";
import { nls } from "./texts";

export interface VehicleSettings {
  /** The country whose states can be chosen for the registration. */
  country: string;
  /**
   * Details that are asked for besides make and model. The owners are asked for if the vehicle secures the loan. The state of registration
   * is then sent as the vehicle's address.
   */
  asks: readonly ("type" | "value" | "owners")[];
  /** True if the loan can't be larger than the price less the down payment. */
  limited?: boolean;
}

export type AskingVehicle = StepContext<VehicleSettings>;

/** The vehicle that a loan is for. */
export interface Vehicle {
  vehicleNew: boolean;
  vehicleSubType: string;
  vehicleMakeType: string;
  /** A model from the bank's list, or `OTHERS`. */
  vehicleModel: string;
  /** The model's name, if it isn't in the list. */
  otherModel: string;
  vehicleYear: string;
  vehicleIdentificationNum: string;
  distanceTravelled: number | null;
  /** The vehicle's price. Null if it isn't known. */
  price: number | null;
  registrationState: string;
  owners: Owners;
}

export const isOthers = (code: string): boolean => code.toUpperCase() === "OTHERS";

/** True if the model's name is entered by hand. */
export const hasOtherModel = ({ vehicleMakeType, vehicleModel }: Vehicle): boolean => isOthers(vehicleMakeType) || isOthers(vehicleModel);

export const modelName = (vehicle: Vehicle): string => (hasOtherModel(vehicle) ? vehicle.otherModel : vehicle.vehicleModel);

/** Returns the price that the applicant has entered with the loan. Null if there is none, or if this step doesn't ask for the price. */
export const estimateOf = ({ application, settings }: AskingVehicle): number | null =>
  (settings.asks.includes("value") && application.requirements?.purchasePrice?.amount) || null;

/** Returns an error if the loan would be larger than the price less the down payment, in markets that don't allow this. */
export function priceRule(price: number, { application, settings }: AskingVehicle): string | false {
  const { requestedAmount, downpaymentAmount } = application.requirements ?? {};
  return !!settings.limited && (requestedAmount?.amount ?? 0) > restOf(price, downpaymentAmount?.amount) && funding.messages.tooMuch;
}

/** Returns the state where a vehicle is registered. Some markets store it in the vehicle's address. */
export const registeredIn = ({ address, registrationState }: VehicleRecord = {}): string | undefined => address?.state ?? registrationState;

const usedVehicle = "MV_USED";
const newVehiclePurpose = "MV_NEW";

/** True if the loan is for a used vehicle. */
export const isForUsed = ({ application: { requirements } }: StepContext): boolean => requirements?.purpose?.code === usedVehicle;

/**
 * Returns the loan's purpose, adapted to the vehicle: a loan for a new vehicle becomes one for a used vehicle if that was chosen, and the
 * reverse.
 */
export function purposeOf({ vehicleNew }: Vehicle, { application: { requirements } }: StepContext): { code: string } | undefined {
  const purpose = requirements?.purpose;
  return purpose && [newVehiclePurpose, usedVehicle].includes(purpose.code)
    ? { code: vehicleNew ? newVehiclePurpose : usedVehicle }
    : purpose;
}

/**
 * True if a new purpose no longer fits the vehicle that was entered: the loan is now for a used vehicle instead of a new one, or the
 * reverse.
 */
export function isOutdatedBy(purpose: string, about: StepContext): boolean {
  const { vehicleDetails } = about.application.requirements ?? {};
  const used = purpose === usedVehicle;
  return !!purpose && used !== isForUsed(about) && vehicleDetails?.vehicleNew === used;
}

/** The vehicle's type, if it isn't asked for. */
export const usualType = "CAR";

export const newVehicle = (about: AskingVehicle): Vehicle => ({
  vehicleNew: !isForUsed(about),
  vehicleSubType: about.settings.asks.includes("type") ? "" : usualType,
  vehicleMakeType: "",
  vehicleModel: "",
  otherModel: "",
  vehicleYear: "",
  vehicleIdentificationNum: "",
  distanceTravelled: null,
  price: estimateOf(about),
  registrationState: about.application.state,
  owners: ownersOf(about.application),
});

/** Clears the vehicle, as the user has switched between new and used. Owners and state of registration stay. */
export function changeAge(vehicle: Vehicle, about: AskingVehicle): void {
  const { vehicleNew, registrationState, owners } = vehicle;
  Object.assign(vehicle, newVehicle(about), { vehicleNew, registrationState, owners });
}

/** Returns the last 40 years. The bank accepts fewer, but a lookup may return an older vehicle. The field then shows an error. */
export const vehicleYears = () =>
  Array.from({ length: 40 }, (_, ago) => `${getDate().getFullYear() - ago}`).map((year) => ({ value: year, label: year }));

/** Returns an error if the vehicle identification number is invalid. */
export const vehicleNumber = (number: string): string | false => !/^[A-HJ-NPR-Z\d]{17}$/.test(number) && nls.messages.invalidVin;
