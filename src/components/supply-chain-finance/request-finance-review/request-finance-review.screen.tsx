/*
 * Shows a finance request before it is sent, and again to whoever approves it. The request
 * supplies the amount and the disbursement currency, while the invoices, program name and
 * counterparty are read afresh and joined by invoice reference. Nothing is sent until the user
 * confirms, and then the request goes out exactly as it came in.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { device } from "@/base-models/device";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { initiated } from "@/framework/elements/api/confirm-screen/confirmation";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import type { SupplyRole } from "@/records/supply-chain";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { financeColumns } from "../finance-columns";
import { type FinanceRequest, requestFinance, withLoans } from "../finances";
import { overview } from "../follow-ups";
import { fetchInvoiceCurrencies, searchInvoices } from "../invoices";
import { fetchProgram } from "../model";
import { nls as form, review as nls } from "../request-finance-global/texts";

interface Params {
  data: FinanceRequest;
  /** The kind of finance that the user has chosen. It isn't part of the request, so approvers don't see it. */
  financeFor?: keyof typeof form.kinds;
}

/** Reads the invoices and their program from the bank, as the details in the request may be wrong or outdated. */
async function readInvoices({ invoiceList }: FinanceRequest) {
  // Started here but awaited only in the return, so it runs alongside the reads below instead of
  // delaying them.
  const currencies = unlessFailed(fetchInvoiceCurrencies);
  const wanted = invoiceList.map(({ invoiceRefNo }) => invoiceRefNo);
  // The list needs at least one invoice, as destructuring undefined would throw. The program of
  // the first is the one searched for all of them.
  const { programCode } = invoiceList[0]!;
  const sideOf = async (role: SupplyRole) =>
    (await searchInvoices({ programCode, role })).filter(({ invoiceRefNo }) => wanted.includes(invoiceRefNo));
  // The company's side is found by trying. If any wanted invoice turns up with the company as
  // supplier, the role is "S"; with none, it is "B" and a second search runs.
  const sold = await sideOf("S");
  const role = sold.length ? "S" : "B";
  const found = sold.length ? sold : await sideOf("B");
  const program = await fetchProgram(programCode, role);
  // This has to wait for the program, whose finance percentage it needs.
  const invoices = await withLoans(found, program.maxFinancePercentage);
  const [first] = invoices;
  // The counterparty is the other side of the first invoice: its buyer if the company is the
  // supplier, otherwise its supplier. It is undefined if no invoice was found.
  return { invoices, program, currencies: await currencies, counterParty: role === "S" ? first?.buyerName : first?.supplierName };
}

/** Review of a request for finance, for the maker and the approver. */
export default screen(
  ({ params: { data, financeFor } }: ComponentParams<Params>) => ({ data, financeFor, known: reading(() => readInvoices(data)) }),
  ({ data, financeFor, known: readInvoices }) => (
    <Loaded reading={readInvoices}>
      {({ invoices, program, currencies, counterParty }) => {
        // The amount comes from the request but its currency from the invoices, and is empty if
        // none was found.
        const amount = { amount: data.financeAmt, currency: invoices[0]?.currency ?? "" };
        return (
          <Review
            transactionName={nls.header}
            banner={nls.banner}
            rows={[
              { label: nls.financeFor, value: financeFor && form.kinds[financeFor] },
              { label: nls.programName, value: program.programName },
              { label: nls.counterPartyName, value: counterParty },
              { label: nls.currency, value: data.disbursementCcy, options: currencies },
              { label: nls.amount, value: amount, main: true },
            ]}
            submit={reviewed.confirm}
            onConfirm={() => requestFinance(data)}
            messages={initiated(nls.success)}
            confirmation={{
              confirmScreenDetails: [{ label: nls.amountRequested, value: amount }],
              actions: [{ label: nls.viewFinances, opens: "view-finances" }, overview(nls.overview)],
            }}
          >
            <PageSection heading={nls.selectedInvoices}>
              <Table
                unsorted
                label={nls.selectedInvoices}
                rows={invoices}
                columns={financeColumns(program.maxFinancePercentage, device.small)}
              />
            </PageSection>
          </Review>
        );
      }}
    </Loaded>
  ),
  { reads: "known" },
);
