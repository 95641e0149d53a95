import { fetchList } from "@/framework/base-models/service-base";
import type { ApplicationChange } from "@/records/applications";
import type { Place } from "./tracked";

/** The latest first. */
export const fetchChanges = ({ submissionId, applicationId }: Place): Promise<readonly ApplicationChange[]> =>
  fetchList(
    "statusUpdateDetails",
    { url: "submissions/{submissionId}/applications/{applicationId}/history" },
    { submissionId, applicationId },
  );
