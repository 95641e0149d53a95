/*
 * Builds the whole donation flow of a relief fund, from the form to the confirmation. Opening it
 * reads the donor's own record and fills in contacts and address, the fields edit these values,
 * and `request` turns them into the record that `send` passes to the bank. `rows` describes that
 * record rather than the entries, so it doesn't depend on the form's state. `posted` affects
 * nearly every stage: with it, the donor's address and the account's branch are part of the
 * donation; without it, a purpose takes their place.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { device } from "@/base-models/device";
import { format, formatCurrency } from "@/base-models/formatters";
import type { Answer, Numbered } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { getValidator } from "@/base-models/validations";
import type { Amount, Identifier } from "@/base-models/values";
import { saveFavourite } from "@/components/payments/favorites/save-favourite";
import { PaymentAmountInput } from "@/components/payments/payment-amount-input";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { LoadingMark } from "@/framework/elements/api/calls/loading-mark";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { type Row, Rows } from "@/framework/elements/api/display/rows";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchCountryList, fetchStates } from "@/framework/elements/api/places/countries";
import { addressLines, countryName } from "@/framework/elements/api/places/postal-address";
import { stateName } from "@/framework/elements/api/places/state-name";
import type { Account } from "@/records/accounts";
import { findBranch } from "@/records/branches";
import type { PostalAddress } from "@/records/locations";
import { contactsOf, fetchOwnParty } from "@/records/parties";
import { rupee } from "@/resources/bank";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls as form } from "@/resources/nls/form";
import { nls } from "./relief-fund.texts";

const { labels } = nls;
const { actions } = confirmTexts.confirm;

/** The highest amount that the funds can process. */
const greatest = 99_999_999_999_999.98;

const plain = getValidator("COMMENTS", nls.special);
const letters = getValidator("ALPHABETS_WITH_SPACE", nls.letters);
/**
 * Separators are refused too: "0201" passes, but "020-1" doesn't. The fields that use it limit the
 * length to 14 themselves.
 */
const digits = getValidator("NUMBERS", nls.digits);

/** Returns the address of the account's branch. The funds expect it without state and postal code. */
async function branchOf({ branchCode }: Account): Promise<Partial<PostalAddress>> {
  const branch = await findBranch(branchCode);
  // If there is no branch, or it has no address, the result consists of empty texts, and the
  // donation can still be sent. An error from `findBranch` isn't caught here and reaches the
  // caller.
  const { line1 = "", line2, city = "", country = "" }: Partial<PostalAddress> = branch?.branchAddress?.postalAddress ?? {};
  // `line2` gets its fallback here instead of a default above, because a default only replaces
  // undefined, while `??` also turns null into an empty text.
  return { line1, line2: line2 ?? "", city, state: "", country, zipCode: "" };
}

/**
 * Uses one text for both parts of the identifier. If the value is undefined, as with a donor who
 * has no tax number, both parts are empty texts.
 */
const identifier = (value = ""): Identifier => ({ value, displayValue: value });

interface Fund {
  /**
   * The part of the request's URL in which the funds differ.
   */
  resource: "armyrelieffund" | "pmrelieffund";
  texts: typeof nls.army;
  /** True if the donor receives the receipt by post. */
  posted?: boolean;
}

type Thanked = Answer<{ hostReferenceNo?: string } & Numbered>;

/** A donation from the favourites, which the donor wants to repeat. */
interface Params {
  /**
   * The amount goes into the initial values, and the account is preselected in its field. Contacts
   * and address aren't taken from the favourite but from the donor's record, as with a new
   * donation.
   */
  again?: { amount: number; debitAccountId: string };
}

/**
 * The donor's record is a reading among the values, so that `opened`, `fields` and `request` share
 * a single result. A repeated donation starts with its earlier amount; otherwise the amount is
 * null until the donor enters one.
 */
const initialValues = ({ again }: Params) => ({
  donor: reading(fetchOwnParty),
  account: null as Account | null,
  amount: again?.amount ?? null,
  purpose: "",
  address1: "",
  address2: "",
  city: "",
  state: "",
  country: "",
  mobno: "",
  phoneno: "",
});

/** The fields for country and state, which the bank stores as codes. */
const Region = observer(({ place }: { place: { country: string; state: string } }) => {
  // The initialiser of `useState` creates the choices once for the life of the component. Creating
  // them in each render would replace the object that holds them. The states are fetched for the
  // chosen country, so they depend on the first field.
  const [choices] = useState(() => dependentOptions(place, { country: fetchCountryList, state: ({ country }) => fetchStates(country) }));
  return (
    <>
      <SelectField label={labels.country} {...choices.field("country")} />
      <SelectField label={labels.state} {...choices.field("state")} />
    </>
  );
});

/** Returns true if the text only consists of spaces. It then looks like a missing number, but would be sent. */
const isBlank = (text: string) => !!text && !text.trim();

/**
 * The part of a donation record that the payment rows read. It's kept small so that these rows can
 * be built for the review and for the confirmation.
 */
interface Given {
  debitAccountId: Identifier;
  amount: Amount;
  /** The purpose of the donation, if the receipt isn't sent by post. */
  address2?: string;
}

/**
 * The time is a fixed text, because the record carries no date.
 */
const transferOf = ({ debitAccountId, amount }: Given): Row[] => [
  { label: labels.from, value: debitAccountId },
  { label: labels.when, value: nls.now },
  { label: labels.amount, value: amount, main: true },
];

/** Returns the rows about the payment, for a fund that doesn't need the donor's address. */
const moneyOf = (gift: Given, { fund }: typeof nls.army): Row[] => [
  { label: labels.destination, value: fund, main: true },
  { label: labels.purpose, value: gift.address2 },
  ...transferOf(gift),
];

/** Shows the address of the chosen account's branch. */
const Branch = observer(({ account }: { account: Account }) => {
  // The form uses the branch code as the key of this component. An account of another branch
  // therefore mounts it anew, and the old lines can't linger, while a different account of the
  // same branch keeps what is shown.
  const branch = useReading(() => branchOf(account));
  const { line1, line2 } = branch.value ?? {};
  return (
    <>
      {line1 && <ReadOnly label={labels.branch1} value={line1} />}
      {line2 && <ReadOnly label={labels.branch2} value={line2} />}
      {branch.busy && <LoadingMark />}
    </>
  );
});

/** Creates a form for donations to one of the government's relief funds, from one of the customer's accounts. */
export const donation = ({ resource, texts, posted }: Fund) =>
  flow({
    heading: texts.heading,
    transactionName: texts.transaction,
    banner: texts.review,
    buttons: { review: nls.transfer, clear: nls.reset, confirm: nls.confirm },
    initialValues,
    async opened(entered) {
      // If the donor is already there, the entries have been filled in before. Doing it again
      // would overwrite what the donor has changed since.
      if (entered.donor.value) return;
      // This comes before the check for a returned request, since `fields` and `request` need the
      // donor in that case as well.
      const donor = await entered.donor.readValue();
      if (entered.city || entered.mobno || entered.phoneno) return; // a request that was sent back keeps its own entries
      const { phone: phoneno = "", mobile: mobno = "" } = contactsOf(donor);
      // Without `posted` the address stays empty. Its fields aren't shown then, so the donor would
      // otherwise send an address without seeing it.
      const { line1 = "", line2 = "", city = "", state = "", country = "" } = (posted && donor.addresses?.[0]?.postalAddress) || {};
      Object.assign(entered, { address1: line1, address2: line2, city, state, country, phoneno, mobno });
    },
    // If the donor's record has no full name, a message replaces the form and the submit button is
    // hidden; `request` relies on this when it asserts the name. The mobile number may be left
    // empty. If it consists of spaces only, it's treated as missing, unless there is a phone
    // number. The branch is only shown once an account is chosen.
    fields: (entered, { again }) => (
      <Loaded needed reading={entered.donor}>
        {({ personalDetails, identifications }) =>
          personalDetails.fullName ? (
            <>
              <PageSection heading={nls.customerDetails}>
                <Rows
                  rows={[
                    { label: labels.name, value: personalDetails.fullName },
                    { label: labels.email, value: personalDetails.email },
                    { label: labels.pan, value: identifications?.[0]?.id },
                  ]}
                />
              </PageSection>
              <FormSection>
                {posted && (
                  <>
                    <TextField label={labels.line1} required validator={plain} maxLength={35} {...field(entered, "address1")} />
                    <TextField label={labels.line2} validator={plain} maxLength={35} {...field(entered, "address2")} />
                    <TextField label={labels.city} required validator={letters} maxLength={35} {...field(entered, "city")} />
                    <Region place={entered} />
                  </>
                )}
                <TextField
                  label={labels.mobile}
                  required={isBlank(entered.mobno) && !entered.phoneno && nls.phoneMissing}
                  validator={digits}
                  maxLength={14}
                  {...field(entered, "mobno")}
                />
                <TextField label={labels.phone} validator={digits} maxLength={14} {...field(entered, "phoneno")} />
              </FormSection>
              <FormSection heading={nls.bankDetails} help={nls.note}>
                <AccountInput
                  label={labels.account}
                  query={{ accountCurrency: rupee }}
                  required
                  preselected={again && identifier(again.debitAccountId)}
                  {...field(entered, "account")}
                  leadsOn={posted}
                />
                {posted && entered.account && <Branch key={entered.account.branchCode} account={entered.account} />}
                {!posted && <ReadOnly label={labels.toAccount} value={texts.fund} />}
                <PaymentAmountInput
                  label={labels.amount}
                  required
                  currency={rupee}
                  min={1}
                  rule={(amount) => amount! > greatest && format(form.limits.above, { max: formatCurrency(greatest, rupee) })}
                  from={entered.account}
                  {...field(entered, "amount")}
                />
                {!posted && <TextField label={labels.purpose} validator={plain} maxLength={35} {...field(entered, "purpose")} />}
              </FormSection>
            </>
          ) : (
            <>
              <p role="alert">{nls.nameMissing}</p>
              <HideSubmit />
            </>
          )
        }
      </Loaded>
    ),
    // The assertions hold because the form only appears with a loaded donor, and account and
    // amount are required. For a posted fund the branch's address is read again here, so the
    // request waits for it and fails if the reading does.
    async request({ donor, account, amount, purpose, address1, address2, city, state, country, mobno, phoneno }) {
      // The first identification counts as the tax number, just as in the form. If the donor has
      // none, `taxNumber` is undefined, and `pancard` is sent with empty texts.
      const { personalDetails, identifications: [taxNumber] = [] } = donor.value!;
      return {
        accountHolderName: personalDetails.fullName!,
        address1,
        address2: posted ? address2 : purpose, // the record has no member for a purpose
        city,
        state,
        country,
        emailid: identifier(personalDetails.email),
        nmemailid: "",
        nmphoneno: "",
        phoneno,
        mobno,
        debitAccountId: account!.id as Identifier,
        amount: { amount: amount!, currency: rupee },
        pancard: {
          type: taxNumber?.type ?? "",
          id: identifier(taxNumber?.id),
          identificationId: "",
          citizenship: "",
          permanentResident: "",
        },
        ...(posted && { branchAddress: await branchOf(account!) }),
      };
    },
    // Works on the record alone, so a stored request can be shown to an approver in the same way
    // as a new one to the donor.
    rows: (gift) => {
      const { accountHolderName, emailid, pancard, mobno, phoneno } = gift;
      // Both layouts use these rows. They are put together here so that the contacts stay alike
      // for each fund.
      const contacts = [
        { label: labels.email, value: emailid },
        { label: labels.phone, value: phoneno },
        { label: labels.mobile, value: mobno },
        { label: labels.pan, value: pancard?.id },
      ];
      // In this case `address2` holds the purpose. It's left to `moneyOf` to show it under the
      // right label, and no address rows appear.
      if (!posted)
        return [
          { heading: nls.customerDetails },
          { label: labels.name, value: accountHolderName },
          ...contacts,
          { heading: nls.bankDetails },
          ...moneyOf(gift, texts),
        ];
      // State and country are stored as codes and have to be turned into names. The state's name
      // is looked up together with the country.
      const { address1, address2, city, state, country, branchAddress } = gift;
      return [
        { heading: nls.customerDetails },
        { label: labels.to, value: texts.fund, main: true },
        { label: labels.name, value: accountHolderName },
        { label: labels.line1, value: address1 },
        { label: labels.line2, value: address2 },
        { label: labels.city, value: city },
        { label: labels.state, value: stateName(state, country) },
        { label: labels.country, value: countryName(country) },
        ...contacts,
        { heading: nls.bankDetails },
        { label: labels.branch, value: addressLines(branchAddress ?? {}) },
        ...transferOf(gift),
      ];
    },
    confirmRows: posted ? undefined : (gift) => moneyOf(gift, texts),
    followUps: [
      posted && {
        label: actions.morePaymentOptions,
        opens: device.small ? "payment-landing" : "favorites",
      },
    ],
    // If the answer has no host reference number, the reference number from its status is used.
    // Only a posted fund passes it on, to the action that saves a favourite, and has its own
    // template; the other fund adds nothing to the confirmation.
    confirmation: ({ status, hostReferenceNo = status?.referenceNumber }: Thanked) =>
      posted ? { actions: [saveFavourite(hostReferenceNo)], template: "confirm-screen/confirm-screen-army-relief" } : {},
    // Sends what `request` returned without changing it. With the resource "armyrelieffund", it's
    // posted to "cz/v1/armyrelieffund".
    send: (gift): Promise<Thanked> => baseService.add({ url: resource, version: "cz/v1", dedupeKey: [], body: gift }),
  });
