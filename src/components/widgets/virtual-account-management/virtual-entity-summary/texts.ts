/*
 * Holds the wording of the entity summary widget: the list of entities with its totals, the
 * buttons for creating entities and accounts, and the dialog on how an entity's accounts are
 * linked. The labels for linked and unmapped accounts belong to separate counts, which the screen
 * adds up for the total.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("virtual-entity-summary", {
  header: {
    entitySummary: "Virtual Entity Summary",
  },
  labels: {
    virtualEntity: "Virtual Entity",
    createEntity: "Create Virtual Entity",
    createAccounts: "Create Virtual Account",
    entityName: "Virtual Entity Name",
    mappedAccounts: "No. Of Virtual Accounts",
    noData: "Get a summary of the Virtual Entities and the associated Virtual Accounts",
    subData: "Initiate new virtual entity, virtual account & structure creation",
    virtualEntityCount: "Number of Virtual Entities",
    virtualAccountCount: "Number of Virtual Accounts",
    virtualAccountMappingDetails: "Virtual Account Mapping Details",
    linkedToRealAccounts: "Linked To Real Accounts",
    linkedToStructures: "Linked To Structures",
    unMappedVirtualAccounts: "Unmapped Virtual Accounts",
    totalVirtualAccounts: "Total Virtual Accounts",
    popUpNote: "Above data shows the linking of virtual accounts to real accounts and virtual account structures.",
  },
});
