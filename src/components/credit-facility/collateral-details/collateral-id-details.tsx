import { type Option, yesOrNo } from "@/framework/elements/api/display/options";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { isEmptyValue, type Value } from "@/framework/elements/api/display/value";
import { nls } from "../collateral-overview.texts";
import type { CollateralRecord } from "../collaterals";
import { nls as names } from "../credit-facility-categories.texts";

/** Members that are only of technical use. They aren't shown. */
const technical = ["version", "generatedPackageId", "auditSequence"];

const labels: Partial<Record<string, string>> = names;

/** Splits the name of a member into words, e.g. `ownerName` becomes `Owner Name`. */
const wordsOf = (name: string) => name.replace(/(?<=[a-z\d])(?=[A-Z])/g, " ").replace(/^./, (first) => first.toUpperCase());

const shownOf = (value: unknown): Value => {
  if (typeof value === "boolean") return yesOrNo(value);
  return isEmptyValue(value as Value) ? nls.hypen : (value as Value);
};

interface Props {
  collateral: CollateralRecord;
  /** The names of the types of collaterals. */
  types?: readonly Option[];
}

/** Shows all details of a collateral, in the order in which the bank returns them. */
export const CollateralIdDetails = ({ collateral: { collateralDetails, availableAmount }, types }: Props) => (
  <RowSections
    rows={[
      { label: nls.structure.currency, value: availableAmount.currency },
      ...Object.entries(collateralDetails)
        .filter(([name]) => !technical.includes(name))
        .map(([name, value]) => ({
          label: labels[name] ?? wordsOf(name),
          value: shownOf(value),
          options: name === "collateralType" ? types : undefined,
        })),
    ]}
  />
);
