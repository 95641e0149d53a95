/*
 * Looks up motor vehicles at the insurer's service: makes by vehicle type, models by make,
 * variants by model, and finally one variant's details. `lookUp` turns each list into options
 * whose value carries code and text, which `codeOf` and `vehicleText` take apart again.
 */
import { baseService } from "@/base-models/service-base";

const version = "cz/v1";

interface Entry {
  objectCode: string;
  objectText: string;
}

/** A value consists of code and text, separated by the first hyphen, e.g. `1-Varuna-Motors`. The text may contain further ones. */
const optionOf = ({ objectCode, objectText }: Entry) => ({ value: `${objectCode}-${objectText}`, label: objectText });
/**
 * Expects an empty text, which stays empty, or a value from `optionOf`. The code itself must not
 * contain a hyphen, as the text after the first one is cut off.
 */
export const codeOf = (chosen: string): string => chosen.slice(0, chosen.indexOf("-"));
export const vehicleText = (chosen: string): string => chosen.slice(chosen.indexOf("-") + 1);

/**
 * Each of the following types adds one code to the type before it, so a lookup can't be called
 * without the codes it depends on.
 */
interface Type {
  vehicleTypeCode: string;
}
interface Make extends Type {
  vehicleMakeCode: string;
}
interface Model extends Make {
  vehicleModelCode: string;
}
interface SubType extends Model {
  vehicleSubTypeCode: string;
}

/** The insurer's details of a vehicle variant. */
interface VehicleDetails {
  carryCap?: number;
  fuel?: string;
  segment?: string;
  vehicleCode?: string;
  cc?: number;
}

async function lookUp<Asked extends object>(asked: Asked, kind: "Make" | "Model" | "SubType") {
  const answer = await baseService.add<Record<string, Record<string, Entry[] | undefined> | undefined>>({
    url: `bajajMotorInsurance/vehicle${kind}s` as const,
    version,
    body: asked,
    readOnly: true,
  });
  // `kind` is part of both names, e.g. bajajMotorVehicleMakeListDTO and
  // listBajajMotorVehicleMakeDTO. An answer without a list counts as an empty one.
  return (answer[`bajajMotorVehicle${kind}ListDTO`]?.[`listBajajMotorVehicle${kind}DTO`] ?? []).map(optionOf);
}

export const fetchMakes = (type: Type) => lookUp(type, "Make");
export const fetchModels = (make: Make) => lookUp(make, "Model");
export const fetchSubTypes = (model: Model) => lookUp(model, "SubType");

export const fetchVehicle = (subType: SubType): Promise<VehicleDetails> =>
  baseService.add({ url: "bajajMotorInsurance/vehicleSubTypeDetails", version, body: subType, readOnly: true });
