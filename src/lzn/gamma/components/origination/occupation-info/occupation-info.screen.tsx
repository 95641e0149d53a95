/*
 * Asks about the applicant's employment by extending beta's step with other settings and its own
 * form. The step starts with one job, and `checkStart` adds or removes a second one when the bank
 * judges the start date.
 */
import { newJob } from "@/components/origination/occupation-info/job";
import { JobFields } from "@/components/origination/occupation-info/job-fields";
import { extendedStep, step } from "@/components/origination/step";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import beta from "@/lzn/beta/components/origination/occupation-info/occupation-info.screen";
import { TenureSince } from "../tenure-since/tenure-since";
import { checkStart } from "./start-date";
import { nls } from "./texts";

/** The current employment and, if the bank requires it, the previous one. */
export default step({
  ...extendedStep(beta, {
    settings: { withStatus: ["EM", "SE"], noEmployer: "", allYears: false, Since: TenureSince },
    initialValues: (about) => ({ jobs: [newJob(about, true)] }),
  }),
  // The position decides the role: job 0 is the current one and the only one with a check of its
  // start, while job 1 counts as ended.
  fields: (work, about, { types }) => (
    <>
      {work.jobs.map((job, at) => (
        <FormSection key={at ? "previous" : "current"} heading={at ? nls.previousEmployment : nls.currentEmployment}>
          <JobFields
            job={job}
            about={about}
            types={types}
            checkStart={at ? undefined : (date) => checkStart(work, about, date)}
            ended={at > 0}
          />
        </FormSection>
      ))}
    </>
  ),
});
