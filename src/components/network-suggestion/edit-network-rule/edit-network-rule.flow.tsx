import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { CheckField } from "@/framework/elements/api/fields/check-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { WaitingRows } from "@/framework/elements/api/forms/waiting";
import { nls as generic } from "@/resources/nls/generic";
import { fetchRule, type RuleParameter, ruleParameter, updateNetworkRule } from "../model";
import { nls } from "../texts";

const { networkRule: texts } = nls;

const nameOf = (id: string) => texts.propertyList[id as keyof typeof texts.propertyList] ?? id;
const isOn = ({ propertyValue }: Pick<RuleParameter, "propertyValue">) => propertyValue === "Y";

/** Switches on and off what counts when the bank suggests a network. */
export default flow({
  transactionName: texts.header,
  banner: nls.reviewHeader,
  buttons: { confirm: generic.common.proceed },
  review: "view-network-rule",
  start: (_: object) => ({ known: reading(fetchRule), configRequestList: observable([] as RuleParameter[]) }),
  async opened({ known, configRequestList }) {
    const stored = await known.obtain();
    if (!configRequestList.length) configRequestList.push(...stored.map((parameter) => ({ ...parameter })));
  },
  fields: ({ known, configRequestList }) => (
    <Loaded reading={known} needed>
      {() => (
        <FormSection heading={texts.networkRuleDefinition} help={texts.actionDescription}>
          <WaitingRows at={ruleParameter} rows={configRequestList} name={({ propertyId }) => nameOf(propertyId)} />
          {configRequestList.map((parameter) => (
            <CheckField
              key={parameter.propertyId}
              label={nameOf(parameter.propertyId)}
              help={parameter.propertyComments}
              value={() => isOn(parameter)}
              onChange={(on: boolean) => {
                parameter.propertyValue = on ? "Y" : "N";
              }}
            />
          ))}
        </FormSection>
      )}
    </Loaded>
  ),
  record: ({ known }) => known,
  /** Only what was changed; a rule that is confirmed as it is goes out as a whole. */
  request({ known, configRequestList }) {
    const present = new Map(known.value?.map(({ propertyId, propertyValue }) => [propertyId, propertyValue]));
    const changed = configRequestList.filter(({ propertyId, propertyValue }) => present.get(propertyId) !== propertyValue);
    return { configRequestList: toJS(changed.length ? changed : configRequestList) };
  },
  async before({ configRequestList }) {
    const sent = new Set(configRequestList.map(({ propertyId }) => propertyId));
    return { configRequestList: (await fetchRule()).filter(({ propertyId }) => sent.has(propertyId)) };
  },
  rows: ({ configRequestList }) =>
    configRequestList.map((parameter) => ({
      label: nameOf(parameter.propertyId),
      value: yesOrNo(isOn(parameter)),
    })),
  send: ({ configRequestList }) => updateNetworkRule(configRequestList),
  confirmation: { successMessage: { AUTO_AUTH: texts.updateNetworkRule } },
});
