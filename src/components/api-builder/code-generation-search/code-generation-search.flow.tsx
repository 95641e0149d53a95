/*
 * Collects the settings of a REST service, has scripts generated from them and offers these for
 * download. The fields edit one `ScriptRequest`, `request` copies it, `rows` lists its settings
 * and `generateScripts` sends it. The answer's `scriptId` is then all that the download needs.
 */
import { optionsOf, yesNoOptions } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "../api-builder.texts";
import { downloadScripts, generateScripts, type ScriptRequest } from "../model";

const { generation: labels } = nls;
const methods = optionsOf(nls.service.methods);
/**
 * Returns the message for a malformed URI and `false` for a good one. The leading slash is
 * optional. The first segment may contain only letters, digits, `_` and `-`; later ones may also
 * contain dots or be a parameter in braces. So `/accounts/{id}/v1.0` passes, whereas `/{id}` and
 * `accounts/` fail. Trimming affects only this test, not the entered value.
 */
const uriFault = (text: string) => !/^\/?[\w-]+(\/([\w.-]+|\{\w+\}))*$/.test(text.trim()) && labels.invalidUri;

/** Generates the scripts that add a REST service to the bank's server. */
export default flow({
  transactionName: labels.header,
  // The method starts empty, which its type doesn't allow, hence the cast. The required select
  // field then makes the user choose one, whereas `read` already starts with an answer.
  initialValues: (): ScriptRequest => ({
    uri: "",
    methodType: "" as ScriptRequest["methodType"],
    serviceId: "",
    restId: "",
    extension: "",
    domain: "",
    repositoryId: "",
    repositoryAdapter: "",
    read: "N",
    businessPolicy: "",
    businessPolicies: [],
  }),
  // A missing URI and a malformed one get the same message. In the policy rows, the name serves
  // both as the summary and as the value that has to be unique.
  fields: (script) => (
    <>
      <FormSection>
        <TextField label={labels.uri} required={labels.invalidUri} rule={uriFault} maxLength={200} {...field(script, "uri")} />
        <SelectField label={labels.method} required={labels.invalidMethod} options={methods} {...field(script, "methodType")} />
        <TextField label={labels.serviceId} required maxLength={80} {...field(script, "serviceId")} />
        <TextField label={labels.restId} required maxLength={80} {...field(script, "restId")} />
        <TextField label={labels.extension} maxLength={80} {...field(script, "extension")} />
        <TextField label={labels.domain} maxLength={80} {...field(script, "domain")} />
        <TextField label={labels.repositoryId} maxLength={80} {...field(script, "repositoryId")} />
        <TextField label={labels.adapter} maxLength={80} {...field(script, "repositoryAdapter")} />
        <RadioField label={labels.read} required options={yesNoOptions} {...field(script, "read")} />
      </FormSection>
      <FormSection>
        <TextField label={labels.policy} maxLength={80} {...field(script, "businessPolicy")} />
        <RowsField
          label={labels.policies}
          add={labels.add}
          newRow={() => ({ name: "" })}
          summary={({ name }) => name}
          unique={({ name }) => name}
          {...field(script, "businessPolicies")}
        >
          {(policy) => <TextField label={labels.policyName} required {...field(policy, "name")} />}
        </RowsField>
      </FormSection>
    </>
  ),
  // A shallow copy: later changes to the plain settings don't reach it, but `businessPolicies` is
  // still the same array.
  request: (script) => ({ ...script }),
  // The policies are optional in the type, hence the empty list as a fallback. `[{ name: "A" }, {
  // name: "B" }]` is listed as "A" and "B".
  rows: (script) => [
    { label: labels.uri, value: script.uri },
    { label: labels.method, value: script.methodType, options: methods },
    { label: labels.serviceId, value: script.serviceId },
    { label: labels.restId, value: script.restId },
    { label: labels.extension, value: script.extension },
    { label: labels.domain, value: script.domain },
    { label: labels.repositoryId, value: script.repositoryId },
    { label: labels.adapter, value: script.repositoryAdapter },
    { label: labels.read, value: script.read, options: yesNoOptions },
    { label: labels.policy, value: script.businessPolicy },
    { label: labels.policies, value: (script.businessPolicies ?? []).map(({ name }) => name) },
  ],
  send: generateScripts,
  // If the answer has no `scriptId`, the list contains `false` in place of the download.
  confirmation: ({ scriptId }) => ({
    successMessage: labels.done,
    actions: [!!scriptId && { label: labels.download, onClick: () => downloadScripts(scriptId) }],
  }),
});
