import { PageSection } from "@/framework/elements/api/display/page-section";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import type { BillDiscrepancy } from "@/records/trade-finance";
import { DiscrepanciesTable } from "../../collection/discrepancies-table";
import { billRows, type DiscrepantBill } from "../bill-rows";
import { nls } from "../discrepancies.texts";
import { initiateCustomerAcceptance } from "../model";

interface Answered extends DiscrepantBill {
  discrepancyDTO: readonly BillDiscrepancy[];
}

const { heading } = nls;

/** The customer's answers to the discrepancies of a bill. */
export default screen(
  ({ params }: ComponentParams<{ data: Answered; mode?: "approval" }>) => params,
  ({ data }) => (
    <Review
      transactionName={heading.customerAcceptance}
      rows={billRows(data)}
      onConfirm={() => initiateCustomerAcceptance(data.billId, data.discrepancyDTO)}
    >
      <PageSection heading={heading.discrepancyDetails}>
        <DiscrepanciesTable discrepancies={data.discrepancyDTO} />
      </PageSection>
    </Review>
  ),
);
