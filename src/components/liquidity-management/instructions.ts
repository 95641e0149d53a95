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
  /** By their names. */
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

/** What the bank must know to reckon with what is entered. */
export interface Known {
  types: readonly InstructionType[];
  frequencies: readonly Frequency[];
}

export const parametersOf = (type: string | null, { types }: Pick<Known, "types">): InstructionType["instructionParamLst"] =>
  types.find(({ instructionType }) => instructionType === type)?.instructionParamLst ?? [];

/** What an account in a structure keeps of it. An instruction that was there keeps its key. */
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

/** Whether an instruction lacks a figure that its type can't do without. */
export const isIncomplete = (account: StructuredAccount, known: Pick<Known, "types">): boolean => {
  const { instructionType, frequency, parameters } = enteredOf(account);
  return !instructionType || !frequency || parametersOf(instructionType, known).some((one) => one.mandatory && !parameters[one.paramName]);
};

const labels: Readonly<Record<string, string>> = nls.instruction.instructionParamList;
export const parameterLabel = (name: string): string => labels[name] ?? name;

/** All but a share are amounts of the account that the instruction belongs to. */
export const parameterText = ({ accountDetails }: StructuredAccount, name: string, value: string | null): string =>
  name === "Percentage" ? (value ?? "") : formatCurrency(value, accountDetails.accountKey.ccyId);

/** An instruction in a few words each. Names of types only the bank knows: without them, they are still on their way. */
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
