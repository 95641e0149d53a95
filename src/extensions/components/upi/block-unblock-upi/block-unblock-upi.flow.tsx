/*
 * Runs the form, review and sending for blocking or unblocking UPI. Opening the form starts the
 * read of the service's present state, which decides the action that can be chosen and the mobile
 * number that is shown. The chosen action and the user name become the request, and blocking needs
 * one more consent before it's sent.
 */
import { type Reading, reading } from "@/base-models/calls/reading";
import { askUser } from "@/base-models/questions";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "./texts";

const { label: labels } = nls;

interface Service {
  blocked: boolean;
  /**
   * If this is absent, the form shows an error text in its place but doesn't stop the customer.
   */
  mobileNumber?: string;
}

const fetchService = (): Promise<Service> => baseService.fetch({ url: "payments/upiService" });
const setService = (request: { action: Action; userName: string }): Promise<Answer> =>
  baseService.update({ url: "payments/upiService", body: request });

/**
 * Serves both as the options of the radio field and as the labels in the review. The const
 * assertion keeps the literal values, from which Action is derived.
 */
const actions = [
  { value: "BLOCK", label: labels.block },
  { value: "UNBLOCK", label: labels.unblock },
] as const;
type Action = (typeof actions)[number]["value"];

interface Entered {
  service: Reading<Service>;
  action: Action;
  userName: string;
}

/** Blocks UPI for the customer, or unblocks it. */
export default flow({
  transactionName: labels.cardHeading,
  banner: labels.reviewHeader,
  // The empty action leaves both options unselected, so the required check asks for a choice. The
  // cast is needed because an empty text isn't an Action.
  initialValues: (_: object): Entered => ({ service: reading(fetchService), action: "" as Action, userName: "" }),
  opened: ({ service }) => service.read(),
  // An option is disabled if it matches the present state. With blocked true, BLOCK gives true ===
  // true and is disabled, while UNBLOCK gives false === true and stays available; with blocked
  // false it's the other way round.
  fields: (entered) => (
    <Loaded reading={entered.service} needed>
      {({ blocked, mobileNumber }) => (
        <FormSection>
          <RadioField
            label={labels.action}
            required={labels.error.err1}
            options={actions.map((action) => ({ ...action, disabled: (action.value === "BLOCK") === blocked }))}
            {...field(entered, "action")}
          />
          <ReadOnly label={labels.mobile} value={mobileNumber ?? labels.error.noMobileError} />
          <TextField label={labels.revokelblsel} required={labels.error.err2} autoComplete="off" {...field(entered, "userName")} />
        </FormSection>
      )}
    </Loaded>
  ),
  request: ({ action, userName }) => ({ action, userName: userName.trim() }),
  rows: ({ action, userName }) => [
    { label: labels.action, value: action, options: actions },
    { label: labels.revokelblsel, value: userName },
  ],
  send: async (request) => {
    // Returning undefined without calling setService means that a customer who declines leaves the
    // service as it is. Unblocking skips the question.
    if (request.action === "BLOCK" && !(await askUser(labels.cardHeading, labels.popupMsg))) return undefined;
    return setService(request);
  },
});
