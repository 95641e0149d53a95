/*
 * Reuses the plain identity step with keepsExpiry set, and wraps its fields in Changeable.
 */
import { extendedStep, step } from "@/components/origination/step";
import { Changeable } from "../changeable";
import plain from "../identity-info/identity-info.screen";

const rules = extendedStep(plain, { settings: { keepsExpiry: true } });

export default step({
  ...rules,
  known: false,
  fields(identity, about, lists) {
    // A new applicant, or one who is changing the details, doesn't count as known, however
    // complete the answers are.
    const isComplete = !about.applicant.newApplicant && !about.changing && rules.isComplete!(identity, about);
    return (
      <Changeable known={isComplete} rows={rules.rows(identity, { types: lists.types.value ?? [] }, about)}>
        {rules.fields(identity, about, lists)}
      </Changeable>
    );
  },
});
