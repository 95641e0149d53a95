/*
 * Adapts beta's contact step to payday loans through settings, and wraps its fields in Changeable,
 * which is told whether the stored details are complete.
 */
import { extendedStep, step } from "@/components/origination/step";
import beta from "@/lzn/beta/components/origination/contact-info/contact-info.screen";
import { Changeable } from "../changeable";
import { american } from "../contact-info/settings";

const rules = extendedStep(beta, {
  settings: { ...american, mailingInState: true, Since: null, housingCost: null, phoneTypes: ["HMO", "HPH"] },
});

export default step({
  ...rules,
  known: false,
  fields(contact, about, lists) {
    const isComplete = !about.applicant.newApplicant && !about.changing && rules.isComplete!(contact, about);
    // The rows take plain arrays, so a list that has no value yet counts as empty.
    const words = { accommodations: lists.accommodations.value ?? [], phoneTypes: lists.phoneTypes.value ?? [] };
    return (
      <Changeable known={isComplete} rows={rules.rows(contact, words, about)}>
        {rules.fields(contact, about, lists)}
      </Changeable>
    );
  },
});
