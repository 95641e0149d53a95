/*
 * Searches user segments by code, name and user type and lists the matches in a table. The
 * criteria start empty, and the user types loaded under `lists` feed both the select field and the
 * column that shows a type by its label. Opening a row passes its code to `create-segments`, the
 * same component that the create action names.
 */
import { labelsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { fetchAllUserTypes } from "@/records/roles";
import { fetchSegments } from "@/records/segments";
import { nls } from "../segments.texts";

const texts = nls.SegmentDefinition;

export default searchScreen({
  heading: texts.header,
  initialValues: () => ({ code: "", name: "", enterpriseRole: "" }),
  search: fetchSegments,
  lists: { userTypes: fetchAllUserTypes },
  fields: (criteria, { userTypes }) => (
    <>
      <TextField label={texts.SegmentCode} {...field(criteria, "code")} />
      <TextField label={texts.SegmentName} {...field(criteria, "name")} />
      <SelectField label={texts.UserType} options={userTypes} {...field(criteria, "enterpriseRole")} />
    </>
  ),
  cancels: true,
  showLabel: true,
  label: texts.searchResults,
  // The rows hold stored values, so the user type and status columns carry options that map a
  // value to its text, such as "DISABLED" to `texts.Disabled`.
  columns: ({ userTypes }) => [
    { key: "code", label: texts.SegmentCode },
    { key: "name", label: texts.SegmentName },
    { key: "enterpriseRole", label: texts.UserType, options: labelsFrom(userTypes) },
    {
      key: "status",
      label: texts.SegmentStatus,
      options: [
        { value: "ENABLED", label: texts.Enabled },
        { value: "DISABLED", label: texts.Disabled },
      ],
    },
  ],
  onOpen({ code }, dashboard) {
    dashboard.loadComponent("create-segments", { code });
  },
  creates: "create-segments",
});
