/*
 * Shows the listed term deposits in a carousel, with one card for each. A skeleton is the
 * placeholder until the deposits can be shown, and an empty list gives a plain message instead of
 * the carousel. The texts are those of the shared term deposit components.
 */
import { Skeleton } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { DepositCard } from "@/components/term-deposits/deposit-card";
import { nls } from "@/components/term-deposits/td-list.texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { CardCarousel } from "@/framework/elements/api/display/card-carousel";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { screen } from "@/framework/screen";
import { fetchListedDeposits } from "@/records/deposits";

const texts = nls.cardDetails;

/**
 * The screen's `reads` option refers to `deposits` by name, so the two must be renamed together.
 */
const running = () => ({
  deposits: reading(() => fetchListedDeposits()),
});

/** The term deposits that aren't closed. */
export default screen(
  running,
  ({ deposits }) => (
    <Loaded reading={deposits} placeholder={<Skeleton h="9.25rem" />}>
      {(all) =>
        all.length ? (
          <CardCarousel label={texts.title}>
            {all.map((deposit) => (
              <DepositCard key={deposit.id.value} deposit={deposit} />
            ))}
          </CardCarousel>
        ) : (
          <PageSection>{texts.none}</PageSection>
        )
      }
    </Loaded>
  ),
  { reads: "deposits" },
);
