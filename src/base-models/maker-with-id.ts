import { nls as generic } from "@/resources/nls/generic";
import { format } from "./formatters";
import type { PendingRequest } from "./request";

/** Returns the name and user ID of a request's maker, e.g. "Sunil Rao (clerk)", as two users may have the same name. */
export const makerWithId = ({ createdBy: userName, createdByDetails }: Pick<PendingRequest, "createdBy" | "createdByDetails">): string =>
  format(generic.common.userName, { ...createdByDetails, userName });
