import { bundle } from "@/framework/nls";

export const nls = bundle("transaction-detail", {
  refNo: "Ref No",
  name: "Transaction Name",
  status: "Status",
  valueDate: "Value Date",
  maker: "Maker",
  creationDate: "Creation Date",
  remarks: "Remarks",
  approve: "Approve",
  reject: "Reject",
  modify: "Request Modification",
});
