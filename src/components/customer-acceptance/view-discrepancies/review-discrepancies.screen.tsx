/*
 * Shows the answers for a last look before they are sent. They arrive as parameters, whereas the
 * bill is read by its ID, because the request holds none of the details that identify it.
 * Confirming sends exactly the list that the table shows.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchTradeBill } from "@/records/trade-bills";
import type { BillDiscrepancy } from "@/records/trade-finance";
import { DiscrepanciesTable } from "../../collection/discrepancies-table";
import { billRows } from "../bill-rows";
import { nls } from "../discrepancies.texts";
import { initiateCustomerAcceptance } from "../model";

interface Params {
  /**
   * When the form opens this screen, its review() has built this list and left out the
   * discrepancies that were already resolved, so the table shows just the ones being answered now.
   */
  data: { billId: string; discrepancyDTO: readonly BillDiscrepancy[] };
  mode?: "approval";
}

const { heading } = nls;

/** The customer's answers to the discrepancies of a bill. */
export default screen(
  ({ params: { data } }: ComponentParams<Params>) => ({ data, bill: reading(() => fetchTradeBill(data.billId)) }),
  ({ data: { billId, discrepancyDTO }, bill }) => (
    <Loaded reading={bill}>
      {(known) => (
        <Review
          transactionName={heading.customerAcceptance}
          rows={billRows(known)}
          onConfirm={() => initiateCustomerAcceptance(billId, discrepancyDTO)}
        >
          <PageSection heading={heading.discrepancyDetails}>
            <DiscrepanciesTable discrepancies={discrepancyDTO} />
          </PageSection>
        </Review>
      )}
    </Loaded>
  ),
  { reads: "bill" },
);
