import { PageSection } from "@/framework/elements/api/display/page-section";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import type { Invoice } from "@/records/supply-chain";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { ChosenInvoices } from "../decisions";
import { nls as labels } from "../invoice-approval-review/texts";
import { decideOnInvoice } from "../invoices";
import { decisionConfirmation } from "./confirmation";
import { nls } from "./texts";

/** Review of a single invoice that the buyer accepts, for the full outstanding amount. */
export default screen(
  ({ params: { invoice } }: ComponentParams<{ invoice: Invoice }>) => ({ invoice, chosen: [{ invoice, remarks: "" }] }),
  ({ invoice, chosen }) => (
    <Review
      transactionName={nls.componentHeader}
      banner={nls.reviewHeader}
      rows={[{ label: labels.decision, value: labels.decisions.ACCEPTED }]}
      submit={reviewed.confirm}
      onConfirm={() => decideOnInvoice(invoice, "B", "ACCEPTED", "")}
      {...decisionConfirmation("ACCEPTED", invoice, "")}
    >
      <PageSection heading={labels.ReviewPage.SelectedInvoices}>
        <ChosenInvoices chosen={chosen} />
      </PageSection>
    </Review>
  ),
);
