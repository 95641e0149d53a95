import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls } from "../access-point-group.texts";
import { fetchGroup, type Group, oneGroup, saveGroup } from "../groups";
import { MemberFields, Members } from "./members";

const texts = nls.accessPointGroup;

const types = [
  { value: "INT", label: texts.internal },
  { value: "EXT", label: texts.external },
] as const;

export default maintenance({
  cancelQuestion: cancelQuestions.operation,
  headings: { CREATE: texts.createAccessPointGroup, EDIT: texts.updateAccessPointGroup, VIEW: texts.headerName },
  banner: texts.confirmScreenheader,
  read: ({ id }: { id?: string }) => id && (() => fetchGroup(id)),
  before: ({ accessPointGroupId }) => fetchGroup(accessPointGroupId),
  create: (): Group => ({ accessPointGroupId: "", description: "", type: "INT", accessPoints: [], isNew: true }),
  at: ({ accessPointGroupId: id }) => [oneGroup, { id }],
  isNew: ({ isNew }) => !!isNew,
  rows: ({ accessPointGroupId, description, type }) => [
    { label: texts.groupCode, value: accessPointGroupId },
    { label: texts.description, value: description },
    { label: texts.groupType, value: type, options: types },
  ],
  details: (group) => <Members group={group} />,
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
