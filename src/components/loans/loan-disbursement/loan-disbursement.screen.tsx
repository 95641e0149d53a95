/*
 * Shows how much of a chosen loan has been paid out. The id of the chosen account goes to
 * `fetchDisbursements`, and `Loaded` hands the answer to the function that draws two totals and a
 * table of the single payments.
 */
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { loanLists } from "@/records/loans";
import { nls } from "./texts";

const { disbursement: labels } = nls;

interface Disbursements {
  sanctionedAmount: Amount;
  disbursedAmount: Amount;
  /**
   * Can be absent, in which case the page falls back to an empty list and the table has no rows.
   */
  items?: { date: string; amount: Amount }[];
}

/**
 * The id takes the place of `{accountId}` in the address.
 */
const fetchDisbursements = (accountId: string): Promise<Disbursements> =>
  baseService.fetch({ url: "accounts/loan/{accountId}/disbursements" }, { accountId });

/** The amounts of a loan that the bank has paid out, and when. */
export default accountInquiry(
  { heading: labels.disbursementDetails, customURL: loanLists, read: ({ id }) => fetchDisbursements(id.value) },
  ({ account, answer }) => {
    // Accounts of the module "ISL" get labels about a financed amount; the values come from the
    // same two fields either way.
    const islamic = account.module === "ISL";
    return (
      <Loaded reading={answer}>
        {({ sanctionedAmount, disbursedAmount, items = [] }) => (
          <>
            <PageSection>
              <Rows
                rows={[
                  { label: islamic ? labels.FinAmount : labels.sanctionedAmount, value: sanctionedAmount },
                  { label: islamic ? labels.finDisbursedAmount : labels.disbursedAmount, value: disbursedAmount },
                ]}
              />
            </PageSection>
            <Table
              label={labels.tableLabel}
              rows={items}
              columns={[
                { key: "date", label: labels.disbursementDate },
                { key: "amount", label: labels.amount },
              ]}
            />
          </>
        )}
      </Loaded>
    );
  },
);
