import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import type { Amount, Identifier } from "@/records/values";
import { nls } from "../epi-transaction.texts";
import type { FreeField } from "../payment";

const { common } = nls;

/** What the bank has kept of a payment that waits. */
interface Kept {
  merchantCode: string;
  merchRefNbr: string;
  fldDatTimeTxn: string;
  txnAmt: Amount;
  txnScAmt: Amount;
  amount: Amount;
  account?: Identifier;
  remark?: string;
  freeFieldList: FreeField[];
}

/** Shows a company's approver what is paid to a merchant or a tax office. */
export default screen(
  ({ params }: ComponentParams<{ data: Kept }>) => params.data,
  ({ merchantCode, merchRefNbr, fldDatTimeTxn, txnAmt, txnScAmt, amount, account, remark, freeFieldList }) => (
    <Review
      transactionName={nls.review}
      rows={[
        { label: common.merchant, value: merchantCode, main: true },
        { label: common.total, value: amount, main: true },
        { label: common.merchantReference, value: merchRefNbr },
        { label: common.account, value: account },
        { label: common.amount, value: txnAmt },
        { label: common.serviceCharge, value: txnScAmt },
        { label: common.transactionDate, value: fldDatTimeTxn, date: "khajanedateFormat" },
        { label: common.remarks, value: remark },
        ...freeFieldList.map(({ reqFieldName, value }) => ({ label: reqFieldName, value })),
      ]}
    />
  ),
);
