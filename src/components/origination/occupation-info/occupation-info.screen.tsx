/*
 * Lets an applicant list employments as rows, and reports them to the step framework. `fetchJobs`
 * supplies the rows, `JobFields` edits one of them, and `saveJobs` sends the whole list, while a
 * deleted row goes through `deleteJob`. The lists of types and employers are passed to the fields,
 * the row summaries and the review, which all need them to turn stored codes into labels.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { joinTexts } from "@/base-models/formatters";
import type { Amount } from "@/base-models/values";
import { labelsFrom } from "@/framework/elements/api/display/options";
import { textsOf, valueAsText } from "@/framework/elements/api/display/value";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { reviewAddress } from "../contact-info/review-address";
import { step } from "../step";
import { type Job, lead, newJob, type OccupationSettings, statusesOf } from "./job";
import { JobFields } from "./job-fields";
import { deleteJob, fetchJobs, fetchJobTypes, saveJobs } from "./model";
import { nls } from "./texts";

/**
 * The order of the tests matters: a primary job keeps its title even with an end date, and
 * `endDate` decides between the other two. For example, `primary: false` with an end date of
 * 2016-06-30 gives "Previous Employment".
 */
const titleOf = ({ primary, endDate }: Job) =>
  primary ? nls.primaryOccupation : endDate ? nls.previousOccupation : nls.additionalOccupation;

/** An applicant's present and past employments, the main one first. */
export default step({
  settings: {
    withStatus: ["P", "F", "T", "S"],
    listed: true,
    details: true,
    noEmployer: "",
    allYears: true,
    Since: DateField,
  } as OccupationSettings,
  lists: {
    types: fetchJobTypes,
    // With `listed` off, the list is empty and the enumeration isn't requested.
    employers: async ({ settings }) => (settings.listed ? enumeration("employer") : []),
  },
  initialValues: () => ({ jobs: [] as Job[], enough: false }),
  read: fetchJobs,
  // Having rows isn't sufficient: `enough` starts as false, and the step stays incomplete until
  // it's true.
  isComplete: ({ enough }) => enough,
  submitTitle: nls.submitOccupation,
  // While there are no jobs, row 0 is open from the start and `newJob` gets true, which makes the
  // first job the primary one. From the second on it gets false. After a change, `lead` gets the
  // list and its earlier value, so that another job can take over when the primary one is deleted.
  fields: (work, about, { types, employers }) => (
    <FormSection>
      <RowsField
        label={nls.employmentdtls}
        add={work.jobs.length ? nls.addAnotherOccupation : nls.addOccupation}
        hints={nls.hints}
        min={1}
        openIndex={work.jobs.length ? undefined : 0}
        newRow={() => newJob(about, !work.jobs.length)}
        drop={(job) => deleteJob(job, about)}
        summary={(job) => (
          <>
            <strong>{titleOf(job)}</strong>
            <br />
            {joinTexts([
              valueAsText(job.type, { options: labelsFrom(types) }),
              valueAsText(job.employerName, { options: labelsFrom(employers) }),
              textsOf([job.startDate, job.endDate]).join(" – "),
            ])}
          </>
        )}
        {...field(work, "jobs", (_, before) => lead(work.jobs, before))}
      >
        {(job) => <JobFields job={job} about={about} types={types} employers={employers} />}
      </RowsField>
    </FormSection>
  ),
  save: ({ jobs }, about) => saveJobs(jobs, about),
  // Each job gives nine entries, a heading and eight values. The status options are worked out per
  // job, as they depend on the job itself.
  rows: ({ jobs }, { types, employers }, about) =>
    jobs.flatMap((job) => [
      { heading: titleOf(job) },
      { label: nls.occupationType, value: job.type, options: types },
      { label: nls.occupationStatus, value: job.status, options: statusesOf(job, types, about) },
      { label: nls.employerName, value: job.employerName, options: employers },
      { label: nls.designation, value: job.designation },
      { label: nls.grossAnnualSalary, value: job.grossAnnualSalary as Amount },
      { label: nls.address, value: reviewAddress(job.employerAddress) },
      { label: nls.startDate, value: job.startDate },
      { label: nls.endDate, value: job.endDate },
    ]),
});
