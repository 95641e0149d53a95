import { showMessages } from "@/framework/base-models/messages";
import { type Answer, FailedCall } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

export interface Draft {
  /** Of a draft that is saved anew. */
  refId?: string;
  draftName: string;
  moduleId: string;
  type?: string;
  payload: { json: object };
}

export interface Resource {
  url: string;
  version: string;
}

interface SavedDraft {
  processManagementDTO: { refId: string };
}

/** Saves a draft. One that a colleague has deleted meanwhile becomes a new one: nothing that was filled in is lost. */
export async function postDraftData(draft: Draft): Promise<SavedDraft> {
  const post = (saved: Draft, showMessage = true): Promise<SavedDraft> =>
    baseService.add({ url: "processManagement", data: JSON.stringify(saved), showMessage });
  if (!draft.refId) return post(draft);
  try {
    return await post(draft, false);
  } catch (error) {
    if (error instanceof FailedCall && error.status === 404) return post({ ...draft, refId: undefined });
    if (error instanceof FailedCall) showMessages(error);
    throw error;
  }
}

export const createSegmentReview = ({ url, version }: Resource, payload: object): Promise<Answer> =>
  baseService.add({ url, version, data: JSON.stringify(payload) });

export const deleteDraftReference = (draftReferenceId: string): Promise<Answer> =>
  baseService.remove({ url: "processManagement/{draftReferenceId}", showMessage: false, saysResult: true }, { draftReferenceId });
