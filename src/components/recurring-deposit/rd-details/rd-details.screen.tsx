/*
 * Shows one recurring deposit, chosen through accountInquiry, which hands over the account and the
 * reading of its details. Once Loaded has the answer, the services come first and the rows from
 * recurringRows follow. A closed deposit has no services at all. For others, a service appears if
 * its screen is registered and canUseScreen allows it for this deposit, so both conditions have to
 * hold.
 */
import { IconArrowsExchange, IconCalendarDue, IconCash, IconPigMoney } from "@tabler/icons-react";
import { canUseScreen } from "@/components/accounts/account-pages";
import { accountInquiry } from "@/framework/elements/api/accounts/account-inquiry";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { Services } from "@/framework/elements/api/links/services";
import { findComponent } from "@/framework/registry";
import { type Deposit, fetchKnownDeposit } from "@/records/deposits";
import { recurringRows } from "./rows";
import { nls } from "./texts";

const texts = nls.rdDepositDetails;

/** A recurring deposit with its services and details. A matured deposit that couldn't be paid out can still be closed here. */
export default accountInquiry(
  {
    heading: nls.header,
    customURL: "deposit?module=RD",
    taskCode: "TD_N_RAS_RD",
    // Reads by the full account number in id.value, and names the module because this screen is
    // for recurring deposits.
    read: ({ id }: Deposit) => fetchKnownDeposit(id.value, "RD"),
  },
  ({ account, answer }) => {
    // The services share these parameters. The redemption form, for example, uses the id to
    // preselect this deposit.
    const params = { id: account.id };
    return (
      <Loaded reading={answer}>
        {(known) => (
          <>
            {known.termDepositDetails.status !== "CLOSED" && (
              <PageSection>
                <Services
                  label={texts.services}
                  services={[
                    { name: "rd-arrears", label: texts.pay, Icon: IconCalendarDue, params },
                    { name: "rd-topup", label: texts.topUp, Icon: IconPigMoney, params },
                    { name: "rd-amend", label: texts.amend, Icon: IconArrowsExchange, params },
                    { name: "rd-redeem", label: texts.redeem, Icon: IconCash, params },
                  ].filter(({ name }) => findComponent(name) && canUseScreen(known.termDepositDetails, name))}
                />
              </PageSection>
            )}
            <RowSections rows={recurringRows(known)} />
          </>
        )}
      </Loaded>
    );
  },
);
