/*
 * Shows the repayment schedule of a chosen loan: a chart and totals, then a table of instalments
 * that can be narrowed to a period. One answer from the bank feeds both parts. The totals use the
 * full list, while `Installments` filters it for its table, so choosing a period doesn't change
 * the figures above. The labels are passed down as a property, because a caller of
 * `scheduleScreen` can replace some of them.
 */
import { IconDownload } from "@tabler/icons-react";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { isWithin } from "@/base-models/dates";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Donut } from "@/framework/elements/api/display/donut";
import { DownloadsAll } from "@/framework/elements/api/display/downloads-all";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { Table } from "@/framework/elements/api/display/table";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Screen } from "@/framework/screen";
import { loanLists } from "@/records/loans";
import { nls } from "./texts";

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
  /**
   * Given by the bank, not counted from `items`.
   */
  installmentsPaid: number;
  /**
   * Can be absent; the page then shows 0 as the number of instalments and has no first or last due
   * date.
   */
  items?: Installment[];
}

/**
 * Shared by the page and the download, which differ only in the `media` parameter.
 */
const url = "accounts/loan/{accountId}/schedule";

const fetchSchedule = (accountId: string): Promise<Schedule> => baseService.fetch({ url }, { accountId });
/**
 * Takes nothing but the account, so the file doesn't depend on the period chosen on the page.
 */
const fetchPDF = (accountId: string) => baseService.downloadFile({ url: `${url}?media=application/pdf` }, { accountId });

/**
 * Derived from the texts, so a caller can only replace labels that exist there.
 */
type Labels = typeof nls.schedule;

/** Creates the page with the instalments of a loan, and how much of it has been repaid. */
export const scheduleScreen = (changed: Partial<Labels> = {}): Screen => {
  // The later spread wins: a caller that passes only `loanSch` changes the heading and keeps the
  // other labels.
  const labels = { ...nls.schedule, ...changed };
  return accountInquiry(
    { heading: labels.loanSch, customURL: loanLists, read: ({ id }) => fetchSchedule(id.value) },
    ({ account, answer }) => {
      // Chooses between two labels for the interest, both in the totals and in the table; the
      // amounts are the same fields.
      const islamic = account.module === "ISL";
      return (
        <Loaded reading={answer}>
          {({ items = [], sanctionedAmount, amountPaid, interestPaid, principalPaid, outstanding, installmentsPaid }) => (
            <>
              <PageSection>
                <Donut
                  label={labels.approvedAmount}
                  parts={[
                    { name: labels.loansChartPrincipal, value: principalPaid },
                    { name: labels.loansChartOutstanding, value: outstanding, colour: "var(--mantine-color-gray-4)" },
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
              <Installments labels={labels} items={items} islamic={islamic} onDownload={() => fetchPDF(account.id.value)} />
            </>
          )}
        </Loaded>
      );
    },
  );
};

interface Props {
  labels: Labels;
  /**
   * The whole schedule, not only the instalments of the chosen period.
   */
  items: Installment[];
  islamic: boolean;
  onDownload: () => Promise<unknown>;
}

/** The instalments, either all of them or those of a period. */
const Installments = observer(({ labels, items, islamic, onDownload }: Props) => {
  // The initialiser runs once, so the entered dates survive later renders. An observable created
  // directly in the body would be replaced by an empty one each time.
  const [period] = useState(() => observable({ fromDate: "", toDate: "" }));
  // Reading both dates during the render is what makes the observer draw the table again when a
  // field changes.
  const { fromDate, toDate } = period;
  // Starts from the full list on each render, so widening the period brings instalments back. With
  // 1 January 2038 as the start, one due in December 2037 drops out. The table splits the result
  // into pages of 12, so 30 matches fill three pages.
  const found = items.filter(({ dueDate }) => isWithin(dueDate, fromDate, toDate));
  return (
    <>
      <FormSection>
        <DateField label={labels.fromDate} {...field(period, "fromDate")} />
        <DateField label={labels.toDate} min={fromDate} {...field(period, "toDate")} />
      </FormSection>
      <PageSection
        heading={labels.tableLabel}
        aside={
          <CallButton variant="default" leftSection={<IconDownload size={16} />} title={labels.pdfClick} onClick={onDownload}>
            {labels.pdfClickTitle}
          </CallButton>
        }
      >
        <DownloadsAll found={found} all={items} />
        <Table
          label={labels.tableLabel}
          rows={found}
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
  );
});
