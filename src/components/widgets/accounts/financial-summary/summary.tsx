/*
 * Shows a customer's accounts in an accordion with one section per type, each with a count, a
 * total and its accounts. The first function given to the screen picks the currency and reads the
 * holdings; the second groups them by type once they have arrived. What is said about missing
 * accounts depends on whether all lists could be read. The prefetch asks for the same version of
 * the lists and uses allSettled, so that one failing list doesn't reject it.
 */
import { Accordion } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { plural } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { FormattedValue } from "@/framework/elements/api/display/value";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { type HoldingType, holdingsIn, ownLists } from "@/records/accounts";
import { typeTotal } from "../type-total";
import { AccountLine } from "./account-line";
import styles from "./summary.module.css";
import { nls } from "./texts";

const { labels, subHeaders } = nls;

/**
 * The order here is the order of the sections and of the sentences below them. A type that isn't
 * listed would get neither.
 */
const types: HoldingType[] = ["CSA", "TRD", "RD", "LON", "CCA"];

/**
 * The total of each type of account, with the accounts that belong to it. `version` is the version of the request that lists the accounts.
 */
export const financialSummary = (version?: "v1" | "cz/v1") =>
  screen(
    () => {
      // The currency is determined once and used for both the reading and the totals, so that the
      // two can't differ.
      const currency = localCurrency();
      return {
        currency,
        holdings: reading(() => holdingsIn(currency, ownLists({ version }))),
      };
    },
    ({ holdings, currency }) => (
      <PageSection heading={labels.myAccounts}>
        <Loaded reading={holdings}>
          {(all) => {
            // Types without accounts stay in groups, because the sentences below the accordion are
            // made from them.
            const groups = types.map((type) => ({ type, own: all.filter((holding) => holding.type === type) }));
            // Dropping the empty groups is required, not cosmetic: typeTotal takes the type from
            // the first account and would fail on an empty list.
            const held = groups.filter(({ own }) => own.length);
            // If a list couldn't be read, the customer may have such accounts.
            const isAllKnown = !holdings.partial;
            // With no accounts and a partial reading, this returns false, which React renders as
            // nothing. The customer isn't told that they have no accounts when that isn't certain.
            if (!held.length)
              return (
                isAllKnown && (
                  <>
                    <p>{labels.noAccounts}</p>
                    <ScreenButton to="application-tracking-base" variant="default">
                      {labels.track}
                    </ScreenButton>
                  </>
                )
              );
            // There is at least one group here, so held[0] exists and its section starts open. A
            // customer with just a deposit (TRD) and a loan (LON) sees TRD open, and below it the
            // sentences for CSA, RD and CCA, in that order.
            return (
              <>
                <Accordion defaultValue={held[0]!.type} classNames={styles}>
                  {held.map(({ type, own }) => (
                    <Accordion.Item key={type} value={type}>
                      <Accordion.Control>
                        <strong>{labels[type]}</strong>
                        <small>{plural(labels.accounts, own.length)}</small>
                        <FormattedValue value={typeTotal(own, currency)} />
                      </Accordion.Control>
                      <Accordion.Panel>
                        <ul className={styles.accounts}>
                          {own.map((holding) => (
                            <AccountLine key={holding.id.value} holding={holding} />
                          ))}
                        </ul>
                      </Accordion.Panel>
                    </Accordion.Item>
                  ))}
                </Accordion>
                {isAllKnown && (
                  <p className={styles.none}>
                    {groups
                      .filter(({ own }) => !own.length)
                      .map(({ type }) => subHeaders[type])
                      .join(" ")}
                  </p>
                )}
              </>
            );
          }}
        </Loaded>
      </PageSection>
    ),
    { reads: "holdings", prefetch: () => Promise.allSettled(ownLists({ version })) },
  );
