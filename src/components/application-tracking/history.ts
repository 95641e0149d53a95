import { fetchList } from "@/base-models/service-base";
import type { ApplicationChange, TrackedKeys } from "@/records/applications";

/** The latest first. */
export const fetchChanges = ({ submissionId, applicationId }: TrackedKeys): Promise<readonly ApplicationChange[]> =>
  fetchList(
    "statusUpdateDetails",
    { url: "submissions/{submissionId}/applications/{applicationId}/history" },
    { submissionId, applicationId },
  );
