/*
 * Moves money between two virtual accounts that are backed by the same real account, and lists the
 * accounts that can take part. Both services find the real account first, compare its branch with
 * the requested one, and then accept only active virtual accounts served by it. A move runs
 * through all its checks before it books a debit and an equal credit, so a refused request books
 * nothing.
 */
import { compare } from "@/base-models/money";
import { openKey } from "../data/parties";
import type { User } from "../data/users";
import { maintenance } from "../server/lookup";
import { refuse, say } from "../server/refusal";
import { get, post, task } from "../server/resource";
import { oneOf } from "../server/shape";
import { customerOf, listed } from "./data/customers";
import { bookVirtual, realAccountOf, virtualAccountOf, virtualAccountsOf } from "./data/virtual-accounts";

/**
 * Names the task and is also passed to the account lookups, which keeps the list of allowed
 * accounts and the move itself on the same access code.
 */
const code = "VAMA_F_MVM";

/** The user's active virtual accounts whose money is held by this real account. */
const servedBy = (user: User, number: string) =>
  virtualAccountsOf(user, code).filter(({ realAccountNo, status }) => realAccountNo?.value === number && status === "active");

export default [
  maintenance("virtualAccounts", { TRANSACTION_CODE: "VMD", OFFSET_TRANSACTION_CODE: "VMC" }),

  get("virtualAccounts/transfers/allowedAccounts", ({ user, query }) => {
    const { id, branchCode } = realAccountOf(user, query.get("realAccountNumber") ?? "");
    // A request without a branch is refused too, since the missing parameter is null and equals no
    // branch code.
    if (query.get("realAccountBranch") !== branchCode) refuse("PERN_VAM_0040", "The account isn't at this branch.");
    return listed(
      servedBy(user, id.value).map(({ virtualAccountNo, virtualAccountName, currency }) => ({
        virtualAccountNumber: virtualAccountNo,
        virtualAccountName,
        currency,
      })),
      query,
    );
  }),

  task(
    code,
    "Move Money",
    post(
      "virtualAccounts/transfers",
      {
        intbks: {
          txnBranch: "text",
          realCustomerNo: "text",
          realAccountNo: "id",
          txnVirtualAccountNo: "text",
          offsetVirtualAccountNo: "text",
          txnVirtualAccountCcy: "text",
          offsetVirtualAccountCcy: "text",
          txnAmount: "number",
          offsetAmount: "number",
          txnTrnCode: oneOf("VMD"),
          offsetTrnCode: oneOf("VMC"),
          drCr: oneOf("D"),
          valueDate: "date",
        },
      },
      ({ user, body: { intbks } }) => {
        customerOf(user, new URLSearchParams({ realCustomerNo: intbks.realCustomerNo }));
        const { id, branchCode } = realAccountOf(user, intbks.realAccountNo.value, code);
        if (branchCode !== intbks.txnBranch) refuse("PERN_VAM_0040", "The account isn't at this branch.");
        // Both accounts go through the same checks, the debited one first. Access alone isn't
        // enough: each must also be active and backed by the real account in the request.
        const [from, to] = [intbks.txnVirtualAccountNo, intbks.offsetVirtualAccountNo].map((number) => {
          const account = virtualAccountOf(user, number, code);
          if (!servedBy(user, id.value).some(({ virtualAccountNo }) => virtualAccountNo === number))
            refuse("PERN_VAM_0041", say`The real account doesn't have the money of ${number}.`);
          return account;
        });
        // The debited account's currency is the reference. The other account and both currencies
        // in the request must match it, which lets the amounts below be compared without
        // conversion.
        const { currency } = from!;
        if (from!.virtualAccountNo === to!.virtualAccountNo) refuse("PERN_VAM_0042", "Choose two accounts.");
        if ([to!.currency, intbks.txnVirtualAccountCcy, intbks.offsetVirtualAccountCcy].some((other) => other !== currency))
          refuse("PERN_VAM_0043", "You can move money only between accounts in the same currency.");
        const { txnAmount: amount, offsetAmount } = intbks;
        // Any difference between the two amounts gives a result other than zero and is refused: 50
        // against 60 fails, 50 against 50 passes. Ruling out zero and negative amounts also keeps
        // the money from flowing backwards.
        if (amount <= 0 || compare(amount, offsetAmount, currency))
          refuse("PERN_VAM_0044", "The amount debited must equal the amount credited.");
        // The full balance may be moved: with 100 available, 100 passes and 101 is refused.
        if (compare(amount, from!.availableBal, currency) > 0) refuse("PERN_VAM_0045", "The account's balance is too low.");
        // The two bookings cancel out, such as -50 and 50, so the sum over the virtual accounts
        // stays the same. Each is labelled with the name of the other account.
        bookVirtual(from!.virtualAccountNo, -amount, `To ${to!.virtualAccountName}`);
        bookVirtual(to!.virtualAccountNo, amount, `From ${from!.virtualAccountName}`);
      },
    ),
    {
      // Takes the debited amount and its currency. The handler refuses a request in which the
      // credited side differs, so one pair describes the move.
      lists: ({ body: { intbks } }) => ({
        amount: { amount: intbks.txnAmount, currency: intbks.txnVirtualAccountCcy },
        accountId: openKey(intbks.txnVirtualAccountNo),
        creditAccountId: openKey(intbks.offsetVirtualAccountNo),
      }),
    },
  ),
];
