/*
 * Describes to `maintenance` how a service is read, edited, reviewed and sent. An ID in the
 * parameters separates editing from creating: with one, the service is fetched; without one,
 * `newService` supplies the starting values. The fields write straight to one `service` object,
 * which `ServiceFile` and `JsonEvaluator` change as well, so the example and the paths that are
 * tried on it meet there.
 */
import { observer } from "mobx-react-lite";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom, yesNoOptions } from "@/framework/elements/api/display/options";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import type { BindingProps } from "@/framework/elements/api/fields/field-state";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../api-builder.texts";
import { fetchGroups, fetchService, newService, oneService, saveService } from "../model";
import { actions, methods, redactions, serviceRows, taskAspects, types } from "../service-rows";
import { JsonEvaluator } from "./json-evaluator";
import { paths } from "./paths";
import { ServiceFile } from "./service-file";

const { service: labels } = nls;
/**
 * Returns false for an acceptable path and the error text for any other. After an optional `$`,
 * only letters, digits and `_ . [ ] * -` may follow: `$.payments[*].amount` passes, while `party
 * currency` fails because of its space. The pattern needs at least one character, so an optional
 * path can stay empty only as long as `TextField` doesn't apply the rule to empty text.
 */
const pathFault = (text: string) => !/^\$?[\w.[\]*-]+$/.test(text) && labels.invalidPath;

/**
 * A component of its own, so that the groups can be read with a hook at its top level instead of
 * within the `fields` callback.
 */
const GroupField = observer((group: BindingProps<string>) => {
  const groups = useReading(fetchGroups);
  // The group's ID is what the service stores; the name is only shown. A group without an ID would
  // become an option with an empty value.
  const options = optionsFrom(groups, (all) => all.map(({ id = "", groupName }) => ({ value: id, label: groupName })));
  return <SelectField label={nls.group.name} required={labels.selectGroup} options={options} {...group} />;
});

/** Views, creates and edits a service: a request that the bank's server passes on to the host or to another external system. */
export default maintenance({
  headings: { CREATE: labels.header, EDIT: labels.header, VIEW: labels.header },
  banner: nls.review,
  reviewHeading: generic.common.review,
  // Without an ID this gives a falsy value instead of a function, so there's nothing to fetch and
  // the form starts from `initialValues`.
  read: ({ id }: { id?: string }) => id && (() => fetchService(id)),
  // The `!` presumes an ID, so this may run only for a service that exists already.
  before: ({ id }) => fetchService(id!),
  initialValues: newService,
  endpoint: ({ id }) => [oneService, { id }],
  // A missing and an empty ID both count as new, in line with the check in `read`.
  isNew: ({ id }) => !id,
  rows: serviceRows,
  // Header keys are compared in lower case, so `Accept` and `accept` count as the same header. The
  // service ID can't be changed once the service has an `id`. A change of the alerts answer
  // empties `errorCode`, because its field is shown only for `Y` and a code entered earlier would
  // otherwise stay in the data unseen.
  fields: (service) => (
    <>
      <FormSection heading={labels.details}>
        <GroupField {...field(service, "groupId")} />
        <TextField label={labels.url} required maxLength={200} {...field(service, "serviceUrl")} />
        <TextField label={labels.id} required maxLength={40} disabled={!!service.id} {...field(service, "serviceId")} />
        <TextField label={labels.name} required maxLength={80} {...field(service, "serviceName")} />
        <SelectField label={labels.method} required options={methods} {...field(service, "methodType")} />
        <RowsField
          label={labels.headers}
          add={labels.addMore}
          newRow={() => ({ key: "", value: "" })}
          summary={({ key, value }) => `${key}: ${value}`}
          unique={({ key }) => key.toLowerCase()}
          {...field(service, "headers")}
        >
          {(header) => (
            <>
              <TextField label={labels.key} required {...field(header, "key")} />
              <TextField label={labels.value} required {...field(header, "value")} />
            </>
          )}
        </RowsField>
        <ServiceFile service={service} />
      </FormSection>
      <FormSection heading={labels.entitlement}>
        <SelectField label={labels.transactionType} options={types} {...field(service, "transactionType")} />
        <TextField label={labels.taskCode} required maxLength={20} {...field(service, "taskCode")} />
        <SelectField label={labels.redactionType} options={redactions} {...field(service, "redactionType")} />
        <SelectField label={labels.actionType} options={actions} {...field(service, "actionType")} />
        <TextField label={labels.moduleName} maxLength={40} {...field(service, "moduleName")} />
        <TextField label={labels.categoryName} maxLength={40} {...field(service, "categoryName")} />
        <RadioField label={labels.dynamicPolicy} required options={yesNoOptions} {...field(service, "dynamicPolicy")} />
        <CheckboxGroup label={labels.taskAspect} options={taskAspects} {...field(service, "taskAspects")} />
      </FormSection>
      <FormSection heading={labels.paths}>
        {paths.map(([name, label]) => (
          <TextField key={name} label={label} rule={pathFault} {...field(service, name)} />
        ))}
      </FormSection>
      <JsonEvaluator service={service} />
      <FormSection heading={labels.alerts}>
        <RadioField
          label={labels.alertsRequired}
          required
          options={yesNoOptions}
          {...field(service, "alertsRequired", () => Object.assign(service, { errorCode: "" }))}
        />
        {service.alertsRequired === "Y" && <TextField label={labels.errorCode} required {...field(service, "errorCode")} />}
      </FormSection>
    </>
  ),
  send: saveService,
});
