/*
 * Draws the repayment form on top of the model from `loanRepayment`. The fields write the loan,
 * the source account and the amount into the model, and a change of the loan also calls
 * `loanChanged`, which can start reading the amounts due. The section below the fields appears
 * once that reading is busy, has failed or has a value, so it stays away before a loan is chosen.
 * The chosen loan also limits the amount: with 50,000 outstanding, `max` is 50,000, while without
 * a loan there is no limit and the currency is INR. Submitting calls `vm.review`.
 */
import { AccountInput } from "@/framework/elements/api/account-input";
import { AmountInput } from "@/framework/elements/api/amount-input";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { FormSection } from "@/framework/elements/api/form-section";
import { Loaded } from "@/framework/elements/api/loaded";
import { PageSection } from "@/framework/elements/api/page-section";
import { Rows } from "@/framework/elements/api/rows";
import { type Screen, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/review-loan-repayment";
import { loanRepayment, type RepaymentRules } from "./view-model";

const { loanRepayment: labels } = nls;

/** Pays back a part or the whole of a loan from a current or savings account. */
export const repaymentScreen = (rules: RepaymentRules): Screen =>
  screen(loanRepayment(rules), (vm) => (
    <FormPage onSubmit={vm.review}>
      <FormSection>
        <AccountInput
          label={labels.loanAccountNumber}
          required
          customURL={vm.loans}
          preselected={vm.id}
          {...field(vm, "loan", vm.loanChanged)}
        />
        <AccountInput label={labels.transferFrom} taskCode="LN_F_LRP" required {...field(vm, "source")} />
        <AmountInput
          label={labels.amount}
          required
          currency={vm.loan?.currencyCode ?? "INR"}
          max={vm.loan?.outstandingAmount?.amount}
          {...field(vm, "amount")}
        />
      </FormSection>
      {(vm.due.value || vm.due.busy || vm.due.failed) && (
        <PageSection>
          <Loaded reading={vm.due}>
            {({ productDTO, outstandingAmount, installmentArrears }) => (
              <Rows
                rows={[
                  { label: labels.productName, value: productDTO?.description },
                  { label: labels.principalBalance, value: outstandingAmount },
                  { label: labels.installmentArrears, value: installmentArrears },
                ]}
              />
            )}
          </Loaded>
        </PageSection>
      )}
    </FormPage>
  ));
