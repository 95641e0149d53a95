import { observable, toJS } from "mobx";
import type { ReactNode } from "react";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { showMessages } from "@/base-models/messages";
import { openWindow, pageAddress } from "@/base-models/portal";
import { type Answer, FailedCall } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type AddressEntry, AddressInput, emptyAddress } from "@/framework/elements/api/places/address-input";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { contactsOf, fetchOwnParty, type Party } from "@/records/parties";
import { nls as service } from "@/resources/nls/service-base";
import { nls } from "./insurance.texts";

const version = "cz/v1";

const { rows: labels } = nls;

/** The person who takes out a policy, with the details that the insurer needs. */
interface Proposer {
  fullName: string;
  birthDate: string;
  occupation?: string;
  email: string;
  mobile?: string;
  /** The home address. For home insurance, it's the address of the insured home. */
  address: AddressEntry;
}

function addressOf({ addresses }: Party): AddressEntry {
  const home = addresses?.find(({ type }) => type === "RES")?.postalAddress;
  const { country, state, city, zipCode, line1, line2, line3, line4 } = { ...emptyAddress(), ...home };
  const more = [line2, line3, line4].filter(Boolean).join(", ");
  return { country, state: state ?? "", city, zipCode: zipCode ?? "", line1, line2: more };
}

/** Returns further details of the customer, such as the occupation. */
const fetchInfo = (): Promise<Pick<Proposer, "occupation">> => baseService.fetch({ url: "parties/otherinfo", version });

async function fetchProposer(withOccupation?: boolean): Promise<Proposer> {
  const [party, info] = await Promise.all([fetchOwnParty(), withOccupation && unlessFailed(fetchInfo)]);
  const { fullName, birthDate = "" } = party.personalDetails;
  const { email = "", mobile } = contactsOf(party);
  return { fullName, birthDate, occupation: info ? info.occupation : undefined, email, mobile, address: addressOf(party) };
}

/** The insurer's price. */
export interface Quote {
  /** Identifies the proposal when its premium is paid. Missing if the insurer has only returned a price. */
  transactionId?: string;
  totalPremium: Amount;
  basePremium?: Amount;
  fullTermPremium?: Amount;
  serviceTax?: Amount;
  fromDate?: string;
  toDate?: string;
  policyNo?: string;
}

const noNumbers = { externalReferenceId: undefined, externalReferenceNumber: undefined, hostReference: undefined };

interface Product<Entered extends object, Resource extends string, Proposal extends object, Told extends object> {
  /** The part of the address that stands for the insurer's service. */
  resource: Resource;
  /** Returns the address of the page where the premium for a proposal is paid. Without a proposal, the policy is bought there. */
  premiumPage: (transactionId?: string) => string | undefined;
  texts: { heading: string; cards: Record<string, string> };
  initialValues: () => Entered;
  /** The heading for the proposer's address. Missing if the insurer doesn't need the address. */
  address?: string;
  /** True if the price depends on the proposer's occupation. */
  byOccupation?: boolean;
  /** Clears entries that only fit the previously chosen product. */
  another?: (entered: Entered) => void;
  fields: (entered: Entered & { card: string }) => ReactNode;
  /**
   * Returns everything that is sent to the insurer. If this includes the proposer's details, the review shows them without further rows.
   */
  proposal: (entered: Entered & { card: string }, proposer: Proposer) => Proposal & Partial<Proposer>;
  rows: (entered: Entered & { card: string }, sent: Proposal) => SectionedRows;
  /** Converts the insurer's response, if it has a different form. */
  quoteOf?: (answer: Told, entered: Entered & { card: string }) => Partial<Quote>;
  /** Issues the policy, if that requires a separate request. */
  issue?: (transactionId: string) => Promise<Answer<Partial<Quote>>>;
}

/**
 * Creates a form for an insurance: the details of what is to be insured, the insurer's price as the review, and the link to the payment.
 */
export const insurance = <Entered extends object, Resource extends string, Proposal extends object, Told extends object = Quote>({
  resource,
  premiumPage,
  texts,
  initialValues,
  address,
  byOccupation,
  another,
  fields,
  proposal,
  rows,
  quoteOf,
  issue,
}: Product<Entered, Resource, Proposal, Told>) => {
  const cards = optionsOf(texts.cards);
  const openInsurer = (transactionId?: string) => {
    const page = pageAddress(premiumPage(transactionId));
    if (page) openWindow(page);
  };
  return flow({
    heading: texts.heading,
    transactionName: texts.heading,
    initialValues: () => {
      const proposer = observable<Pick<Proposer, "birthDate" | "email" | "address">>({ birthDate: "", email: "", address: emptyAddress() });
      return {
        known: reading(
          () => fetchProposer(byOccupation),
          ({ birthDate, email, address }) => Object.assign(proposer, { birthDate, email, address }),
        ),
        proposer,
        about: observable({ ...initialValues(), card: "" }, {}, { deep: false }),
      };
    },
    opened: ({ known }) => known.value || known.read(),
    fields: ({ known, proposer, about }) => (
      <>
        <FormSection>
          <RadioField label={nls.product} required options={cards} {...field(about as { card: string }, "card", () => another?.(about))} />
        </FormSection>
        {about.card && (
          <Loaded needed reading={known}>
            {({ birthDate, email }) => (
              <>
                {fields(about)}
                {!birthDate && (
                  <FormSection>
                    <BirthDateField label={labels.birthDate} required {...field(proposer, "birthDate")} />
                  </FormSection>
                )}
                {address && (
                  <FormSection heading={address}>
                    <AddressInput address={proposer.address} />
                    {!email && (
                      <TextField label={labels.email} required validator="EMAIL" inputMode="email" {...field(proposer, "email")} />
                    )}
                  </FormSection>
                )}
              </>
            )}
          </Loaded>
        )}
      </>
    ),
    async request({ known, proposer, about }) {
      const entered = toJS(about);
      const sent = proposal(entered, { ...known.value!, ...toJS(proposer) });
      const answer = await baseService.add<Told>({ url: `${resource}/calculatePremium` as const, version, body: sent, readOnly: true });
      const quote = Object.assign(answer, quoteOf?.(answer, entered)) as unknown as Answer<Quote>;
      if (!quote.totalPremium) {
        showMessages(null, [service.failed]);
        throw new FailedCall(0, undefined, undefined, "abort"); // keeps the form open
      }
      return { entered, sent, quote };
    },
    banner: ({ quote }) => (quote.transactionId ? nls.banner : nls.priceOnly),
    buttons: { review: nls.getQuote, confirm: ({ quote }) => (quote.transactionId ? nls.apply : nls.toInsurer) },
    rows: ({ entered, sent, quote }) => [
      { label: labels.product, value: entered.card, options: cards, main: true },
      { label: labels.totalPremium, value: quote.totalPremium, main: true },
      { label: labels.name, value: sent.fullName },
      { label: labels.birthDate, value: sent.birthDate },
      { label: labels.occupation, value: sent.occupation },
      { label: labels.email, value: sent.email },
      { label: labels.mobile, value: sent.mobile },
      { label: address ?? "", value: sent.address && addressLines(sent.address) },
      ...rows(entered, sent),
      { label: labels.fromDate, value: quote.fromDate },
      { label: labels.toDate, value: quote.toDate },
      { label: labels.basePremium, value: quote.basePremium },
      { label: labels.fullTermPremium, value: quote.fullTermPremium },
      { label: labels.serviceTax, value: quote.serviceTax },
    ],
    async send({ quote }): Promise<Answer<Partial<Quote>> | undefined> {
      const { transactionId } = quote;
      if (!transactionId) return void openInsurer(); // the review stays open, with the price
      if (issue) return issue(transactionId);
      // The insurer has had the proposal since it returned the price. The reference numbers of that request would be mistaken for the
      // policy's.
      return Object.assign({}, quote, { status: { result: "SUCCESSFUL" }, ...noNumbers });
    },
    confirmation: ({ policyNo }, { entered, sent, quote }) => ({
      successMessage: nls.unpaid,
      statusMessages: nls.due,
      confirmScreenDetails: [
        { label: labels.name, value: sent.fullName },
        { label: labels.product, value: entered.card, options: cards },
        { label: labels.transactionId, value: quote.transactionId },
        { label: labels.policyNo, value: policyNo, result: true },
        { label: labels.fromDate, value: quote.fromDate },
        { label: labels.toDate, value: quote.toDate },
        { label: labels.totalPremium, value: quote.totalPremium },
      ],
      actions: [{ label: nls.pay, main: true, onClick: () => openInsurer(quote.transactionId) }],
    }),
  });
};
