import { observer } from "mobx-react-lite";
import { useState } from "react";
import { saveFavourite } from "@/components/payments/favorites/save-favourite";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { getValidator } from "@/framework/base-models/validations";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded, NothingToSend } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { dependent } from "@/framework/elements/api/fields/dependent";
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
import type { Identifier } from "@/records/values";
import { nls as confirmScreen } from "@/resources/nls/confirm-screen";
import { nls } from "./relief-fund.texts";

const { labels } = nls;
const { actions } = confirmScreen.confirm;

const plain = getValidator("COMMENTS", nls.special);
const letters = getValidator("ALPHABETS_WITH_SPACE", nls.letters);
const digits = getValidator("NUMBERS", nls.digits);

/** What the bank knows of the donor. */
interface Donor {
  personalDetails: { fullName?: string; email?: string; mobileNumber?: string };
  identifications?: { type: string; id: string }[];
  addresses?: { postalAddress: { line1?: string; line2?: string; city?: string; state?: string; country?: string } }[];
}

const fetchDonor = async (): Promise<Donor> => (await baseService.fetch<{ party: Donor }>({ url: "me/party" })).party;

/** Where the branch is that keeps the account. The funds know branches without state and postal code. */
async function branchOf({ branchCode }: Account): Promise<Partial<PostalAddress>> {
  const branch = await findBranch(branchCode);
  const { line1 = "", line2, city = "", country = "" }: Partial<PostalAddress> = branch?.branchAddress?.postalAddress ?? {};
  return { line1, line2: line2 ?? "", city, state: "", country, zipCode: "" };
}

const identifier = (value = ""): Identifier => ({ value, displayValue: value });

interface Fund {
  resource: "armyrelieffund" | "pmrelieffund";
  texts: typeof nls.army;
  /** The receipt goes to the donor by post. */
  posted?: boolean;
}

type Given = Answer<{ hostReferenceNo: string }>;

/** A gift that the donor has kept as a favourite, to be made again. */
interface Params {
  again?: { amount: number; debitAccountId: string };
}

const start = ({ again }: Params) => ({
  donor: reading(fetchDonor),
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

/** Country and state, which the bank keeps by their codes. */
const Region = observer(({ place }: { place: { country: string; state: string } }) => {
  const [choices] = useState(() => dependent(place, { country: fetchCountryList, state: ({ country }) => fetchStates(country) }));
  return (
    <>
      <SelectField label={labels.country} {...choices.field("country")} />
      <SelectField label={labels.state} {...choices.field("state")} />
    </>
  );
});

/** A gift to a relief fund of the government, from one of the customer's accounts. */
export const donation = ({ resource, texts, posted }: Fund) =>
  flow({
    heading: texts.heading,
    transactionName: texts.transaction,
    banner: texts.review,
    buttons: { review: nls.transfer },
    start,
    async opened(entered) {
      if (entered.donor.value) return;
      await entered.donor.obtain();
      if (entered.city || entered.mobno || entered.phoneno) return; // a request that was sent back begins with its own
      const { personalDetails, addresses } = (entered.donor.value ?? {}) as Partial<Donor>;
      const { line1 = "", line2 = "", city = "", state = "", country = "" } = (posted && addresses?.[0]?.postalAddress) || {};
      Object.assign(entered, { address1: line1, address2: line2, city, state, country, mobno: personalDetails?.mobileNumber ?? "" });
    },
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
                  required={!entered.phoneno && nls.phoneMissing}
                  validator={digits}
                  maxLength={14}
                  {...field(entered, "mobno")}
                />
                <TextField label={labels.phone} validator={digits} maxLength={14} {...field(entered, "phoneno")} />
              </FormSection>
              <FormSection heading={nls.bankDetails} help={nls.note}>
                <AccountInput
                  label={labels.account}
                  query={{ accountCurrency: "INR" }}
                  required
                  preselected={again && identifier(again.debitAccountId)}
                  {...field(entered, "account")}
                />
                <AmountInput label={labels.amount} required currency="INR" min={1} {...field(entered, "amount")} />
                {!posted && <TextField label={labels.purpose} validator={plain} maxLength={35} {...field(entered, "purpose")} />}
              </FormSection>
            </>
          ) : (
            <>
              <p role="alert">{nls.nameMissing}</p>
              <NothingToSend />
            </>
          )
        }
      </Loaded>
    ),
    async request({ donor, account, amount, purpose, address1, address2, city, state, country, mobno, phoneno }) {
      const { personalDetails, identifications: [taxNumber] = [] } = donor.value!;
      return {
        accountHolderName: personalDetails.fullName!,
        emailid: identifier(personalDetails.email),
        pancard: { type: taxNumber?.type ?? "", id: identifier(taxNumber?.id) },
        debitAccountId: account!.id as Identifier,
        amount: { amount: amount!, currency: "INR" },
        mobno,
        phoneno,
        ...(posted ? { address1, address2, city, state, country, branchAddress: await branchOf(account!) } : { purpose }),
      };
    },
    rows: ({ accountHolderName, emailid, pancard, debitAccountId, amount, mobno, phoneno, ...about }) => [
      { label: labels.to, value: texts.fund, main: true },
      { label: labels.amount, value: amount, main: true },
      { label: labels.from, value: debitAccountId },
      { label: labels.when, value: nls.now },
      // Of a gift without a purpose the bank keeps none.
      ...("address1" in about
        ? [
            { label: labels.branch, value: addressLines(about.branchAddress ?? {}) },
            { label: labels.name, value: accountHolderName },
            { label: labels.line1, value: about.address1 },
            { label: labels.line2, value: about.address2 },
            { label: labels.city, value: about.city },
            { label: labels.state, value: stateName(about.state, about.country) },
            { label: labels.country, value: countryName(about.country) },
          ]
        : [{ label: labels.purpose, value: about.purpose }]),
      { label: labels.email, value: emailid },
      { label: labels.mobile, value: mobno },
      { label: labels.phone, value: phoneno },
      { label: labels.pan, value: pancard?.id },
    ],
    messages: posted ? { AUTO_AUTH: nls.note } : undefined,
    ways: [posted && { label: actions.morePaymentOptions, onClick: ({ dashboard }) => dashboard.loadComponent("payment-landing") }],
    confirmation: ({ hostReferenceNo }: Given) => ({ actions: [posted && saveFavourite(hostReferenceNo)] }),
    send: (gift): Promise<Given> => baseService.add({ url: resource, version: "cz/v1", data: JSON.stringify(gift) }),
  });
