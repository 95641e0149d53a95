import { getDate } from "@/base-models/dates";
import type { VehicleRecord } from "@/records/applications";
import { restOf } from "../dealer-offer";
import { nls as funding } from "../funding-table/texts";
import { type Owners, ownersOf } from "../owners";
import type { StepContext } from "../step";
import { nls } from "./texts";

export interface VehicleSettings {
  /** Whose states the vehicle may be registered in. */
  country: string;
  /** What is asked beside make and model. Owners are asked where the vehicle secures the loan; its address is where it is registered. */
  asks: readonly ("type" | "value" | "owners")[];
  /** The loan pays for the vehicle alone: it can't be larger than what is left to pay. */
  limited?: boolean;
}

export type AskingVehicle = StepContext<VehicleSettings>;

/** The vehicle that a loan buys. */
export interface Vehicle {
  vehicleNew: boolean;
  vehicleSubType: string;
  vehicleMakeType: string;
  /** One of the list, or `others`. */
  vehicleModel: string;
  /** The name of one that isn't in the list. */
  otherModel: string;
  vehicleYear: string;
  vehicleIdentificationNum: string;
  distanceTravelled: number | null;
  /** What such a vehicle costs. */
  price: number | null;
  registrationState: string;
  owners: Owners;
}

export const isOthers = (code: string): boolean => code.toUpperCase() === "OTHERS";

/** The model's name is typed. */
export const hasOtherModel = ({ vehicleMakeType, vehicleModel }: Vehicle): boolean => isOthers(vehicleMakeType) || isOthers(vehicleModel);

export const modelName = (vehicle: Vehicle): string => (hasOtherModel(vehicle) ? vehicle.otherModel : vehicle.vehicleModel);

/** What the applicant takes a vehicle to cost, where he was asked for that with the loan. */
export const estimateOf = ({ application, settings }: AskingVehicle): number | null =>
  (settings.asks.includes("value") && application.requirements?.purchasePrice?.amount) || null;

/** Says what is wrong with a vehicle's price. */
export function priceRule(price: number, { application, settings }: AskingVehicle): string | false {
  const { requestedAmount, downpaymentAmount } = application.requirements ?? {};
  return !!settings.limited && (requestedAmount?.amount ?? 0) > restOf(price, downpaymentAmount?.amount) && funding.messages.tooMuch;
}

/** The state where a vehicle is registered: that of its address, where it has one. */
export const registeredIn = ({ address, registrationState }: VehicleRecord = {}): string | undefined => address?.state ?? registrationState;

const usedVehicle = "MV_USED";
const newVehiclePurpose = "MV_NEW";

/** Whether the loan is taken for a used vehicle. */
export const isForUsed = ({ application: { requirements } }: StepContext): boolean => requirements?.purpose?.code === usedVehicle;

/** The purpose of a loan for this vehicle, where it was taken for a new one and is for a used one after all, or the reverse. */
export function purposeOf({ vehicleNew }: Vehicle, { application: { requirements } }: StepContext): { code: string } | undefined {
  const purpose = requirements?.purpose;
  return purpose && [newVehiclePurpose, usedVehicle].includes(purpose.code)
    ? { code: vehicleNew ? newVehiclePurpose : usedVehicle }
    : purpose;
}

/** Whether another purpose of the loan makes the vehicle that was described another one: a new one in place of a used one, or the reverse. */
export function isOutdatedBy(purpose: string, about: StepContext): boolean {
  const { vehicleDetails } = about.application.requirements ?? {};
  const used = purpose === usedVehicle;
  return !!purpose && used !== isForUsed(about) && vehicleDetails?.vehicleNew === used;
}

/** What a vehicle is where nobody is asked for its type. */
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

/** Another vehicle: nothing that was entered describes it. */
export function changeAge(vehicle: Vehicle, about: AskingVehicle): void {
  const { vehicleNew, registrationState, owners } = vehicle;
  Object.assign(vehicle, newVehicle(about), { vehicleNew, registrationState, owners });
}

/** The years of 40, more than the bank allows: a vehicle's number may bring an older one, of which the field then says so. */
export const vehicleYears = () =>
  Array.from({ length: 40 }, (_, ago) => `${getDate().getFullYear() - ago}`).map((year) => ({ value: year, label: year }));

/** Says what is wrong with a vehicle's number. */
export const vehicleNumber = (number: string): string | false => !/^[A-HJ-NPR-Z\d]{17}$/.test(number) && nls.messages.invalidVin;
