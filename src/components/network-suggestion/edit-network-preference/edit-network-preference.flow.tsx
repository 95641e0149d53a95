/*
 * Lets staff give each payment network a position, then review and send the order. The fetched
 * list becomes an observable copy that the select fields edit in place, so each choice is at once
 * seen by the check for duplicate positions. The review rows and the sending step both work from
 * the request made of that copy.
 */
import { observable, toJS } from "mobx";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as generic } from "@/resources/nls/generic";
import { fetchPriority, type NetworkPriority, preferences, setPriority } from "../model";
import { nls } from "../texts";

const { networkPreference: texts } = nls;

/** Changes the order in which payment networks are suggested. Two networks can't have the same position. */
export default flow({
  transactionName: texts.header,
  banner: nls.reviewHeader,
  buttons: { confirm: generic.common.proceed },
  read: () => async () => ({ priorities: await fetchPriority() }),
  // `observable` returns a value that is already observable as it is, so `toJS` comes first to
  // make sure that the form edits a copy.
  initialValues: ({ priorities }: { priorities: NetworkPriority[] }) => ({ networkPreferences: observable(toJS(priorities)) }),
  endpoint: () => [preferences],
  fields: ({ networkPreferences }) => {
    // There are as many positions as networks, counted from 1: three networks give the options 1,
    // 2 and 3.
    const places = networkPreferences.map((_, index) => ({ value: index + 1, label: `${index + 1}` }));
    // The network being checked is in the list too, so one match is its own and only a second one
    // is a clash.
    const isTaken = (place: number | null) => networkPreferences.filter(({ priority }) => priority === place).length > 1;
    return (
      <FormSection heading={texts.networkPreferenceDefinition} help={texts.networkInfo}>
        {networkPreferences.map((network) => (
          <SelectField
            key={network.networkType}
            label={network.networkType}
            required
            options={places}
            rule={(place) => isTaken(place) && texts.samePriority}
            {...field(network, "priority")}
          />
        ))}
      </FormSection>
    );
  },
  request: ({ networkPreferences }) => ({ networkPreferences: toJS(networkPreferences) }),
  before: async () => ({ networkPreferences: observable(await fetchPriority()) }),
  rows: ({ networkPreferences }) =>
    networkPreferences
      .toSorted((one, other) => one.priority! - other.priority!)
      .map(({ networkType, priority }) => ({ label: networkType, value: priority })),
  send: ({ networkPreferences }) => setPriority(networkPreferences),
});
