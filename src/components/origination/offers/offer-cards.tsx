import { IconCircleCheckFilled } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { format, rateText, withLabel } from "@/base-models/formatters";
import { DisableSubmit } from "@/framework/elements/api/calls/loaded";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { field } from "@/framework/elements/api/fields/field";
import { FieldGroup } from "@/framework/elements/api/fields/field-group";
import { useField } from "@/framework/elements/api/fields/use-field";
import type { LoanOffer } from "@/records/applications";
import styles from "./offer-cards.module.css";
import { nls } from "./texts";

interface Props {
  offers: readonly LoanOffer[];
  /** Observable. */
  chosen: { offer: LoanOffer | null };
  /**
   * Saves the choice at the bank, and is also called when it's undone, as the bank keeps the last one. The card is marked only after this
   * has succeeded.
   */
  onChoose: (offer: LoanOffer) => Promise<unknown>;
}

/** Returns the text with the interest rate. Some markets' texts already contain the percent sign. */
export const rateOf = ({ interestRate }: Pick<LoanOffer, "interestRate">): string =>
  interestRate === undefined
    ? ""
    : format(nls.interestRate, { interestRate: nls.interestRate.includes("%") ? interestRate : rateText(interestRate) });

/** Offers to choose from. A second click on the chosen one undoes the choice. */
export const OfferCards = observer(({ offers, chosen, onChoose }: Props) => {
  const { value, change, control } = useField<LoanOffer | null>({
    label: offers.length ? nls.offerHeading : nls.noOffers,
    required: offers.length ? nls.offerSelect : nls.noOffers,
    ...field(chosen, "offer"),
  });
  const [choose, busy] = useCall(async (offer: LoanOffer) => {
    await onChoose(offer);
    change(offer.offerId === value?.offerId ? null : offer);
  });
  return (
    <FieldGroup control={control}>
      {!value && <DisableSubmit />}
      <div className={styles.offers}>
        {offers.map((offer) => {
          const isChosen = offer.offerId === value?.offerId;
          return (
            <button
              key={offer.offerId}
              type="button"
              className={styles.offer}
              title={format(nls.selectOffer, { offer: offer.offerName })}
              aria-pressed={isChosen}
              disabled={busy}
              onClick={() => choose(offer)}
            >
              <strong>{offer.offerName}</strong>
              {isChosen && <IconCircleCheckFilled className={styles.tick} size={22} aria-hidden />}
              <span>{rateOf(offer)}</span>
              {offer.features && <span className={styles.features}>{withLabel(nls.features, offer.features)}</span>}
            </button>
          );
        })}
      </div>
    </FieldGroup>
  );
});
