import { Component } from "@/framework/component";
import { type ComponentParams, screen } from "@/framework/screen";
import type { FileRecord } from "../files";

/** How each kind of record is shown. */
const views = {
  BULK_RECORD: "record-view",
  NON_FINANCIAL_BULK_RECORD: "record-view-non-financial",
  BULK_RECORD_ADMIN: "record-view-admin",
} as const;

interface Transaction {
  transactionDetails: { discriminator: string };
}

/** A record of a file that waits for approval by itself. */
export default screen(
  ({ params, rootModel }: ComponentParams<{ data: FileRecord; mode: "approval" }, Transaction>) => ({
    params,
    view: params.data.invoiceNumber
      ? ("record-view-invoice" as const)
      : views[rootModel.transactionDetails.discriminator as keyof typeof views],
  }),
  ({ params, view }) => view && <Component name={view} params={params} />,
);
