/*
 * Searches for virtual entities by ID or name and lists what searchEntities finds. Opening a row
 * or creating an entity leads to the same component, virtual-entity-create, and the ID that is
 * passed along decides whether it shows a stored entity or an empty form.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { searchEntities } from "../entities";
import { nls } from "../virtual-entity-search.texts";

export default searchScreen({
  heading: nls.title,
  // Both criteria may stay empty: pressing Search straight away still lists entities.
  initialValues: () => ({ virtualEntityId: "", virtualEntityName: "" }),
  search: searchEntities,
  // The names given to field must be keys of initialValues, as the criteria object they fill is
  // what the search works with.
  fields: (criteria) => (
    <>
      <TextField label={nls.searchEntityID} placeholder={nls.searchEntityIDPlaceholder} {...field(criteria, "virtualEntityId")} />
      <TextField label={nls.searchEntityName} placeholder={nls.searchEntityNamePlaceholder} {...field(criteria, "virtualEntityName")} />
    </>
  ),
  label: nls.listOfEntities,
  columns: [
    { key: "name", label: nls.entityIDName, value: ({ virtualEntityId, virtualEntityName }) => [virtualEntityName, virtualEntityId] },
    { key: "entityType", label: nls.entityType, options: optionsOf(nls, ["corporate", "individual"]) },
    { key: "creationDate", label: nls.creationDate },
    { key: "mappedVirtualAccounts", label: nls.mappedVirtualAccounts },
    { key: "availableBalances", label: nls.availableBalance },
    { key: "recordStat", label: nls.status, options: optionsOf(nls, ["active", "closed"]) },
  ],
  // Only the ID is handed over. The details are read again there, so they don't depend on how old
  // this list is.
  onOpen: ({ virtualEntityId }, dashboard) => {
    dashboard.loadComponent("virtual-entity-create", { virtualEntityId });
  },
  creates: "virtual-entity-create",
});
