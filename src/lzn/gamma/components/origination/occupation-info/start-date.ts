import { dayOf } from "@/base-models/dates";
import { FailedCall } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { type AskingJobs, type Job, newJob } from "@/components/origination/occupation-info/job";

/** The error code if the employment has started too recently, so that the bank also requires the previous one. */
const tooRecent = "PERN_PI_0107";

/**
 * Checks the start of the current employment. The bank refuses it with "PERN_PI_0107" if it also needs the previous employment, which is
 * then added to the form. Returns any other reason, which the applicant sees.
 */
export async function checkStart(work: { jobs: Job[] }, about: AskingJobs, date: string): Promise<string | undefined> {
  const { submissionId, applicantId } = about;
  const [present] = work.jobs;
  const { startDate } = present!;
  const isOther = () => present!.startDate !== startDate; // another date has its own check
  try {
    await baseService.fetch(
      {
        url: "submissions/{submissionId}/applicants/{applicantId}/employments/validateStartDate",
        query: { startDate: dayOf(date).replaceAll("-", "") },
        optional: true,
        showMessage: false,
        selfLoader: true,
      },
      { submissionId, applicantId },
    );
    if (!isOther()) work.jobs.splice(1);
  } catch (error) {
    if (!(error instanceof FailedCall)) throw error;
    const refusal = error.serverMessage.validationError?.[0];
    if (!refusal || isOther()) return; // if the date can't be checked, the applicant can continue
    if (refusal.errorCode !== tooRecent) return refusal.errorMessage;
    if (work.jobs.length < 2) work.jobs.push(newJob(about));
  }
}
