import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { omitEmpty } from "@/base-models/request";
import { optionsOf } from "@/framework/elements/api/display/options";
import { type ComponentParams, viewModel } from "@/framework/screen";
import {
  fetchServiceRequestDefinitions,
  findServiceRequests,
  type RaisedServiceRequest,
  type ServiceRequestDefinition,
  type ServiceRequestStatus,
  serviceRequestName,
  serviceRequestNames,
} from "@/records/service-requests";
import { nls } from "@/resources/nls/service-requests-configuration";

const { serviceRequest: labels } = nls;

const criteria = {
  serviceId: "",
  status: "" as ServiceRequestStatus | "",
  requestType: "",
  fromDate: "",
  toDate: "",
  createdBy: "",
  partyId: "",
  firstName: "",
  lastName: "",
};
type Criteria = typeof criteria;

export const search = (wanted: Partial<Criteria>): Promise<RaisedServiceRequest[]> =>
  findServiceRequests({ scope: "ALL", ...omitEmpty(wanted) });

export const statuses = optionsOf(labels.status, ["PE", "CO", "CA", "RE"]);

/** The names of the severities, by their codes. Some requests already contain a name instead of a code. */
export const severities = optionsOf(labels.severities);

/** Returns the types of service requests: those in the bank's catalogue, and those that other screens send without it. */
export const kindsOf = (definitions: readonly ServiceRequestDefinition[]): { value: string; label: string }[] => {
  const { description: _, ...others } = serviceRequestNames;
  return optionsOf({ ...others, ...Object.fromEntries(definitions.map(({ requestType, requestName }) => [requestType, requestName])) });
};

export type RequestProcessing = ReturnType<typeof requestProcessing>;

export const requestProcessing = ({ dashboard }: ComponentParams) => {
  const vm = viewModel({
    search: observable({ ...criteria }),
    hasMore: false,
    requests: reading(search),
    definitions: reading(fetchServiceRequestDefinitions),

    opened() {
      this.definitions.read();
      if (this.requests.value) this.requests.retry(); // one of the requests may have been decided
    },
    show: (request: RaisedServiceRequest) => dashboard.loadComponent("service-request-details", { request }, vm),
    nameOf(request: RaisedServiceRequest) {
      return serviceRequestName(request, vm.definitions.value);
    },
  });
  return vm;
};
