/*
 * Shows structures as a table with one row each, and hands the structure of an opened row to the
 * caller. Loading, filtering and navigation stay with the caller.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import type { LiquidityStructure } from "@/records/liquidity";
import { nls as details } from "../view-structure-details.texts";
import { nls } from "./texts";

const { table } = nls;

interface Props {
  structures: readonly LiquidityStructure[];
  onOpen: (structure: LiquidityStructure) => void;
}

/**
 * The id needs its own value function because it is nested in structureKey. The other columns have
 * keys that are members of the structure itself.
 */
export const ListStructureTable = ({ structures, onOpen }: Props) => (
  <Table
    label={table.label}
    rows={structures}
    columns={[
      { key: "id", label: table.structureId, value: ({ structureKey }) => structureKey.structureId },
      { key: "desc", label: table.structureName },
      { key: "structureType", label: table.type },
      { key: "effDate", label: table.startDate },
      { key: "endDate", label: table.endDate },
      { key: "priority", label: table.priority },
      { key: "structureStatus", label: table.status, options: optionsOf(details.structureStatus) },
    ]}
    onOpen={onOpen}
  />
);
