import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { Nominee } from "@/records/nominees";

export const readNominee = (accountId: string): Promise<Nominee> =>
  fetchRecord("nomineeDTO", { url: "nominee/{accountId}" }, { accountId });

export const hasNominee = async (accountId: string): Promise<boolean> =>
  !!(await fetchRecord("nomineeDTO", { url: "nominee/{accountId}", optional: 404, showMessage: false }, { accountId }));

export interface EditAnswer extends Answer {
  nominee?: { referenceId: string };
}

export const confirmAddNominee = (nominee: Nominee): Promise<EditAnswer> =>
  baseService.add({ url: "nominee", dedupeKey: [nominee.accountId?.value], body: emptyToNull(nominee) });

/**
 * Changes the nominee of an account. Unlike other changes, this is sent without `If-Match`: the address stands for all nominees, and
 * changes to the others don't matter.
 */
export const confirmEditNominee = (nominee: Nominee): Promise<EditAnswer> =>
  baseService.update({ url: "nominee", body: emptyToNull(nominee), headers: { "If-Match": "" } });

export const deleteNominee = (accountId: string): Promise<Answer> => baseService.remove({ url: "nominee/{accountId}" }, { accountId });
