/*
 * Brings the accounts of a party into one shape, whether they are kept here or at other banks, and
 * moves money on both kinds. accountsOfParty builds its list anew on each call, and the two
 * lookups search that list, by rights or by number. move writes to the ledger for own accounts and
 * to the balances in elsewhere for the others. Whoever needs a balance after a move should
 * therefore fetch the account again.
 */
import { rounded } from "@/base-models/money";
import type { LiquidityAccount } from "@/records/liquidity";
import { allowedOn, externalAccounts, managed } from "../../data/account-access";
import { accounts } from "../../data/accounts";
import { book } from "../../data/ledger";
import { parties } from "../../data/parties";
import type { User } from "../../data/users";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";

/** Accounts at other banks: where they are kept, and their balances. */
const elsewhere = stored(
  (): Record<string, { bankName: string; branchCode: string; country: string; balance: number }> => ({
    "88100021": { bankName: "Hudson Bank", branchCode: "NYC1", country: "US", balance: 182_400 },
    "88200034": { bankName: "Main Bank", branchCode: "FRA2", country: "DE", balance: 96_250.5 },
    "88300047": { bankName: "Harbour Bank", branchCode: "DEL1", country: "IN", balance: -350_000 },
  }),
);

/**
 * The party must exist, otherwise reading its details throws.
 */
const nameOf = (partyId: string) => Object.values(parties).find(({ id }) => id.value === partyId)!.personalDetails.fullName;

/** The accounts of a party that take part in the liquidity management, also those at other banks. */
const accountsOfParty = (partyId: string): LiquidityAccount[] => [
  ...managed
    .filter(([type]) => type === "LER")
    .flatMap(([, number]) => accounts.filter(({ id }) => id.value === number))
    .filter((account) => account.partyId.value === partyId)
    .map((account) => ({
      accountDetails: {
        accountKey: { accountNo: account.id, branchCode: account.branchCode, ccyId: account.currencyCode },
        accountDesc: account.accountNickname ?? account.productDTO.name,
        customerDesc: account.partyName,
        currentBalance: account.currentBalance,
        availableBalance: account.availableBalance,
        bankName: "Brimora Bank",
        country: "IN",
      },
      extAccChk: false,
      balCompParticpationChk: true,
    })),
  ...externalAccounts
    .filter(({ ownerId }) => ownerId === partyId)
    .map(({ accountNumber, displayName, currencyCode }) => {
      // Each external account needs an entry in elsewhere under the same number. Without one, this
      // throws and the party's whole list fails, not just that account.
      const { bankName, branchCode, country, balance } = elsewhere[accountNumber.value]!;
      const amount = { amount: balance, currency: currencyCode };
      return {
        accountDetails: {
          accountKey: { accountNo: accountNumber, branchCode, ccyId: currencyCode },
          accountDesc: displayName,
          customerDesc: nameOf(partyId),
          currentBalance: amount,
          availableBalance: amount,
          bankName,
          country,
        },
        extAccChk: true,
        balCompParticpationChk: false,
      };
    }),
];

/** The accounts that a user has access to or, with a task code, those on which they can run that transaction. */
export const liquidityAccountsOf = (user: User, taskCode?: string | null): LiquidityAccount[] =>
  accountsOfParty(user.party.id.value).filter(({ accountDetails: { accountKey } }) => {
    // External accounts are also checked as type LER, so one rule covers both kinds. Without a
    // task code, a single permitted task is enough for the account to be listed.
    const account = { accountType: "LER", accountNumber: accountKey.accountNo, ownerId: user.party.id.value } as const;
    const allowed = allowedOn(account, user.party.id.value, user);
    return taskCode ? allowed.includes(taskCode) : allowed.length > 0;
  });

/**
 * Searches only the accounts of the given party, so a number that belongs to another party is
 * refused just like one that doesn't exist. The message shows the last four characters, such as
 * 9001 for 100300009001.
 */
export const liquidityAccount = (partyId: string, number: string): LiquidityAccount =>
  accountsOfParty(partyId).find(({ accountDetails }) => accountDetails.accountKey.accountNo.value === number) ??
  refuse("PERN_LIQ_0001", say`There is no account ${number.slice(-4)} in your liquidity management.`);

/** Moves money into an account, or out of it with an amount below zero. */
export function move(number: string, amount: number, description: string): void {
  // Neither the balance nor the owner is checked here, so callers have to do that first. The
  // amount must already be in the account's own currency.
  const own = accounts.find(({ id }) => id.value === number);
  if (own) book(own, amount, description);
  else {
    // The currency is needed for rounding. A number that is in neither list throws here, before
    // any balance has changed.
    const { currencyCode } = externalAccounts.find(({ accountNumber }) => accountNumber.value === number)!;
    // Rounding the sum keeps fractions from piling up over many moves. There is no booking for
    // these accounts, so the description is dropped: 1,000 moved into 88300047 just turns -350,000
    // into -349,000.
    elsewhere[number]!.balance = rounded(elsewhere[number]!.balance + amount, currencyCode);
  }
}
