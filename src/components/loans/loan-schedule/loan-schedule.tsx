import { IconDownload } from "@tabler/icons-react";
import { observable, observableRef } from "mobx";
import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/framework/dashboard-context";
import type { Account } from "@/framework/elements/api/account";
import { AccountInput } from "@/framework/elements/api/account-input";
import { CallButton } from "@/framework/elements/api/call-button";
import { DateField } from "@/framework/elements/api/date-field";
import { Donut } from "@/framework/elements/api/donut";
import { field } from "@/framework/elements/api/field";
import { FormSection } from "@/framework/elements/api/form-section";
import { Loaded } from "@/framework/elements/api/loaded";
import { PageSection } from "@/framework/elements/api/page-section";
import { reading } from "@/framework/elements/api/reading";
import { Rows } from "@/framework/elements/api/rows";
import { Table } from "@/framework/elements/api/table";
import type { Amount } from "@/framework/elements/api/value";
import { type ComponentParams, type Screen, screen } from "@/framework/screen";
import { nls } from "@/resources/nls/loan-schedule";

interface Installment {
  number: number;
  dueDate: string;
  principal: Amount;
  interest: Amount;
  charges: Amount;
  installment: Amount;
  unpaid: Amount;
}

interface Schedule {
  sanctionedAmount: Amount;
  amountPaid: Amount;
  interestPaid: Amount;
  principalPaid: Amount;
  outstanding: Amount;
  installmentsPaid: number;
  items: Installment[];
}

const url = "accounts/loan/{accountId}/schedule";

const loanSchedule =
  (heading: string) =>
  ({ dashboard, params }: ComponentParams<{ id?: Identifier }>) =>
    observable(
      {
        preselected: params.id ?? ("first" as const),
        loan: null as Account | null,
        fromDate: "",
        toDate: "",
        schedule: reading((accountId: string): Promise<Schedule> => baseService.fetch({ url }, { accountId })),

        opened() {
          dashboard.headerName = heading;
          this.show();
        },
        show() {
          this.schedule.clear();
          if (this.loan) this.schedule.read(this.loan.id.value);
        },
        get items(): Installment[] {
          const { fromDate, toDate } = this;
          const inRange = ({ dueDate }: Installment) => dueDate >= fromDate && (!toDate || dueDate.slice(0, 10) <= toDate);
          return this.schedule.value?.items.filter(inRange) ?? [];
        },
        download() {
          return baseService.downloadFile({ url: `${url}?media=application/pdf` }, { accountId: this.loan!.id.value });
        },
      },
      { loan: observableRef, schedule: false },
      { autoBind: true },
    );

type Labels = typeof nls.schedule;

/** The instalments of a loan, and how much of it is paid. */
export const scheduleScreen = (changed: Partial<Labels> = {}): Screen => {
  const labels = { ...nls.schedule, ...changed };
  return screen(loanSchedule(labels.loanSch), (vm) => {
    const islamic = vm.loan?.module === "ISL";
    return (
      <>
        <FormSection>
          <AccountInput required customURL="loan" preselected={vm.preselected} {...field(vm, "loan", vm.show)} />
          <DateField label={labels.fromDate} {...field(vm, "fromDate")} />
          <DateField label={labels.toDate} min={vm.fromDate} {...field(vm, "toDate")} />
        </FormSection>
        {vm.loan && (
          <Loaded reading={vm.schedule}>
            {({ items, sanctionedAmount, amountPaid, interestPaid, principalPaid, outstanding, installmentsPaid }) => (
              <>
                <PageSection>
                  <Donut
                    label={labels.approvedAmount}
                    parts={[
                      { name: labels.loansChartPrincipal, value: principalPaid },
                      { name: labels.loansChartOutstanding, value: outstanding },
                    ]}
                  />
                  <Rows
                    rows={[
                      { label: labels.sanctionedAmount, value: sanctionedAmount },
                      { label: labels.amountPaidTillDate, value: amountPaid },
                      { label: islamic ? labels.islamicloansChartInterest : labels.loansChartInterest, value: interestPaid },
                      { label: labels.installmentsPaid, value: installmentsPaid },
                      { label: labels.noOfInst, value: items.length },
                      { label: labels.firstInstallment, value: items[0]?.dueDate },
                      { label: labels.lastInstallment, value: items.at(-1)?.dueDate },
                    ]}
                  />
                </PageSection>
                <PageSection
                  heading={labels.tableLabel}
                  aside={
                    <CallButton variant="default" leftSection={<IconDownload size={16} />} title={labels.pdfClick} onClick={vm.download}>
                      {labels.pdfClickTitle}
                    </CallButton>
                  }
                >
                  <Table
                    label={labels.tableLabel}
                    rows={vm.items}
                    pageSize={12}
                    columns={[
                      { key: "number", label: labels.srNo },
                      { key: "dueDate", label: labels.date },
                      { key: "principal", label: labels.principal },
                      { key: "interest", label: islamic ? labels.profit : labels.int },
                      { key: "charges", label: labels.charge },
                      { key: "installment", label: labels.instAmt },
                      { key: "unpaid", label: labels.updInsAmt },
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
};
