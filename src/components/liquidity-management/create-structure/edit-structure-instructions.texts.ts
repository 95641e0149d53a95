/*
 * Holds the texts for the step that sets instructions.
 */
import { bundle } from "@/resources/bundle";

/**
 * In a translation, {parent} and {child} have to stay as they are, since they are placeholders.
 */
export const nls = bundle("edit-structure-instructions", {
  structure: {
    instructionDetails: "Instructions Details",
    reallocationMethod: "Reallocation Method",
    instructionInfo: "Instruction Information",
    instructionInfoMessage: "Click on the connector line to set up the instructions between an account pair.",
    incomplete: "Please complete the instruction between {parent} and {child}.",
  },
});
