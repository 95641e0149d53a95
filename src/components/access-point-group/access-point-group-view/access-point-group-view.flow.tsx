/*
 * Creates, shows and changes a group of touch points through the steps of `maintenance`. Given an
 * ID, it starts from the stored group, otherwise from an empty one. The fields edit the group
 * itself, the rows show it for confirmation, and `saveGroup` sends it. The group holds its touch
 * points as IDs, so the rows need the full list of touch points to show names.
 */
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { fetchTouchPoints } from "@/records/touch-points";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls } from "../access-point-group.texts";
import { fetchGroup, type Group, oneGroup, saveGroup } from "../groups";
import { MemberFields, memberRows } from "./members";

const texts = nls.accessPointGroup;

const types = [
  { value: "INT", label: texts.internal },
  { value: "EXT", label: texts.external },
] as const;

export default maintenance({
  cancelQuestion: cancelQuestions.operation,
  headings: { CREATE: texts.createAccessPointGroup, EDIT: texts.updateAccessPointGroup, VIEW: texts.headerName },
  banner: texts.confirmScreenheader,
  // Returns a function, so `maintenance` decides when to read. Without an ID, there is nothing to
  // call.
  read: ({ id }: { id?: string }) => id && (() => fetchGroup(id)),
  before: ({ accessPointGroupId }) => fetchGroup(accessPointGroupId),
  // Only a new group gets the mark `isNew`. `fetchGroup` doesn't set it, so the code of a stored
  // group can't be edited and saving updates the group.
  initialValues: (): Group => ({ accessPointGroupId: "", description: "", type: "INT", accessPoints: [], isNew: true }),
  endpoint: ({ accessPointGroupId: id }) => [oneGroup, { id }],
  isNew: ({ isNew }) => !!isNew,
  // `MemberFields` reads the touch points for itself, so the rows can't get the list from there.
  reviewData: async () => ({ all: await fetchTouchPoints() }),
  rows: (group, { all }) => [
    { label: texts.groupCode, value: group.accessPointGroupId },
    { label: texts.description, value: group.description },
    { label: texts.groupType, value: group.type, options: types },
    ...memberRows(group, all),
  ],
  // The code may have only unaccented letters, digits and underscores: "BRANCH_1" passes,
  // "BRANCH-1" doesn't.
  fields: (group) => (
    <FormSection>
      <TextField
        label={texts.groupCode}
        required={texts.invalidCode}
        maxLength={20}
        disabled={!group.isNew}
        rule={(code) => !/^\w+$/.test(code.trim()) && texts.invalidCode}
        {...field(group, "accessPointGroupId")}
      />
      <TextField label={texts.description} required={texts.invalidDescription} maxLength={80} {...field(group, "description")} />
      <RadioField label={texts.groupType} options={types} {...field(group, "type")} />
      <MemberFields group={group} />
    </FormSection>
  ),
  send: saveGroup,
});
