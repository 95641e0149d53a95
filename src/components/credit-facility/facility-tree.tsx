/*
 * Describes the same facilities twice for the shared `TreeView`: as cards for the diagram and as
 * columns for the table. The card callback gets a facility's account itself, while the column
 * callbacks get the node around it and take `account` out. Both views compute the utilized share
 * with `shareOf`, so they can't disagree. The facility types are read separately, and only the
 * type column uses them.
 */
import { observer } from "mobx-react-lite";
import type { ComponentProps } from "react";
import { format } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { TreeView } from "@/framework/elements/api/display/tree-view";
import { facilityKey, fetchFacilityTypes } from "@/records/facilities";
import { type FacilityNode, percentOf, typeWords } from "./facilities";
import { nls } from "./facility-overview/texts";

type Props = Pick<ComponentProps<typeof TreeView<FacilityNode["account"]>>, "actions" | "first"> & { tree: FacilityNode[] };

/**
 * Passes on the bare numbers without their currencies, so the share only makes sense if both
 * amounts are in the same one.
 */
const shareOf = ({ utilizedAmount, effectiveAmount }: FacilityNode["account"]) => percentOf(utilizedAmount.amount, effectiveAmount.amount);

/** Facilities with those below them, as a diagram or as a table. */
export const FacilityTree = observer((props: Props) => {
  const types = useReading(fetchFacilityTypes);
  return (
    <TreeView
      {...props}
      label={nls.overview}
      card={(facility) => ({
        title: facilityKey(facility),
        name: facility.lineDescription,
        notes: [format(nls.utilized, { number: shareOf(facility) })],
        marked: facility.selected,
      })}
      columns={[
        { key: "id", label: nls.facilityId, value: ({ account }) => facilityKey(account) },
        {
          key: "type",
          label: nls.facilityType,
          // The value stays the type's code. Its words come from `options`, which depend on the
          // reading of the types.
          value: ({ account }) => account.facilityType,
          options: typeWords(types),
        },
        { key: "sanctioned", label: nls.sanctionedAmount, value: ({ account }) => account.effectiveAmount },
        { key: "utilized", label: nls.utilizedAmount, value: ({ account }) => account.utilizedAmount },
        { key: "available", label: nls.availableAmount, value: ({ account }) => account.availableAmount },
        { key: "share", label: nls.share, value: ({ account }) => shareOf(account), percentage: true },
        { key: "expiry", label: nls.expiryDate, value: ({ account }) => account.expiryDate ?? nls.notApplicable },
      ]}
    />
  );
});
