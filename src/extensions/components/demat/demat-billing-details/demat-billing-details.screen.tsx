import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { dematChoice, fetchBill } from "../model";
import { nls } from "./texts";

/** Shows the latest bill for a demat account, and how it was paid. */
export default accountInquiry(
  { heading: nls.heading, label: nls.selectAccount, read: fetchBill, ...dematChoice },
  ({ account, answer }) => (
    <Loaded reading={answer}>
      {(bill) => (
        <>
          <PageSection heading={nls.sub_heading1}>
            <Rows
              rows={[
                { label: nls.dpid, value: account.dpId },
                { label: nls.account_num, value: account.accountNumber },
                { label: nls.first_holder, value: account.firstHolder },
                { label: nls.second_holder, value: account.secondHolder },
                { label: nls.third_holder, value: account.thirdHolder },
                { label: nls.bill_date, value: bill.billDate },
                { label: nls.bill_month, value: bill.billingMonth, date: "monthYearFormat" },
                { label: nls.open_balnce, value: bill.openingBalance },
                { label: nls.transc_charge, value: bill.transactionCharges },
                { label: nls.demat_charge, value: bill.dematCharges },
                { label: nls.other_charge, value: bill.otherCharges },
                { label: nls.interest, value: bill.interest },
                { label: nls.service_tax, value: bill.serviceTax },
                { label: nls.cess, value: bill.cess },
                { label: nls.bill_debited, value: bill.amountDebited },
                { label: nls.credits, value: bill.credits },
                { label: nls.net_bal, value: bill.netBalance },
              ]}
            />
          </PageSection>
          <PageSection heading={nls.sub_heading2}>
            <Table
              label={nls.sub_heading2}
              rows={bill.transactions ?? []}
              columns={[
                { key: "amount", label: nls.amount },
                { key: "direction", label: nls.deb_cr },
                { key: "dueDate", label: nls.fill_due_date },
                { key: "remarks", label: nls.fill_remark },
              ]}
            />
          </PageSection>
        </>
      )}
    </Loaded>
  ),
);
