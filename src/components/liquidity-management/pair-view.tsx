import type { Place } from "@/framework/elements/api/display/tree";
import type { LinkedAccount } from "./structure";
import { StructureView } from "./structure-view";

/** An account with the one above it. */
export const PairView = ({ place: { parent, account } }: { place: Place<LinkedAccount> }) => (
  <StructureView plain tree={{ account: parent!, children: { account } }} />
);
