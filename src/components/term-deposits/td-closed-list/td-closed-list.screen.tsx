import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { FilmStrip } from "@/framework/elements/api/display/film-strip";
import { screen } from "@/framework/screen";
import { fetchListedDeposits } from "@/records/deposits";
import { DepositCard } from "../deposit-card";
import { nls } from "../td-list.texts";

const closedDeposits = () => ({
  deposits: reading(() => fetchListedDeposits("CLOSED")),
});

/** The deposits that ended, each with its way to what it yielded. */
export default screen(
  closedDeposits,
  ({ deposits }) => (
    <Loaded reading={deposits}>
      {(closed) =>
        closed.length ? (
          <FilmStrip label={nls.cardDetails.closedDeposits}>
            {closed.map((deposit) => (
              <DepositCard key={deposit.id.value} deposit={deposit} />
            ))}
          </FilmStrip>
        ) : (
          <EmptyState title={nls.cardDetails.noClosed} />
        )
      }
    </Loaded>
  ),
  { heading: nls.cardDetails.closedDeposits, reads: "deposits" },
);
