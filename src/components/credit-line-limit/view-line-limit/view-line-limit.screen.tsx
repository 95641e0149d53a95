/*
 * Shows the credit line that the search has already fetched and passed on as lineLimitDetails. The
 * one thing read here is the line's party, for the customer's name, which the header rows take
 * from it. That read is allowed to fail: the name is then blank while the amounts and sub-lines
 * still appear. Without lineLimitDetails no party is requested, the header rows are left out and
 * the table is empty.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchLinkedParty } from "@/records/parties";
import type { LineLimitDetails } from "../credit-lines";
import { nls as lines } from "../search-credit-line/texts";
import { nls } from "./texts";

/**
 * These labels are the screen's own, while the texts imported as lines supply the lineId pattern.
 * Sharing the pattern gives a line the same ID here as in the search: a lineId of WCAP with the
 * serial number 1 would read WCAP1 on both screens.
 */
const { labels } = nls;

/** Shows a credit line with the amounts that were drawn on it. */
export default screen(
  ({ params: { lineLimitDetails } }: ComponentParams<{ lineLimitDetails?: LineLimitDetails }>) =>
    viewModel({
      header: lineLimitDetails?.header,
      subLines: lineLimitDetails?.sublineList ?? [],
      party: reading(
        async () =>
          (await (lineLimitDetails ? unlessFailed(() => fetchLinkedParty(lineLimitDetails.header.partyId.value)) : undefined)) ?? null,
      ),
    }),
  ({ header, subLines, party }) => (
    <>
      {header && (
        <RowSections
          rows={[
            { label: labels.liababilityId, value: header.liabilityId },
            { label: labels.customerId, value: header.partyId },
            { label: labels.customerName, value: party.value?.personalDetails.fullName },
            { label: labels.lineId, value: format(lines.lineId, header) },
            { label: labels.lineLimit, value: header.lineAmount },
            { label: labels.lineCurrency, value: header.lineAmount?.currency },
          ]}
        />
      )}
      <PageSection heading={labels.lineLimits}>
        <Table
          label={labels.lineLimits}
          rows={subLines}
          columns={[
            { label: labels.referenceNo, key: "referenceNo" },
            { label: labels.customerId, key: "partyId" },
            { label: labels.transactionName, key: "productDescription" },
            { label: labels.maturityDate, key: "maturityDate" },
            { label: labels.currency, key: "currencyCode" },
            { label: labels.amountUtilized, key: "amountUtilized" },
            { label: labels.amountUtilizedCcy, key: "amountUtilizedCcy" },
          ]}
        />
      </PageSection>
    </>
  ),
  { heading: nls.heading.lineLimit, reads: "party" },
);
