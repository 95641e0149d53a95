import { dayOf } from "@/base-models/dates";
import { FailedCall } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { type AskingJobs, type Job, newJob } from "@/components/origination/occupation-info/job";

/** The bank wants to know where somebody has worked before. */
const tooRecent = "PERN_PI_0107";

/** Asks for the previous employment where the present one has begun lately, and does without it where it hasn't. */
export async function checkStart(work: { jobs: Job[] }, about: AskingJobs, date: string): Promise<string | undefined> {
  const { submissionId, applicantId } = about;
  const [present] = work.jobs;
  const { startDate } = present!;
  const isOther = () => present!.startDate !== startDate; // which is checked by itself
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
    if (!refusal || isOther()) return; // whoever can't be told whether the day is right goes on
    if (refusal.errorCode !== tooRecent) return refusal.errorMessage;
    if (work.jobs.length < 2) work.jobs.push(newJob(about));
  }
}
