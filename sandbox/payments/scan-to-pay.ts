/*
 * Lets retail customers look up a merchant by code and pay it from their own account. The payment
 * checks merchant, amount, currency, account and limits in turn, and only then calls `settle`, so
 * a refusal comes before anything is booked. The merchant's name and account are read from
 * `merchants`, not from the request.
 */
import { accountOf } from "../data/accounts";
import { costIn } from "../data/forex";
import { localCurrency } from "../data/market";
import { merchants } from "../data/merchants";
import { findOrRefuse } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, task } from "../server/resource";
import { checkLimits } from "./data/limit-use";
import { settle } from "./data/payments";

export default by(
  ["RETAIL"],
  [
    /** The merchant that a scanned code belongs to. The name in the code itself can't be trusted. */
    get("payments/transfers/qrCode/beneficiaries/{beneCode}", ({ beneCode }) => {
      const { merchantCode, merchantDescription } = findOrRefuse(merchants, beneCode, "merchantCode");
      return { beneCode: merchantCode, name: merchantDescription };
    }),
    task(
      "PC_F_QR",
      "Scan To Pay",
      post(
        "payments/transfers/qrCode",
        {
          beneCode: "text",
          amount: "amount",
          debitAccountId: { value: "text" },
          "userReferenceNo?": "text",
          "purpose?": "text",
          "purposeText?": "text",
          "status?": "text",
        },
        ({ user, body: { beneCode, amount, debitAccountId, userReferenceNo } }) => {
          const merchant = findOrRefuse(merchants, beneCode, "merchantCode");
          if (amount.amount <= 0) refuse("PERN_PAY_0023", "This amount can't be paid.");
          if (amount.currency !== localCurrency()) refuse("PERN_PAY_0033", say`Merchants can be paid only in ${localCurrency()}.`);
          // The account may be in another currency than the payment, so its currency is needed to
          // work out the debit.
          const { id, currencyCode } = accountOf(user, debitAccountId.value, "CSA");
          // Has to come before `settle`, with the same task code that the surrounding `task` uses.
          checkLimits(user, amount, { task: "PC_F_QR" });
          // `amount` stays in the local currency, while `debitAmount` is its cost in the account's
          // currency.
          const payment = settle({
            transactionType: "QRCODE",
            partyId: user.party.id.value,
            createdBy: user.userName,
            amount,
            debitAmount: costIn(amount, currencyCode),
            debitAccountId: id,
            creditAccountId: { value: merchant.accountId ?? "", displayValue: merchant.merchantDescription },
            payeeNickName: merchant.merchantDescription,
            payeeAccountName: merchant.merchantDescription,
            remarks: userReferenceNo,
          });
          return { externalReferenceId: payment.referenceNumber };
        },
      ),
      {
        approval: false, // retail customers have no approvers
        // The request has only the merchant's code, so the name is looked up again, and an unknown
        // code is refused here as well.
        lists: ({ body }) => ({
          amount: body.amount,
          accountId: body.debitAccountId,
          creditAccountName: findOrRefuse(merchants, body.beneCode, "merchantCode").merchantDescription,
        }),
      },
    ),
  ],
);
