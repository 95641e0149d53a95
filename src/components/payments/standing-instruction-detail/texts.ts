/*
 * Holds the texts for a standing instruction, the table of its payments and the question before it
 * is stopped.
 */
import { bundle } from "@/resources/bundle";

/**
 * The screen fills both placeholders of `standinginstruction_header1`: the kind of transfer, then
 * the reference number. The keys of `types` have to match the status codes of payments, as the
 * screen looks up the words by them.
 */
export const nls = bundle("standing-instruction-detail", {
  payments: {
    labels: {
      standinginstruction_header1: "Standing Instruction - {paymentType} {externalReferenceNumber}",
      standinginstruction_header2: "Execution Details",
      standinginstruction_header3: "Payments History",
      headerName: "View Standing Instruction",
      transferTo: "Transfer To",
      transferFrom: "Transfer From",
      nextPayment: "Next Payment",
      amount: "Amount",
      purpose: "Purpose",
      reference: "Note",
      referenceNo: "Reference Number",
      startDate: "Start Date",
      endDate: "End Date",
      frequency: "Frequency",
      stop: "Stop",
      stopSIHeader: "Stop Standing Instruction",
      stopSIWarning: "Are you sure you want to Stop Standing Instruction?",
    },
    details: { slNo: "Sr No.", executionDate: "Execution Date", status: "Status", failureReason: "Reason for Failure" },
    types: {
      INT: "Initiated",
      PVN: "Pending Verification",
      VER: "Verified",
      SNT: "Sent",
      COM: "Completed",
      TOT: "Time out",
      ERR: "Transaction Failure",
    },
  },
});
