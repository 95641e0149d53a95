import { format, formatCurrency, withLabel } from "@/base-models/formatters";
import { type StructuredAccount, type SweepInstruction, sweepInstructionOf } from "@/records/liquidity";
import type { Frequency, InstructionType } from "./model";
import { nls } from "./set-instruction-details.texts";

export interface EnteredInstruction {
  instructionType: string | null;
  frequency: string | null;
  reverseFrequency: string | null;
  priority: string;
  sweepDirection: "OW" | "TW";
  /** Values of the parameters, by name. */
  parameters: Record<string, string>;
}

const frequencyOf = (instruction: SweepInstruction | undefined, isReverse: boolean) =>
  instruction?.frequencyList.frequencyList?.find(({ statusFlag }) => statusFlag === isReverse);

export function enteredOf(account: StructuredAccount): EnteredInstruction {
  const instruction = sweepInstructionOf(account);
  return {
    instructionType: instruction?.instructionType ?? null,
    frequency: frequencyOf(instruction, false)?.frequencyKeyDTO.frequencyId ?? null,
    reverseFrequency: frequencyOf(instruction, true)?.frequencyKeyDTO.frequencyId ?? null,
    priority: instruction?.instructionInstructPriority ?? "1",
    sweepDirection: account.sweepDirection || "OW",
    parameters: Object.fromEntries(
      (instruction?.instructionParamLst ?? []).map(({ instructionParamKey, paramvalue }) => [
        instructionParamKey.paramName,
        paramvalue ?? "",
      ]),
    ),
  };
}

export const newInstruction = (): SweepInstruction => ({
  callFromSweep: false,
  frequencyList: { frequencyList: [] },
  instructionDetailKey: { instructionDetailId: null },
  instructionInstructPriority: "1",
  instructionParamLst: [],
  instructionType: null,
});

/** Lists from the bank that are needed to turn entries into an instruction. */
export interface Known {
  types: readonly InstructionType[];
  frequencies: readonly Frequency[];
}

export const parametersOf = (type: string | null, { types }: Pick<Known, "types">): InstructionType["instructionParamLst"] =>
  types.find(({ instructionType }) => instructionType === type)?.instructionParamLst ?? [];

/** Returns the members of an account that contain the entered instruction. If it replaces another one, it keeps that one's key. */
export function instructed(entered: EnteredInstruction, known: Known, before?: SweepInstruction): Partial<StructuredAccount> {
  const isTwoWay = entered.sweepDirection === "TW";
  const entry = (id: string | null, statusFlag: boolean) =>
    known.frequencies
      .filter(({ frequencyKeyDTO }) => frequencyKeyDTO.frequencyId === id)
      .map((frequency) => ({ ...frequency, statusFlag }));
  const instruction: SweepInstruction = {
    ...newInstruction(),
    frequencyList: {
      frequencyList: [...entry(entered.frequency, false), ...(isTwoWay ? entry(entered.reverseFrequency, true) : [])],
    },
    ...(before && { instructionDetailKey: before.instructionDetailKey }),
    instructionInstructPriority: entered.priority,
    instructionParamLst: parametersOf(entered.instructionType, known)
      .filter(({ paramName }) => entered.parameters[paramName])
      .map(({ paramName }) => ({ instructionParamKey: { paramName }, paramvalue: entered.parameters[paramName]! })),
    instructionType: entered.instructionType,
  };
  return {
    instructionList: { instructiondetailList: [instruction] },
    sweepDirection: entered.sweepDirection,
    allowRevSweep: isTwoWay,
  };
}

/** True if an instruction lacks its type, its frequency or a mandatory parameter. */
export const isIncomplete = (account: StructuredAccount, known: Pick<Known, "types">): boolean => {
  const { instructionType, frequency, parameters } = enteredOf(account);
  return !instructionType || !frequency || parametersOf(instructionType, known).some((one) => one.mandatory && !parameters[one.paramName]);
};

const labels: Readonly<Record<string, string>> = nls.instruction.instructionParamList;
export const parameterLabel = (name: string): string => labels[name] ?? name;

/** Formats a parameter. All parameters except the percentage are amounts in the account's currency. */
export const parameterText = ({ accountDetails }: StructuredAccount, name: string, value: string | null): string =>
  name === "Percentage" ? (value ?? "") : formatCurrency(value, accountDetails.accountKey.ccyId);

/**
 * Describes an instruction in a few short texts. While the names of the types are loading, `types` is undefined and the type is omitted. A
 * type without a name is shown by its code.
 */
export function wordsOf(account: StructuredAccount, types?: readonly InstructionType[]): string[] {
  const instruction = sweepInstructionOf(account);
  if (!instruction) return [nls.instruction.noInstructionText];
  const { instructionType, frequencyList, instructionParamLst = [] } = instruction;
  const { priority, sweepDirection } = enteredOf(account);
  return [
    ...(types ? [types.find((type) => type.instructionType === instructionType)?.description ?? instructionType ?? ""] : []),
    ...instructionParamLst.map(({ instructionParamKey: { paramName }, paramvalue }) =>
      format("{label} {value}", { label: parameterLabel(paramName), value: parameterText(account, paramName, paramvalue) }),
    ),
    ...(frequencyList.frequencyList ?? []).map(({ description, statusFlag }) =>
      statusFlag ? withLabel(nls.instruction.revSweepFrequency, description) : (description ?? ""),
    ),
    nls.instruction.sweepDirections[sweepDirection],
    `${nls.instruction.sweepPriority} ${priority}`,
  ];
}
