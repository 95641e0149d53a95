/*
 * Reads and changes remitter IDs through the `virtualIdentifiers` service. Forms work with empty
 * strings, so data passes through `omitEmpty` or `emptyToNull` on its way out and through
 * `restoreEmpty` on its way in. Single entries share the address in `oneIdentifier`, whose `{id}`
 * is filled from the separate parameters of each call.
 */
import { emptyToNull, restoreEmpty } from "@/base-models/left-out";
import { type Answer, omitEmpty } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import { fetchRemitterIds, type RemitterId, type StoredRemitterId } from "@/records/virtual-accounts";

export interface RemitterList {
  remitterListId: string;
  remitterListName: string;
}

interface RemitterSearch {
  remitterListId: string;
  realCustomerNo: string;
  remitterListName: string;
  remitterId: string;
}

export const searchRemitterIds = (criteria: RemitterSearch): Promise<StoredRemitterId[]> => fetchRemitterIds(omitEmpty(criteria));

export const oneIdentifier = { url: "virtualIdentifiers/{id}", version: "ext/v1" } as const;

/**
 * Also the pattern for `restoreEmpty` in `fetchRemitterId`, so a new text field belongs here even
 * if only stored entries show it.
 */
export const newRemitterId = (): RemitterId => ({
  remitterId: "",
  remitterIdTo: "",
  validFrom: "",
  validTo: "",
  reconciliationInformation: "",
  additionalInformation: "",
});

/**
 * The pattern has no `id`, status or list, so the cast relies on the service to deliver these.
 */
export const fetchRemitterId = async (id: string): Promise<StoredRemitterId> =>
  restoreEmpty(await fetchRecord("data", oneIdentifier, { id }), newRemitterId()) as StoredRemitterId;

/** Reads the lists to which the user can add remitter IDs. */
export const fetchRemitterLists = (): Promise<RemitterList[]> =>
  fetchList("data", {
    url: "virtualIdentifiers/lists",
    version: "ext/v1",
  });

export interface NewRemitterIds {
  remitterListId: string;
  remitterIds: RemitterId[];
}

/**
 * Sends one list with all its new entries in a single request.
 */
export const createRemitterIds = (data: NewRemitterIds): Promise<Answer> =>
  baseService.add({ url: "virtualIdentifiers", version: "ext/v1", body: emptyToNull(data) });

export type ChangedRemitterId = Pick<
  StoredRemitterId,
  "id" | "validFrom" | "validTo" | "reconciliationInformation" | "additionalInformation" | "status"
>;

/**
 * Takes the `id` out of the entry, so that it goes into the URL and not into the body.
 */
export const changeRemitterId = ({ id, ...entry }: ChangedRemitterId): Promise<Answer> =>
  baseService.update({ ...oneIdentifier, body: emptyToNull(entry) }, { id });

export const deleteRemitterId = (id: string): Promise<Answer> => baseService.remove(oneIdentifier, { id });
