import type { Identifier } from "@/records/values";
import { identifier } from "../../data/parties";
import { stored } from "../../server/state";

/** Links by which one account fills up another. */
export const sweepIns = stored((): { accountId: string; providerAccountId: Identifier; instructionNumber: string }[] => [
  { accountId: "100100004121", providerAccountId: identifier("100130004122"), instructionNumber: "700412" },
]);
