import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { uploadOnce } from "@/framework/elements/api/calls/contents";

/** A way into the bank, as its staff keep it. */
export interface TouchPoint {
  id: string;
  /** Its name. */
  description: string;
  type: "INT" | "EXT";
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

export interface Entered extends TouchPoint {
  isNew?: boolean;
  /** A new picture. */
  files: File[];
}

export const newTouchPoint = (): Entered => ({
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

interface Answered {
  accessPointListDTO?: TouchPoint[];
  accessPointDTO?: TouchPoint;
}

export async function searchTouchPoints(criteria: { id: string; description: string }): Promise<readonly TouchPoint[]> {
  const { accessPointListDTO = [] }: Answered = await baseService.fetch({ url: "accessPoints/search", query: criteria });
  return accessPointListDTO;
}

export async function fetchAccessPoint(id: string): Promise<Entered> {
  const { accessPointDTO }: Answered = await baseService.fetch({ url: "accessPoints/{id}" }, { id });
  return { ...newTouchPoint(), ...accessPointDTO!, isNew: false };
}

export async function saveAccessPoint({ isNew, files: [file], ...point }: Entered): Promise<Answer> {
  const logo = file ? (await uploadOnce(file)).contentId.value : point.logo;
  const data = JSON.stringify({ ...point, logo });
  return isNew ? baseService.add({ url: "accessPoints", data }) : baseService.update({ url: "accessPoints/{id}", data }, { id: point.id });
}
