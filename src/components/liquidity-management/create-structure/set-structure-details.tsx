/*
 * Shows the form for the details of a structure, with fields that come and go with the chosen
 * type. The fields are bound straight to vm.details, so a choice in one redraws the others that
 * depend on it. The view model also supplies the options, and decides whether central distribution
 * is offered and whether a central account is needed.
 */
import { observer } from "mobx-react-lite";
import { getDate } from "@/base-models/dates";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { CheckboxField } from "@/framework/elements/api/fields/checkbox-field";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { CentralAccountField } from "../central-account-field";
import { nls } from "./set-structure-details.texts";
import type { CreateStructure } from "./view-model";

/** The fields for the structure itself, and for the default instruction between its accounts. */
export const SetStructureDetails = observer(({ vm }: { vm: CreateStructure }) => {
  const { details, types, frequencies } = vm;
  // Tested by exclusion, so that a missing type counts as both. With "Sweep", only the sweep
  // fields show; with "Pool", only the reallocation method; before a type is chosen, sweeps and
  // pools are both true and both sets show. They aren't required until then, as their required
  // flag depends on the type.
  const sweeps = details.structureType !== "Pool";
  const pools = details.structureType !== "Sweep";
  // Used for the default and for the reverse frequency, which choose from the same list. The
  // assertions expect each frequency to have an id and a description.
  const frequencyOptions = optionsFrom(frequencies, (all) =>
    all.map(({ frequencyKeyDTO, description }) => ({ value: frequencyKeyDTO.frequencyId!, label: description! })),
  );
  // A new structure can't start before today, but an edited one has no lower limit, because its
  // start may already be past. The end date can't be before the start date, or before today while
  // there is no start date. The rule for the priority gives false for a good value and the message
  // for a bad one: "7" and "42" pass, while "0", "07" and "100" don't.
  return (
    <>
      <FormSection heading={nls.structureParameters}>
        <TextField label={nls.structureDescription} required maxLength={60} {...field(details, "desc")} />
        <SelectField
          label={nls.structureType}
          required
          placeholder={nls.pleaseSelect}
          options={vm.structureTypes}
          {...field(details, "structureType")}
        />
        <FieldRow>
          <DateField label={nls.startDate} required min={vm.isEdit ? undefined : getDate()} {...field(details, "effDate")} />
          <DateField label={nls.endDate} required min={details.effDate || getDate()} {...field(details, "endDate")} />
        </FieldRow>
        <SelectField
          label={nls.interestMethod}
          placeholder={nls.pleaseSelect}
          options={vm.interestMethods}
          {...field(details, "interestMethod")}
        />
        {pools && (
          <SelectField
            label={nls.reallocationMethod}
            required={!!details.structureType}
            placeholder={nls.pleaseSelect}
            options={vm.reallocationMethods}
            {...field(details, "reallocationMethod")}
          />
        )}
        <TextField
          label={nls.structurePriority}
          inputMode="numeric"
          rule={(priority) => !/^[1-9]\d?$/.test(priority) && nls.structurePriorityErrorMessage}
          {...field(details, "priority")}
        />
      </FormSection>
      <FormSection heading={nls.defaultInstructionDetails} help={sweeps && nls.infoText}>
        {sweeps && (
          <>
            <SelectField
              label={nls.instructionType}
              required={!!details.structureType}
              placeholder={nls.pleaseSelect}
              options={optionsFrom(types, (all) =>
                all.map(({ instructionType, description }) => ({ value: instructionType, label: description })),
              )}
              {...field(details, "instructionType")}
            />
            <SelectField
              label={nls.defaultFrequency}
              required={!!details.structureType}
              placeholder={nls.pleaseSelect}
              options={frequencyOptions}
              {...field(details, "frequency")}
            />
            <SelectField
              label={nls.reverseFrequency}
              placeholder={nls.pleaseSelect}
              options={frequencyOptions}
              {...field(details, "reverseFrequency")}
            />
          </>
        )}
        {!vm.poolsCentrally && <CheckboxField label={nls.centralDistribution} {...field(details, "centralDistribution")} />}
        {vm.isCentral && <CentralAccountField entered={details} accounts={vm.accounts} />}
      </FormSection>
    </>
  );
});
