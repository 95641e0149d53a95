/*
 * Collects a report, its parameters, a format and a frequency, and sends them after a review. The
 * chosen report's code selects a parameter screen, which writes into the same `params` object that
 * `request` later reads. `request` turns the form's values into what is sent, and `rows` describes
 * that request rather than the form. The option lists are exported because the screens for
 * generated reports and schedules offer the same choices.
 */
import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { NamedComponent } from "@/framework/component";
import { optionsOf } from "@/framework/elements/api/display/options";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { ReportFrequency } from "@/records/reports";
import { nls as staff } from "@/resources/nls/staff";
import { fetchReports, type ReportRequest, reportName, requestReport } from "../model";
import { type ReportParams, shownParams } from "../parameter-screen";
import { parameterScreenOf } from "../parameters";
import { nls } from "../reports.texts";

export const formats = optionsOf({ PDF: "PDF", CSV: "CSV" });
/**
 * Contains ONCE, which the searches and forms for schedules filter out.
 */
export const frequencies = optionsOf(nls.frequencies);

/** Requests a report, once or on a schedule. */
export default flow({
  transactionName: nls.generation,
  initialValues: () => ({
    reports: reading(async () => (await fetchReports()).map((code) => ({ value: code, label: reportName(code) }))),
    code: "",
    params: observable({} as ReportParams),
    format: "PDF" as "PDF" | "CSV",
    frequency: "ONCE" as ReportFrequency,
    startDate: "",
    endDate: "",
  }),
  opened: ({ reports }) => reports.read(),
  fields: (report) => {
    const parameters = parameterScreenOf(report.code);
    // Another report starts with empty parameters, as those of the previous one may not apply to
    // it.
    const begin = () => {
      report.params = observable({});
    };
    // The key makes React build a new parameter screen when the report changes, even if both
    // reports use the same screen. Without it, a screen could hold on to the `rootModel` that
    // `begin` has just replaced.
    return (
      <>
        <FormSection>
          <SelectField label={nls.report} required options={report.reports} {...field(report, "code", begin)} />
        </FormSection>
        {parameters && (
          <FormSection heading={nls.parameters}>
            <NamedComponent key={report.code} name={parameters} family="reports" params={{ code: report.code }} rootModel={report.params} />
          </FormSection>
        )}
        <FormSection>
          <RadioField label={nls.format} required options={formats} {...field(report, "format")} />
          <SelectField label={nls.frequency} required options={frequencies} {...field(report, "frequency")} />
          {report.frequency !== "ONCE" && (
            <DateRange
              required
              names={[nls.startDate, nls.endDate]}
              min={getDate()}
              from={field(report, "startDate")}
              to={field(report, "endDate")}
            />
          )}
        </FormSection>
      </>
    );
  },
  // Parameters without a value are left out: `{ account: "", status: "PENDING" }` becomes `{
  // status: "PENDING" }`. Dates that were entered before the frequency went back to ONCE are still
  // in the form, but they aren't sent, since spreading `false` adds nothing.
  request: ({ code, params, format, frequency, startDate, endDate }): ReportRequest => ({
    reportCode: code,
    reportParams: Object.fromEntries(Object.entries(toJS(params)).filter(([, value]) => value)),
    format,
    frequency,
    ...(frequency !== "ONCE" && { startDate, endDate }),
  }),
  // For a report that's requested once, both dates are undefined here, because `request` omits
  // them.
  rows: ({ reportCode, reportParams, format, frequency, startDate, endDate }) => [
    { label: nls.report, value: reportName(reportCode) },
    ...shownParams(reportCode, reportParams),
    { label: nls.format, value: format },
    { label: nls.frequency, value: frequency, options: frequencies },
    { label: nls.startDate, value: startDate },
    { label: nls.endDate, value: endDate },
  ],
  buttons: { confirm: staff.confirm },
  send: requestReport,
  confirmation: ({ reportRequestId }) => ({
    hostReferenceNumber: reportRequestId,
    actions: [{ label: nls.myReports, opens: "report-list" }],
  }),
});
