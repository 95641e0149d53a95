import { observable } from "mobx";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { reading } from "@/framework/elements/api/calls/reading";
import { conclude } from "@/framework/elements/api/confirm-screen/conclude";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls } from "@/resources/nls/service-requests-configuration";
import { type Definition, fetchSRDefinitionDTO, nameOf, type RaisedRequest, type RequestStatus } from "../model";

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
    throttle: false,
  });
  return list;
}

const updateStatus = (serviceId: string, status: RequestStatus, note: string): Promise<Answer> =>
  baseService.patch({ url: "servicerequest/{serviceId}", data: JSON.stringify({ status, note }) }, { serviceId });

export const requestProcessing = ({ dashboard }: ComponentParams) => {
  const vm = viewModel({
    search: observable({ ...criteria }),
    more: false,
    requests: reading(search),
    definitions: reading(async (): Promise<Definition[]> => (await fetchSRDefinitionDTO()).definitions ?? []),
    /** The request that is looked at. */
    request: null as RaisedRequest | null,
    decision: "CO" as "CO" | "RE",
    remarks: "",
    /** The user is asked whether the decision holds. */
    asking: false,

    opened() {
      this.definitions.read();
      this.show(null);
    },
    show(request: RaisedRequest | null) {
      this.request = request;
      this.decision = "CO";
      this.remarks = "";
      this.asking = false;
      dashboard.headerName = request ? labels.detailHeader : labels.header;
    },
    nameOf(request: RaisedRequest) {
      return nameOf(request, vm.definitions.value);
    },
    ask() {
      this.asking = true;
    },
    keep() {
      this.asking = false;
    },
    toggleMore() {
      this.more = !this.more;
    },
    async process() {
      const request = this.request!;
      const answer = await updateStatus(request.serviceId, this.decision, this.remarks);
      const rows = [
        { label: labels.refnumber, value: request.serviceId },
        { label: labels.requesttype, value: this.nameOf(request) },
        { label: labels.batchProcessApprovals.remarks, value: this.remarks },
      ];
      this.requests.clear();
      this.request = null;
      await dashboard.loadComponent("confirm-screen", conclude(answer, { transactionName: labels.header }, rows));
    },
  });
  return vm;
};
