/*
 * Edits the sweep between an account and its parent in a separate record, and gives the result to
 * the caller on submit. `enteredOf` derives that observable record from the account, the fields
 * write into it, and `instructed` turns it back into a change, with the account's current
 * instruction at hand. As the component is an observer, choosing an instruction redraws the
 * parameters, and choosing "TW" reveals the reverse frequency. The form sends nothing to the bank
 * itself.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { FlatNode } from "@/base-models/tree";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import type { BindingProps } from "@/framework/elements/api/fields/field-state";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type StructuredAccount, sweepInstructionOf } from "@/records/liquidity";
import { enteredOf, instructed, type Known, parameterLabel, parametersOf } from "./instructions";
import { fetchSweepDirections } from "./model";
import { PairView } from "./pair-view";
import { nls } from "./set-instruction-details.texts";

const texts = nls.instruction;

interface Props extends Known {
  /**
   * Must have a parent, as `PairView` draws the parent above the account. The header of a tree
   * therefore can't be edited here.
   */
  place: FlatNode<StructuredAccount>;
  onUpdate: (change: Partial<StructuredAccount>) => void;
  onCancel: () => void;
}

/** Binds a number field to a member that contains the number as a text. */
const figure = <Name extends string>(record: { [name in Name]: string }, name: Name): BindingProps<number | null> => ({
  name,
  // Number("") is 0, so an empty or missing text has to become null for the field to stay empty.
  // The text "0" isn't empty and still gives 0.
  value: () => (record[name] ? Number(record[name]) : null),
  onChange: (number) => {
    // The reverse of `value`: 12.5 is stored as "12.5", and a cleared field as "".
    record[name] = number === null ? "" : `${number}`;
  },
});

/** The form for the sweeps between an account and its parent: when, how much and in which direction. */
export const SetInstructionDetails = observer(({ place, onUpdate, onCancel, ...known }: Props) => {
  const directions = useReading(fetchSweepDirections);
  // The initial value counts only for the first render, so later renders keep what the user has
  // entered. A different `place` doesn't refill the form unless it's mounted anew.
  const [entered] = useState(() => observable(enteredOf(place.account)));
  // Both the sweep and its reverse offer these options. The asserted ID is present if the
  // frequencies come from `fetchFrequencies`, which drops those without one.
  const frequencies = known.frequencies.map(({ frequencyKeyDTO, description }) => ({
    value: frequencyKeyDTO.frequencyId!,
    label: description!,
  }));
  // Reading the type during the render makes the observer follow it, so the parameters change
  // together with the chosen instruction.
  const parameters = parametersOf(entered.instructionType, known);
  return (
    <FormPage
      sendsNothing
      submit={texts.update}
      onCancel={onCancel}
      onSubmit={() => onUpdate(instructed(entered, known, sweepInstructionOf(place.account)))}
    >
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
        <NumberField label={texts.sweepPriority} required min={1} max={99} {...figure(entered, "priority")} />
        <Loaded reading={directions} needed>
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
          {parameters.map(({ paramName, mandatory }) => {
            // Parameter names come from the data, hence the plain `string` as type argument. The
            // binding adds the name, value and change handler to the settings that both kinds of
            // field share.
            const parameter = {
              label: parameterLabel(paramName),
              required: mandatory,
              min: 0,
              ...figure<string>(entered.parameters, paramName),
            };
            // A percentage has two decimals and ends at 100. Every other parameter is an amount in
            // the currency of the account itself, not of its parent.
            return paramName === "Percentage" ? (
              <NumberField key={paramName} precision={2} unit="%" max={100} {...parameter} />
            ) : (
              <AmountInput key={paramName} currency={place.account.accountDetails.accountKey.ccyId} {...parameter} />
            );
          })}
        </FormSection>
      )}
    </FormPage>
  );
});
