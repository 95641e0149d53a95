/*
 * Keeps the choices for raising a service request and derives the lists from the loaded
 * definitions. Both `raise` and `raiseFound` end in the same component, which also receives the
 * categories and two of the methods here.
 */
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import type { Option } from "@/framework/elements/api/display/options";
import { type ComponentParams, viewModel } from "@/framework/screen";
import {
  fetchServiceRequestCategories,
  fetchServiceRequestDefinitions,
  fetchServiceRequests,
  type ServiceRequestDefinition,
} from "@/records/service-requests";

export const serviceRequestsBaseMain = ({ dashboard }: ComponentParams) => {
  const vm = viewModel({
    definitions: reading(fetchServiceRequestDefinitions),
    categories: reading(fetchServiceRequestCategories),
    /** The ID of the request that the customer has found by its name. */
    definition: "",
    product: "",
    category: "",

    // The set removes repeats: definitions with the products A, A and B give two options. Before
    // the definitions are loaded the list is empty.
    get products(): Option[] {
      return [...new Set(vm.definitions.value?.map(({ product }) => product))].map((value) => ({ value, label: value }));
    },
    // The category belongs to the old product, so it is emptied before the new list is read.
    // Without a product, nothing is read.
    productChanged() {
      this.category = "";
      this.categories.clear();
      if (this.product) this.categories.read(this.product);
    },
    categoryHandle(category: string) {
      return this.definitions.value?.filter((one) => one.product === this.product && one.category === category) ?? [];
    },
    // `categoryHandle` is handed on as a function and filters by the product that is chosen when
    // it is called.
    raise(definition: ServiceRequestDefinition) {
      const { categoryHandle, callView } = this;
      const SRCategoryList = this.categories.value ?? [];
      dashboard.loadComponent("service-requests-raise-request", { definition, SRCategoryList, categoryHandle, callView });
    },
    // Does nothing if no loaded definition has the chosen ID.
    raiseFound() {
      const definition = this.definitions.value?.find(({ id }) => id === this.definition);
      if (definition) this.raise(definition);
    },
    callView: () =>
      readThen(fetchServiceRequests, (serviceRequests) =>
        dashboard.loadComponent("demand-deposits/service-request-list", { partyData: { serviceRequests } }),
      ),
  });
  return vm;
};
