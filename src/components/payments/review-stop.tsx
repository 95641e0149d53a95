/*
 * Creates a screen that shows an instruction before it's stopped, with the name and banner given
 * by the caller. The instruction is read afresh by its ID, and the review appears once that is
 * done. Confirming sends the request to stop it.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Answer } from "@/base-models/request";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { instructionRows } from "./instruction-rows";
import { fetchInstruction, fetchPurposes, stopInstruction } from "./payments";

/** The review of an instruction that is to pay no more. */
export const reviewStop = ({ transactionName, banner }: { transactionName: string; banner: string }) =>
  screen(
    ({ params: { data } }: ComponentParams<{ data: { instructionId: string }; mode?: "approval" }>) => ({
      found: reading(async () => {
        // Both are read at the same time. If the instruction can't be read, the whole reading
        // fails, as there would be nothing to review.
        const [instruction, known] = await Promise.all([fetchInstruction(data.instructionId), unlessFailed(fetchPurposes, [])]);
        return { instruction, known };
      }),
    }),
    ({ found }) => (
      <Loaded reading={found}>
        {({ instruction, known }) => (
          <Review<Answer>
            transactionName={transactionName}
            banner={banner}
            rows={instructionRows(instruction, known)}
            onConfirm={() => stopInstruction(instruction.instructionId)}
          />
        )}
      </Loaded>
    ),
    { reads: "found" },
  );
