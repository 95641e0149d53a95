/*
 * Finds an IMPS transfer by its RRN and tells the user how it ended. The form's values are kept in
 * `asked`, while the reading `payment` holds the answer from which the results below the form are
 * drawn. Submitting the form passes the RRN, the account's ID and the date to that reading, and
 * opening the screen with an RRN passes the RRN alone. The status of the payment found picks a
 * text from `outcomes`, which is both the heading and the status row.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { fetchPayments } from "@/components/payments/payments";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import type { PaymentStatus } from "@/records/payments";
import { nls as common } from "@/resources/nls/payments-common";
import { nls } from "./texts";

const { imps: labels } = nls;

/**
 * As a `Record` over `PaymentStatus`, this needs a text for each status, or it doesn't compile.
 * ERR, for example, gives "IMPS transaction is Failed".
 */
const outcomes: Record<PaymentStatus, string> = {
  COM: labels.success,
  ERR: labels.failed,
  TOT: labels.pending,
  /** If this said that the transfer has timed out, users might pay again. */
  SNT: common.confirmScreen.progressMessage,
  PVN: common.confirmScreen.progressMessage,
};

/** Shows the outcome of an IMPS transfer. It's found by the reference number (RRN) from its confirmation. */
export default screen(
  ({ params }: ComponentParams<{ rrn?: string }>) => ({
    asked: observable({ account: null as Account | null, date: "", rrn: params.rrn ?? "" }, {}, { deep: false }),
    payment: reading(async (rrn: string, accountId?: string, date?: string) => {
      // The date is both ends of the range, so the search covers just that day. Until a date is
      // entered, the form passes an empty string here, whereas `opened` leaves it undefined.
      const [payment] = await fetchPayments({ rrn, fromDate: date, toDate: date });
      // The account isn't part of the request but is compared here. A payment from another account
      // gives null, just as if there were none, so the page then shows the text `none`.
      return payment && (!accountId || payment.debitAccountId.value === accountId) ? payment : null;
    }),
    opened() {
      // The same RRN has already been filled in above, so the result appears without a press of
      // the button. Otherwise nothing is read until the form is submitted.
      if (params.rrn) this.payment.read(params.rrn);
    },
  }),
  ({ asked, payment }) => (
    <>
      <FormPage losesNothing submit={labels.check} onSubmit={() => payment.read(asked.rrn, asked.account?.id.value, asked.date)}>
        <FormSection>
          <TextField label={labels.rrnNumber} required validator="NUMBERS" maxLength={12} inputMode="numeric" {...field(asked, "rrn")} />
          <AccountInput label={labels.sourceAccount} {...field(asked, "account")} />
          <DateField label={labels.txnDate} max={getDate()} {...field(asked, "date")} />
        </FormSection>
      </FormPage>
      <Results reading={payment}>
        <Loaded reading={payment}>
          {(found) => (
            <PageSection heading={found ? outcomes[found.status] : labels.none}>
              {found && (
                <Rows
                  rows={[
                    { label: labels.rrnNumber, value: found.rrn },
                    { label: labels.sourceAccount, value: found.debitAccountId },
                    { label: labels.transferTo, value: [found.payeeNickName, found.creditAccountId] },
                    { label: labels.txnDate, value: found.valueDate },
                    { label: labels.amount, value: found.amount },
                    { label: labels.statusType, value: outcomes[found.status] },
                  ]}
                />
              )}
            </PageSection>
          )}
        </Loaded>
      </Results>
    </>
  ),
  { heading: labels.header },
);
