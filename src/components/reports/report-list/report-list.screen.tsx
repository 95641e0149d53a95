/*
 * Shows generated reports and schedules on two tabs, each with its own search criteria and
 * results. Opening the screen reads both lists, and also the report names that both searches
 * offer. The criteria for generated reports are handed to `fetchHistory`, whereas the schedules
 * are fetched without criteria and filtered here. A report can be downloaded once its status is
 * PROCESSED, and a schedule opens in a component of its own.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { getDate } from "@/base-models/dates";
import { optionsOf } from "@/framework/elements/api/display/options";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { downloadReport, fetchHistory, fetchReports, fetchSchedules, type HistoryCriteria, reportLetter, reportName } from "../model";
import { frequencies } from "../report-generation/report-generation.flow";
import { nls } from "../reports.texts";

/**
 * An empty criterion matches every schedule: with frequency "DAILY" and no report code, all daily
 * schedules remain. The `description` of a schedule or a generated report holds the report's code,
 * not a text. That's why it's compared with `reportCode` here, and why the tables pass it to
 * `reportName`.
 */
const reportList = ({ dashboard }: ComponentParams) =>
  viewModel({
    tab: "adhoc" as "adhoc" | "scheduled",
    criteria: observable({ fromDate: "", toDate: "", reportCode: "" }),
    reports: reading(async () => (await fetchReports()).map((code) => ({ value: code, label: reportName(code) }))),
    history: reading((criteria: HistoryCriteria) => fetchHistory(reportLetter(configuration.userSegment), criteria)),
    scheduleCriteria: observable({ frequency: "", reportCode: "" }),
    schedules: reading(async ({ frequency, reportCode }: { frequency: string; reportCode: string }) =>
      (await fetchSchedules()).filter(
        (one) => (!frequency || one.frequency === frequency) && (!reportCode || one.description === reportCode),
      ),
    ),

    // The heading depends on the tab, so this runs on opening and again whenever the tab's field
    // changes.
    setHeading() {
      dashboard.headerName = this.tab === "adhoc" ? nls.myReports : nls.scheduledReports;
    },
    // The criteria are still empty now, so both lists start unfiltered. The schedules are read
    // although their tab isn't the first one shown, so that it has rows without a search.
    opened() {
      this.setHeading();
      this.reports.read();
      this.schedules.read(this.scheduleCriteria);
      this.history.readOnce(this.criteria);
    },
  });

/**
 * Gives the message for a refused date, or `false` if the date may stay. The comparison is one of
 * texts, which works because ISO dates sort in the order of time. Today itself is accepted: if
 * it's 2024-05-10, then 2024-05-11 is refused and 2024-05-10 isn't.
 */
const startRule = (date: string) => date > getDate("ISO_DATE") && nls.startAfterToday;
/**
 * Takes the start date first and returns the rule for the end date, so each rendering checks
 * against the current start. Without a start there's no lower limit, and an end on the same day as
 * the start is accepted. With a start of 2024-05-08, an end of 2024-05-07 gets `endBeforeStart`.
 * The check against today comes first, so its message wins if both apply.
 */
const endRule = (from: string) => (date: string) =>
  (date > getDate("ISO_DATE") && nls.endAfterToday) || (!!from && date < from && nls.endBeforeStart);

/** The user's generated reports, and the schedules for further ones. */
export default screen(reportList, (vm, dashboard) => (
  <NavBar
    label={nls.frequency}
    options={[
      { id: "adhoc", label: nls.adhoc },
      { id: "scheduled", label: nls.scheduled },
    ]}
    {...field(vm, "tab", vm.setHeading)}
  >
    {vm.tab === "adhoc" ? (
      <SearchPage
        criteria={vm.criteria}
        results={vm.history}
        label={nls.list}
        cancels
        empty={nls.noData}
        columns={[
          { key: "reportRequestId", label: nls.reportId },
          { key: "reportSubId", label: nls.reportSubId },
          { key: "description", label: nls.report, value: ({ description }) => reportName(description) },
          { key: "executionDate", label: nls.generated, date: "dateTimeFormat" },
          { key: "status", label: nls.status, options: optionsOf(nls.statuses) },
        ]}
        actions={(report) => [report.status === "PROCESSED" && { label: nls.download, onClick: () => downloadReport(report) }]}
      >
        <DateField label={nls.fromDate} rule={startRule} {...field(vm.criteria, "fromDate")} />
        <DateField label={nls.toDate} rule={endRule(vm.criteria.fromDate)} {...field(vm.criteria, "toDate")} />
        <SelectField label={nls.report} options={vm.reports} {...field(vm.criteria, "reportCode")} />
      </SearchPage>
    ) : (
      <SearchPage
        criteria={vm.scheduleCriteria}
        results={vm.schedules}
        label={nls.list}
        cancels
        empty={nls.noData}
        onOpen={({ reportRequestId: id }) => dashboard.loadComponent("scheduled-reports", { id })}
        columns={[
          { key: "reportRequestId", label: nls.reportId },
          { key: "description", label: nls.report, value: ({ description }) => reportName(description) },
          { key: "frequency", label: nls.frequency, options: frequencies },
          { key: "account", label: nls.accountNumber },
          { key: "startDate", label: nls.schedule.startDate, date: "dateFormat" },
          { key: "endDate", label: nls.listedEndDate, date: "dateFormat" },
          { key: "executionDate", label: nls.generated, date: "dateTimeFormat" },
          { key: "status", label: nls.status, options: optionsOf(nls.statuses) },
        ]}
      >
        <SelectField
          label={nls.scheduleFrequency}
          options={frequencies.filter(({ value }) => value !== "ONCE")}
          {...field(vm.scheduleCriteria, "frequency")}
        />
        <SelectField label={nls.report} options={vm.reports} {...field(vm.scheduleCriteria, "reportCode")} />
      </SearchPage>
    )}
  </NavBar>
));
