/*
 * Defines parameters for reports on declarations, where `generateBy` decides what else applies.
 * PARTY adds the required `partyId`, and DURATION makes `byTime` true.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import type { Parameter, ReportParams } from "./parameter-screen";
import { nls } from "./parameters.texts";

/** Parameters that select declarations by party or by period. */
export const declarer: Parameter[] = [
  { name: "generateBy", required: true, options: async () => optionsOf(nls.generateBys) },
  { name: "partyId", required: true, placeholder: nls.enterParty, when: ({ generateBy }) => generateBy === "PARTY" },
];
/**
 * Also false while nothing is chosen yet.
 */
export const byTime = ({ generateBy }: ReportParams): boolean => generateBy === "DURATION";
