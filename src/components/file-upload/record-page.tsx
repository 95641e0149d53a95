/*
 * Builds the screens for a single record, one for each kind passed to recordView. The screen reads
 * the record by its two references, and UploadedRecord then turns it into rows with rowsOf.
 * Whether these appear as a review or as plain details depends on the Approver context, not on the
 * mode. The mode merely affects the page's heading.
 */
import { Group } from "@mantine/core";
import { useContext } from "react";
import { reading } from "@/base-models/calls/reading";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RowSections, type SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Review } from "@/framework/elements/api/forms/review";
import { Approver } from "@/framework/elements/api/forms/stored-review";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { countryName } from "@/framework/elements/api/places/postal-address";
import { type ComponentParams, screen } from "@/framework/screen";
import type { FileRecord } from "@/records/files";
import { products } from "../virtual-account/products";
import { unknownAccount } from "../virtual-account/real-account-text";
import { downloadReceipt, fetchFileRecord } from "./files";
import { nls } from "./record.texts";
import { nls as approval } from "./record-approval/texts";
import { RecordStatus } from "./status";

/**
 * A kind is also the key of a group in the texts, so a new one needs its labels there.
 */
type Kind = "payment" | "payee" | "biller" | "invoice" | "virtualAccount";

/**
 * A record opened from a list comes with the two references alone; the approval screen adds the
 * other values.
 */
interface Params {
  fileRefId: string;
  recRefId: string;
  /**
   * If it is missing, the screen sets its own heading.
   */
  mode?: "approval";
  /** Set for approvers: record by record (`R`) or the file as a whole (`F`). */
  approvalType?: "R" | "F";
}

/**
 * Returns the rows about a record, such as a payment or a payee. Empty columns of the file aren't shown. The confirmation of a decision
 * omits the status, as it has just changed.
 */
const rowsOf = (record: FileRecord, kind: Kind, approvalType?: Params["approvalType"], isDecided = false): SectionedRows => [
  { heading: kind === "payee" ? nls.payeeDetails : nls.recordDetails },
  { label: nls.fileName, value: record.fileName },
  { label: nls.recordRefNo, value: record.recRefId },
  { label: nls.approvalType, value: approvalType && nls.approvalTypes[approvalType] },
  !isDecided && { label: nls.rStatus, value: record.status && <RecordStatus status={record.status} /> },
  { label: nls.line, value: record.line },
  { label: nls.reason, value: record.reason ?? record.errors },
  ...Object.entries(nls[kind]).map(([name, label]) => {
    // The names in the texts are used as field names of the record. They thus decide which fields
    // are shown and in what order, and a label whose name isn't a field yields no value.
    const value = record[name as keyof FileRecord] as string | undefined;
    // A country code is replaced by the country's name, but an empty one is passed on as it is, so
    // that the row counts as empty.
    if (kind !== "virtualAccount") return { label, value: name === "country" && value ? countryName(value) : value };
    // For virtual accounts, the product row gets the list of products as options, and the real
    // account number goes through unknownAccount if there is one.
    return {
      label,
      value: value && name === "realAccountNo" ? unknownAccount(value) : value,
      options: name === "product" ? products : undefined,
    };
  }),
  { label: nls.amount, value: record.amount },
];

/** Creates the screen for one record of a file. Approvers see it as a review. */
export const recordView = (kind: Kind) =>
  screen(
    ({ params: { fileRefId, recRefId, mode, approvalType }, dashboard }: ComponentParams<Params>) => ({
      approvalType,
      record: reading(() => fetchFileRecord(fileRefId, recRefId)),
      opened() {
        // A review keeps the heading it was opened with.
        if (mode !== "approval") dashboard.headerName = nls.recordView;
      },
    }),
    ({ record, approvalType }) => (
      <Loaded reading={record}>{(found) => <UploadedRecord record={found} kind={kind} approvalType={approvalType} />}</Loaded>
    ),
    { reads: "record" },
  );

/**
 * This is a component of its own because useContext may be called just while a component renders,
 * and the record isn't there until Loaded has it.
 */
function UploadedRecord({ record, kind, approvalType }: Pick<Params, "approvalType"> & { record: FileRecord; kind: Kind }) {
  const rows = rowsOf(record, kind, approvalType);
  // The rows are built a second time for the confirmation, with isDecided set, since those above
  // still contain the status from before the decision.
  if (useContext(Approver))
    return (
      <Review
        transactionName={approval.bulkRecordApproval}
        rows={rows}
        confirmation={{ confirmScreenDetails: rowsOf(record, kind, approvalType, true) }}
      />
    );
  // A receipt needs both a COMPLETED record and the kind "payment"; a completed payee has none.
  return (
    <>
      <RowSections rows={rows} />
      <Group>
        {record.status === "COMPLETED" && kind === "payment" && (
          <CallButton variant="default" onClick={() => downloadReceipt(record)}>
            {nls.downloadReceipt}
          </CallButton>
        )}
        <BackButton size="sm" />
      </Group>
    </>
  );
}
