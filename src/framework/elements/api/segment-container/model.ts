/*
 * Sends the requests for an application: storing it as a draft, submitting it to a resource that
 * the caller names, and removing a stored draft. The first two send their body as JSON text.
 */
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

export interface Draft {
  /** Of a draft that is saved anew. */
  refId?: string;
  draftName: string;
  moduleId: string;
  type?: string;
  /**
   * Stays an object here, as `postDraftData` turns the whole draft into text at once.
   */
  payload: { json: object };
}

export interface Resource {
  url: string;
  version: string;
}

export const postDraftData = (draft: Draft): Promise<{ processManagementDTO: { refId: string } }> =>
  baseService.add({ url: "processManagement", data: JSON.stringify(draft) });

export const createSegmentReview = ({ url, version }: Resource, payload: object): Promise<Answer> =>
  baseService.add({ url, version, data: JSON.stringify(payload) });

/**
 * The name in braces matches the key of the second argument, so rename both together.
 */
export const deleteDraftReference = (draftReferenceId: string): Promise<Answer> =>
  baseService.remove({ url: "processManagement/{draftReferenceId}", showMessage: false }, { draftReferenceId });
