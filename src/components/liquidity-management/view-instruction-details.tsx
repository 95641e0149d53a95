/*
 * Shows the sweep instruction between one account of a structure's tree and its parent. The pair
 * of accounts appears in any case; the rows follow only if the account has an instruction,
 * otherwise a short text takes their place. The frequencies are read from the instruction itself,
 * the other values from what enteredOf makes of the same account.
 */
import type { FlatNode } from "@/base-models/tree";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { type StructuredAccount, sweepInstructionOf } from "@/records/liquidity";
import { enteredOf, parameterLabel, parameterText } from "./instructions";
import type { InstructionType } from "./model";
import { PairView } from "./pair-view";
import { nls } from "./set-instruction-details.texts";

const texts = nls.instruction;

interface Props {
  place: FlatNode<StructuredAccount>;
  /**
   * Needed only to turn the code of an instruction into its description. If no type matches, e.g.
   * as the list is empty, the code itself is shown.
   */
  types: readonly InstructionType[];
}

/** The instruction between an account and its parent, for viewing. */
export function ViewInstructionDetails({ place, types }: Props) {
  const instruction = sweepInstructionOf(place.account);
  const { instructionType, priority, sweepDirection, parameters } = enteredOf(place.account);
  // Finds one of two frequencies by its flag: false stands for the sweep, true for the reverse
  // sweep. The comparison is strict, so an entry without a flag matches neither.
  const frequency = (isReverse: boolean) =>
    instruction?.frequencyList.frequencyList?.find(({ statusFlag }) => statusFlag === isReverse)?.description;
  return (
    <>
      <PairView place={place} />
      {instruction ? (
        <RowSections
          rows={[
            { heading: texts.specification },
            {
              label: texts.instruction,
              value: types.find((type) => type.instructionType === instructionType)?.description ?? instructionType,
            },
            { label: texts.frequency, value: frequency(false) },
            { label: texts.sweepPriority, value: priority },
            { label: texts.sweepDirection, value: texts.sweepDirections[sweepDirection] },
            { label: texts.revSweepFrequency, value: frequency(true) },
            { heading: texts.parameter },
            ...Object.entries(parameters).map(([name, value]) => ({
              label: parameterLabel(name),
              value: parameterText(place.account, name, value),
            })),
          ]}
        />
      ) : (
        <p>{texts.noInstructionText}</p>
      )}
    </>
  );
}
