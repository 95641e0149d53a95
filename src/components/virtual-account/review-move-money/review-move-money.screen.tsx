import { format, formatCurrency } from "@/framework/base-models/formatters";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../create-move-money.texts";
import { type MoneyMove, moveMoney } from "../money-moves";

interface Params {
  data: MoneyMove;
  /** What the two accounts hold, as their maker saw it. */
  balanceFrom?: number;
  balanceTo?: number;
  mode?: "approval";
}

/** Shows what moves from where to where, to its maker and to its approver. */
export default screen(
  ({ params }: ComponentParams<Params>) => params,
  ({ data: { intbks }, balanceFrom, balanceTo }) => {
    const account = (number: string, currency: string, balance?: number) => [
      number,
      balance !== undefined && format(nls.balanceText, { balance: formatCurrency(balance, currency) }),
    ];
    return (
      <Review
        transactionName={nls.title}
        banner={nls.reviewMessage}
        rows={[
          { label: nls.amount, value: { amount: intbks.txnAmount!, currency: intbks.txnVirtualAccountCcy }, main: true },
          { label: nls.transferFrom, value: account(intbks.txnVirtualAccountNo, intbks.txnVirtualAccountCcy, balanceFrom) },
          { label: nls.transferTo, value: account(intbks.offsetVirtualAccountNo, intbks.offsetVirtualAccountCcy, balanceTo) },
          { label: nls.realAccount, value: intbks.realAccountNo },
        ]}
        onConfirm={() => moveMoney({ intbks })}
        messages={nls.successMessage}
        confirmation={{
          actions: [{ label: nls.goToOverview, onClick: ({ dashboard }) => dashboard.switchModule("virtual-account-management") }],
        }}
      />
    );
  },
);
