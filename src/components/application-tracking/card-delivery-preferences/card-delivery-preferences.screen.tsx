import { Stack } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { step } from "@/components/origination/step";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { AddressInput } from "@/framework/elements/api/places/address-input";
import { branchOptions, fetchPlacedBranches } from "@/records/branches";
import type { Branch } from "@/records/locations";
import { nls as places } from "@/resources/nls/address";
import { addressText } from "../address-text";
import {
  addressOf,
  type Deliveries,
  type Delivery,
  fetchDeliveries,
  fetchDeliveryAddresses,
  newDeliveries,
  type ApplicantAddresses,
  saveDeliveries,
} from "./model";
import { nls } from "./texts";

const modeName = (mode: string): string => (nls.modes as Record<string, string>)[mode] ?? mode;

const deliveriesIn = ({ card, pin }: Pick<Deliveries, "card" | "pin">) => [
  { label: nls.cardDelivery, delivery: card },
  { label: nls.pinDelivery, delivery: pin },
];

/** Where a card that was applied for, its PIN and its statements go. */
export default step({
  lists: { own: fetchDeliveryAddresses, branches: () => fetchPlacedBranches() },
  initialValues: newDeliveries,
  read: fetchDeliveries,
  fields: (wanted, _, { own, branches }) => (
    <>
      <DeliveryFields label={nls.cardDelivery} missing={nls.messages.cardDelivery} delivery={wanted.card} own={own} branches={branches} />
      <DeliveryFields label={nls.pinDelivery} missing={nls.messages.pinDelivery} delivery={wanted.pin} own={own} branches={branches} />
      <FormSection>
        <RadioField
          label={nls.statementDelivery}
          options={optionsOf(nls.statementModes)}
          required={nls.messages.statementDelivery}
          {...field(wanted as Record<"statement", Deliveries["statement"]>, "statement")}
        />
        {["POST", "BOTH"].includes(wanted.statement) && own.value?.POSTAL && (
          <ReadOnly label={places.address.address} value={addressText(own.value.POSTAL)} />
        )}
      </FormSection>
      {/* Below all questions, which a whole address would part. */}
      {deliveriesIn(wanted).map(
        ({ label, delivery }) =>
          delivery.mode === "CURRENT_ADDRESS" && (
            <FormSection key={label} heading={label}>
              <AddressInput address={delivery.temporary} />
            </FormSection>
          ),
      )}
    </>
  ),
  async save(wanted, about) {
    const [own, branches] = await Promise.all([fetchDeliveryAddresses(about), fetchPlacedBranches()]);
    await saveDeliveries(wanted, about, own, branches);
  },
  rows: ({ card, pin, statement }, { own, branches }) => [
    ...deliveriesIn({ card, pin }).map(({ label, delivery }) => {
      const address = addressOf(delivery, own, branches);
      return { label, value: [modeName(delivery.mode), address ? addressText(address) : ""] };
    }),
    { label: nls.statementDelivery, value: statement && nls.statementModes[statement] },
  ],
});

interface Props {
  label: string;
  /** Said where no place was chosen. */
  missing: string;
  delivery: Delivery;
  own: Reading<ApplicantAddresses>;
  branches: Reading<readonly Branch[]>;
}

const DeliveryFields = observer(({ label, missing, delivery, own, branches }: Props) => {
  const { mode, branch } = delivery;
  const address = addressOf(delivery, own.value ?? {}, branches.value ?? []);
  return (
    <FormSection>
      <RadioField
        label={label}
        options={optionsOf(nls.modes)}
        required={missing}
        rule={(chosen) => chosen === "HOME" && own.value && !own.value.HOME && missing}
        {...field(delivery, "mode")}
        onChange={(chosen) => {
          delivery.mode = chosen;
          // Whoever lives in the United States stays there, as a rule.
          if (chosen === "CURRENT_ADDRESS" && own.value?.HOME?.country === "US") delivery.temporary.country ||= "US";
        }}
      />
      {/* One below the other: an address belongs to its branch. */}
      <Stack gap="md">
        {mode === "BRANCH" && (
          <SelectField
            label={nls.selectBranch}
            options={optionsFrom(branches, branchOptions)}
            required={nls.messages.selectBranch}
            {...field(delivery, "branch")}
          />
        )}
        {address && mode !== "CURRENT_ADDRESS" && (
          <ReadOnly
            label={mode === "BRANCH" ? places.branch : places.address.address}
            value={addressText(address, branches.value?.find(({ id }) => id === branch && mode === "BRANCH")?.branchName)}
          />
        )}
      </Stack>
    </FormSection>
  );
});
