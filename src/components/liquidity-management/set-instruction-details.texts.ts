/*
 * Holds the English texts of the form for sweep instructions. The keys under
 * `instructionParamList` and `sweepDirections` are codes and not free names: the form itself
 * compares parameter names with "Percentage" and directions with "TW". Change the texts on the
 * right freely, but leave these keys alone.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("set-instruction-details", {
  instruction: {
    header: "Instructions Details",
    pleaseSelect: "Please Select",
    specification: "Specifications",
    parameter: "Parameters",
    instruction: "Instruction",
    frequency: "Frequency",
    sweepPriority: "Sweep Priority",
    sweepDirection: "Sweep Direction",
    revSweepFrequency: "Reverse Sweep Frequency",
    noInstructionText: "No instructions set.",
    update: "Update",
    instructionParamList: {
      Maximum: "Maximum",
      MaximumDeficit: "Maximum Deficit",
      Minimum: "Minimum",
      MinimumDeficit: "Minimum Deficit",
      Multiple: "Multiple",
      ThresholdAmount: "Threshold Amount",
      CollarAmount: "Collar Amount",
      MaximumAmount: "Maximum Amount",
      MinimumAmount: "Minimum Amount",
      FixedAmount: "Fixed Amount",
      Percentage: "Percentage",
      TargetAmount: "Target Amount",
    },
    sweepDirections: { OW: "One Way", TW: "Two Way" },
  },
});
