/*
 * Texts for a history of transfers, with its columns, actions and statuses. Two questions warn
 * against paying twice and must stay distinct: `onItsWay` is for a payment that is still under
 * way, `mayBePaid` for one that the other bank hasn't confirmed.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("fund-transfer-history-widget", {
  heading: { FundsTransferHistory: "Funds Transfer History" },
  FundsTransferHistory: {
    fundHistory: "Fund Transfer History",
    accountDetails: "Account Details",
    viewAll: "View All",
    reInitiate: "Re-Initiate",
    download: "Download",
    receipt: "e-Receipt",
    allPayees: "All",
    selfPayeeNickName: "Own Account",
    noupcomingmsg: "No new payments have been initiated",
    payee: "Beneficiary",
    amount: "Amount",
    date: "Date",
    status: "Status",
    referenceNo: "Reference Number",
    statusHeaders: { success: "Success", failed: "Failed", inprogress: "In Progress", unknown: "Not Confirmed" },
    onItsWay: "This payment is still on its way. If you repeat it, you may pay twice. Repeat it anyway?",
    mayBePaid: "The other bank hasn't confirmed this payment. It may have arrived: if you repeat it, you may pay twice. Repeat it anyway?",
  },
});
