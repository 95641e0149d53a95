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
  /** The structure is reviewed: what is asked for counts, not what the accounts hold. */
  reviewed?: boolean;
}

/** A structure to read, with what holds between its accounts. */
export const InstructedStructure = observer(({ structure, tree, reviewed }: Props) => {
  const types = useReading(fetchInstructionTypes);
  const methods = useReading(fetchReallocationMethods);
  const [pair, setPair] = useState<FlatNode<StructuredAccount> | null>(null);
  const reallocation = (parent: StructuredAccount) => {
    const method = (!isNotional(parent) && parent.reallocationMethod) || structure.reallocationMethod;
    return methods.value?.find(({ code }) => code === method)?.description;
  };
  const isPool = pair?.account.cashCCMethod === "Pool";
  /** Where the bank doesn't tell their names, the codes are shown. */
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
