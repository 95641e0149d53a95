/*
 * Shows the components for accounts in their various states, with sample data in place of the
 * bank's answers. The accounts and transactions are built once and shared by the exhibits, which
 * are grouped by component and then named by state. The selects that use `chosen` also share their
 * value, so a choice in one of them appears in the others.
 */
import { IconBook2, IconCreditCard } from "@tabler/icons-react";
import { observable, observableRef } from "mobx";
import type { Account, AccountTransaction } from "@/records/accounts";
import { CardCarousel } from "../display/card-carousel";
import { Donut } from "../display/donut";
import { field } from "../fields/field";
import { type Exhibits, fieldStates } from "../gallery/exhibits";
import { Services } from "../links/services";
import { accountText, balanceOf } from "./account";
import { AccountCard } from "./account-card";
import { AccountSelect } from "./account-select";
import { Transactions } from "./transactions";

/**
 * An omitted or undefined `product` or `party` takes its default, which `many` relies on.
 */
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

/**
 * All three have the same party, so the options aren't grouped. The last has no nickname, which
 * makes `accountText` use its other format.
 */
const accounts = [
  account(9001, "Operations", 4_821_300.5),
  account(9002, "Payroll", 912_000),
  account(9003, "", 75_000, "Savings Account"),
];
/**
 * More than 10 accounts make the select searchable, and two alternating parties make it group
 * them. For example, `at` = 4 gives number 1004, "Suppliers", a balance of 31676 and the default
 * party.
 */
const many = Array.from({ length: 1000 }, (_, at) =>
  account(1000 + at, ["Rent", "Suppliers", ""][at % 3]!, at * 7919, undefined, at % 2 ? "Sample Yarns Ltd" : undefined),
);
const chosen = observable({ account: null as Account | null }, { account: observableRef });
/**
 * The rows mix strings and numbers, so each value has to be converted or cast to its own type. The
 * index at the end of the reference number keeps the keys distinct.
 */
const entries: AccountTransaction[] = [
  ["C", "NEFT credit, Northern Retail and Wholesale Trading Company, invoice 2026/4417", 1_800_000],
  ["D", "Supplier payment", 620.5],
].map(([type, description, amount], at) => ({
  key: { transactionReferenceNumber: `6057818912924${at}` },
  date: "2026-03-05",
  description: String(description),
  transactionType: type as "C" | "D",
  amount: { amount: Number(amount), currency: "INR" },
  runningBalance: { amount: 4_821_300.5, currency: "INR" },
}));
/**
 * Imitates a reading in each of its states: no value means loading, an empty list means nothing to
 * choose, and `failed` without a value shows the error.
 */
const read = (value?: readonly Account[], failed = false) => ({ value, failed, retry() {} });

export default {
  AccountInput: {
    ...fieldStates<Account | null>((state) => <AccountSelect accounts={read(accounts)} {...state} />, null, accounts[0]!),
    "A thousand": <AccountSelect accounts={read(many)} {...field(chosen, "account")} />,
    Loading: <AccountSelect accounts={read()} {...field(chosen, "account")} />,
    "Nothing to choose": <AccountSelect accounts={read([])} {...field(chosen, "account")} />,
    Failed: <AccountSelect accounts={read(undefined, true)} {...field(chosen, "account")} />,
  },
  AccountCard: {
    Card: <AccountCard account={accounts[0]!} balance="Net Balance" />,
    "With a way in": <AccountCard account={accounts[2]!} balance="Net Balance" traits={["Joint Account"]} onClick={() => {}} />,
  },
  FilmStrip: {
    Many: (
      <CardCarousel label="Accounts">
        {many.slice(0, 6).map((one) => (
          <AccountCard key={one.id.value} account={one} balance="Net Balance" />
        ))}
      </CardCarousel>
    ),
  },
  Donut: { Parts: <Donut label="Total" parts={accounts.map((one) => ({ name: accountText(one), value: balanceOf(one)! }))} /> },
  Transactions: {
    Entries: <Transactions label="Entries" transactions={entries} empty="" />,
    Brief: <Transactions brief label="Entries" transactions={entries} empty="" />,
    Loading: <Transactions label="Entries" empty="" />,
    Empty: <Transactions label="Entries" transactions={[]} empty="No transactions found." />,
  },
  Services: {
    Tiles: (
      <Services
        label="Services"
        services={[
          { name: "cheque-book-request", label: "Cheque Book Request", Icon: IconBook2 },
          { name: "debit-card-list", label: "Debit Cards", Icon: IconCreditCard },
        ]}
      />
    ),
  },
} satisfies Exhibits;
