/*
 * Shows the members of a collateral group in a table, together with what each contributes to the
 * group's value. Each entry is flattened to its `collateralDetails`, and `shareOf` adds the
 * `contribution` that the column of that name then formats. A group without `sharedCollateral`
 * counts as an empty list.
 */
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import type { Amount } from "@/base-models/values";
import { useDashboard } from "@/framework/component";
import { Table } from "@/framework/elements/api/display/table";
import type { CollateralGroup } from "@/records/collaterals";
import { nls } from "./collateral-overview.texts";

/**
 * Returns a collateral's share of its group's value in per cent. Undefined if they have different currencies, or if the group has no value.
 */
const shareOf = ({ amount, currency }: Amount, whole: Amount) =>
  currency === whole.currency && whole.amount > 0 ? Math.round((amount / whole.amount) * 10_000) / 100 : undefined;

/** Lists the collaterals of a group. Each opens its details. */
export const SharedCollaterals = observer(({ group: { sharedCollateral = [], groupAmount } }: { group: CollateralGroup }) => {
  const dashboard = useDashboard();
  // The contribution is rounded to two decimals: 250 of 1,200 gives 2,083.33 after multiplying by
  // 10,000, is rounded to 2,083 and ends up as 20.83.
  return (
    <Table
      label={nls.structure.linkedCollaterals}
      rows={sharedCollateral.map(({ collateralDetails }) => ({
        ...collateralDetails,
        contribution: shareOf(collateralDetails.collateralValue, groupAmount),
      }))}
      columns={[
        { label: nls.collateralID, key: "collateralCode" },
        { label: nls.description, key: "collateralDescription" },
        { label: nls.collateralAmount, key: "collateralValue" },
        {
          label: nls.structure.contribution,
          key: "contribution",
          // Compares with null instead of testing for truth, so that a contribution of 0 is still
          // shown as a percentage. Only an undefined one becomes a hyphen.
          value: ({ contribution }) => (contribution == null ? nls.hypen : format(nls.structure.percent, { number: contribution })),
        },
        { label: nls.revisionDate, key: "revaluationDate", value: ({ revaluationDate }) => revaluationDate || nls.hypen },
      ]}
      onOpen={({ collateralCode }) => dashboard.loadComponent("collateral-details", { collateralId: collateralCode })}
    />
  );
});
