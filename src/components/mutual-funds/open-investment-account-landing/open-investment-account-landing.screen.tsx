/*
 * Decides whether a customer may open another investment account, by comparing the number they
 * have with the number allowed. Below the limit, the page makes the offer and leads on to the
 * application, passing along the permitted number of nominees; otherwise it states the limit and
 * leads back to the overview.
 */
import { Anchor, Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { links } from "@/base-models/constants/links";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { fetchFundSettings, fetchInvestmentAccounts } from "@/records/mutual-funds";
import { nls } from "./texts";

/** Reads how many investment accounts the customer has, and how many accounts and nominees are allowed. */
async function fetchAllowance() {
  // The two readings run one after the other, and if either fails, the whole allowance does.
  const accounts = await fetchInvestmentAccounts();
  // A missing limit counts as 0, so no offer is made then, not even to a customer without
  // accounts. The number of nominees has no default and may be undefined.
  const { accounts: allowed = 0, nominees } = await fetchFundSettings();
  return { count: accounts.length, allowed, nominees };
}

/**
 * The limit itself is excluded: with 3 accounts allowed, a customer with 2 gets the offer, and one
 * with 3 the message about the maximum. The link about tax appears only if an address for it is
 * set.
 */
export default screen(
  () => ({ allowance: reading(fetchAllowance) }),
  ({ allowance }, dashboard) => (
    <Loaded reading={allowance}>
      {({ count, allowed, nominees }) => (
        <PageSection>
          {count < allowed ? (
            <>
              <p>{nls.offer}</p>
              <p>{nls.online}</p>
              <p>
                <strong>{nls.note}</strong> {nls.fatca}{" "}
                {links.taxCompliance && (
                  <Anchor href={links.taxCompliance} target="_blank" rel="noopener noreferrer">
                    {nls.checkFatca}
                  </Anchor>
                )}
              </p>
              <ScreenButton to="open-investment-account-train" params={{ noOfNomineesAllowed: nominees }}>
                {nls.open}
              </ScreenButton>
            </>
          ) : (
            <>
              <p>{format(nls.maximum, { account: allowed })}</p>
              <p>{nls.visit}</p>
              <Button onClick={() => dashboard.switchModule("mutual-funds")}>{nls.wealthOverview}</Button>
            </>
          )}
          <Button variant="subtle" onClick={() => dashboard.switchModule()}>
            {nls.dashboard}
          </Button>
        </PageSection>
      )}
    </Loaded>
  ),
  { heading: nls.header, reads: "allowance" },
);
