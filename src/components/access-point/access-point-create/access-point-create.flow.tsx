/*
 * Creates, shows and changes a touch point through the steps of `maintenance`. It starts from
 * `newTouchPoint` or, given an ID, from the stored record. The fields edit that record, and the
 * rows show it for confirmation. The mark `isNew` serves only this flow: it keeps the ID of a
 * stored touch point from being edited and decides how to save, but it isn't part of what is sent.
 */
import { observer } from "mobx-react-lite";
import { images } from "@/components/biller-maintenance/images";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { StoredPicture } from "@/framework/elements/api/display/stored-picture";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput } from "@/framework/elements/api/fields/file-input";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { fetchAccessScopes } from "@/records/roles";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { nls } from "../access-point.texts";
import {
  type EnteredTouchPoint,
  fetchAccessPoint,
  newTouchPoint,
  oneAccessPoint,
  type SentTouchPoint,
  saveAccessPoint,
} from "../access-points";
import { statuses, types } from "./choices";

const texts = nls.accessPoint;

/**
 * Each name is both a member of the record and a key of the texts, so a further switch needs both.
 * The form and the rows go through this list and therefore show the same switches in the same
 * order.
 */
const switches = ["headlessMode", "twoFARequired", "defaultSelect", "selfOnboard", "skipLoginFlow"] as const;
/**
 * Ignores spaces at the ends, but not inside: " AP-1.x " passes, while "AP 1" and an empty text
 * don't.
 */
const isIdentifier = (text: string) => /^[\w.-]+$/.test(text.trim());

/**
 * A component of its own, as `useReading` is a hook and the function `fields` below isn't a
 * component.
 */
function Scope({ point }: { point: EnteredTouchPoint }) {
  return <SelectField label={texts.scope} options={useReading(fetchAccessScopes)} {...field(point, "scope")} />;
}

/**
 * The record has only the code of its scope. Until the scopes have been read, or if none has this
 * code, there is no label and nothing is shown.
 */
const ScopeName = observer(({ code }: { code: string }) => {
  const scopes = useReading(fetchAccessScopes);
  return scopes.value?.find(({ value }) => value === code)?.label;
});

export default maintenance({
  cancelQuestion: cancelQuestions.operation,
  headings: { CREATE: texts.createAccessPoint, EDIT: texts.updateAccessPoint, VIEW: texts.headerName },
  banner: texts.confirmScreenheader,
  // Without an ID this gives no function to call, and the flow begins with `initialValues`.
  read: ({ id }: { id?: string }) => id && (() => fetchAccessPoint(id)),
  initialValues: newTouchPoint,
  endpoint: ({ id }) => [oneAccessPoint, { id }],
  isNew: ({ isNew }) => !!isNew,
  // Leaves out `isNew`. The return type makes the compiler check that the rest is what the bank
  // takes.
  request: ({ isNew: _, ...point }): SentTouchPoint => point,
  // A newly chosen file comes before the stored logo, so the user confirms the picture that will
  // replace it. The file is shown by its name, the logo as a picture. A switch that the record
  // lacks counts as off.
  rows: (point) => [
    { label: texts.accessPointId, value: point.id },
    { label: texts.accessPointName, value: point.description },
    { label: texts.description, value: point.details },
    { label: texts.accessType, value: point.type, options: types },
    { label: texts.accessPointStatus, value: point.status, options: statuses },
    { label: texts.clientId, value: point.clientId },
    { label: texts.scope, value: point.scope && <ScopeName code={point.scope} /> },
    {
      label: texts.selectImage,
      value: point.files?.[0]?.name ?? (point.logo && <StoredPicture id={point.logo} name={point.description} />),
    },
    ...switches.map((name) => ({ label: texts[name], value: yesOrNo(!!point[name]) })),
  ],
  // A client ID is required only for an external touch point, so changing the type also changes
  // that field. The name may use letters of any script. Combining marks and joiners are allowed as
  // well, because scripts such as Devanagari need them within words: "आशा 2" passes, "A&B"
  // doesn't.
  fields: (point) => (
    <FormSection>
      <TextField
        label={texts.accessPointId}
        required={texts.invalidAccessPoint}
        maxLength={20}
        disabled={!point.isNew}
        rule={(id) => !isIdentifier(id) && texts.invalidAccessPoint}
        {...field(point, "id")}
      />
      <TextField
        label={texts.accessPointName}
        required={texts.invalidAccessPointName}
        maxLength={60}
        rule={(name) => !/^[\p{L}\p{M}\p{Join_C}\p{N} .-]+$/u.test(name) && texts.invalidAccessPointName}
        {...field(point, "description")}
      />
      <TextField label={texts.description} maxLength={100} {...field(point, "details")} />
      <RadioField label={texts.accessType} options={types} {...field(point, "type")} />
      <RadioField label={texts.accessPointStatus} options={statuses} {...field(point, "status")} />
      <TextField
        label={texts.clientId}
        required={point.type === "EXT" && texts.invalidClientId}
        maxLength={60}
        rule={(id) => !isIdentifier(id ?? "") && texts.invalidClientId}
        {...field(point, "clientId")}
      />
      <Scope point={point} />
      <FileInput label={texts.selectImage} kept={point.logo} {...images} {...field(point, "files")} />
      {switches.map((name) => (
        <SwitchField key={name} label={texts[name]} {...field(point, name)} />
      ))}
    </FormSection>
  ),
  // `point` has the form that `request` returns, without `isNew`, so the mark comes from the
  // second argument. A stored touch point may lack it, and `!!` turns that into false.
  send: (point, { isNew }) => saveAccessPoint(point, !!isNew),
});
