/*
 * Shows the account field in the states that a page can bring it into, such as loading, failed or
 * with a very long list. The accounts are made up here and handed over as if they had been read,
 * so the exhibits don't need a bank.
 */
import { observable, observableRef } from "mobx";
import type { Account } from "./account";
import { AccountSelect } from "./account-select";
import { field } from "./field";
import { type Exhibits, fieldStates } from "./gallery/exhibits";

const account = (
  number: number,
  nickname: string,
  amount: number,
  product = "Current Account",
  party = "Sample Textiles Ltd",
): Account => ({
  id: { value: `${number}`, displayValue: `xxxxxxxx${number}` },
  partyId: { value: party, displayValue: party === "Sample Textiles Ltd" ? "000900" : "000901" },
  partyName: party,
  accountNickname: nickname,
  currencyCode: "INR",
  productDTO: { productId: "1", description: product },
  availableBalance: { amount, currency: "INR" },
});

const accounts = [
  account(9001, "Operations", 4_821_300.5),
  account(9002, "Payroll", 912_000),
  account(9003, "", 75_000, "Savings Account"),
];
/**
 * At 1, for example, this gives number 1001, "Suppliers", a balance of 7919 and Sample Yarns Ltd.
 * An undefined argument falls back to the default product or party.
 */
const many = Array.from({ length: 1000 }, (_, at) =>
  account(1000 + at, ["Rent", "Suppliers", ""][at % 3]!, at * 7919, undefined, at % 2 ? "Sample Yarns Ltd" : undefined),
);
/**
 * Four exhibits share this choice, so an account chosen in one is also the value of the others.
 */
const chosen = observable({ account: null as Account | null }, { account: observableRef });
const read = (value?: readonly Account[], failed = false) => ({ value, failed, retry() {} });

export default {
  AccountInput: {
    ...fieldStates<Account | null>((state) => <AccountSelect accounts={read(accounts)} {...state} />, null, accounts[0]!),
    "A thousand": <AccountSelect accounts={read(many)} {...field(chosen, "account")} />,
    Loading: <AccountSelect accounts={read()} {...field(chosen, "account")} />,
    "Nothing to choose": <AccountSelect accounts={read([])} {...field(chosen, "account")} />,
    Failed: <AccountSelect accounts={read(undefined, true)} {...field(chosen, "account")} />,
  },
} satisfies Exhibits;
