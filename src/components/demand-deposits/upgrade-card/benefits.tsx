/*
 * Shows the limits, offers and rewards of one type of card below a link that opens and closes
 * them. The limits come from `fetchCardTypeBenefits`, whose one answer covers all types, so the
 * caller reads it once and hands it to each `CardTypeBenefits`. Offers and rewards are fixed
 * texts, the same for each type.
 */
import { Anchor } from "@mantine/core";
import { useState } from "react";
import { format, withLabel } from "@/base-models/formatters";
import { baseService } from "@/base-models/service-base";
import { Rows } from "@/framework/elements/api/display/rows";
import { typeName } from "../debit-cards";
import { nls } from "./texts";

const { cardTypeDetails: labels, cardTypeOfferDetails: offers } = nls;

type Figures = Record<"cashWithdrawalLimit" | "purchaseLimit" | "transactionLimitPerDay", number>;

interface Benefits {
  currency: string;
  /**
   * The keys are the codes of card types, the same codes that the caller passes as `cardType`.
   */
  cardTypes: Record<string, { domestic: Figures; international: Figures }>;
}

export const fetchCardTypeBenefits = (): Promise<Benefits> => baseService.fetchJSON({ url: "card-type-benefits" });

/**
 * The order here is the order of the rows. Each name must exist both in `Figures` and among the
 * labels, since it is used to look up the two.
 */
const figures = ["cashWithdrawalLimit", "purchaseLimit", "transactionLimitPerDay"] as const;

/** The benefits of a type of card. They appear when the user asks for them. */
export function CardTypeBenefits({ cardType, benefits }: { cardType: string; benefits: Benefits }) {
  // Each card type keeps its own state, so several can be open at once for comparison.
  const [shown, setShown] = useState(false);
  // Undefined if the bank sends no figures for this type, although the type of `cardTypes` doesn't
  // say so. The check below then leaves out the limits, while offers and rewards still appear.
  const ofCard = benefits.cardTypes[cardType];
  return (
    <div>
      <Anchor
        component="button"
        type="button"
        aria-expanded={shown}
        aria-description={shown ? nls.hideDetailsAlt : nls.viewDetailsAlt}
        title={shown ? nls.hideDetailsTitle : nls.viewDetailsTitle}
        onClick={() => setShown(!shown)}
      >
        {withLabel(typeName(cardType), shown ? nls.hideDetails : nls.viewDetails)}
      </Anchor>
      {shown && (
        <section>
          <h3>{format(labels.benefitsHeader, { cardType: typeName(cardType) })}</h3>
          {ofCard &&
            (["domestic", "international"] as const).map((area) => (
              <div key={area}>
                <h4>{labels[area]}</h4>
                <Rows
                  rows={figures.map((name) => ({
                    label: labels[name],
                    value: { amount: ofCard[area][name], currency: benefits.currency },
                  }))}
                />
              </div>
            ))}
          <p>{labels.zeroLiabilityProtection}</p>
          <h4>{labels.offers}</h4>
          <ul>
            {(["offer1", "offer2", "offer3", "offer4"] as const).map((name) => (
              <li key={name}>{format(labels[name], offers[name])}</li>
            ))}
          </ul>
          <h4>{labels.rewards}</h4>
          <p>{format(labels.reward1, nls.cardTypeRewardDetails)}</p>
        </section>
      )}
    </div>
  );
}
