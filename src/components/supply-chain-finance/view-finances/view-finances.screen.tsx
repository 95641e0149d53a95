import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { screen } from "@/framework/screen";
import type { InvoiceFinance } from "@/records/supply-chain";
import { nls as generic } from "@/resources/nls/generic";
import { toldStatus } from "@/resources/nls/told-statuses";
import { fetchFinances } from "../finances";
import { PartyHeader } from "../party-header";
import { nls as finance } from "../view-finance-details/texts";
import { nls } from "./texts";

/** Lists the loans that the company has received on its invoices. */
export default screen(
  () => ({ finances: reading((): Promise<readonly InvoiceFinance[]> => fetchFinances()) }),
  ({ finances }, dashboard) => (
    <>
      <PartyHeader text={nls.partyId} />
      <PageSection heading={nls.list}>
        <Table<InvoiceFinance>
          label={nls.list}
          rows={finances}
          columns={[
            { key: "financeRefNo", label: nls.referenceNo },
            { key: "counterPartyName", label: nls.counterpartyName },
            { key: "programName", label: nls.programName },
            { key: "maturityDate", label: nls.dueDate },
            { key: "financeAmt", label: nls.financedAmount, amount: "financeAmtCcy" },
            { key: "outstandingAmount", label: nls.outstandingAmount, amount: "financeAmtCcy" },
            { key: "repaidAmount", label: nls.repaidAmount, amount: "financeAmtCcy" },
            { key: "status", label: nls.status, value: ({ status }) => toldStatus(status) },
          ]}
          onOpen={({ financeRefNo }) => void dashboard.loadComponent("view-finance-details", { financeNo: financeRefNo })}
          details={({ principalOSAmount, interestOSAmount, overdueInterestOSAmount, financeAmtCcy: currency }) => (
            <Rows
              rows={[
                { label: nls.principal, value: { amount: principalOSAmount, currency } },
                { label: nls.interest, value: { amount: interestOSAmount, currency } },
                {
                  label: `${finance.overdueInterest} :`,
                  value: overdueInterestOSAmount > 0 && { amount: overdueInterestOSAmount, currency },
                },
              ]}
            />
          )}
        />
      </PageSection>
      <Button variant="default" mt="md" onClick={() => dashboard.switchModule()}>
        {generic.common.cancel}
      </Button>
    </>
  ),
  { heading: nls.header, reads: "finances" },
);
