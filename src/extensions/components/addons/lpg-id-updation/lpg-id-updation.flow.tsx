/*
 * Lets a customer register or change an LPG ID, with the personal details and the account that go
 * with it. When the form opens, it reads what the bank already has and fills in the fields, unless
 * they hold entries from an earlier request. The form's state then becomes a request without the
 * reading, and the chosen account is reduced to its ID. On sending, that ID moves into the address
 * and the rest forms the body.
 */
import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import type { GasConsumer, GasSubsidy } from "@/records/gas-subsidies";
import { nls } from "./texts";

const version = "cz/v1";

/** The address needs no ID, as each customer has only one subsidy. */
const subsidy = { url: "LPG", version } as const;

/**
 * Reads the existing subsidy, whose accountId only preselects the account and isn't copied into
 * the form.
 */
const searchLpgIdUpdation = (): Promise<GasSubsidy> => baseService.fetch({ url: "LPG/LPGDetails", version });

/**
 * The account fills the {srcAccount} placeholder in the address and isn't part of the body. The
 * dedupe key is the LPG ID alone, so the other details don't affect it.
 */
const createLpgIdUpdation = (consumer: GasConsumer, srcAccount: string): Promise<Answer> =>
  baseService.add({ url: "LPG/{srcAccount}", version, dedupeKey: [consumer.lpgId], body: consumer }, { srcAccount });

/**
 * The reading is kept beside the entries so that the fields can wait for it, which is why request
 * has to take it out again. The other names match those of the subsidy record, as opened copies
 * them by name.
 */
const initialValues = () => ({
  known: reading(searchLpgIdUpdation),
  account: null as Account | null,
  lpgId: "",
  dateOfBirth: "",
  name: "",
  addressLine1: "",
  addressLine2: "",
  addressLine3: "",
});

/** Registers the customer's LPG ID and the account that receives the subsidy for cooking gas. */
export default flow({
  transactionName: nls.header,
  banner: nls.reviewHeader,
  buttons: { confirm: nls.confirm },
  initialValues,
  // Fills the form from the bank's record. The read must finish before the copy, or there would be
  // nothing to copy.
  async opened(entered) {
    // With a value already read, copying again could overwrite what the customer has typed since.
    if (entered.known.value) return;
    await entered.known.readValue();
    // The form has no accountId field: its account is a whole Account, which the input finds from
    // the preselected ID. Without a record, the empty object leaves the initial values as they
    // are.
    const { accountId: _, ...consumer } = (entered.known.value ?? {}) as Partial<GasSubsidy>;
    // An empty LPG ID is the sign of a new form. If a returned request has one, none of its fields
    // are replaced, not even the address lines.
    if (!entered.lpgId) Object.assign(entered, consumer); // a request that was sent back keeps its own entries
  },
  endpoint: () => [subsidy],
  fields: (entered) => (
    <Loaded needed reading={entered.known}>
      {({ accountId }) => (
        <FormSection>
          <TextField
            label={nls.lpgId}
            required
            maxLength={17}
            rule={(id) => !/^\d{17}$/.test(id) && nls.idRule}
            {...field(entered, "lpgId")}
          />
          <BirthDateField label={nls.birthDate} required {...field(entered, "dateOfBirth")} />
          <TextField label={nls.name} required validator="NAME" maxLength={60} {...field(entered, "name")} />
          <AccountInput label={nls.account} required preselected={accountId} {...field(entered, "account")} />
          <TextField label={nls.line1} required maxLength={35} {...field(entered, "addressLine1")} />
          <TextField label={nls.line2} maxLength={35} {...field(entered, "addressLine2")} />
          <TextField label={nls.line3} maxLength={35} {...field(entered, "addressLine3")} />
        </FormSection>
      )}
    </Loaded>
  ),
  // The account can be null only until the required field is filled, so it's set by the time a
  // request is made.
  request: ({ known: _, account, ...consumer }) => ({ ...consumer, srcAccount: account!.id }),
  // These rows read the request and not the form, so the account is the srcAccount ID made above.
  rows: ({ lpgId, srcAccount, name, dateOfBirth, addressLine1, addressLine2, addressLine3 }) => [
    { label: nls.lpgId, value: lpgId, main: true },
    { label: nls.birthDate, value: dateOfBirth },
    { label: nls.name, value: name },
    { label: nls.account, value: srcAccount },
    { label: nls.line1, value: addressLine1 },
    { label: nls.line2, value: addressLine2 },
    { label: nls.line3, value: addressLine3 },
  ],
  // The ID is an object, and the address takes just its value.
  send: ({ srcAccount, ...consumer }) => createLpgIdUpdation(consumer, srcAccount.value),
  confirmation: { successMessage: nls.updated },
});
