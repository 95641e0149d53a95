import { unlessFailed } from "@/base-models/calls/unless-failed";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { nls as staff } from "@/resources/nls/staff";
import { nls } from "../brimdigital.texts";
import { fetchGlobalStatus, globalSwitch, setGlobalStatus } from "../model";

const choices = [
  { value: "true", label: nls.enabled },
  { value: "false", label: nls.disabled },
] as const;

/** The setting that lets companies' users log in by the bank's app for them. Empty if the bank's current setting couldn't be read. */
type Switch = { regstatus: "true" | "false" | "" };

async function read(): Promise<Switch> {
  const { status, regstatus } = (await unlessFailed(fetchGlobalStatus)) ?? {};
  return { regstatus: status?.result !== "SUCCESSFUL" ? "" : regstatus === "true" ? "true" : "false" };
}

interface Sent {
  status: "true" | "false";
  /** The bank's name for `status` when it returns the request to an approver. */
  regstatus?: string;
}

/** Switches login by the bank's app for companies on or off, for all their users. */
export default maintenance({
  headings: { EDIT: nls.globalHeader, VIEW: nls.globalHeader },
  read: (_: object) => read,
  reviewHeading: nls.reviewed,
  buttons: { review: nls.submit, confirm: staff.confirm },
  confirmation: { home: nls.okay },
  endpoint: () => [globalSwitch],
  isNew: () => false,
  allowsMissing: false, // a setting that couldn't be read has to be chosen
  request: ({ regstatus }: Switch): Sent => ({ status: regstatus as Sent["status"] }),
  fields: (entered: Switch) => (
    <FormSection>
      <RadioField label={nls.choice} options={choices} required={nls.choiceMissing} {...field(entered, "regstatus")} />
    </FormSection>
  ),
  rows: ({ status, regstatus = status }) => [{ label: nls.choice, value: regstatus, options: choices }],
  send: ({ status }) => setGlobalStatus(status),
});
