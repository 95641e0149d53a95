import { baseService } from "@/framework/base-models/service-base";
import type { Place } from "./tracked";

/** A step that an application has taken at the bank. */
export interface Change {
  /** A code of the bank's list of states. */
  currentStatus: string;
  statusUpdatedOn?: string;
  remarks?: string;
  action?: string;
  actedBy?: string;
}

/** The latest first. */
export async function fetchChanges({ submissionId, applicationId }: Place): Promise<readonly Change[]> {
  const { statusUpdateDetails = [] }: { statusUpdateDetails?: Change[] } = await baseService.fetch(
    { url: "submissions/{submissionId}/applications/{applicationId}/history" },
    { submissionId, applicationId },
  );
  return statusUpdateDetails;
}
