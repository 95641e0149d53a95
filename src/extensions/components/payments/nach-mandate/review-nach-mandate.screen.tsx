/*
 * Fetches the mandate by its UMRN, lists its details and sends the deletion when the user
 * confirms. The UMRN arrives inside `data`, so callers have to wrap it. The rows come from
 * `mandateRows`, so they match those on the details screen.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { deleteMandate, fetchMandate, mandateRows } from "./mandates";
import { nls } from "./texts";

/**
 * The review of a mandate's deletion. The mandate only ends once the sponsor bank has confirmed this, so the confirm screen leads to its
 * status.
 */
export default screen(
  ({ params: { data } }: ComponentParams<{ data: { umrn: string }; mode?: "approval" }>) => ({
    mandate: reading(() => fetchMandate(data.umrn)),
  }),
  ({ mandate: found }) => (
    <Loaded reading={found}>
      {(mandate) => (
        <Review
          transactionName={nls.title}
          banner={`${reviewed.notDeleted} ${nls.reviewHeader}`}
          rows={mandateRows(mandate)}
          onConfirm={() => deleteMandate(mandate.umrn)}
          onCancel={null}
          confirmation={{
            successMessage: `${nls.cancelConfirmText} ${nls.cancelNote}`,
            pending: true,
            actions: [
              {
                label: nls.track,
                // The details screen takes the UMRN directly, not inside `data`. It fetches the
                // mandate again, so it shows the status that the deletion has led to.
                onClick: ({ dashboard }) => dashboard.loadComponent("nach-mandate-details", { umrn: mandate.umrn }),
              },
            ],
          }}
        />
      )}
    </Loaded>
  ),
  { reads: "mandate" },
);
