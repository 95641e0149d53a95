import { IconCalendarDue, IconCoins, IconFileText, IconListDetails } from "@tabler/icons-react";
import { observable, observableRef } from "mobx";
import type { Identifier } from "@/framework/dashboard-context";
import { AccountInput } from "@/framework/elements/api/account-input";
import { field } from "@/framework/elements/api/field";
import { FormSection } from "@/framework/elements/api/form-section";
import { Loaded } from "@/framework/elements/api/loaded";
import { PageSection } from "@/framework/elements/api/page-section";
import { reading } from "@/framework/elements/api/reading";
import { Rows } from "@/framework/elements/api/rows";
import { Services } from "@/framework/elements/api/services";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/loan-details";
import type { Loan } from "../model";

interface Rules {
  /** The list of loans below "accounts/". */
  list: string;
  read: (loan: Loan) => Promise<Loan>;
  /** The screens for a loan of this kind. */
  repayment: string;
  inquiries?: boolean;
}

const statuses = Object.entries(nls.statuses).map(([value, label]) => ({ value, label }));

const loanDetails =
  ({ list, read }: Rules) =>
  ({ dashboard, params }: ComponentParams<{ id?: Identifier }>) =>
    observable(
      {
        list,
        preselected: params.id ?? ("first" as const),
        loan: null as Loan | null,
        details: reading(read),

        opened() {
          dashboard.headerName = nls.header;
          this.show();
        },
        show() {
          this.details.clear();
          if (this.loan) this.details.read(this.loan);
        },
      },
      { loan: observableRef, details: false },
      { autoBind: true },
    );

/** One loan with what can be done about it. */
export const loanDetailsScreen = (rules: Rules): Screen =>
  screen(loanDetails(rules), (vm) => {
    const params = { id: vm.loan?.id };
    const active = vm.loan?.status !== "CLOSED";
    return (
      <>
        <FormSection>
          <AccountInput label={nls.account} required customURL={vm.list} preselected={vm.preselected} {...field(vm, "loan", vm.show)} />
        </FormSection>
        {vm.loan && (
          <Loaded reading={vm.details}>
            {(loan) => (
              <>
                <PageSection>
                  <Services
                    label={nls.services}
                    services={[
                      active && { name: rules.repayment, label: nls.repayment, Icon: IconCoins, params },
                      rules.inquiries && { name: "loan-transactions", label: nls.statement, Icon: IconFileText, params },
                      rules.inquiries && { name: "loan-schedule", label: nls.schedule, Icon: IconCalendarDue, params },
                      rules.inquiries && { name: "loan-disbursement", label: nls.disbursement, Icon: IconListDetails, params },
                    ]}
                  />
                </PageSection>
                <PageSection>
                  <Rows
                    rows={[
                      { label: nls.borrower, value: loan.partyName },
                      { label: nls.product, value: loan.productDTO?.description },
                      { label: nls.status, value: loan.status, options: statuses },
                      { label: nls.sanctionedAmount, value: loan.principalAmount },
                      { label: nls.outstandingAmount, value: loan.outstandingAmount },
                      { label: nls.interestRate, value: loan.interestRate },
                      { label: nls.openingDate, value: loan.openingDate },
                      { label: nls.maturityDate, value: loan.maturityDate },
                    ]}
                  />
                </PageSection>
              </>
            )}
          </Loaded>
        )}
      </>
    );
  });
