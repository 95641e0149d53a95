/*
 * Holds the wording for virtual entities that the landing, search and maintenance screens share.
 * Each screen reads its texts by key, so a changed text shows up in all of them.
 */
import { bundle } from "@/resources/bundle";

/**
 * Keys such as corporate and active are also passed to optionsOf as the values of choices.
 * Renaming one here means renaming it there, and it must still equal the value in the records.
 */
export const nls = bundle("virtual-entity-search", {
  title: "Virtual Entity",
  listOfEntities: "Entity List",
  entityIDName: "Virtual Entity ID & Name",
  infoPanelText:
    "Virtual entities are created to reflect the real legal entities such that virtual accounts & structures can also match the real entities & accounts",
  searchEntityID: "Virtual Entity ID",
  searchEntityIDPlaceholder: "Type Entity Id",
  searchEntityName: "Virtual Entity Name",
  searchEntityNamePlaceholder: "Type Entity Name",
  entityType: "Virtual Entity Type",
  entityID: "Virtual Entity ID",
  entityName: "Entity Name",
  availableBalance: "Available Balance",
  creationDate: "Creation Date",
  mappedVirtualAccounts: "Mapped Virtual Accounts",
  status: "Status",
  corporate: "Corporate",
  individual: "Individual",
  consolidated: "Consolidated",
  accountLevel: "Account Level",
  active: "Active",
  closed: "Closed",
  createNewEntity: "Create New Entity",
  search: "Search",
  delete: "Delete",
});
