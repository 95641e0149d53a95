/*
 * Shows one loan with its terms, its order details, and what has been repaid and is still
 * outstanding. The loan is read once by its number, and every amount of the loan itself is shown
 * in the loan's own currency. The linked invoices come with the same answer but stay behind a link
 * until the user asks for them. A number for which no loan is found leads to a page with a single
 * status row.
 */
import { Anchor } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Table } from "@/framework/elements/api/display/table";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Invoice } from "@/records/supply-chain";
import { toldStatus } from "@/resources/nls/told-statuses";
import { fetchFinance } from "../finances";
import { PartyHeader } from "../party-header";
import { nls } from "./texts";

/**
 * A loan that isn't found becomes null instead of undefined, so the reading ends with an explicit
 * "nothing" that the screen can test for.
 */
const financeDetails = ({ params: { financeNo } }: ComponentParams<{ financeNo: string }>) =>
  viewModel({
    finance: reading(async () => (await fetchFinance(financeNo)) ?? null),
    showsInvoices: false,
  });

/** One loan on invoices. */
export default screen(
  financeDetails,
  (vm) => (
    <>
      <PartyHeader text={nls.partyId} />
      <Loaded reading={vm.finance}>
        {(finance) => {
          // Has to come before the rows, which read the loan's fields without further checks.
          if (!finance) return <RecordPage rows={[{ label: nls.status, value: nls.unknown }]} />;
          // The loan's amounts are bare numbers, so the currency is added here: 500 on a loan in
          // USD becomes { amount: 500, currency: "USD" }. The invoices in the table don't use
          // this, as each row names its own currency.
          const money = (amount: number) => ({ amount, currency: finance.financeAmtCcy });
          return (
            <RecordPage
              rows={[
                { heading: nls.financeDetails },
                { label: nls.financeAmount, value: money(finance.financeAmt) },
                { label: nls.interestRate, value: format(nls.interestPercent, { InterestPercent: finance.interestRate }) },
                { label: nls.maturityDate, value: finance.maturityDate },
                { label: nls.financeDate, value: finance.financeDate },
                { label: nls.status, value: toldStatus(finance.status) },
                { heading: nls.orderDetails },
                { label: nls.referenceNo, value: finance.financeRefNo },
                { label: nls.programName, value: finance.programName },
                { label: nls.counterpartyName, value: finance.counterPartyName },
                { label: nls.comments, value: finance.comments || nls.notAvailable },
                { heading: nls.repaymentDetails },
                { label: nls.principalAmount, value: money(finance.repaidPrincipal) },
                { label: nls.interestCharged, value: money(finance.repaidInterest) },
                { label: nls.overdueInterest, value: money(finance.repaidOverdueInterest) },
                { heading: nls.outstandingDetails },
                { label: nls.principalAmount, value: money(finance.principalOSAmount) },
                { label: nls.interestCharged, value: money(finance.interestOSAmount) },
                { label: nls.overdueInterest, value: money(finance.overdueInterestOSAmount) },
              ]}
            >
              {vm.showsInvoices ? (
                <Table<Invoice>
                  label={nls.linkedInvoices}
                  rows={finance.invoiceList ?? []}
                  columns={[
                    { key: "invoiceNumber", label: nls.invoiceNumber },
                    { key: "invoiceDueDate", label: nls.dueDate },
                    { key: "amount", label: nls.invoiceAmount, amount: "currency" },
                  ]}
                />
              ) : (
                <Anchor
                  component="button"
                  type="button"
                  onClick={() => {
                    // Changing the view model redraws the page with the table in place of the
                    // link. No request is needed, and nothing sets this back, so the table stays
                    // while the screen is open.
                    vm.showsInvoices = true;
                  }}
                >
                  {nls.linkedInvoices}
                </Anchor>
              )}
            </RecordPage>
          );
        }}
      </Loaded>
    </>
  ),
  { heading: nls.header, reads: "finance" },
);
