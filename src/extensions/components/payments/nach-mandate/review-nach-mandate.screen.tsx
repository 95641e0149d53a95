import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { deleteMandate, type Mandate, rowsOf } from "./mandates";
import { nls } from "./texts";

/** The mandate ends once the sponsor bank has confirmed it: its state can be followed until then. */
export default screen(
  ({ params }: ComponentParams<{ data: Mandate; mode?: "approval" }>) => params.data,
  (mandate) => (
    <Review
      transactionName={nls.title}
      banner={nls.reviewHeader}
      rows={rowsOf(mandate)}
      onConfirm={() => deleteMandate(mandate.umrn)}
      confirmation={{
        successMessage: `${nls.cancelConfirmText} ${nls.cancelNote}`,
        actions: [
          {
            label: nls.track,
            onClick: ({ dashboard }) => dashboard.loadComponent("nach-mandate-details", { umrn: mandate.umrn }),
          },
        ],
      }}
    />
  ),
);
