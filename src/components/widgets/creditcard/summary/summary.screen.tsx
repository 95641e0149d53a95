import { reading } from "@/base-models/calls/reading";
import { format, formatDate } from "@/base-models/formatters";
import { totalsOf, untold } from "@/base-models/money";
import { nls as links } from "@/components/creditcard/card-links.texts";
import { fetchCards } from "@/components/creditcard/credit-card-list";
import { AccountCard } from "@/framework/elements/api/accounts/account-card";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { FilmStrip } from "@/framework/elements/api/display/film-strip";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { wayTo } from "@/framework/elements/api/links/offered";
import { WayLink } from "@/framework/elements/api/links/way";
import { screen } from "@/framework/screen";
import { type CreditCard, cardLimitOf, isCardOver, isPrimaryCard } from "@/records/credit-cards";
import { nls } from "./texts";

const { summary: labels } = nls;

const summary = () => ({
  cards: reading(fetchCards),
});

/** An add-on card only shares the limit of its primary card. */
const sums = (cards: readonly CreditCard[], part: "total" | "available") =>
  totalsOf(
    cards
      .filter((card) => isPrimaryCard(card) && !isCardOver(card))
      .map((card) => cardLimitOf(card, "CR")?.[part] ?? untold(card.cardCurrency)),
  );

/** The customer's credit cards, and what may be spent with all of them. */
export default screen(
  summary,
  (vm, dashboard) => (
    <PageSection heading={labels.cardTitle}>
      <Loaded reading={vm.cards}>
        {(cards) =>
          cards.length ? (
            <>
              <p>{format(nls.cardCount, { count: cards.length })}</p>
              <Rows
                rows={[
                  { label: labels.totalcreditlimit, value: sums(cards, "total") },
                  { label: labels.availablecredit, value: sums(cards, "available") },
                ]}
              />
              <div>
                <FilmStrip label={labels.summary}>
                  {cards.map((card) => (
                    <AccountCard
                      key={card.id.value}
                      account={{
                        ...card,
                        availableBalance: isCardOver(card) ? undefined : (cardLimitOf(card, "CR")?.available ?? untold(card.cardCurrency)),
                      }}
                      balance={labels.availablecredit}
                      traits={[
                        !isPrimaryCard(card) && links.creditCardType.addon,
                        card.cardStatus !== "ACT" && links.cardStatus[card.cardStatus],
                        !!card.totalAmountDue?.amount && `${links.creditCardType.amt_due_on} ${formatDate(card.paymentDueDate)}`,
                      ]}
                      onClick={wayTo(dashboard, "card-details", { id: card.id })}
                    />
                  ))}
                </FilmStrip>
              </div>
            </>
          ) : (
            <>
              <p>{labels.noData}</p>
              <WayLink to="Pre-Approved-Credit-Card">{labels.bottomText}</WayLink>
            </>
          )
        }
      </Loaded>
    </PageSection>
  ),
  { reads: "cards" },
);
