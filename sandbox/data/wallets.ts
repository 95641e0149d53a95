import { compare, sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { FundsRequest, UnclaimedFunds } from "@/records/wallets";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { newReference } from "../server/reference";
import { refuse, say } from "../server/refusal";
import { written } from "../server/sheet";
import { stored } from "../server/state";
import { day } from "./dates";
import { localCurrency } from "./market";
import { type Party, parties } from "./parties";
import { fullNameOf, type User } from "./users";

/** The state of the identity check for a wallet's holder. */
export const kycStatuses = { COM: "Completed", PEN: "Pending" };

export interface Movement {
  reference: string;
  date: string;
  type: "C" | "D";
  /** The sender or recipient of the money. */
  name?: string;
  description: string;
  comments?: string;
  amount: Amount;
}

export interface Wallet {
  walletId: string;
  /** The holder's party ID. Missing if they aren't a customer who can sign in. */
  partyId?: string;
  salutation?: string;
  firstName: string;
  lastName?: string;
  emailId: string;
  mobileNo: string;
  dob?: string;
  gender?: string;
  kycStatus: keyof typeof kycStatuses;
  kycComments?: string;
  openedOn: string;
  lastUsed: string;
  /** The newest comes first. */
  movements: Movement[];
}

const movement = (daysAgo: number, type: Movement["type"], amount: number, description: string, name?: string): Movement => ({
  reference: digits(12),
  date: day(-daysAgo),
  type,
  name,
  description,
  amount: { amount, currency: localCurrency() },
});

type Holder = Pick<Wallet, "firstName" | "lastName" | "emailId" | "mobileNo"> & Partial<Wallet>;

const customer = ({ id, personalDetails: { firstName, lastName, birthDate, email, mobileNumber } }: Party): Holder => ({
  partyId: id.value,
  firstName,
  lastName,
  emailId: email,
  mobileNo: mobileNumber,
  dob: birthDate,
});

const other = (firstName: string, lastName: string, mobileNo: string): Holder => ({
  firstName,
  lastName,
  emailId: `${firstName}.${lastName}@example.com`.toLowerCase(),
  mobileNo,
});

const wallet = (
  number: number,
  holder: Holder,
  kycStatus: Wallet["kycStatus"],
  openedDaysAgo: number,
  ...movements: Movement[]
): Wallet => ({
  walletId: `6600${number}`,
  ...holder,
  kycStatus,
  openedOn: day(-openedDaysAgo),
  lastUsed: movements[0]?.date ?? day(-openedDaysAgo),
  movements,
});

/** Money that people keep at the bank without an account. */
export const wallets = stored((): Wallet[] => [
  wallet(
    11,
    customer(parties.asha),
    "COM",
    410,
    movement(2, "D", 180.5, "Metro ticket", "City Metro"),
    movement(9, "D", 1_249, "Garden chair", "Garden & Home"),
    movement(12, "C", 2_000, "Loaded from account"),
    movement(20, "C", 750, "Dinner", "Farida Shaikh"),
  ),
  wallet(
    12,
    other("Farida", "Shaikh", "9800006612"),
    "PEN",
    95,
    movement(21, "D", 60, "Tea House"),
    movement(40, "C", 500, "Loaded at a branch"),
  ),
  wallet(
    13,
    other("Venkatanarasimharajuvaripeta", "Lakshminarayanan", "9800006613"),
    "COM",
    33,
    movement(3, "C", 99_999.99, "Loaded from account"),
  ),
  wallet(14, other("Joseph", "Lobo", "9800006614"), "PEN", 6),
  wallet(15, customer(parties.tara), "COM", 210, movement(5, "D", 320, "Taxi"), movement(8, "C", 1_500, "Loaded from account")),
]);

export const holderName = (holder: Wallet): string => fullNameOf(holder);

export const ownWallet = (user: User): Wallet | undefined => wallets.find(({ partyId }) => partyId === user.party.id.value);

/** True if a wallet has this e-mail address or mobile number. Upper and lower case don't matter. */
export const isKnownBy = ({ emailId, mobileNo }: Wallet, contact: string): boolean =>
  [emailId.toLowerCase(), mobileNo].includes(contact.trim().toLowerCase());

export const walletAt = (contact: string): Wallet | undefined => wallets.find((wallet) => isKnownBy(wallet, contact));

export function balanceOf({ movements }: Wallet): Amount {
  const currency = localCurrency();
  return {
    amount: sumOf(
      movements.map(({ type, amount }) => (type === "C" ? amount.amount : -amount.amount)),
      currency,
    ),
    currency,
  };
}

/** The limits that staff have set for each wallet: for its balance, and for a single debit or credit. */
export const walletLimits = stored(() => ({ total: 1_00_000, debit: 10_000, credit: 50_000 }));

/** Puts money into a wallet or takes some out. */
export function moveIn(
  holder: Wallet,
  type: Movement["type"],
  amount: Amount,
  about: Pick<Movement, "name" | "description" | "comments"> & { reference?: string },
): Movement {
  const { amount: balance, currency } = balanceOf(holder);
  if (amount.currency !== currency) refuse("PERN_WLT_0001", say`Wallets must be in ${currency}.`);
  if (!(compare(amount.amount, 0, currency) > 0)) refuse("PERN_WLT_0002", "Please enter an amount.");
  if (type === "D" && compare(amount.amount, balance, currency) > 0)
    refuse("PERN_WLT_0003", "Insufficient funds to honor the transaction.");
  const inWords = (most: number) => written({ amount: most, currency });
  if (type === "D" && amount.amount > walletLimits.debit)
    refuse("PERN_WLT_0004", say`The maximum per payment from a wallet is ${inWords(walletLimits.debit)}.`);
  if (type === "C" && amount.amount > walletLimits.credit)
    refuse("PERN_WLT_0006", say`The maximum per credit to a wallet is ${inWords(walletLimits.credit)}.`);
  if (type === "C" && sumOf([balance, amount.amount], currency) > walletLimits.total)
    refuse("PERN_WLT_0005", say`A wallet's balance can't exceed ${inWords(walletLimits.total)}.`);
  const moved: Movement = {
    reference: newReference(12),
    date: now().toISOString(),
    type,
    amount: { amount: amount.amount, currency },
    ...about,
  };
  holder.movements.unshift(moved);
  holder.lastUsed = moved.date;
  return moved;
}

/** Money sent to an e-mail address or mobile number that had no wallet. It waits there for its recipient to claim it. */
export interface Unclaimed extends Omit<UnclaimedFunds, "sentBy"> {
  /** The wallet that it comes from. */
  from: string;
}

export const unclaimed = stored((): Unclaimed[] => [
  {
    reference: digits(12),
    from: "660012",
    contact: "9800000412",
    amount: { amount: 120, currency: localCurrency() },
    comments: "Tea",
    date: day(-1),
  },
  {
    reference: digits(12),
    from: "660011",
    contact: "kiran.joshi@example.com",
    amount: { amount: 75, currency: localCurrency() },
    comments: "Bus",
    date: day(-4),
  },
]);

/** A wallet holder's request for money from another holder, until it's paid or declined. */
export interface WalletRequest extends Omit<FundsRequest, "requestedBy" | "requesterEmail" | "requestedFrom"> {
  /** The wallet of the holder who asks for money. */
  from: string;
  /** The wallet that is to pay. */
  to: string;
}

export const walletRequests = stored((): WalletRequest[] => [
  {
    notificationId: digits(8),
    from: "660015",
    to: "660011",
    amount: { amount: 240, currency: localCurrency() },
    comments: "Cinema tickets",
    date: day(-1),
  },
  {
    notificationId: digits(8),
    from: "660011",
    to: "660015",
    amount: { amount: 90.5, currency: localCurrency() },
    comments: "Your half of the taxi",
    date: day(-3),
  },
]);
