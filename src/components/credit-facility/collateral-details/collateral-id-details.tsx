import { type Option, yesOrNo } from "@/framework/elements/api/display/options";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { isEmptyValue, type Value } from "@/framework/elements/api/display/value";
import { nls } from "../collateral-overview.texts";
import type { CollateralRecord } from "../collaterals";
import { nls as names } from "../credit-facility-categories.texts";

/** What only the bank's books need. */
const technical = ["version", "generatedPackageId", "auditSequence"];

const labels: Partial<Record<string, string>> = names;

/** A name as the bank's records have it, in words. */
const wordsOf = (name: string) => name.replace(/(?<=[a-z\d])(?=[A-Z])/g, " ").replace(/^./, (first) => first.toUpperCase());

const shownOf = (value: unknown): Value => {
  if (typeof value === "boolean") return yesOrNo(value);
  return isEmptyValue(value as Value) ? nls.hypen : (value as Value);
};

interface Props {
  collateral: CollateralRecord;
  /** What the codes of the kinds mean. */
  types?: readonly Option[];
}

/** Every property of a collateral, in the order of its record. */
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
