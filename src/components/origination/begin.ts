import { unlessFailed } from "@/base-models/calls/unless-failed";
import { handoff, saveHandoff } from "@/base-models/page";
import { baseService } from "@/base-models/service-base";
import type { SubmissionRecord } from "@/records/applications";
import { type Application, membersOf } from "./application";
import { postDealerDetails } from "./dealer-offer";

/** Tells the bank of a new application. From then on a reload of the page goes on with it. */
export async function begin(application: Application): Promise<void> {
  const { productCode: productGroupCode, offer, state } = application;
  const body = { productGroupCode, offerId: offer?.offerId, state: state || undefined };
  const record: SubmissionRecord = await baseService.add({ url: "submissions", body, repeatable: true }); // a second draft can be thrown away
  Object.assign(application, membersOf(record), { offer });
  saveHandoff({ ...handoff(), submissionId: JSON.stringify(record.submissionId) });
  if (application.dealerId) await unlessFailed(() => postDealerDetails(application)); // else the applicant fills in the same by hand
}
