import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { format } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";

/** Units without what reckoning with them adds far behind the point. */
export const freeUnits = (units: number): number => Math.max(0, Math.round(units * 1e6) / 1e6);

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

interface Props {
  order: { units: number | null };
  limits: Limits | null;
  /** All that are free, however many that has become since they were asked for, or the scheme was chosen. */
  all: boolean;
  texts: Texts & { units: string };
}

/** How many units are to leave a scheme. */
export const UnitsField = observer(({ order, limits, all, texts }: Props) => {
  const every = all ? limits?.availableUnits : undefined;
  useEffect(() => {
    if (every !== undefined) order.units = every;
  }, [order, every]);
  return (
    <NumberField
      label={texts.units}
      required
      precision={3}
      readOnly={all}
      rule={(units) => !all && unitsFault(units!, limits, texts)}
      {...field(order, "units")}
    />
  );
});
