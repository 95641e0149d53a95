import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

export type Kind = "ATM" | "BRANCH";

export interface Service {
  id: string;
  name: string;
}

/** Where customers find the bank, as staff keep it. */
export interface Location {
  id: string;
  name: string;
  bankCode: string;
  type: Kind;
  postalAddress: { line1: string; line2: string; line3: string; line4: string; city: string; country: string };
  geoCoordinate: { latitude: number | null; longitude: number | null };
  supportedServices: Service[];
  /** Opening and closing time, joined by "-". */
  workTimings?: string[];
  /** The days of the timing at the same place. */
  workDays?: string[];
  branchPhone?: { number: string }[];
  additionalDetails?: string[];
  /** Of the record as it was read for a change. */
  version?: string;
}

export interface Criteria {
  countryRegion: string;
  city: string;
  id: string;
  types: Kind[];
}

const segments = { ATM: "atms", BRANCH: "branches" } as const;

/** One kind where one is ticked, else both. */
export async function fetchATMBranch({ types, countryRegion, city, id }: Criteria): Promise<Location[]> {
  const query = { countryRegion, city, id };
  const [type, other] = types;
  const { addressDTO = [] }: { addressDTO?: Location[] } =
    type && !other
      ? await baseService.fetch({ url: `locator/${segments[type]}`, query })
      : await baseService.fetch({ url: "locator", query });
  return addressDTO;
}

export async function fetchLocation({ id, type }: Pick<Location, "id" | "type">): Promise<Location> {
  const answer: { atmLocatorDTO?: Location; branchDTO?: Location } = await baseService.fetch(
    { url: "locator/{kind}/{id}" },
    { kind: segments[type], id },
  );
  return (answer.atmLocatorDTO ?? answer.branchDTO)!;
}

export const fetchSupportedServices = async (type: Kind): Promise<Service[]> => {
  const { serviceDTOs }: { serviceDTOs: Service[] } = await baseService.fetch({ url: "locator/services", query: { type } });
  return serviceDTOs;
};

export const addLocation = (location: Location): Promise<Answer> =>
  baseService.add({ url: "locator/{kind}", data: JSON.stringify(location) }, { kind: segments[location.type] });

export const updateLocation = (location: Location): Promise<Answer> =>
  baseService.update({ url: "locator/{kind}/{id}", data: JSON.stringify(location) }, { kind: segments[location.type], id: location.id });

export const deleteLocation = ({ type, id }: Location): Promise<Answer> =>
  baseService.remove({ url: "locator/{kind}/{id}" }, { kind: segments[type], id });

export function uploadDocument(file: File, type: Kind): Promise<Answer<{ recordId: string }>> {
  const formData = new FormData();
  formData.append("file", file);
  return baseService.uploadFile({ url: "locator/upload", query: { type }, formData });
}

/** It is made when the upload is carried out: where that is looked at as it was on its day, the file is today's nevertheless. */
export const downloadStatus = (recordId: string): Promise<unknown> =>
  baseService.downloadFile(
    { url: "locator/download/{recordId}?media=text/csv&mediaFormat=csv", headers: { "X-Reviewed-Transaction": "" } },
    { recordId },
  );
