/*
 * Turns a structure into rows of labels and values, in full for its details and in short for the
 * confirm screen. Codes such as the type or status stay as they are in `value`, with `options`
 * beside them to supply their texts. Those options come from the bundle, except for reallocation
 * methods, which the caller passes in; without them the list is empty. Absent values aren't
 * filtered out, so their rows remain.
 */
import type { Enumerated } from "@/base-models/calls/enumeration";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { LiquidityStructure } from "@/records/liquidity";
import { nls } from "./view-structure-details.texts";

/**
 * Only the row labels are under `labels`. The texts for codes are beside it, which is why the
 * functions below also use `nls` directly.
 */
const { labels } = nls;

/** Returns the rows about a structure itself, without its accounts. */
export const structureRows = (structure: LiquidityStructure, methods: readonly Enumerated[] = []): SectionedRows => [
  { heading: labels.header },
  { label: labels.structureId, value: structure.structureKey.structureId },
  { label: labels.structureDescription, value: structure.desc },
  { label: labels.structureType, value: structure.structureType, options: optionsOf(nls.structureType) },
  { label: labels.structureStatus, value: structure.structureStatus, options: optionsOf(nls.structureStatus) },
  { label: labels.startDate, value: structure.effDate },
  { label: labels.endDate, value: structure.endDate },
  { label: labels.interestMethod, value: structure.interestMethod, options: optionsOf(nls.interestMethod) },
  { label: labels.structurePriority, value: structure.priority },
  { label: labels.reallocationMethod, value: structure.reallocationMethod, options: methods },
  { label: labels.centralAccountNumber, value: structure.centralAccountNumber },
];

/** Returns the rows about a structure for the confirm screen. */
export const confirmedRows = ({ structureKey, desc, effDate, endDate, structureType }: LiquidityStructure): SectionedRows => [
  { label: labels.structureId, value: structureKey.structureId },
  { label: labels.structureDescription, value: desc },
  { label: labels.startDate, value: effDate },
  { label: labels.endDate, value: endDate },
  { label: labels.structureType, value: structureType, options: optionsOf(nls.structureType) },
];
