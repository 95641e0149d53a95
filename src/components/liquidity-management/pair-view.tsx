import type { FlatNode } from "@/base-models/tree";
import type { StructuredAccount } from "@/records/liquidity";
import { StructureView } from "./structure-view";

/** An account and its parent. */
export const PairView = ({ place: { parent, account } }: { place: FlatNode<StructuredAccount> }) => (
  <StructureView plain tree={{ account: parent!, children: { account } }} />
);
