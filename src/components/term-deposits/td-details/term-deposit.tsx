/*
 * Builds the page of a term deposit for screens that supply a heading and, if they like, parts of
 * their own. `accountInquiry` provides the account and the reading of its details, and once that
 * is loaded the parts, the services and the rows from `termRows` are laid out. The status decides
 * what comes before the rows: a closed deposit has a notice, any other has links to its services.
 */
import { Alert } from "@mantine/core";
import { IconArrowsExchange, IconCash, IconCoins, IconPercentage, IconPigMoney } from "@tabler/icons-react";
import type { ReactNode } from "react";
import { canUseScreen } from "@/components/accounts/account-pages";
import { type AccountParams, accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { Services } from "@/framework/elements/api/links/services";
import type { Screen } from "@/framework/screen";
import { type Deposit, type DepositDetails, fetchKnownDeposit } from "@/records/deposits";
import { notTakenOut } from "../not-taken-out";
import { termRows } from "./rows";
import { nls } from "./texts";

const texts = nls.termDepositDetails;

/**
 * Called as a plain function once the details are loaded. A part that needs hooks therefore has to
 * return a component of its own, as the page for companies does for its transactions.
 */
type Part = (deposit: DepositDetails) => ReactNode;

/**
 * Creates the page of a term deposit, with its services and details. `above` and `more` add content above and below. A matured deposit that
 * couldn't be paid out can still be closed here.
 */
export const termDeposit = (heading: string, more?: Part, above?: Part): Screen<AccountParams> =>
  accountInquiry(
    { heading, customURL: "deposit?module=CON&module=ISL", read: ({ id }: Deposit) => fetchKnownDeposit(id.value) },
    ({ account, answer }) => {
      // Opens a service with this deposit, which `td-amend` uses to preselect it. The rates take
      // no deposit. Services are left out if `canUseScreen` refuses them, and a partial redemption
      // also if `notTakenOut` gives a reason. A joint deposit that hasn't matured, for example,
      // loses the partial redemption, but that reason doesn't remove the full one.
      const params = { id: account.id };
      return (
        <Loaded reading={answer}>
          {(known) => (
            <>
              {above?.(known.termDepositDetails)}
              {known.termDepositDetails.status !== "CLOSED" && (
                <PageSection>
                  <Services
                    label={texts.services}
                    services={[
                      { name: "td-topup", label: texts.topUp, Icon: IconPigMoney, params },
                      { name: "td-amend", label: texts.amend, Icon: IconArrowsExchange, params },
                      { name: "td-partial-redeem", label: texts.redeemPart, Icon: IconCoins, params },
                      { name: "td-redeem", label: texts.redeem, Icon: IconCash, params },
                      { name: "td-rates", label: texts.viewRates, Icon: IconPercentage },
                    ].filter(
                      ({ name }) =>
                        canUseScreen(known.termDepositDetails, name) &&
                        !(name === "td-partial-redeem" && notTakenOut(known.termDepositDetails)),
                    )}
                  />
                </PageSection>
              )}
              {known.termDepositDetails.status === "CLOSED" && (
                <Alert color="gray" mb="md">
                  {texts.isClosed}
                </Alert>
              )}
              <RowSections rows={termRows(known)} />
              {more?.(known.termDepositDetails)}
            </>
          )}
        </Loaded>
      );
    },
  );
