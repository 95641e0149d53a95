import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import type { Answer, Query } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { nls } from "@/resources/nls/service-request-list";

/** `PE`: pending, `CO`: completed, `CA`: cancelled, `RE`: rejected. */
export type ServiceRequestStatus = "PE" | "CO" | "CA" | "RE";

/** A customer's request for something that the bank's staff do. */
export interface ServiceRequest {
  requestType: string;
  /** The details of the request, as JSON text. */
  requestData: string;
  entityTypeIdentifier?: string;
  status: ServiceRequestStatus;
  entityTypeIdentifierKey?: string;
  priorityType: "H" | "M" | "L" | (string & {});
  entityType?: string;
  /** The type of request in the bank's catalogue. Missing if the request was made before there was a catalogue. */
  definition?: { id: string };
}

/** A request as the bank keeps it. */
export interface RaisedServiceRequest extends ServiceRequest {
  serviceId: string;
  creationDate: string;
  createdBy: string;
  partyId: string;
  updatedDate?: string;
  updatedBy?: string;
  note?: string;
}

/** A kind of request that the bank takes. */
export interface ServiceRequestDefinition {
  id: string;
  requestName: string;
  requestType: string;
  description: string;
  product: string;
  category: string;
  severity: string;
}

export interface ServiceRequestCategory {
  id: string;
  name: string;
}

export const fetchServiceRequestDefinitions = (): Promise<ServiceRequestDefinition[]> =>
  fetchOnlyList({ url: "servicerequest/definitions" });

export const fetchServiceRequestCategories = (productName: string): Promise<ServiceRequestCategory[]> =>
  fetchOnlyList({ url: "servicerequest/products/{productName}/categories" }, { productName });

/** Lists the user's own service requests, unless the query asks for more. */
export const findServiceRequests = <Asked extends Query>(query?: Asked): Promise<RaisedServiceRequest[]> =>
  fetchList("list", { url: "servicerequest", query, mockedUrl: "design-dashboard/data/demand-deposits/service-requests" });

/** One of the user's own service requests, with the name of its type. */
export interface NamedServiceRequest extends RaisedServiceRequest {
  name: string;
}

/** Reads the user's own service requests, the latest first. */
export async function fetchServiceRequests(): Promise<NamedServiceRequest[]> {
  const list = await findServiceRequests();
  const isListed = ({ requestType }: RaisedServiceRequest) => requestType in serviceRequestNames;
  // without the catalogue the requests are still worth showing
  const definitions = list.every(isListed) ? [] : await unlessLate(fetchServiceRequestDefinitions, []);
  return list
    .map((request) => ({ ...request, name: serviceRequestName(request, isListed(request) ? [] : definitions) }))
    .toSorted((a, b) => b.creationDate.localeCompare(a.creationDate));
}

/**
 * Returns the number of the user's pending request of one of these types for the same account or card. Undefined if there is none, or if
 * the requests can't be read.
 */
export async function fetchInHand(types: readonly string[], { value }: Identifier): Promise<string | undefined> {
  const requests = await unlessFailed(fetchServiceRequests, []);
  return requests.find(
    ({ requestType, status, entityTypeIdentifier }) => status === "PE" && entityTypeIdentifier === value && types.includes(requestType),
  )?.serviceId;
}

export const createServiceRequest = (request: ServiceRequest): Promise<Answer<{ serviceId: string }>> =>
  baseService.add({
    url: "servicerequest",
    dedupeKey: [request.requestType, request.definition?.id, request.entityTypeIdentifier],
    body: request,
  });

export const serviceRequestNames: Record<string, string> = nls.serviceRequest.description;

/**
 * Returns the name of a request's type: from the bank's catalogue, otherwise from the app's texts. If neither contains it, returns its
 * code.
 */
export const serviceRequestName = (
  { requestType, definition }: Pick<ServiceRequest, "requestType" | "definition">,
  definitions: readonly ServiceRequestDefinition[] = [],
): string => definitions.find(({ id }) => id === definition?.id)?.requestName ?? serviceRequestNames[requestType] ?? requestType;
