/*
 * Shows the wizard and the accordion in fixed states, without a server or a real submission. The
 * wizard's fields write to one shared observable, and its `Progress` is prepared so that it opens
 * in the middle. The accordion takes its state as plain props, and its callbacks do nothing, so a
 * press on a step leaves it as it is.
 */
import { observable } from "mobx";
import { AmountInput } from "../fields/amount-input";
import { field } from "../fields/field";
import { TextArea } from "../fields/text-area";
import { TextField } from "../fields/text-field";
import type { Exhibits } from "../gallery/exhibits";
import { FormSection } from "./form-section";
import { FormWizard } from "./form-wizard";
import { Progress } from "./progress";
import { StepAccordion } from "./step-accordion";

/**
 * The cast widens the type: from `null` alone, TypeScript wouldn't let the amount become a number.
 */
const goal = observable({ name: "House", amount: null as number | null, why: "" });
/**
 * The ids have to match those of the steps below. An unknown `current` would open the first step,
 * and without "name" among the finished steps, the wizard would lead back to it before submitting.
 */
const progress = Object.assign(new Progress(["name"]), { current: "amount" });

/**
 * In the last exhibit, `current` is "", which matches no step, so all are closed.
 */
export default {
  FormWizard: {
    "In the second step": (
      <FormWizard
        progress={progress}
        onSubmit={() => {}}
        steps={[
          {
            id: "name",
            label: "Goal",
            content: () => (
              <FormSection heading="Goal">
                <TextField label="Name" required {...field(goal, "name")} />
              </FormSection>
            ),
          },
          {
            id: "amount",
            label: "Savings",
            content: () => (
              <FormSection heading="Savings">
                <AmountInput currency="INR" required {...field(goal, "amount")} />
              </FormSection>
            ),
          },
          { id: "why", label: "Remarks", content: () => <TextArea label="Remarks" {...field(goal, "why")} /> },
        ]}
      />
    ),
  },
  StepAccordion: {
    "In the second step": (
      <StepAccordion
        current="terms"
        done={["holder"]}
        onChoose={() => {}}
        steps={[
          { id: "holder", label: "Account holder", content: () => null },
          { id: "terms", label: "Terms", content: () => "What the open step holds, such as a form of its own." },
          { id: "nominee", label: "Nominee", content: () => null },
        ]}
      />
    ),
    "All closed, one to go": (
      <StepAccordion
        current=""
        done={["holder"]}
        next="Fill In"
        onChoose={() => {}}
        steps={[
          { id: "holder", label: "Account holder", content: () => null },
          { id: "terms", label: "Terms", content: () => null },
        ]}
      />
    ),
  },
} satisfies Exhibits;
