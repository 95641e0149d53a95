/*
 * Shows payments in a table, the latest first, with a button below to download them. The view
 * model has a single reading that supplies the rows. Status codes are shown as the texts in
 * `paymentStatuses`. The download is a call of its own and isn't given the rows on screen.
 */
import { reading } from "@/base-models/calls/reading";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { screen } from "@/framework/screen";
import { downloadPayments, fetchPayments } from "../registered-cards";
import { nls } from "../registrations.texts";

const { creditcard: labels } = nls;

/**
 * The option `reads` at the end refers to `payments` by its name as a string, so the two have to
 * be renamed together.
 */
const paymentReport = () => ({
  payments: reading(fetchPayments),
});

/** Lists the credit card payments that were made by standing instructions. */
export default screen(
  paymentReport,
  ({ payments }) => (
    <>
      <Table
        label={labels.paymentReport}
        rows={payments}
        order={{ key: "date", descending: true }}
        columns={[
          { key: "date", label: labels.paymentDate },
          { key: "customerName", label: labels.customer },
          { key: "creditCard", label: labels.creditCardNumber },
          { key: "accountId", label: labels.debitAccount },
          { key: "amount", label: labels.debitAmount },
          { key: "hostReference", label: labels.hostReference },
          { key: "status", label: labels.status, options: optionsOf(nls.paymentStatuses) },
        ]}
      />
      <CallButton mt="md" variant="default" onClick={downloadPayments}>
        {labels.download}
      </CallButton>
    </>
  ),
  { heading: labels.paymentReport, reads: "payments" },
);
