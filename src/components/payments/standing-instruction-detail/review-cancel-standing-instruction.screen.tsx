/*
 * Lets the user review a standing instruction and stops it on confirmation. Of the `data` passed
 * in, only the id is used: the instruction is fetched again, so the rows show its state at the
 * bank and not the one the previous page had. The same fetched instruction then supplies the
 * payer, the rows, the id to stop and the messages.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import type { Answer } from "@/base-models/request";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchPaymentPurposes } from "@/records/payment-purposes";
import { stopped } from "../instruction";
import { instructionRows } from "../instruction-rows";
import { fetchInstruction, stopInstruction } from "../payments";
import { Paid } from "../payments-money-transfer/due";
import { nls } from "./review-cancel-standing-instruction.texts";

const { cancelHeader, reviewHeaderMsg, goesOn } = nls.paymentDetails;

/** The review of a request to stop an instruction. */
export default screen(
  ({ params: { data } }: ComponentParams<{ data: { instructionId: string }; mode?: "approval" }>) => ({
    found: reading(async () => {
      // The requests run side by side, and an empty list stands in for the purposes, so that the
      // review can be shown without them.
      const [instruction, known] = await Promise.all([fetchInstruction(data.instructionId), unlessLate(fetchPaymentPurposes, [])]);
      return { instruction, known };
    }),
  }),
  ({ found }) => (
    <Loaded reading={found}>
      {({ instruction, known }) => (
        <>
          <Paid by={instruction} />
          <Review<Answer>
            transactionName={cancelHeader}
            banner={`${reviewHeaderMsg} ${goesOn}`}
            rows={instructionRows(instruction, known)}
            onConfirm={() => stopInstruction(instruction.instructionId)}
            onCancel={null}
            messages={stopped(instruction)}
          />
        </>
      )}
    </Loaded>
  ),
  { reads: "found" },
);
