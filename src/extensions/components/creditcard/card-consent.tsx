import { observer } from "mobx-react-lite";
import type { ComponentProps, ReactNode } from "react";
import type { Identifier } from "@/base-models/values";
import { nls as links } from "@/components/creditcard/card-links.texts";
import type { CardParams } from "@/components/creditcard/credit-card";
import { CreditCardInput } from "@/components/creditcard/credit-card-input";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import type { Row } from "@/framework/elements/api/display/rows";
import { AgreementField } from "@/framework/elements/api/fields/agreement-field";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type CardStatusChange, type CreditCard, type CreditCardRecord, fetchCreditCard } from "@/records/credit-cards";
import { nls } from "./card-services.texts";

const { label: labels } = nls;

/** The card to which the customer's consent applies. */
export interface Consent {
  creditCardId: Identifier;
}

export const startConsent = (of: CardParams) => ({ of, card: null as CreditCard | null, agreed: "" });

type Entered = ReturnType<typeof startConsent>;

const Status = observer(({ entered: { card } }: { entered: Entered }) =>
  card ? <ReadOnly label={labels.cardStatus} value={links.cardStatus[card.cardStatus]} /> : null,
);

const Agreement = observer(({ entered }: { entered: Entered }) => (
  <AgreementField label={labels.agree} to={entered.card?.id.value} {...field(entered, "agreed")} />
));

interface Props extends Pick<ComponentProps<typeof CreditCardInput>, "once"> {
  entered: Entered;
  information: string;
  /** Returns true for the cards that can be chosen. */
  keep: (card: CreditCardRecord) => boolean;
  /** Shown if there is no card to choose. */
  empty?: string;
  children?: ReactNode;
}

/** The choice of a card, the information about what the customer agrees to, and the consent. */
export const ConsentFields = ({ entered, information, keep, once, empty, children }: Props) => (
  <>
    <FormSection>
      <CreditCardInput
        label={labels.selectCard}
        required={labels.cardError}
        keep={keep}
        once={once}
        {...(empty && { empty })}
        preselected={entered.of.id}
        {...field(entered, "card")}
      />
      <Status entered={entered} />
      {children}
    </FormSection>
    <FormSection heading={labels.information} help={information}>
      <Agreement entered={entered} />
    </FormSection>
  </>
);

export const consentOf = ({ card }: Entered): Consent => ({ creditCardId: card!.id });

export const statusConsent =
  (statusType: CardStatusChange["statusType"]) =>
  (entered: Entered): Consent & CardStatusChange => ({ ...consentOf(entered), statusType, statusUpdateReason: {} });

/**
 * Returns the card for the review: the one that was chosen in the form or, without a form, as for an approver, the one stored at the bank.
 */
export const consentNames = async ({ creditCardId }: Consent, entered?: Pick<Entered, "card">): Promise<CreditCardRecord> =>
  entered?.card ?? (await fetchCreditCard(creditCardId.value));

export const consentRows = ({ creditCardId }: Consent, { cardStatus }: CreditCardRecord): Row[] => [
  { label: labels.cardNumber, value: creditCardId },
  { label: labels.cardStatus, value: links.cardStatus[cardStatus] },
];
