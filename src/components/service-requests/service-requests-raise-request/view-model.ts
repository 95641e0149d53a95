/*
 * Holds the entries of the form for a new service request and sends them. The offered requests and
 * the current definition aren't stored but derived from the category and the id. `submit` creates
 * the request, saves the entries if the answer has a pending reference, refreshes the previous
 * list and then loads the confirm screen.
 */
import { format } from "@/base-models/formatters";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import { pendingReference, saveEntries } from "@/framework/elements/api/forms/entries";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { createServiceRequest, type ServiceRequestCategory, type ServiceRequestDefinition } from "@/records/service-requests";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls } from "@/resources/nls/service-requests-configuration";

const { serviceRequest: labels } = nls;

interface Params {
  definition: ServiceRequestDefinition;
  /** The categories of the product that the customer has chosen. `categoryHandle` returns the requests in a category. */
  SRCategoryList?: ServiceRequestCategory[];
  categoryHandle(category: string): ServiceRequestDefinition[];
  /** Reloads the list on the previous screen. */
  refreshSRList?(): void;
  /** Opens the list of the customer's requests. */
  callView?(): unknown;
}

export const raiseRequest = ({ dashboard, params, name }: ComponentParams<Params>) => {
  const { definition: chosen, SRCategoryList = [], categoryHandle, refreshSRList, callView } = params;
  return viewModel({
    SRCategoryList,
    category: chosen.category,
    id: chosen.id,
    remarks: "",
    /** The requests to choose from. Empty if the customer hasn't chosen a product first. */
    get offered(): ServiceRequestDefinition[] {
      // Without categories `categoryHandle` isn't called, and `definition` falls back to the
      // request that was passed in.
      return SRCategoryList.length ? categoryHandle(this.category) : [];
    },
    get definition(): ServiceRequestDefinition {
      // The fallback means that there is always a definition to show, even if nothing is offered.
      return this.offered.find(({ id }) => id === this.id) ?? chosen;
    },
    categoryChanged() {
      // The old id belongs to the previous category, so the first request of the new one replaces
      // it. This has to run after `category` is set, because `offered` reads it.
      this.id = this.offered[0]?.id ?? "";
    },
    async submit() {
      const { id, requestType, severity, requestName } = this.definition;
      // `requestData` is a JSON text inside the request. The remarks "For the kitchen" become one
      // element labelled "remarks", with that text in both `values` and `displayValues`.
      const answer = await createServiceRequest({
        requestType,
        requestData: JSON.stringify({ elements: [{ label: "remarks", values: [this.remarks], displayValues: [this.remarks] }] }),
        entityTypeIdentifier: "",
        status: "PE",
        entityTypeIdentifierKey: "",
        priorityType: severity,
        entityType: "",
        definition: { id },
      });
      const number = pendingReference(answer);
      // Only the definition and the remarks are saved, not the categories or the callbacks. A
      // request that is reopened from these entries therefore shows its own definition without the
      // selects.
      if (number) saveEntries(number, name, { definition: this.definition }, { remarks: this.remarks });
      refreshSRList?.();
      const rows = [
        { label: labels.requestName, value: requestName },
        { label: labels.batchProcessApprovals.remarks, value: this.remarks },
      ];
      // For "Address Proof Letter", the success message reads "Address Proof Letter submitted
      // successfully." If the opener gave no `callView`, the action is undefined and there is no
      // link for tracking.
      const confirmation = {
        serviceNo: answer.serviceId,
        pending: true,
        successMessage: { AUTO_AUTH: format(confirmTexts.confirm.defaultSuccessMessage, { txnName: requestName }) },
        statusMessages: { AUTO_AUTH: labels.status.PE },
        actions: [callView && { label: labels.trackRequest, onClick: callView }],
      };
      await dashboard.loadComponent(
        "confirm-screen",
        confirmParams(answer, { transactionName: labels.raiseNewHeader, confirmation }, rows),
      );
    },
  });
};
