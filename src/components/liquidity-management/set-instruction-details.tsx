import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { Place } from "@/framework/elements/api/display/tree";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { StructuredAccount } from "@/records/liquidity";
import { enteredOf, instructed, instructionOf, type Known, parameterLabel, parametersOf } from "./instructions";
import { getSweepDirection } from "./model";
import { PairView } from "./pair-view";
import { nls } from "./set-instruction-details.texts";

const texts = nls.instruction;

interface Props extends Known {
  place: Place<StructuredAccount>;
  onUpdate: (change: Partial<StructuredAccount>) => void;
  onCancel: () => void;
}

/** When and how much is swept between an account and the one above it. */
export const SetInstructionDetails = observer(({ place, onUpdate, onCancel, ...known }: Props) => {
  const directions = useReading(getSweepDirection);
  const [entered] = useState(() => observable(enteredOf(place.account)));
  const frequencies = known.frequencies.map(({ frequencyKeyDTO, description }) => ({
    value: frequencyKeyDTO.frequencyId!,
    label: description!,
  }));
  const parameters = parametersOf(entered.instructionType, known);
  return (
    <FormPage submit={texts.update} onCancel={onCancel} onSubmit={() => onUpdate(instructed(entered, known, instructionOf(place.account)))}>
      <PairView place={place} />
      <FormSection heading={texts.specification}>
        <SelectField
          label={texts.instruction}
          required
          placeholder={texts.pleaseSelect}
          options={known.types.map(({ instructionType, description }) => ({ value: instructionType, label: description }))}
          {...field(entered, "instructionType")}
        />
        <SelectField
          label={texts.frequency}
          required
          placeholder={texts.pleaseSelect}
          options={frequencies}
          {...field(entered, "frequency")}
        />
        <TextField label={texts.sweepPriority} inputMode="numeric" maxLength={2} {...field(entered, "priority")} />
        <Loaded reading={directions}>
          {(options) => <SelectField label={texts.sweepDirection} required options={options} {...field(entered, "sweepDirection")} />}
        </Loaded>
        {entered.sweepDirection === "TW" && (
          <SelectField
            label={texts.revSweepFrequency}
            required
            placeholder={texts.pleaseSelect}
            options={frequencies}
            {...field(entered, "reverseFrequency")}
          />
        )}
      </FormSection>
      {parameters.length > 0 && (
        <FormSection heading={texts.parameter}>
          {parameters.map(({ paramName, mandatory }) => (
            <TextField
              key={paramName}
              label={parameterLabel(paramName)}
              required={mandatory}
              inputMode="decimal"
              rule={(value) => !/^\d+(\.\d+)?$/.test(value.trim()) && texts.parameterErrorMessage}
              {...field(entered.parameters, paramName)}
            />
          ))}
        </FormSection>
      )}
    </FormPage>
  );
});
