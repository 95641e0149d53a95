import { observable, toJS } from "mobx";
import type { ReactNode } from "react";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { openWindow, pageAddress } from "@/base-models/portal";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount, Having } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchOwnParty, type Party } from "@/records/parties";
import { nls } from "./insurance.texts";

const version = "cz/v1";

const { rows: labels } = nls;

/** Whom the policy is for, as the bank knows him. */
type Proposer = Having<Party["personalDetails"], "birthDate"> & { occupation?: string };

/** What the bank knows of a customer besides. */
const fetchInfo = (): Promise<Pick<Proposer, "occupation">> => baseService.fetch({ url: "parties/otherinfo", version });

/** The insurer's price. */
export interface Quote {
  /** By it the premium is paid. Not every insurer tells it. */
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

interface Product<Entered extends object, Resource extends string, Proposal extends object> {
  /** The insurer's service for it, below the bank's own. */
  resource: Resource;
  /** Where the premium for a proposal is paid. */
  premiumPage: (transactionId: string) => string | undefined;
  texts: { heading: string; cards: Record<string, string> };
  start: () => Entered;
  /** The price depends on how old the proposer is. */
  byAge?: boolean;
  /** The price depends on what the proposer does for a living. */
  byOccupation?: boolean;
  /** Clears what fits only the card that was chosen before. */
  another?: (entered: Entered) => void;
  fields: (entered: Entered & { card: string }, proposer: Proposer) => ReactNode;
  /** What the insurer reckons with. */
  proposal: (entered: Entered & { card: string }, proposer: Proposer) => Proposal;
  rows: (entered: Entered & { card: string }) => SectionedRows;
  /** Where the answer to a proposal has a form of its own. */
  quoteOf?: (answer: never, entered: Entered) => Quote;
  /** Where the policy is issued by a call of its own. */
  issue?: (transactionId: string) => Promise<Answer<Partial<Quote>>>;
}

/** One road to all insurances: what is to be insured, the proposal, the insurer's price, and the way to pay it. */
export const insurance = <Entered extends object, Resource extends string, Proposal extends object>({
  resource,
  premiumPage,
  texts,
  start,
  byAge,
  byOccupation,
  another,
  fields,
  proposal,
  rows,
  quoteOf,
  issue,
}: Product<Entered, Resource, Proposal>) => {
  const cards = optionsOf(texts.cards);
  const calculatePremium = async (entered: Entered & { card: string }, proposer: Proposer): Promise<Quote> => {
    const answer = await baseService.add<Quote>({
      url: `${resource}/calculatePremium` as const,
      version,
      body: proposal(entered, proposer),
      onlyAsks: true,
    });
    return quoteOf ? { ...answer, ...quoteOf(answer as never, entered) } : answer;
  };
  return flow({
    heading: texts.heading,
    transactionName: texts.heading,
    banner: nls.banner,
    buttons: { review: nls.getQuote, confirm: nls.apply },
    start: () => ({
      proposer: reading(async () => {
        const [{ personalDetails }, info] = await Promise.all([fetchOwnParty(), byOccupation && unlessFailed(fetchInfo)]);
        return { ...personalDetails, ...(info || undefined) };
      }),
      about: observable({ ...start(), card: "" }, {}, { deep: false }),
      birthDate: "",
    }),
    opened: ({ proposer }) => proposer.value || proposer.read(),
    fields: (entered) => (
      <>
        <FormSection>
          <RadioField
            label={nls.product}
            required
            options={cards}
            {...field(entered.about as { card: string }, "card", () => another?.(entered.about))}
          />
        </FormSection>
        {entered.about.card && (
          <Loaded needed reading={entered.proposer}>
            {(proposer) => (
              <>
                {fields(entered.about, { ...proposer, birthDate: proposer.birthDate ?? entered.birthDate })}
                {byAge && !proposer.birthDate && (
                  <FormSection>
                    <BirthDateField label={labels.birthDate} required {...field(entered, "birthDate")} />
                  </FormSection>
                )}
              </>
            )}
          </Loaded>
        )}
      </>
    ),
    async request({ proposer: { value: known }, about, birthDate }) {
      const entered = toJS(about);
      const proposer: Proposer = { ...known!, birthDate: known!.birthDate ?? birthDate };
      return { entered, proposer, quote: await calculatePremium(entered, proposer) };
    },
    rows: ({ entered, proposer, quote }) => [
      { label: labels.product, value: entered.card, options: cards, main: true },
      { label: labels.totalPremium, value: quote.totalPremium, main: true },
      { label: labels.name, value: proposer.fullName },
      { label: labels.birthDate, value: proposer.birthDate },
      { label: labels.occupation, value: proposer.occupation },
      ...rows(entered),
      { label: labels.fromDate, value: quote.fromDate },
      { label: labels.toDate, value: quote.toDate },
      { label: labels.basePremium, value: quote.basePremium },
      { label: labels.fullTermPremium, value: quote.fullTermPremium },
      { label: labels.serviceTax, value: quote.serviceTax },
    ],
    // The insurer has the proposal since it told the price: only some policies are issued by the bank.
    send: async ({ quote }): Promise<Answer<Partial<Quote>>> =>
      // The numbers of that request would be taken for the policy's.
      issue
        ? issue(quote.transactionId!)
        : (Object.assign({}, quote, { status: { result: "SUCCESSFUL" }, ...noNumbers }) as unknown as Answer<Quote>),
    confirmation: ({ policyNo }, { entered, proposer, quote }) => ({
      successMessage: quote.transactionId ? nls.unpaid : nls.toldLater,
      statusMessages: nls.due,
      confirmScreenDetails: [
        { label: labels.name, value: proposer.fullName },
        { label: labels.product, value: entered.card, options: cards },
        { label: labels.transactionId, value: quote.transactionId },
        { label: labels.policyNo, value: policyNo },
        { label: labels.fromDate, value: quote.fromDate },
        { label: labels.toDate, value: quote.toDate },
        { label: labels.totalPremium, value: quote.totalPremium },
      ],
      actions: [
        !!quote.transactionId && {
          label: nls.pay,
          main: true,
          onClick() {
            const page = pageAddress(premiumPage(quote.transactionId!));
            if (page) openWindow(page);
          },
        },
      ],
    }),
  });
};
