/*
 * Configures a search for access points by ID or description. The criteria go to
 * searchTouchPoints, and the records it returns fill the columns, where the option lists turn the
 * codes for type and status into labels. Opening a result and creating a new access point name the
 * same component.
 */
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { nls } from "../access-point.texts";
import { statuses, types } from "../access-point-create/choices";
import { searchTouchPoints } from "../access-points";

const texts = nls.accessPoint;

export default searchScreen({
  heading: texts.headerName,
  // A function, so that each call gives a new criteria object.
  initialValues: () => ({ id: "", description: "" }),
  search: searchTouchPoints,
  fieldsHeading: texts.accessPointSearch,
  showLabel: true,
  atLeastOne: { heading: texts.searchError, text: texts.searchErrorMessage },
  fields: (criteria) => (
    <>
      <TextField label={texts.accessPointId} {...field(criteria, "id")} />
      <TextField label={texts.accessPointName} {...field(criteria, "description")} />
    </>
  ),
  label: texts.searchResults,
  columns: [
    { key: "description", label: texts.accessPointName },
    { key: "id", label: texts.accessPointId },
    { key: "type", label: texts.accessType, options: types },
    { key: "status", label: texts.accessPointStatus, options: statuses },
  ],
  onOpen({ id }, dashboard) {
    // Only the id is handed over, not the found record.
    dashboard.loadComponent("access-point-create", { id });
  },
  creates: "access-point-create",
});
