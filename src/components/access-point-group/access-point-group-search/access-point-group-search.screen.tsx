/*
 * Configures the search for touch point groups. The fields edit the criteria,
 * `fetchTouchPointGroups` takes them, and the groups it finds fill the columns. Opening a group
 * and creating one lead to the same view, which reads a group only if it gets an ID.
 */
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { fetchTouchPointGroups } from "@/records/touch-points";
import { nls } from "../access-point-group.texts";

const texts = nls.accessPointGroup;

export default searchScreen({
  heading: texts.headerName,
  initialValues: () => ({ code: "", description: "" }),
  search: fetchTouchPointGroups,
  showLabel: true,
  atLeastOne: { heading: texts.searchError, text: texts.searchErrorMessage },
  fields: (criteria) => (
    <>
      <TextField label={texts.groupCode} {...field(criteria, "code")} />
      <TextField label={texts.description} {...field(criteria, "description")} />
    </>
  ),
  label: texts.searchResults,
  columns: [
    { key: "accessPointGroupId", label: texts.groupCode },
    { key: "description", label: texts.description },
    { key: "count", label: texts.numberOfAccessPoints, value: ({ accessPoints }) => accessPoints.length },
  ],
  // The view looks for the parameter `id`, so the group's own name for it is changed here.
  onOpen: ({ accessPointGroupId: id }, dashboard) => {
    dashboard.loadComponent("access-point-group-view", { id });
  },
  creates: "access-point-group-view",
});
