/*
 * Reads the closed deposits and shows them as cards in a carousel, or a short text if there are
 * none. `closedDeposits` creates the state that the screen draws from.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { screen } from "@/framework/screen";
import { fetchListedDeposits } from "@/records/deposits";
import { DepositCard } from "../deposit-card";
import { nls } from "../td-list.texts";

/**
 * The property name `deposits` is also given as `reads` in the screen's settings, so the two have
 * to change together.
 */
const closedDeposits = () => ({
  deposits: reading(() => fetchListedDeposits("CLOSED")),
});

/** The closed deposits. Each opens its page, which shows what was paid out. */
export default screen(
  closedDeposits,
  ({ deposits }) => (
    <Loaded reading={deposits} empty={nls.cardDetails.noClosed}>
      {(closed) => (
        <CardCarousel label={nls.cardDetails.closedDeposits}>
          {closed.map((deposit) => (
            <DepositCard key={deposit.id.value} deposit={deposit} />
          ))}
        </CardCarousel>
      )}
    </Loaded>
  ),
  { heading: nls.cardDetails.closedDeposits, reads: "deposits" },
);
