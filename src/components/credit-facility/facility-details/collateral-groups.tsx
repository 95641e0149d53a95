/*
 * Lists the groups of collaterals behind a facility, with their amounts and the share in use. A
 * row expands to the collaterals of its group. The share is rounded to two decimals: with 300
 * utilised and 100 blocked of 1,200, it is 400 / 1,200, or 33.33 per cent. A group with an amount
 * of 0 shows 0 instead of dividing by it.
 */
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Table } from "@/framework/elements/api/display/table";
import type { CollateralGroup } from "@/records/collaterals";
import type { Facility } from "@/records/facilities";
import { nls } from "../collateral-overview.texts";
import { fetchGroups } from "../collaterals";
import { percentOf } from "../facilities";
import { nls as overview } from "../facility-overview/texts";
import { SharedCollaterals } from "../shared-collaterals";

/** Returns the used share of a group. Blocked amounts count as used, as they aren't available either. */
const groupShare = ({ groupAmount, groupUtilizedAmount, groupBlockAmount }: CollateralGroup): string =>
  format(nls.structure.utilized, {
    number: percentOf(sumOf([groupUtilizedAmount.amount, groupBlockAmount.amount], groupAmount.currency), groupAmount.amount, 2),
  });

/** Lists the groups of collaterals that secure a facility. */
export const CollateralGroups = observer(({ facility }: { facility: Facility }) => {
  // A facility without collateral pools is treated like one with an empty list, so fetchGroups
  // gets an array in either case.
  const groups = useReading(() => fetchGroups(facility.collateralPools ?? []));
  return (
    <Table
      label={nls.structure.linkedCollaterals}
      rows={groups}
      empty={nls.structure.noGroup}
      columns={[
        { label: nls.groupID, key: "poolId" },
        { label: nls.description, key: "groupDescription", value: ({ groupDescription }) => groupDescription || nls.hypen },
        { label: nls.structure.groupAmount, key: "groupAmount" },
        { label: nls.structure.blockAmount, key: "groupBlockAmount" },
        { label: overview.share, key: "share", value: groupShare },
      ]}
      oneExpanded
      details={(group) => <SharedCollaterals group={group} />}
    />
  );
});
