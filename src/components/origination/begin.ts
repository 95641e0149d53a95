import { unlessFailed } from "@/base-models/calls/unless-failed";
import { handoff, saveHandoff } from "@/base-models/page";
import { baseService } from "@/base-models/service-base";
import type { SubmissionRecord } from "@/records/applications";
import { type Application, membersOf } from "./application";
import { postDealerDetails } from "./dealer-offer";

/** Creates an application at the bank. After that, reloading the page continues the same application. */
export async function begin(application: Application): Promise<void> {
  const { productCode: productGroupCode, offer, state } = application;
  const body = { productGroupCode, offerId: offer?.offerId, state: state || undefined };
  const record: SubmissionRecord = await baseService.add({ url: "submissions", body, repeatable: true }); // a second draft does no harm
  Object.assign(application, membersOf(record), { offer });
  saveHandoff({ ...handoff(), submissionId: JSON.stringify(record.submissionId) });
  // If this fails, the applicant enters the same details by hand.
  if (application.dealerId) await unlessFailed(() => postDealerDetails(application));
}
