/*
 * Shows the parts of a trade application as tables that can't be edited here. The rows come from
 * the caller's props, and each column either names a member of the row or derives its value from
 * it. The two tables about goods also read the goods types, because a row holds just a code and
 * the user should see its label. Where a currency belongs to an amount, the two are passed on
 * together. A document whose clauses are undefined gets an empty list.
 */
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { labelsFrom } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { fetchGoodsTypes } from "@/records/trade-applications";
import type { BillingDraft, TradeDocument, TradeGoods } from "@/records/trade-finance";
import { nls as documentTexts } from "@/resources/nls/document-details";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as shipment } from "@/resources/nls/shipment-details";

/**
 * Each of these resources calls its texts `labels`, so they are renamed here to be used side by
 * side.
 */
const { labels: documentLabels } = documentTexts;
const { labels: lcLabels } = details;
const { labels: shipmentLabels, licenseDetails } = shipment;

/** Goods with their units and prices. */
export const GoodsTable = observer(({ goods, currency }: { goods: readonly TradeGoods[]; currency: string }) => {
  const types = useReading(fetchGoodsTypes);
  return (
    <Table
      label={shipmentLabels.goods}
      rows={goods}
      pageSize={50}
      columns={[
        { label: shipmentLabels.goods, key: "code", options: labelsFrom(types) },
        { label: shipmentLabels.descriptionOfGoods, key: "description" },
        { label: shipmentLabels.units, key: "noOfUnits" },
        {
          label: shipmentLabels.pricePerUnit,
          key: "pricePerUnit",
          // The price is a bare number, so the currency comes from the prop and is the same for
          // all rows. The comparison with null keeps a price of 0, which a plain truth test would
          // drop; a missing price gives false instead of an amount.
          value: ({ pricePerUnit }) => pricePerUnit != null && { amount: pricePerUnit, currency },
        },
      ]}
    />
  );
});

/** The import licenses, each with the goods for which it was issued. */
export const LicensesTable = observer(({ goods }: { goods: readonly TradeGoods[] }) => {
  const types = useReading(fetchGoodsTypes);
  // Makes one row per license, not per item of goods: goods with two licenses give two rows with
  // the same code, and goods without any give none. The license is spread after `code`, so a
  // `code` of its own would replace that of the goods.
  return (
    <Table
      label={shipmentLabels.licenseDetail}
      rows={goods.flatMap(({ code, licenseDetailsDTOs }) => (licenseDetailsDTOs ?? []).map((license) => ({ code, ...license })))}
      columns={[
        { label: shipmentLabels.goods, key: "code", options: labelsFrom(types) },
        { label: licenseDetails.licenseNumber, key: "licenseNumber" },
        { label: licenseDetails.type, key: "type" },
        { label: licenseDetails.amount, key: "amount", amount: "currency" },
        { label: licenseDetails.balance, key: "balance", amount: "currency" },
        { label: licenseDetails.issueDate, key: "issueDate" },
        { label: licenseDetails.expiryDate, key: "expiryDate" },
      ]}
    />
  );
});

/** The documents that have to be presented, with their clauses. */
export const DocumentsTable = ({ documents }: { documents: readonly TradeDocument[] }) => (
  <Table
    label={documentLabels.documentTable}
    rows={documents}
    columns={[
      { label: documentLabels.docName, key: "name" },
      { label: documentLabels.original, key: "originals" },
      { label: documentLabels.copies, key: "copies" },
      { label: documentLabels.clauses, key: "clause", value: ({ clause = [] }) => clause.map(({ description }) => description) },
    ]}
  />
);

/** Bills of exchange that are drawn under a letter of credit. */
export const DraftsTable = ({ drafts }: { drafts: readonly BillingDraft[] }) => (
  <Table
    label={lcLabels.drafts}
    rows={drafts}
    columns={[
      { label: lcLabels.srNo, key: "id", value: ({ id }) => format(lcLabels.draft, { srNo: id }) },
      {
        label: lcLabels.draftAmount,
        key: "amount",
        // Here the currency comes from the draft itself, so drafts in different currencies can
        // share the table. The outer `amount` has to be an object, as it is taken apart before the
        // check; just the number in it may be missing. An amount of 0 is still shown.
        value: ({ amount: { amount, currency } }) => amount != null && { amount, currency },
      },
      { label: lcLabels.draweeBank, key: "draweeBankId" },
      { label: lcLabels.tenor, key: "tenor" },
      { label: lcLabels.creditDaysFrom, key: "otherInformation" },
    ]}
  />
);
