/*
 * Shows the one configuration that applies to all wallets, lets staff edit it and saves it as a
 * whole. The fields are bound to the configuration object itself, so the edited object is also
 * what gets sent. Which ledgers and limits appear, in the form as in the review rows, follows from
 * the keys of the text bundle. `before` fetches the stored configuration for comparison with the
 * edited one.
 */
import { bidi } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { fetchWalletConfiguration, type WalletConfiguration, type WalletOffer, walletConfiguration } from "@/records/wallets";
import { nls } from "./texts";

/**
 * Object.keys returns plain strings, hence the casts here and below. They hold only while the keys
 * of the texts equal those of the configuration.
 */
const ledgers = Object.keys(nls.ledgerDescription) as (keyof WalletConfiguration["ledgers"])[];
const limits = Object.keys(nls.limit) as (keyof WalletConfiguration["limits"])[];

/**
 * The body is the complete configuration, including the parts that weren't changed.
 */
const saveConfiguration = (configuration: WalletConfiguration): Promise<Answer> =>
  baseService.update({ ...walletConfiguration, body: configuration });

/** The settings for all wallets: offers, ledger accounts and limits. */
export default maintenance({
  headings: { VIEW: nls.header, EDIT: nls.header },
  // Returns the function that fetches, not its promise, and needs no parameters as there is just
  // one configuration.
  read: (_: object) => fetchWalletConfiguration,
  endpoint: () => [walletConfiguration],
  // The configuration exists already, so it's only ever viewed or edited, which is why there are
  // two headings.
  isNew: () => false,
  before: fetchWalletConfiguration,
  // The offer code identifies an offer and must differ from row to row. An offer named Festive
  // with the code F10 is summarized as "Festive (F10)". Limits are plain numbers and share the
  // configuration's currency.
  fields: (configuration) => (
    <>
      <FormSection heading={nls.offers}>
        <RowsField
          label={nls.offers}
          add={nls.createNew}
          newRow={(): WalletOffer => ({ offerCode: "", offerName: "" })}
          unique={({ offerCode }) => offerCode}
          summary={({ offerCode, offerName }) => bidi`${offerName} (${offerCode})`}
          {...field(configuration, "offers")}
        >
          {(offer) => (
            <>
              <TextField label={nls.offerName} required maxLength={60} {...field(offer, "offerName")} />
              <TextField label={nls.offerCode} required validator="ALPHANUMERIC" maxLength={10} {...field(offer, "offerCode")} />
            </>
          )}
        </RowsField>
      </FormSection>
      <FormSection heading={nls.ledgers}>
        {ledgers.map((name) => (
          <TextField
            key={name}
            label={nls.ledgerDescription[name]}
            required
            validator="NUMBERS"
            maxLength={20}
            {...field(configuration.ledgers, name)}
          />
        ))}
      </FormSection>
      <FormSection heading={nls.limits}>
        {limits.map((name) => (
          <AmountInput
            key={name}
            label={nls.limit[name]}
            currency={configuration.currency}
            required={nls.walletsetup[name]}
            {...field(configuration.limits, name)}
          />
        ))}
      </FormSection>
    </>
  ),
  // Ledgers and limits are renamed here, since the lists of keys above already have these names.
  // Each limit is joined with the currency: 100 becomes an amount of 100 in INR. Missing offers
  // leave just their heading.
  rows: ({ currency, offers, ledgers: numbers, limits: amounts }) => [
    { heading: nls.offers },
    ...(offers ?? []).map(({ offerCode, offerName }) => ({ label: offerCode, value: offerName })),
    { heading: nls.ledgers },
    ...ledgers.map((name) => ({ label: nls.ledgerDescription[name], value: numbers[name] })),
    { heading: nls.limits },
    ...limits.map((name) => ({ label: nls.limit[name], value: { amount: amounts[name]!, currency } })),
  ],
  send: saveConfiguration,
});
