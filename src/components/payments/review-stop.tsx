import type { Answer } from "@/framework/base-models/request";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { instructionRows } from "./instruction-rows";
import { fetchPurposes, type Instruction, stopInstruction } from "./payments";

/** The review of an instruction that is to pay no more. */
export const reviewStop = ({ transactionName, banner }: { transactionName: string; banner: string }) =>
  screen(
    ({ params }: ComponentParams<{ data: Instruction; mode?: "approval" }>) => ({
      instruction: params.data,
      purposes: reading(fetchPurposes),
    }),
    ({ instruction, purposes }) => (
      <Loaded reading={purposes}>
        {(known) => (
          <Review<Answer>
            transactionName={transactionName}
            banner={banner}
            rows={instructionRows(instruction, known)}
            onConfirm={() => stopInstruction(instruction.instructionId)}
          />
        )}
      </Loaded>
    ),
    { reads: "purposes" },
  );
