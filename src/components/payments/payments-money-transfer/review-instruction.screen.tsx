import { reading } from "@/base-models/calls/reading";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchInstruction } from "../payments";
import { reviews } from "./reviews";

/** The approver's review of an instruction: that of the payment which it makes. */
export default screen(
  ({ params }: ComponentParams<{ data: { instructionId: string }; mode?: "approval" }>) => ({
    params,
    instruction: reading(() => fetchInstruction(params.data.instructionId)),
  }),
  ({ params, instruction }) => (
    <Loaded reading={instruction}>
      {({ transactionType }) => <Component name={reviews[transactionType as keyof typeof reviews]} params={params} rootModel={undefined} />}
    </Loaded>
  ),
  { reads: "instruction" },
);
