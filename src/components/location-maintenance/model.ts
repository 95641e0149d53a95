import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { BankLocation, LocationKind } from "@/records/locations";

export interface LocationCriteria {
  countryRegion: string;
  city: string;
  id: string;
  types: LocationKind[];
}

const paths = { ATM: "atms", BRANCH: "branches" } as const;

/** Searches ATMs or branches. Without a choice between them, searches both. */
export async function searchLocations({ types, countryRegion, city, id }: LocationCriteria): Promise<BankLocation[]> {
  const query = { countryRegion, city, id };
  const [type, other] = types;
  return fetchList("addressDTO", { url: type && !other ? `locator/${paths[type]}` : "locator", query });
}

/** Returns a location by its ID alone, since a request to delete it contains no more. */
export const findLocation = async (id: string): Promise<BankLocation> =>
  (await searchLocations({ types: [], countryRegion: "", city: "", id })).find((location) => location.id === id)!;

export const addLocation = (location: BankLocation): Promise<Answer> =>
  baseService.add({ url: "locator/{kind}", body: location }, { kind: paths[location.type] });

const oneLocation = { url: "locator/{kind}/{id}" } as const;

/** Returns the address at which a location is changed and deleted. */
export const placeOf = ({ type, id }: BankLocation) => [oneLocation, { kind: paths[type], id }] as const;

export const updateLocation = (location: BankLocation): Promise<Answer> => {
  const [request, values] = placeOf(location);
  return baseService.update({ ...request, body: location }, values);
};

export function deleteLocation(location: BankLocation): Promise<Answer> {
  const [request, values] = placeOf(location);
  return baseService.remove(request, values);
}

export const uploadDocument = (file: File, type: LocationKind): Promise<Answer<{ recordId: string }>> =>
  baseService.uploadFile({ url: "locator/upload", query: { type }, form: { file } });

/**
 * Downloads the report of an upload. It's created when the upload is carried out, so the current file is needed, even if the request is
 * viewed as it was at that time.
 */
export const downloadStatus = (recordId: string): Promise<unknown> =>
  baseService.downloadFile(
    { url: "locator/download/{recordId}?media=text/csv&mediaFormat=csv", headers: { "X-Reviewed-Transaction": "" } },
    { recordId },
  );
