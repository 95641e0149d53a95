import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { format } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";

/** Removes the rounding errors of a calculated number of units. It's never negative. */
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

/**
 * Returns what is wrong with a number of units, or false. Less than one unit can't be sold. `limits` is null if the units still have to be
 * bought.
 */
export function unitsFault(units: number, limits: Limits | null, texts: Texts): string | false {
  if (limits && units < limits.minimumUnits) return texts.belowMinimum;
  if (limits && units > limits.availableUnits) return format(texts.aboveAvailable, { availableUnits: limits.availableUnits });
  return units < 1 && texts.noUnits;
}

interface Props {
  order: { units: number | null };
  limits: Limits | null;
  /**
   * True if the order is for all available units. The number follows when other units become available, or when another scheme is chosen.
   */
  all: boolean;
  texts: Texts & { units: string };
}

/** A field for the number of units to sell or switch. */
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
