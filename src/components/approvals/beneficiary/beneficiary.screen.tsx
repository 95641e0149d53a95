/*
 * Defines the approval list for payees and billers, with columns that read their values from the
 * submitted request.
 */
import { nls as payees } from "@/components/payee/payee.texts";
import { optionsOf } from "@/framework/elements/api/display/options";
import { end, stored, type } from "../columns";
import { transactionList } from "../transaction-list";
import { nls } from "./texts";

const { tableHeaders: headers, payeeCategory } = nls;
/**
 * If both objects have the same key, the wording in payeeCategory wins, as it is spread last.
 */
const categories = optionsOf({ ...payees.type, ...payeeCategory });

/**
 * Where stored gets several names, the first with a non-empty value is shown.
 */
export default transactionList({
  kind: "PAYEE_BILLER",
  label: nls.beneficiaryDetails.labels.title,
  columns: [
    { ...type, label: headers.transactionType },
    { key: "beneficiaryName", label: headers.beneficiaryName, value: stored("accountName", "payeeName", "name", "billerName") },
    { key: "nickName", label: headers.nickName, value: stored("nickName") },
    { key: "accountType", label: headers.accountType, value: stored("payeeType"), options: categories },
    { key: "accountDetails", label: headers.accountDetails, value: stored("accountNumber", "vpaId", "transferValue", "mobileNo") },
    ...end,
  ],
});
