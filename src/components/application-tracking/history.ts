import { fetchList } from "@/base-models/service-base";
import type { ApplicationChange, TrackedKeys } from "@/records/applications";

/** Reads the changes of an application's status, the latest first. */
export const fetchChanges = ({ submissionId, applicationId }: TrackedKeys): Promise<readonly ApplicationChange[]> =>
  fetchList(
    "statusUpdateDetails",
    { url: "submissions/{submissionId}/applications/{applicationId}/history" },
    { submissionId, applicationId },
  );
