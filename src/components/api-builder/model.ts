import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";

/**
 * The settings that the services of one module share. Secrets are returned as asterisks, which are sent back if the secret wasn't changed.
 */
export interface ApiGroup {
  id?: string;
  /** The module to which the bank has assigned the group. */
  moduleName?: string;
  categoryName?: string;
  groupName: string;
  groupDescription: string;
  endPoint: string;
  hostIp: string;
  hostPort: string;
  authorizationRequired: "Y" | "N";
  authorizationType: "BASIC" | "BEARER" | "";
  userName: string;
  password: string;
  token: string;
}

/** A request that the bank's server passes on to the host or to another external system. */
export interface ApiService {
  id?: string;
  groupId: string;
  serviceUrl: string;
  serviceId: string;
  serviceName: string;
  methodType: "GET" | "PUT" | "POST" | "DELETE" | "PATCH";
  headers?: { key: string; value: string }[];
  transactionType: "INQUIRY" | "FINANCIAL" | "NON_FINANCIAL" | "";
  taskCode: string;
  /** The name of a file with an example of a request to the service. */
  fileName: string;
  fileContent: string;
  redactionType: "MASK" | "REMOVE" | "";
  dynamicPolicy: "Y" | "N";
  taskAspects?: string[];
  moduleName: string;
  categoryName: string;
  actionType: "PERFORM" | "APPROVE" | "VIEW" | "";
  partyPath: string;
  accountPath: string;
  amountPath: string;
  currencyPath: string;
  alertsRequired: "Y" | "N";
  errorCode: string;
}

export const newService = (): ApiService => ({
  groupId: "",
  serviceUrl: "",
  serviceId: "",
  serviceName: "",
  methodType: "GET",
  headers: [],
  transactionType: "",
  taskCode: "",
  fileName: "",
  fileContent: "",
  redactionType: "",
  dynamicPolicy: "N",
  taskAspects: [],
  moduleName: "",
  categoryName: "",
  actionType: "",
  partyPath: "",
  accountPath: "",
  amountPath: "",
  currencyPath: "",
  alertsRequired: "N",
  errorCode: "",
});

export const oneGroup = { url: "apiGroups/{id}" } as const;

/** A group in the list of all groups. */
export type ListedGroup = Pick<ApiGroup, "id" | "groupName" | "moduleName" | "groupDescription">;

export const fetchGroups = (): Promise<ListedGroup[]> => fetchList("groups", { url: "apiGroups" });
export const fetchGroup = (id: string): Promise<ApiGroup> => fetchRecord("group", oneGroup, { id });
export const saveGroup = ({ moduleName, categoryName, ...group }: ApiGroup): Promise<Answer> => {
  return group.id ? baseService.update({ ...oneGroup, body: group }, { id: group.id }) : baseService.add({ url: "apiGroups", body: group });
};

export const oneService = { url: "apiServices/{id}" } as const;

export const fetchServices = (groupId: string): Promise<ApiService[]> => fetchList("services", { url: "apiServices", query: { groupId } });
export const fetchService = async (id: string): Promise<ApiService> => {
  const service: ApiService = await fetchRecord("service", oneService, { id });
  return { ...newService(), ...service };
};
export const saveService = (service: ApiService): Promise<Answer> => {
  return service.id
    ? baseService.update({ ...oneService, body: service }, { id: service.id })
    : baseService.add({ url: "apiServices", body: service });
};

/** The settings from which the scripts of a REST service are generated. */
export interface ScriptRequest {
  uri: string;
  methodType: ApiService["methodType"];
  serviceId: string;
  restId: string;
  extension: string;
  domain: string;
  repositoryId: string;
  repositoryAdapter: string;
  read: "Y" | "N";
  businessPolicy: string;
  businessPolicies?: { name: string }[];
}
export const generateScripts = (request: ScriptRequest): Promise<Answer<{ scriptId?: string }>> =>
  baseService.add({ url: "apiScripts", body: request });
export const downloadScripts = (scriptId: string): Promise<void> =>
  baseService.downloadFile({ url: "apiScripts/{scriptId}" }, { scriptId });
