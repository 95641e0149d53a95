/*
 * Shows the balance figures of one account in a structure in a modal window. The figures are
 * fetched by structure code and account number when the window is rendered, and appear once they
 * are loaded. They share the account's currency, whereas the contributions by currency each carry
 * their own and get a separate section.
 */
import { observer } from "mobx-react-lite";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { fetchBalanceDetails } from "./structures";
import { nls as tab } from "./virtual-structure-tab.texts";
import { nls } from "./virtual-structure-view-balance.texts";

interface Props {
  structureCode: string;
  virtualAccountNo: string;
  /**
   * Has to clear the parent's choice of account, because the window stays for as long as the
   * parent renders it.
   */
  onClose: () => void;
}

/** A window with the balance of an account in a structure, and the contributions of the accounts below it. */
export const BalanceWindow = observer(({ structureCode, virtualAccountNo, onClose }: Props) => (
  <Modal title={tab.accountBalanceDetails} size="lg" onClose={onClose}>
    <Loaded reading={useReading(() => fetchBalanceDetails(structureCode, virtualAccountNo))}>
      {({ currency, contributionsByCurrency, ...details }) => {
        // The figures are bare numbers with one currency beside them, so each is joined with it
        // for display: 144000 in GBP becomes { amount: 144000, currency: "GBP" }.
        const money = (amount: number) => ({ amount, currency });
        // contributionsByCurrency can be missing or empty, and in both cases the length is 0 and
        // the section is left out. Its entries already have a currency, which also serves as their
        // label, so they bypass money.
        return (
          <>
            <Rows
              rows={[
                { label: nls.accountNumber, value: virtualAccountNo },
                { label: nls.accountCurrency, value: currency },
                { label: nls.ownBalance, value: money(details.ownBalance) },
                { label: nls.childContri, value: money(details.childContributions) },
                { label: nls.totalbal, value: money(details.totalBalance) },
                { label: nls.overdraftAmt, value: money(details.overdraftAmount) },
                { label: nls.blockeAmt, value: money(details.blockedAmount) },
                { label: nls.unauthorizedDeb, value: money(details.unauthorizedDebit) },
                { label: nls.blockedChildContri, value: money(details.blockedChildContributions) },
                { label: nls.benefitsFromPool, value: money(details.benefitFromPool) },
                { label: nls.avlBal, value: money(details.availableBalance) },
                { label: nls.effectAvlBal, value: money(details.effectiveAvailableBalance) },
                { label: nls.unAuthCredit, value: money(details.unauthorizedCredit) },
              ]}
            />
            {(contributionsByCurrency ?? []).length > 0 && (
              <PageSection heading={nls.accordionText}>
                <Rows rows={(contributionsByCurrency ?? []).map((amount) => ({ label: amount.currency, value: amount }))} />
              </PageSection>
            )}
          </>
        );
      }}
    </Loaded>
  </Modal>
));
