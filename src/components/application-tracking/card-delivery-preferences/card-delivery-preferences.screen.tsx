/*
 * Asks where the card, its PIN and its statements go, and shows the address that results from each
 * choice. The entries start from the choices made during the application, or from the saved
 * preferences that `fetchDeliveries` finds. The fields change these entries in place, and
 * `addressOf` derives the address from them for the display, the summary rows and the request
 * alike. The applicant's addresses and the branches are loaded as lists for the fields and rows,
 * and fetched once more for saving.
 */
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
import { nls as addressTexts } from "@/resources/nls/address";
import { addressText } from "../address-text";
import {
  type ApplicantAddresses,
  addressOf,
  type Deliveries,
  type Delivery,
  fetchDeliveries,
  fetchDeliveryAddresses,
  newDeliveries,
  saveDeliveries,
} from "./model";
import { nls } from "./texts";

/**
 * `DeliveryMode` also allows values beyond the keys of the texts, so a mode without a text is
 * shown as it is stored.
 */
const modeName = (mode: string): string => (nls.modes as Record<string, string>)[mode] ?? mode;

/**
 * Keeps the card before the PIN, with the same labels, in both the address forms and the summary
 * rows.
 */
const deliveriesIn = ({ card, pin }: Pick<Deliveries, "card" | "pin">) => [
  { label: nls.cardDelivery, delivery: card },
  { label: nls.pinDelivery, delivery: pin },
];

/** The step in which the applicant chooses where the card, its PIN and its statements are sent. */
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
          <ReadOnly label={addressTexts.address.address} value={addressText(own.value.POSTAL)} />
        )}
      </FormSection>
      {/* Below all questions, as an address form would separate them. */}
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
  // `save` isn't given the lists, so it fetches them itself. If the applicant's addresses can't be
  // read, they count as unknown and saving goes on; if the branches can't be read, the error ends
  // the save before anything is sent.
  async save(wanted, about) {
    const [own, branches] = await Promise.all([fetchDeliveryAddresses(about), fetchPlacedBranches()]);
    await saveDeliveries(wanted, about, own, branches);
  },
  rows: ({ card, pin, statement }, { own, branches }) => [
    ...deliveriesIn({ card, pin }).map(({ label, delivery }) => {
      // Undefined for a home address that isn't known, for example; the row then shows the mode
      // with an empty second line.
      const address = addressOf(delivery, own, branches);
      return { label, value: [modeName(delivery.mode), address ? addressText(address) : ""] };
    }),
    { label: nls.statementDelivery, value: statement && nls.statementModes[statement] },
  ],
});

interface Props {
  label: string;
  /** The error if nothing is chosen, or if the home address is chosen but not known. */
  missing: string;
  /**
   * Changed in place by the fields, so it must be the step's own object and not a copy.
   */
  delivery: Delivery;
  own: Reading<ApplicantAddresses>;
  branches: Reading<readonly Branch[]>;
}

/**
 * The fields for one delivery, either the card's or the PIN's. "Home" is refused once the
 * addresses have been read without a home address among them; while they are still loading, the
 * rule lets it pass. As an observer, the component renders again when the mode, the branch or a
 * list changes.
 */
const DeliveryFields = observer(({ label, missing, delivery, own, branches }: Props) => {
  const { mode, branch } = delivery;
  // Until the lists are loaded, the empty defaults make a home or branch address undefined, so
  // none is shown.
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
          // This handler comes after the spread of `field` and replaces its `onChange`, so it has
          // to store the mode itself. The `||=` below fills in only an empty country: one chosen
          // earlier survives switching to another mode and back.
          delivery.mode = chosen;
          // Customers who live in the United States usually stay there.
          if (chosen === "CURRENT_ADDRESS" && own.value?.HOME?.country === "US") delivery.temporary.country ||= "US";
        }}
      />
      {/* In a column, as the address belongs to the branch above it. */}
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
            label={mode === "BRANCH" ? addressTexts.branch : addressTexts.address.address}
            value={addressText(address, branches.value?.find(({ id }) => id === branch && mode === "BRANCH")?.branchName)}
          />
        )}
      </Stack>
    </FormSection>
  );
});
