/*
 * Reads the customer's cards and shows their number, the total and available credit limits, and a
 * carousel with one entry for each card. `sums` computes both totals from the cards that
 * `countingCards` picks, so that a limit shared by several cards isn't added twice. The carousel
 * isn't reduced in this way: it has add-on cards and cards that are over, too, the latter without
 * an available balance. A customer without cards gets a link to apply for one instead.
 */
import { reading } from "@/base-models/calls/reading";
import { plural } from "@/base-models/formatters";
import { totalsOf, unknownAmount } from "@/base-models/money";
import { nls as cardTexts } from "@/components/creditcard/card-details/texts";
import { nls as links } from "@/components/creditcard/card-links.texts";
import { dueText, fetchCards } from "@/components/creditcard/credit-card-list";
import { AccountCard } from "@/framework/elements/api/accounts/account-card";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { toScreen } from "@/framework/elements/api/links/offered";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { type CreditCard, cardLimitOf, isCardOver, isPrimaryCard } from "@/records/credit-cards";
import { nls } from "./texts";

const { summary: labels } = nls;
const { creditCardDetails: details } = cardTexts;

const summary = () => ({
  cards: reading(fetchCards),
});

/**
 * The amount still available in the card's `CR` limit, or undefined if the card has no such limit.
 */
const leftOn = (card: CreditCard): number | undefined => cardLimitOf(card, "CR")?.available.amount;

/**
 * Returns the cards whose limits count towards the total. An add-on card shares the limit of its primary card, but the bank doesn't say
 * which card that is. If an add-on card has more left than every working primary card, it shares the limit of a blocked one. That limit
 * counts, too, as it can still be spent.
 */
function countingCards(cards: readonly CreditCard[]): CreditCard[] {
  // Cards that are over count neither in the total nor as a primary card that could explain an
  // add-on card's limit.
  const working = cards.filter((card) => !isCardOver(card));
  const primary = working.filter(isPrimaryCard);
  // Add-on cards with nothing left or an unknown limit are dropped, as they can't show that there
  // is another limit. The largest amount comes first, so that `find` below meets it first.
  // `filter` has made a new array, so sorting doesn't change the caller's list.
  const addOn = working.filter((card) => !isPrimaryCard(card) && leftOn(card)).sort((a, b) => leftOn(b)! - leftOn(a)!);
  // An add-on card is covered if a primary card in the same currency has at least as much left. A
  // primary card with an unknown limit counts as infinite and covers them all. Example: with 500
  // left on the primary card and 800 and 300 on add-on cards, 800 isn't covered and is picked;
  // with 1000 on the primary card, none is.
  const alone = addOn.find(
    (card) => !primary.some((one) => one.cardCurrency === card.cardCurrency && (leftOn(one) ?? Number.POSITIVE_INFINITY) >= leftOn(card)!),
  );
  // At most one add-on card is added. In the example above, the available total is 500 + 800 =
  // 1300, and the add-on card with 300 is left out.
  return alone ? [...primary, alone] : primary;
}

/**
 * A card without a `CR` limit goes into the total as an unknown amount in its own currency instead
 * of being skipped, so `totalsOf` still learns of it.
 */
const sums = (cards: readonly CreditCard[], part: "total" | "available") =>
  totalsOf(countingCards(cards).map((card) => cardLimitOf(card, "CR")?.[part] ?? unknownAmount(card.cardCurrency)));

/** The customer's credit cards, and what may be spent with all of them. */
export default screen(
  summary,
  (vm, dashboard) => (
    <PageSection heading={labels.cardTitle}>
      <Loaded reading={vm.cards}>
        {(cards) =>
          cards.length ? (
            <>
              <p>{plural(nls.cardCount, cards.length)}</p>
              <Rows
                rows={[
                  { label: labels.totalcreditlimit, value: sums(cards, "total") },
                  { label: labels.availablecredit, value: sums(cards, "available") },
                ]}
              />
              <div>
                <CardCarousel label={labels.summary}>
                  {cards.map((card) => (
                    <AccountCard
                      key={card.id.value}
                      account={{
                        ...card,
                        availableBalance: isCardOver(card)
                          ? undefined
                          : (cardLimitOf(card, "CR")?.available ?? unknownAmount(card.cardCurrency)),
                      }}
                      balance={details.available}
                      traits={[
                        !isPrimaryCard(card) && links.creditCardType.addon,
                        card.cardStatus !== "ACT" && links.cardStatus[card.cardStatus],
                        dueText(card),
                      ]}
                      onClick={toScreen(dashboard, "card-details", { id: card.id })}
                    />
                  ))}
                </CardCarousel>
              </div>
            </>
          ) : (
            <>
              <p>{labels.noData}</p>
              <ScreenLink to="Pre-Approved-Credit-Card">{labels.bottomText}</ScreenLink>
            </>
          )
        }
      </Loaded>
    </PageSection>
  ),
  { reads: "cards" },
);
