import { observer } from "mobx-react-lite";
import { format } from "@/framework/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { Table } from "@/framework/elements/api/display/table";
import type { CollateralGroup } from "@/records/collaterals";
import { nls } from "./collateral-overview.texts";

/** The collaterals of a group. Each leads to all that is known of it. */
export const SharedCollaterals = observer(({ group: { sharedCollateral = [] } }: { group: CollateralGroup }) => {
  const dashboard = useDashboard();
  return (
    <Table
      label={nls.structure.linkedCollaterals}
      rows={sharedCollateral.map(({ contribution, collateralDetails }) => ({ ...collateralDetails, contribution }))}
      columns={[
        { label: nls.collateralID, key: "collateralCode" },
        { label: nls.description, key: "collateralDescription" },
        { label: nls.collateralAmount, key: "collateralValue" },
        {
          label: nls.structure.contribution,
          key: "contribution",
          value: ({ contribution }) => format(nls.structure.percent, { number: contribution }),
        },
        { label: nls.revisionDate, key: "revaluationDate", value: ({ revaluationDate }) => revaluationDate || nls.hypen },
      ]}
      onOpen={({ collateralCode }) => dashboard.loadComponent("collateral-details", { collateralId: collateralCode })}
    />
  );
});
