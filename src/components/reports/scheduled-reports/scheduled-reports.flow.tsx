/*
 * Shows, changes and deletes one schedule. The schedule is fetched by its ID, and the same fields
 * serve the display, the form and the update. Frequency, dates and format can be changed, while
 * the ID, the report and the user who scheduled it are only shown. Deleting is a separate action
 * that asks its own question and doesn't go through `send`.
 */
import { format } from "@/base-models/formatters";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { nls as generic } from "@/resources/nls/generic";
import { nls as staff } from "@/resources/nls/staff";
import { deleteSchedule, fetchSchedule, reportName, type Scheduled, updateSchedule } from "../model";
import { formats, frequencies } from "../report-generation/report-generation.flow";
import { nls } from "../reports.texts";

const { schedule: labels } = nls;

/** The schedule of a report. */
export default maintenance({
  headings: { VIEW: labels.view, EDIT: labels.edit },
  // The screen's parameter is called `id`, but a fetched schedule carries the same value as
  // `reportRequestId`, which `before` uses.
  read:
    ({ id }: { id: string }) =>
    () =>
      fetchSchedule(id),
  before: ({ reportRequestId }) => fetchSchedule(reportRequestId),
  // Schedules are created by requesting a report with a frequency other than ONCE, so this form
  // only ever changes existing ones.
  isNew: () => false,
  cancelQuestion: { heading: labels.cancel },
  banner: labels.check,
  reviewHeading: labels.review,
  buttons: { confirm: staff.confirm },
  // The schedule's `format` is renamed to `made` because this module imports a function called
  // `format`. `description` holds the report's code, which `reportName` turns into a name.
  rows: ({ reportRequestId, description, frequency, account, startDate, endDate, userName, format: made }: Scheduled) => [
    { label: nls.reportId, value: reportRequestId },
    { label: nls.report, value: reportName(description) },
    { label: nls.frequency, value: frequency, options: frequencies },
    { label: nls.accountNumber, value: account },
    { label: labels.startDate, value: startDate },
    { label: labels.stopDate, value: endDate },
    { label: labels.scheduledBy, value: userName },
    { label: nls.format, value: made },
  ],
  // ONCE isn't offered, as a report that's generated once has no schedule. Unlike in a new
  // request, the dates have no `min`, so a schedule that began before today can keep its start
  // date.
  fields: (schedule) => (
    <FormSection>
      <ReadOnly label={nls.reportId} value={schedule.reportRequestId} />
      <ReadOnly label={nls.report} value={reportName(schedule.description)} />
      <ReadOnly label={labels.scheduledBy} value={schedule.userName} />
      <SelectField
        label={nls.frequency}
        required
        options={frequencies.filter(({ value }) => value !== "ONCE")}
        {...field(schedule, "frequency")}
      />
      <DateRange required names={[nls.startDate, nls.endDate]} from={field(schedule, "startDate")} to={field(schedule, "endDate")} />
      <RadioField label={nls.format} required options={formats} {...field(schedule, "format")} />
    </FormSection>
  ),
  // The question contains the schedule's ID, so that the user can see which one is about to be
  // deleted.
  actions: (schedule) => [
    {
      label: labels.delete,
      own: true,
      final: true,
      question: format(labels.deleteQuestion, { reportRequestIdentifier: schedule.reportRequestId }),
      heading: labels.deleteTransaction,
      yes: staff.confirm,
      no: generic.common.cancel,
      transactionName: labels.deleteTransaction,
      onClick: () => deleteSchedule(schedule),
    },
  ],
  send: updateSchedule,
  confirmation: { transactionName: labels.editTransaction },
});
