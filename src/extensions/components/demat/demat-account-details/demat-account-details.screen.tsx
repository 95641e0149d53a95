import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RowSections, type SectionedRows } from "@/framework/elements/api/display/row-sections";
import { type DematDetails, dematChoice, fetchDematDetails } from "../model";
import { nls } from "./texts";

const rowsOf = (account: DematDetails): SectionedRows => {
  const { billingAccount: billing, dividendAccount: dividend, nominee, nri } = account;
  return [
    { heading: nls.sub_heading1 },
    { label: nls.account_status, value: account.accountStatus },
    { label: nls.first_holder, value: account.firstHolder },
    { label: nls.first_holder_father, value: account.firstHolderFather },
    { label: nls.first_holder_add, value: account.firstHolderAddress },
    { label: nls.second_holder, value: account.secondHolder },
    { label: nls.second_holder_father, value: account.secondHolderFather },
    { label: nls.third_holder, value: account.thirdHolder },
    { label: nls.third_holder_father, value: account.thirdHolderFather },
    { heading: nls.sub_heading2 },
    { label: nls.billing_acc_num, value: billing?.number },
    { label: nls.billing_acc_desc, value: billing?.description },
    { label: nls.billing_account_info, value: billing?.information },
    { label: nls.billing_bank_name, value: billing?.bankName },
    { label: nls.micr_code, value: billing?.micrCode },
    { heading: nls.sub_heading3 },
    { label: nls.dividend_account, value: dividend?.number },
    { label: nls.dividend_account_desc, value: dividend?.description },
    { label: nls.dividend_account_info, value: dividend?.information },
    { label: nls.bank_name, value: dividend?.bankName },
    { label: nls.bank_branch, value: dividend?.bankBranch },
    { label: nls.bank_address, value: dividend?.bankAddress },
    { label: nls.micr, value: dividend?.micrCode },
    { heading: nls.sub_heading4 },
    { label: nls.nominee, value: nominee?.relationship },
    { label: nls.nominee_name, value: nominee?.name },
    { label: nls.nominee_add, value: nominee?.address },
    { heading: nls.sub_heading5 },
    { label: nls.rbi_ref_no, value: nri?.referenceNumber },
    { label: nls.rbi_approval_date, value: nri?.approvalDate },
  ];
};

export default accountInquiry({ heading: nls.heading, label: nls.selectAccount, read: fetchDematDetails, ...dematChoice }, ({ answer }) => (
  <Loaded reading={answer}>{(details) => <RowSections rows={rowsOf(details)} />}</Loaded>
));
