import { unlessFailed } from "@/base-models/calls/unless-failed";
import { showMessages } from "@/base-models/messages";
import { type Answer, FailedCall } from "@/base-models/request";
import { type Baseline, baselineOf, hasConflict } from "@/base-models/service/changes";
import { baseService } from "@/base-models/service-base";
import type { CreditApplication, FacilityApplication } from "@/records/credit-applications";
import { deleteDraft, fetchDrafts, readApplication } from "../applications";
import type { LoanApplication } from "../loan-application";
import { nls } from "./texts";

export interface Draft {
  /** The number of a draft that was saved before. */
  refId?: string;
  draftName: string;
  moduleId: string;
  type?: string;
  payload: { json: object };
}

export interface Resource {
  url: "v1/credit-facility/applications" | "v1/credit-facility/amendments" | "v1/qzclpm/applications";
  version: "ext";
}

interface SavedDraft {
  processManagementDTO?: { refId: string };
}

/** Returns the number of the draft that was last saved under this name. */
async function findSaved({ draftName, moduleId }: Draft): Promise<string | undefined> {
  const drafts = await unlessFailed(() => fetchDrafts(moduleId), []);
  const own = drafts.filter((one) => one.draftName === draftName);
  return own.toSorted((a, b) => a.creationDate.localeCompare(b.creationDate)).at(-1)?.refId;
}

const isGone = (error: unknown) => error instanceof FailedCall && error.status === 404;

/** Reads the entries of a draft, as stored at the bank. Empty if another user has submitted or deleted it. */
const fetchEntered = (refId: string): Promise<object> =>
  readApplication<CreditApplication>(refId, { showMessage: false }).then(
    ({ payload }) => payload.json,
    (error) => (isGone(error) ? {} : Promise.reject(error)),
  );

/** Reads the current draft, to find out later whether another user has changed it. Undefined if it can't be read. */
export const holdDraft = (refId: string): Promise<Baseline | undefined> =>
  unlessFailed(async () => baselineOf(await fetchEntered(refId), () => fetchEntered(refId)));

/**
 * Saves a draft and returns its number, if that can be found out. If another user has changed, submitted or deleted the draft in the
 * meantime, it's saved as a new one, so that no entries are lost.
 */
export async function postDraftData(draft: Draft, held?: Baseline): Promise<string | undefined> {
  const post = async (saved: Draft, showMessage = true): Promise<string | undefined> => {
    const answer: SavedDraft = await baseService.add({ url: "processManagement", body: saved, showMessage });
    return answer.processManagementDTO?.refId ?? saved.refId ?? (await findSaved(saved));
  };
  const { refId } = draft;
  if (!refId) return post(draft);
  const anew = { ...draft, refId: undefined };
  if (held && (await hasConflict(held, draft.payload.json))) {
    const saved = await post(anew);
    showMessages(null, [nls.draftChanged], "INFO");
    return saved;
  }
  try {
    return await post(draft, false);
  } catch (error) {
    if (isGone(error)) return post(anew);
    if (error instanceof FailedCall) showMessages(error);
    throw error;
  }
}

/** Further entries, from segments that the bank has added. */
type More = Record<string, unknown>;

export function sendApplication({ url, version }: Resource, payload: object): Promise<Answer> {
  if (url === "v1/qzclpm/applications")
    return baseService.add({ url: "v1/qzclpm/applications", version, body: payload as LoanApplication & More });
  const ofFacility = url;
  return baseService.add({ url: ofFacility, version, body: payload as FacilityApplication & More });
}

/** Deletes the draft of an application that was submitted, unless another user has changed it in the meantime. */
export async function deleteSentDraft(refId: string, held?: Baseline): Promise<void> {
  if (!held || !(await hasConflict(held))) await deleteDraft(refId, { showMessage: false });
}
