import { format } from "@/framework/base-models/formatters";

interface Limits {
  minimumUnits: number;
  availableUnits: number;
}

interface Texts {
  belowMinimum: string;
  aboveAvailable: string;
  noUnits: string;
}

/** What is wrong with a number of units. A part of a single unit can't be sold. Without limits, the units are still to be bought. */
export function unitsFault(units: number, limits: Limits | null, texts: Texts): string | false {
  if (limits && units < limits.minimumUnits) return texts.belowMinimum;
  if (limits && units > limits.availableUnits) return format(texts.aboveAvailable, { availableUnits: limits.availableUnits });
  return units < 1 && texts.noUnits;
}
