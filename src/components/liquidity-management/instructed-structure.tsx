import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { FlatNode } from "@/base-models/tree";
import { Failed } from "@/framework/elements/api/calls/failed";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Modal } from "@/framework/elements/api/display/modal";
import { Rows } from "@/framework/elements/api/display/rows";
import type { LiquidityStructure, LiquidityTree, StructuredAccount } from "@/records/liquidity";
import { fetchInstructionTypes, fetchReallocationMethods } from "./model";
import { PairView } from "./pair-view";
import { nls as instructing } from "./set-instruction-details.texts";
import { isNotional } from "./structure-tree";
import { StructureView } from "./structure-view";
import { ViewInstructionDetails } from "./view-instruction-details";
import { nls } from "./view-structure-tabular.texts";

interface Props {
  structure: LiquidityStructure;
  tree: LiquidityTree;
  /** True in a review. It starts with the table instead of the diagram, and shows no balances. */
  reviewed?: boolean;
}

/** A structure for viewing, with the instructions between its accounts. */
export const InstructedStructure = observer(({ structure, tree, reviewed }: Props) => {
  const types = useReading(fetchInstructionTypes);
  const methods = useReading(fetchReallocationMethods);
  const [pair, setPair] = useState<FlatNode<StructuredAccount> | null>(null);
  const reallocation = (parent: StructuredAccount) => {
    const method = (!isNotional(parent) && parent.reallocationMethod) || structure.reallocationMethod;
    return methods.value?.find(({ code }) => code === method)?.description;
  };
  const isPool = pair?.account.cashCCMethod === "Pool";
  /** Undefined while the names of the instruction types are loading. If that has failed, the list is empty and codes are shown instead. */
  const named = types.value ?? (types.failed ? [] : undefined);
  return (
    <>
      {types.failed && <Failed onRetry={types.retry} text={nls.typesFailed} />}
      <StructureView
        tree={tree}
        types={named}
        reallocation={reallocation}
        link={{ label: nls.instructionDetails, onOpen: setPair }}
        first={reviewed ? "table" : "tree"}
        balances={!reviewed}
      />
      {pair && (
        <Modal title={isPool ? nls.reallocationMethod : instructing.instruction.header} size="lg" onClose={() => setPair(null)}>
          {isPool ? (
            <>
              <PairView place={pair} />
              <Rows rows={[{ label: nls.reallocationMethod, value: reallocation(pair.parent!) }]} />
            </>
          ) : (
            <ViewInstructionDetails place={pair} types={named ?? []} />
          )}
        </Modal>
      )}
    </>
  );
});
