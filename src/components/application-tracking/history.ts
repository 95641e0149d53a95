import { baseService } from "@/framework/base-models/service-base";
import type { ApplicationChange } from "@/records/applications";
import type { Place } from "./tracked";

/** The latest first. */
export async function fetchChanges({ submissionId, applicationId }: Place): Promise<readonly ApplicationChange[]> {
  const { statusUpdateDetails = [] }: { statusUpdateDetails?: ApplicationChange[] } = await baseService.fetch(
    { url: "submissions/{submissionId}/applications/{applicationId}/history" },
    { submissionId, applicationId },
  );
  return statusUpdateDetails;
}
