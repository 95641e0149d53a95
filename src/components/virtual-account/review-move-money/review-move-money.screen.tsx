import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format, formatCurrency } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { initiated } from "@/framework/elements/api/confirm-screen/confirmation";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { fetchVirtualAccount } from "../accounts";
import { nls } from "../create-move-money.texts";
import { type MoneyMove, moveMoney } from "../money-moves";
import { overview } from "../overview";

interface Params {
  data: MoneyMove;
  /** The balances of both accounts, as shown to the maker. */
  balanceFrom?: number;
  balanceTo?: number;
  mode?: "approval";
}

/**
 * Returns the name, number and balance of an account. If the user has no access to it, the name is missing and the balance is `seen`, if
 * that was given.
 */
async function accountOf(number: string, currency: string, seen?: number) {
  const { virtualAccountName, availableBal: balance = seen } = (await unlessFailed(() => fetchVirtualAccount(number))) ?? {};
  return [virtualAccountName, number, balance !== undefined && format(nls.balanceText, { balance: formatCurrency(balance, currency) })];
}

/** The review of a transfer between virtual accounts, for the maker and the approver. */
export default screen(
  ({ params: { data, balanceFrom, balanceTo } }: ComponentParams<Params>) => ({
    intbks: data.intbks,
    accounts: reading(() =>
      Promise.all([
        accountOf(data.intbks.txnVirtualAccountNo, data.intbks.txnVirtualAccountCcy, balanceFrom),
        accountOf(data.intbks.offsetVirtualAccountNo, data.intbks.offsetVirtualAccountCcy, balanceTo),
      ]),
    ),
  }),
  ({ intbks, accounts }) => (
    <Loaded reading={accounts}>
      {([from, to]) => {
        const rowsOf = (debited: typeof from, credited: typeof to) => [
          { label: nls.amount, value: { amount: intbks.txnAmount!, currency: intbks.txnVirtualAccountCcy }, main: true },
          { label: nls.transferFrom, value: debited },
          { label: nls.transferTo, value: credited },
          { label: nls.realAccount, value: intbks.realAccountNo },
        ];
        return (
          <Review
            transactionName={nls.title}
            banner={nls.reviewMessage}
            rows={rowsOf(from, to)}
            submit={reviewed.confirm}
            onConfirm={() => moveMoney({ intbks })}
            messages={initiated(nls.successMessage)}
            // The balances are left out, as the transfer has changed them.
            confirmation={{ confirmScreenDetails: rowsOf(from.slice(0, 2), to.slice(0, 2)) }}
            followUps={[overview]}
          />
        );
      }}
    </Loaded>
  ),
  { reads: "accounts" },
);
