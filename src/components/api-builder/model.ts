import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";

/** What the services of one module have in common. Its secrets are told by a stand-in, which goes back where nothing was typed. */
export interface ApiGroup {
  id?: string;
  /** Where the bank has filed it. */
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

/** A request that the bank's server passes on. */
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
  /** An example of what the service takes. */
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

/** A group as the list of all tells it. */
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

/** What the scripts of a REST service are made from. */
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
