import { observable } from "mobx";
import { baseService } from "@/framework/base-models/service-base";
import { reading } from "@/framework/elements/api/calls/reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "@/resources/nls/service-requests-configuration";
import { type Definition, fetchSRDefinitionDTO, nameOf, names, type RaisedRequest, type RequestStatus } from "../model";

const { serviceRequest: labels } = nls;

const criteria = {
  serviceId: "",
  status: "" as RequestStatus | "",
  requestType: "",
  fromDate: "",
  toDate: "",
  createdBy: "",
  partyId: "",
  firstName: "",
  lastName: "",
};
type Criteria = typeof criteria;

export async function search(wanted: Partial<Criteria>): Promise<RaisedRequest[]> {
  const given = Object.entries(wanted).filter(([, value]) => value);
  const { list = [] }: { list?: RaisedRequest[] } = await baseService.fetch({
    url: `servicerequest?${new URLSearchParams([["scope", "ALL"], ...given])}`,
  });
  return list;
}

export const statuses = optionsOf(labels.status, ["PE", "CO", "CA", "RE"]);

/** All that customers may have asked for: what the bank's catalogue holds, and what other screens ask by themselves. */
export const kindsOf = (definitions: readonly Definition[]): { value: string; label: string }[] => {
  const { description: _, ...others } = names;
  return optionsOf({ ...others, ...Object.fromEntries(definitions.map(({ requestType, requestName }) => [requestType, requestName])) });
};

export type RequestProcessing = ReturnType<typeof requestProcessing>;

export const requestProcessing = ({ dashboard }: ComponentParams) => {
  const vm = viewModel({
    search: observable({ ...criteria }),
    more: false,
    requests: reading(search),
    definitions: reading(async (): Promise<Definition[]> => (await fetchSRDefinitionDTO()).definitions ?? []),

    opened() {
      dashboard.headerName = labels.header;
      this.definitions.read();
      if (this.requests.value) this.requests.retry(); // what was decided about one of them shows
    },
    show: (request: RaisedRequest) => dashboard.loadComponent("service-request-details", { request }, vm),
    nameOf(request: RaisedRequest) {
      return nameOf(request, vm.definitions.value);
    },
    toggleMore() {
      this.more = !this.more;
    },
  });
  return vm;
};
