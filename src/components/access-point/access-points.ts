/*
 * Searches, reads and saves access points. An entry form can start from newTouchPoint or from
 * fetchAccessPoint, which lays the fetched record over the same defaults, and saveAccessPoint
 * sends the result.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import { uploadOnce } from "@/framework/elements/api/calls/contents";
import type { TouchPointRecord } from "@/records/touch-points";

export interface SentTouchPoint extends TouchPointRecord {
  /** A new logo. It is uploaded before the touch point is saved. */
  files?: File[];
}

export interface EnteredTouchPoint extends SentTouchPoint {
  isNew?: boolean;
  files: File[];
}

export const newTouchPoint = (): EnteredTouchPoint => ({
  isNew: true,
  id: "",
  description: "",
  type: "INT",
  status: "Y",
  details: "",
  clientId: "",
  headlessMode: false,
  twoFARequired: true,
  scope: "",
  defaultSelect: false,
  selfOnboard: false,
  skipLoginFlow: false,
  files: [],
});

export const searchTouchPoints = (criteria: { id: string; description: string }): Promise<readonly TouchPointRecord[]> =>
  fetchList("accessPointListDTO", { url: "accessPoints/search", query: criteria });

export const oneAccessPoint = { url: "accessPoints/{id}" } as const;

export async function fetchAccessPoint(id: string): Promise<EnteredTouchPoint> {
  const point: TouchPointRecord = await fetchRecord("accessPointDTO", oneAccessPoint, { id });
  // The order matters: the record overrides the defaults, and isNew comes last because the
  // defaults set it to true.
  return { ...newTouchPoint(), ...point, isNew: false };
}

/**
 * Taking files out of point keeps the File objects out of the body. Only the first file is used.
 */
export async function saveAccessPoint({ files: [file] = [], ...point }: SentTouchPoint, isNew: boolean): Promise<Answer> {
  // Without a file the present logo stays. If the upload fails, nothing is saved.
  const logo = file ? (await uploadOnce(file)).contentId.value : point.logo;
  const body = { ...point, logo };
  return isNew ? baseService.add({ url: "accessPoints", body }) : baseService.update({ ...oneAccessPoint, body }, { id: point.id });
}
