import { unlessFailed } from "@/base-models/calls/unless-failed";
import { showMessages } from "@/base-models/messages";
import { type Answer, FailedCall } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { fetchDrafts } from "../applications";

export interface Draft {
  /** Of a draft that is saved anew. */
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

/** The number of the draft that was saved last under this name. */
async function findSaved({ draftName, moduleId }: Draft): Promise<string | undefined> {
  const drafts = await unlessFailed(() => fetchDrafts(moduleId), []);
  const own = drafts.filter((one) => one.draftName === draftName);
  return own.toSorted((a, b) => a.creationDate.localeCompare(b.creationDate)).at(-1)?.refId;
}

/**
 * Saves a draft and answers its number, if that can be known. One that a colleague has deleted meanwhile becomes a new one: nothing that was
 * filled in is lost.
 */
export async function postDraftData(draft: Draft): Promise<string | undefined> {
  const post = async (saved: Draft, showMessage = true): Promise<string | undefined> => {
    const answer: SavedDraft = await baseService.add({ url: "processManagement", body: saved, showMessage });
    return answer.processManagementDTO?.refId ?? saved.refId ?? findSaved(saved);
  };
  if (!draft.refId) return post(draft);
  try {
    return await post(draft, false);
  } catch (error) {
    if (error instanceof FailedCall && error.status === 404) return post({ ...draft, refId: undefined });
    if (error instanceof FailedCall) showMessages(error);
    throw error;
  }
}

export const sendApplication = ({ url, version }: Resource, payload: object): Promise<Answer> =>
  baseService.add({ url, version, body: payload });

export const deleteDraftReference = (draftReferenceId: string): Promise<Answer> =>
  baseService.remove({ url: "processManagement/{draftReferenceId}", showMessage: false, saysResult: true }, { draftReferenceId });
