import { observable, observableRef } from "mobx";
import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/account";
import { AccountInput } from "@/framework/elements/api/account-input";
import { field } from "@/framework/elements/api/field";
import { FormSection } from "@/framework/elements/api/form-section";
import { Loaded } from "@/framework/elements/api/loaded";
import { PageSection } from "@/framework/elements/api/page-section";
import { reading } from "@/framework/elements/api/reading";
import { Rows } from "@/framework/elements/api/rows";
import { Table } from "@/framework/elements/api/table";
import type { Amount } from "@/framework/elements/api/value";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/loan-disbursement";

const { disbursement: labels } = nls;

interface Disbursements {
  sanctionedAmount: Amount;
  disbursedAmount: Amount;
  items: { date: string; amount: Amount }[];
}

const loanDisbursement = ({ dashboard, params }: ComponentParams<{ id?: Identifier }>) =>
  observable(
    {
      preselected: params.id ?? ("first" as const),
      loan: null as Account | null,
      disbursements: reading(
        (accountId: string): Promise<Disbursements> => baseService.fetch({ url: "accounts/loan/{accountId}/disbursements" }, { accountId }),
      ),

      opened() {
        dashboard.headerName = labels.disbursementDetails;
        this.show();
      },
      show() {
        this.disbursements.clear();
        if (this.loan) this.disbursements.read(this.loan.id.value);
      },
    },
    { loan: observableRef, disbursements: false },
    { autoBind: true },
  );

/** What the bank has paid out of a loan, and when. */
export default screen(loanDisbursement, (vm) => {
  const islamic = vm.loan?.module === "ISL";
  return (
    <>
      <FormSection>
        <AccountInput required customURL="loan" preselected={vm.preselected} {...field(vm, "loan", vm.show)} />
      </FormSection>
      {vm.loan && (
        <Loaded reading={vm.disbursements}>
          {({ sanctionedAmount, disbursedAmount, items }) => (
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
      )}
    </>
  );
});
