/*
 * Describes to `maintenance` how one merchant is created, viewed, edited and deleted. With a
 * merchant code in the parameters the stored record is fetched; without one the flow starts from a
 * blank merchant that is marked as new. The same record feeds the form fields, the read-only rows
 * and the actions. It ends in saveMerchant, which creates or updates depending on the isNew flag
 * set here.
 */
import { format } from "@/base-models/formatters";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import type { Merchant } from "@/records/merchants";
import { nls } from "../merchant.texts";
import { deleteMerchant, fetchMerchant, oneMerchant, saveMerchant } from "../merchants";
import { nls as qr } from "../view-qr-code/texts";

const { labels, merchant: messages } = nls;
const accountTypes = optionsOf(nls.accountTypes);

/**
 * Wraps one regular expression in the list form that the fields' validator takes. Callers pass the
 * field's own message, so a malformed value is explained in the same words as a missing one.
 */
const pattern = (allowed: string, messageDetail: string) => [{ type: "regExp" as const, options: { pattern: allowed, messageDetail } }];
const address = "(https?://|/(?!/)).+";

export default maintenance({
  headings: nls.names,
  // Gives a function only if there is a code; otherwise the result is falsy and there is nothing
  // to fetch.
  read: ({ merchantCode }: { merchantCode?: string }) => merchantCode && (() => fetchMerchant(merchantCode)),
  // The isNew flag unlocks the code field and later makes saveMerchant add a record instead of
  // updating one. The account type starts as CSA, so one radio option is already chosen.
  initialValues: (): Merchant => ({
    merchantCode: "",
    merchantDescription: "",
    accountType: "CSA",
    accountId: "",
    staticUrl: "",
    dynamicUrl: "",
    isNew: true,
  }),
  // A record without the flag counts as existing, because !! turns undefined into false.
  isNew: ({ isNew }) => !!isNew,
  endpoint: ({ merchantCode }) => [{ url: oneMerchant }, { merchantCode }],
  // The code can be typed only for a new merchant, since updates and deletions use it as the key
  // in their address. Dynamic URL is the one field without a required message.
  fields: (merchant) => (
    <FormSection>
      <TextField
        label={labels.merchantCode}
        required={messages.merchantId}
        maxLength={20}
        disabled={!merchant.isNew}
        validator={pattern("[A-Za-z0-9_-]+", messages.merchantId)}
        {...field(merchant, "merchantCode")}
      />
      <TextField
        label={labels.merchantDescription}
        required={messages.merchantDescription}
        maxLength={80}
        {...field(merchant, "merchantDescription")}
      />
      <RadioField label={labels.accountType} required={messages.accountType} options={accountTypes} {...field(merchant, "accountType")} />
      <TextField
        label={labels.accountId}
        required={messages.accountId}
        inputMode="numeric"
        maxLength={20}
        validator={pattern("\\d{6,20}", messages.accountId)}
        {...field(merchant, "accountId")}
      />
      <TextField
        label={labels.staticUrl}
        required={messages.staticUrl}
        help={nls.help.staticUrl}
        validator={pattern(address, messages.staticUrl)}
        {...field(merchant, "staticUrl")}
      />
      <TextField
        label={labels.dynamicUrl}
        help={nls.help.dynamicUrl}
        validator={pattern(address, messages.dynamicUrl)}
        {...field(merchant, "dynamicUrl")}
      />
    </FormSection>
  ),
  rows: ({ merchantCode, merchantDescription, accountType, accountId, staticUrl, dynamicUrl }) => [
    { label: labels.merchantCode, value: merchantCode },
    { label: labels.merchantDescription, value: merchantDescription, main: true },
    { label: labels.accountType, value: accountType, options: accountTypes },
    { label: labels.accountId, value: accountId, main: true },
    { label: labels.staticUrl, value: staticUrl },
    { label: labels.dynamicUrl, value: dynamicUrl },
  ],
  // The description goes to the QR code screen as its name and into the deletion question: for
  // Lakeside Toys it reads "Are you sure you want to delete Lakeside Toys?".
  actions: ({ merchantCode, merchantDescription }, dashboard) => [
    { label: qr.heading, onClick: () => void dashboard.loadComponent("view-qr-code", { id: merchantCode, name: merchantDescription }) },
    {
      label: nls.delete,
      final: true,
      question: format(nls.deletionQuestion, { name: merchantDescription }),
      transactionName: nls.deletion,
      confirmation: {
        confirmScreenDetails: [
          { label: labels.merchantCode, value: merchantCode },
          { label: labels.merchantDescription, value: merchantDescription },
        ],
      },
      onClick: () => deleteMerchant(merchantCode),
    },
  ],
  send: saveMerchant,
});
