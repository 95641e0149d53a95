import { fetchList, fetchRecord } from "@/base-models/service-base";

/** A touch point, i.e. a way to access the bank, as returned in lists. */
export interface TouchPoint {
  id: string;
  /** The name of the touch point. */
  description: string;
  type: "INT" | "EXT";
  status?: "Y" | "N";
  currentLoggedIn?: boolean;
}

export interface TouchPointGroup {
  accessPointGroupId: string;
  description: string;
  type: TouchPoint["type"];
  accessPoints: { id: string; description: string }[];
}

const fetchPoints = (query: { accessType: "All" | "INT"; accessPointStatus?: "Y" }): Promise<readonly TouchPoint[]> =>
  fetchList("accessPointListDTO", { url: "accessPoints", query });

export const fetchTouchPoints = (): Promise<readonly TouchPoint[]> => fetchPoints({ accessType: "All" });

/** Lists the bank's own touch points that are currently open. */
export const fetchOwnTouchPoints = (): Promise<readonly TouchPoint[]> => fetchPoints({ accessType: "INT", accessPointStatus: "Y" });

/** The touch points through which users can reach the bank now. */
export const fetchOpenTouchPoints = async (): Promise<readonly TouchPoint[]> =>
  (await fetchTouchPoints()).filter(({ status }) => status !== "N");

export const fetchTouchPointGroups = (query?: { code: string; description: string }): Promise<readonly TouchPointGroup[]> =>
  fetchList("accessPointGroupListDTO", { url: "accessPointGroups", query, lists: ["accessPoints"] });

export const fetchTouchPointGroup = (id: string): Promise<TouchPointGroup> =>
  fetchRecord("accessPointGroupDTO", { url: "accessPointGroups/{id}", lists: ["accessPoints"] }, { id });

/** A touch point with all details that the bank's staff maintain. */
export interface TouchPointRecord extends TouchPoint {
  status: "Y" | "N";
  details?: string;
  clientId?: string;
  headlessMode?: boolean;
  twoFARequired?: boolean;
  scope?: string;
  defaultSelect?: boolean;
  /** The picture's key. */
  logo?: string;
  selfOnboard?: boolean;
  skipLoginFlow?: boolean;
}
