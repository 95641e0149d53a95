/*
 * Holds the texts for the details of a structure and for the default instruction between its
 * accounts.
 */
import { bundle } from "@/resources/bundle";

/**
 * The error message belongs to a priority outside 1 to 99. The text infoText appears only together
 * with the fields for sweeps. The texts linksGo and defaultInstructionsWarning each end in a
 * question about going on, so a translation has to keep them answerable with yes or no.
 */
export const nls = bundle("set-structure-details", {
  structureParameters: "Structure Parameters",
  structureDescription: "Structure Description",
  structureType: "Structure Type",
  startDate: "Start Date",
  endDate: "End Date",
  interestMethod: "Interest Method",
  reallocationMethod: "Reallocation Method",
  structurePriority: "Structure Priority",
  defaultInstructionDetails: "Default Instructions Details",
  instructionType: "Instruction Type",
  defaultFrequency: "Default Frequency",
  reverseFrequency: "Reverse Frequency",
  centralAccount: "Central Account",
  pleaseSelect: "Please Select",
  centralDistribution: "Central Distribution",
  infoText: "Below selected instructions will get applied to all the parent-child account pairs by default",
  structurePriorityErrorMessage: "Invalid structure priority",
  linksGo: "The accounts you linked, and their instructions, don't fit this type and will be removed. Do you want to continue?",
  defaultInstructionsWarning:
    "Default instruction will be applied for all the account pairs. Ensure to update the complete instruction details in subsequent step. You may choose to modify the instruction set for specific account pair. Do you want to proceed?",
});
