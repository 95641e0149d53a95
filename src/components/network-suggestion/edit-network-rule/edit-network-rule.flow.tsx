/*
 * Shows each rule parameter as a checkbox and sends the ones that the user switched. The stored
 * rule stays untouched in `known`, while the user's choices collect in `values`; what is shown,
 * compared and sent is worked out from both. The same selection of parameters limits the
 * comparison with the latest stored rule and the earlier values shown in the review.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { CheckboxField } from "@/framework/elements/api/fields/checkbox-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingApprovalRows } from "@/framework/elements/api/forms/pending-approval";
import { nls as generic } from "@/resources/nls/generic";
import { fetchRule, nameOf, type RuleParameter, ruleParameter, updateNetworkRule } from "../model";
import { nls } from "../texts";

const { networkRule: texts } = nls;

const isOn = ({ propertyValue }: Pick<RuleParameter, "propertyValue">) => propertyValue === "Y";

const initialValues = (_: object) => ({
  known: reading(fetchRule),
  /** The parameters that the user has switched: `Y` or `N` by ID. */
  values: observable<Record<string, string>>({}),
});

type Entered = ReturnType<typeof initialValues>;

/** Returns the parameters that were changed, or all of them if none was. */
function toSend({ known, values }: Entered): RuleParameter[] {
  // A parameter counts as changed only if its entered value differs from the stored one. Stored
  // `Y`, switched to `N` and back, leaves `Y` in `values` and isn't sent. The result keeps the
  // order of the stored rule, not that of the clicks.
  const rule = known.value ?? [];
  const changed = rule.filter(({ propertyId, propertyValue }) => (values[propertyId] ?? propertyValue) !== propertyValue);
  return changed.length ? changed.map((parameter) => ({ ...parameter, propertyValue: values[parameter.propertyId]! })) : rule;
}

/** Returns those parameters of `rule` that are also in `sent`. */
const ofThem = (sent: readonly RuleParameter[], rule: readonly RuleParameter[]) => ({
  configRequestList: rule.filter(({ propertyId }) => sent.some((parameter) => parameter.propertyId === propertyId)),
});

/** Lets staff choose what the bank considers when it suggests a payment network. */
export default flow({
  transactionName: texts.header,
  banner: nls.reviewHeader,
  buttons: { confirm: generic.common.proceed },
  review: "view-network-rule",
  initialValues,
  opened: ({ known }) => known.readOnce(),
  fields: ({ known, values }) => (
    <Loaded reading={known} needed>
      {(rule) => (
        <FormSection heading={texts.networkRuleDefinition} help={texts.actionDescription}>
          <PendingApprovalRows endpoint={ruleParameter} rows={rule} name={({ propertyId }) => nameOf(propertyId)} />
          {rule.map(({ propertyId, propertyValue, propertyComments }) => (
            <CheckboxField
              key={propertyId}
              label={nameOf(propertyId)}
              help={propertyComments}
              value={() => isOn({ propertyValue: values[propertyId] ?? propertyValue })}
              onChange={(on: boolean) => {
                // The choice is kept apart from the stored rule, because `toSend` needs both
                // values to find out what changed.
                values[propertyId] = on ? "Y" : "N";
              }}
            />
          ))}
        </FormSection>
      )}
    </Loaded>
  ),
  // Only the parameters that will be sent are compared, as another user may have changed others.
  record(entered) {
    // `as` runs `toSend` when it is called, so it reflects the choices made by then. If nothing is
    // changed, the whole rule is compared.
    const { value, busy, refetch } = entered.known;
    return { value, busy, refetch, as: (rule: RuleParameter[]) => ofThem(toSend(entered), rule) };
  },
  request: (entered) => ({ configRequestList: toSend(entered) }),
  // The current rule is cut down to the parameters in the request, so both sides of the review
  // have the same rows.
  before: async ({ configRequestList }) => ofThem(configRequestList, await fetchRule()),
  rows: ({ configRequestList }) =>
    configRequestList.map((parameter) => ({
      label: nameOf(parameter.propertyId),
      value: yesOrNo(isOn(parameter)),
    })),
  send: ({ configRequestList }) => updateNetworkRule(configRequestList),
  confirmation: { successMessage: { AUTO_AUTH: texts.updateNetworkRule } },
});
