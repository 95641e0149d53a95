/*
 * Lets a customer ask for a call about a life insurance plan. The texts are the source of the
 * choices: their keys become the option values and the type of the request, and their wording
 * becomes the labels. The entries are copied into a request, shown as rows for review and then
 * sent to the bank.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "./texts";

/**
 * Built once from the texts, so the field and the review row share the same options.
 */
const plans = optionsOf(nls.plans);
const times = optionsOf(nls.times);

/**
 * A plan or time added to the texts is allowed here at once, without a second list to maintain.
 */
type Request = { plan: keyof typeof nls.plans; callTime: keyof typeof nls.times };

const lifeInsurance = (request: Request): Promise<Answer> =>
  baseService.add({ url: "ApplyForInsurance/lifeinsurance", version: "cz/v1", body: request });

/** Asks the insurer to call the customer about a plan. */
export default flow({
  transactionName: nls.advice,
  // The plan starts empty, which the cast hides from the type, and the required field makes the
  // customer choose one. The time starts as MORNING, so it has a value even if it's left alone.
  initialValues: () => ({ plan: "" as Request["plan"], callTime: "MORNING" as Request["callTime"] }),
  fields: (entered) => (
    <FormSection>
      <SelectField label={nls.plan} required options={plans} {...field(entered, "plan")} />
      <RadioField label={nls.time} options={times} {...field(entered, "callTime")} />
    </FormSection>
  ),
  // The copy separates the request from the form's state.
  request: (entered): Request => ({ ...entered }),
  // The request holds codes, and the options turn them into wording: MORNING is shown as "In the
  // morning".
  rows: ({ plan, callTime }) => [
    { label: nls.plan, value: plan, options: plans },
    { label: nls.time, value: callTime, options: times },
  ],
  send: lifeInsurance,
  confirmation: { successMessage: nls.asked, pending: true }, // until the advisor calls
});
