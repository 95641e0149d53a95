import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { nls } from "../access-point-group.texts";
import { fetchGroup, type Group, oneGroup, saveGroup } from "../groups";
import { MemberFields, Members } from "./members";

const texts = nls.accessPointGroup;

export default maintenance({
  headings: { CREATE: texts.createAccessPointGroup, EDIT: texts.updateAccessPointGroup, VIEW: texts.headerName },
  banner: texts.confirmScreenheader,
  read: ({ id }: { id?: string }) => id && (() => fetchGroup(id)),
  before: ({ accessPointGroupId }) => fetchGroup(accessPointGroupId),
  create: (): Group => ({ accessPointGroupId: "", description: "", accessPoints: [], isNew: true }),
  at: ({ accessPointGroupId: id }) => [oneGroup, { id }],
  isNew: ({ isNew }) => !!isNew,
  rows: ({ accessPointGroupId, description }) => [
    { label: texts.groupCode, value: accessPointGroupId },
    { label: texts.description, value: description },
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
      <MemberFields group={group} />
    </FormSection>
  ),
  send: saveGroup,
});
