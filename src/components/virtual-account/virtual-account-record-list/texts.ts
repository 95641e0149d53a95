/*
 * Holds the wording for the records of an uploaded file, grouped by the kind of record. The labels
 * for the reference number, the real account and the status exist only under
 * `VirtualAccountRecord`, and the list uses them for the other kinds too.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("virtual-account-record-list", {
  heading: {
    VirtualAccountRecord: "Virtual Account Record",
    VirtualAccountStructureRecord: "Virtual Account Structure Record",
    VirtualIdentifierRecord: "Virtual Identifier Record",
  },
  VirtualAccountRecord: {
    RecordReferenceNumber: "Record Reference Number",
    VirtualEntityID: "Virtual Entity ID",
    VirtualAccountNumber: "Virtual Account Number",
    VirtualAccountName: "Virtual Account Name",
    RealAccountNumber: "Real Account Number",
    Currency: "Currency",
    Status: "Status",
  },
  VirtualAccountStructureRecord: { StructureCode: "Structure Code", StructureName: "Structure Name" },
  VirtualIdentifierRecord: { RemitterListID: "Remitter List ID", RemitterListName: "Remitter List Name" },
});
