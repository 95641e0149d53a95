/*
 * Keeps customers' standing sweep orders and carries them out. A sweep-in order is passive: it is
 * registered as cover, and fills up its target account from the provider when money is lacking
 * there. A sweep-out order is active: a daily run moves what lies above a threshold to another
 * account or into a new deposit. Both kinds live in one stored list, which the requests at the end
 * read and change, so a new or amended order takes effect without being registered again.
 */
import { rounded } from "@/base-models/money";
import { fillUp } from "../accounts/data/sweep-ins";
import { type Account, accountOf, accounts, accountsOf, deposit } from "../data/accounts";
import { coverBy } from "../data/cover";
import { later } from "../data/dates";
import { book, newNumber, openAccount, pay } from "../data/ledger";
import { identifier } from "../data/parties";
import { type User, users } from "../data/users";
import { isDueOn } from "../payments/data/schedule";
import { daily, now, today } from "../server/clock";
import { digits } from "../server/digits";
import { findOrRefuse } from "../server/records";
import { Refusal, refuse } from "../server/refusal";
import { get, post, put, task } from "../server/resource";
import { oneOf, type Shaped } from "../server/shape";
import { stored } from "../server/state";
import { checkTerms, depositProducts, rateFor } from "./data/deposit-products";

const sweepIn = { providerAccount: "text", targetAccount: "text" } as const;
/**
 * One shape serves both destinations: destinationAccount belongs to CASA, and the product and
 * tenure belong to TD. That is why these keys are optional here and checkOut looks at them
 * according to destinationType.
 */
const sweepOut = {
  sourceAccount: "text",
  destinationType: oneOf("CASA", "TD"),
  "destinationAccount?": "text",
  "productId?": "text",
  "tenureMonths?": "number",
  "tenureDays?": "number",
  startDate: "date",
  endDate: "date",
  thresholdAmount: "number",
  minAmount: "number",
  maxAmount: "number",
  frequency: oneOf("Daily", "Weekly", "Monthly"),
  narrative: "text",
} as const;

type SweepOut = Shaped<typeof sweepOut>;
/**
 * The type field tells the two kinds apart, and the account fields can be read only after checking
 * it.
 */
type Order = { id: string; partyId: string } & (({ type: "SWEEPIN" } & Shaped<typeof sweepIn>) | ({ type: "SWEEPOUT" } & SweepOut));

/** Standing orders that move money between a customer's accounts. */
const orders = stored((): Order[] => [
  { id: "800001", partyId: "000815", type: "SWEEPIN", providerAccount: "100400008154", targetAccount: "100400008151" },
  {
    id: "800002",
    partyId: "000815",
    type: "SWEEPOUT",
    sourceAccount: "100400008151",
    destinationType: "TD",
    productId: "TD01",
    tenureMonths: 12,
    tenureDays: 0,
    startDate: later(today(), { months: -2, days: 14 }),
    endDate: later(today(), { months: 10 }),
    thresholdAmount: 200_000,
    minAmount: 10_000,
    maxAmount: 100_000,
    frequency: "Monthly",
    narrative: "Savings above two lakhs",
  },
]);

/**
 * Picks out three fields, so that balances and other details of the account don't travel with the
 * order.
 */
const shownAccount = (user: User, number: string) => {
  const { id, partyName, productDTO } = accountOf(user, number);
  return { id, partyName, productDTO };
};

/** An order with the details of its accounts that the customer can see. */
function toOrder(user: User, order: Order) {
  if (order.type === "SWEEPIN")
    return { ...order, provider: shownAccount(user, order.providerAccount), target: shownAccount(user, order.targetAccount) };
  // An order into a deposit has no destination account and one into an account needs no product,
  // so either may stay undefined in the answer.
  const { destinationAccount, productId } = order;
  return {
    ...order,
    source: shownAccount(user, order.sourceAccount),
    destination: destinationAccount && shownAccount(user, destinationAccount),
    productName: productId && findOrRefuse(depositProducts, productId, "productId").name,
  };
}

function checkAccounts(user: User, from: string, to?: string): void {
  const { currencyCode } = accountOf(user, from, "CSA");
  // The receiving account must be a current or savings account in the same currency as the paying
  // one, because a sweep moves the bare amount without converting it.
  if (to) accountOf(user, to, "CSA", currencyCode);
  if (from === to) refuse("PERN_SWO_0001", "Source Account and Destination Account cannot be same");
}

function checkOut(user: User, order: SweepOut): void {
  // For a deposit there is no second account to compare, so only the source is checked.
  checkAccounts(user, order.sourceAccount, order.destinationType === "CASA" ? (order.destinationAccount ?? "") : undefined);
  if (order.destinationType === "TD") findOrRefuse(depositProducts, order.productId ?? "", "productId");
  if (order.minAmount > order.maxAmount) refuse("PERN_SWO_0002", "From Amount cannot be greater than To Amount.");
  // An order may start and end on the same day.
  if (order.startDate > order.endDate) refuse("PERN_SWO_0003", "The order can't end before it starts.");
}

/** The active account with this key. Undefined if there is none. */
const openOne = (number: string) => accounts.find(({ id, status }) => id.value === number && status === "ACTIVE");

/** Opens a deposit with the order's terms. */
function openDeposit({ productId = "", tenureMonths: months = 0, tenureDays: days = 0 }: SweepOut, source: Account, amount: number): void {
  const product = findOrRefuse(depositProducts, productId, "productId");
  const maturityDate = later(today(), { months, days });
  const principalAmount = { amount, currency: source.currencyCode };
  // Terms are checked before anything is opened. A refusal here leaves sweepAway before it pays,
  // so the source keeps its money.
  checkTerms(product, principalAmount, maturityDate);
  // The deposit belongs to the owner of the source account, as the daily run has no calling user.
  // This relies on each such owner being among the users.
  const { party } = users.find((user) => user.party.id.value === source.partyId.value)!;
  const number = newNumber(source.branchCode, "TRD");
  // The tenure is split into years and months for display and storage: 14 months become 1 year and
  // 2 months. The rate is the one that applies from today to the maturity date, not one fixed when
  // the order was made.
  const opened = deposit(party, number, product.name, 0, 0, rateFor(product, today(), maturityDate), {
    module: product.module,
    currencyCode: source.currencyCode,
    productDTO: { productId, name: product.name, description: product.name },
    openingDate: now().toISOString(),
    tenure: { years: Math.floor(months / 12), months: months % 12, days },
    maturityDate,
    principalAmount,
  });
  // The money enters the new deposit as its first booking, and sweepAway takes the same amount
  // from the source.
  openAccount(opened, [amount, "Deposit opened"]);
}

/** Moves the money above the order's threshold, within its limits. Does nothing if one of the accounts isn't active. */
function sweepAway(order: SweepOut): void {
  const source = openOne(order.sourceAccount);
  const target = order.destinationType === "CASA" ? openOne(order.destinationAccount!) : undefined;
  // A missing target is normal for a deposit, so it stops the sweep only when the money should go
  // to an account.
  if (!source || (order.destinationType === "CASA" && !target)) return;
  // With a threshold of 200,000 and limits of 10,000 and 100,000, a balance of 250,000 moves
  // 50,000 and one of 350,000 moves 100,000. A balance of 205,000 has 5,000 to spare, which is
  // below the minimum, so nothing moves.
  const amount = Math.min(rounded(source.availableBalance.amount - order.thresholdAmount, source.currencyCode), order.maxAmount);
  // The check for zero is separate because the minimum itself may be zero.
  if (amount <= 0 || amount < order.minAmount) return;
  // The receiving side goes first, since opening a deposit can be refused. Paying first would take
  // money from the source with no deposit to show for it.
  if (target) book(target, amount, order.narrative);
  else openDeposit(order, source, amount);
  pay(source, { amount, currency: source.currencyCode }, order.narrative);
}

// Gives one source of cover for each sweep-in order that targets the account, in the order of the
// list. The provider is looked up only when the cover is used, so its status at that moment
// counts.
coverBy((account) =>
  orders.flatMap((order) =>
    order.type === "SWEEPIN" && order.targetAccount === account.id.value
      ? (lacking: number) => fillUp(account, openOne(order.providerAccount), lacking)
      : [],
  ),
);

/**
 * Translates the words of an order into the frequency codes that are handed to isDueOn.
 */
const frequencies = { Daily: "20", Weekly: "30", Monthly: "50" } as const;

daily(() => {
  for (const order of orders)
    try {
      // The try sits inside the loop, so a refused order doesn't keep the later ones from running.
      // Errors other than refusals end the run.
      if (order.type === "SWEEPOUT" && isDueOn({ ...order, frequency: frequencies[order.frequency] }, today())) sweepAway(order);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error; // e.g. the product doesn't allow this amount, but it may allow the next one
    }
});

/** The customer's orders between accounts that the user has access to. */
function own(user: User): Order[] {
  const reached = new Set(accountsOf(user).map(({ id }) => id.value));
  return orders.filter((order) => {
    // The empty text stands for an order into a deposit, which has no destination account, and the
    // check below lets it pass. An order disappears from the list when even one of its accounts is
    // out of the user's reach.
    const numbers =
      order.type === "SWEEPIN" ? [order.providerAccount, order.targetAccount] : [order.sourceAccount, order.destinationAccount ?? ""];
    return order.partyId === user.party.id.value && numbers.every((number) => !number || reached.has(number));
  });
}

export default [
  get("cz/v1/sweepOrders", ({ user }) => ({ sweepOrders: own(user).map((order) => toOrder(user, order)) })),
  task(
    "CH_N_SIO",
    "Sweep In Order",
    [
      post("cz/v1/sweepOrders/in", sweepIn, ({ user, body }) => {
        checkAccounts(user, body.providerAccount, body.targetAccount);
        orders.push({ id: digits(6), partyId: user.party.id.value, type: "SWEEPIN", ...body });
      }),
      put("cz/v1/sweepOrders/in/{id}", sweepIn, ({ user, id, body }) => {
        checkAccounts(user, body.providerAccount, body.targetAccount);
        // Changes the stored order in place, as own filters the list without copying its orders.
        // Both accounts are required in the body, so neither old one remains, while id and owner
        // stay. An order outside the user's own is refused.
        Object.assign(findOrRefuse(own(user), id), body);
      }),
    ],
    {
      lists: ({ body }) => ({ accountId: identifier(body.providerAccount), creditAccountId: identifier(body.targetAccount) }),
    },
  ),
  task(
    "CH_N_SOO",
    "Sweep Out Order",
    [
      post("cz/v1/sweepOrders/out", sweepOut, ({ user, body }) => {
        checkOut(user, body);
        orders.push({ id: digits(6), partyId: user.party.id.value, type: "SWEEPOUT", ...body });
      }),
      put("cz/v1/sweepOrders/out/{id}", sweepOut, ({ user, id, body }) => {
        checkOut(user, body);
        // Looks the order up among the user's own, so that nobody can replace another customer's.
        // The entry keeps its place in the list, its id and its owner.
        const order = findOrRefuse(own(user), id);
        // Replaces the whole order, so that nothing remains of an earlier destination.
        orders[orders.indexOf(order)] = { id, partyId: order.partyId, type: "SWEEPOUT", ...body };
      }),
    ],
    {
      // An order into a deposit names no account to credit, because each sweep opens a new one.
      lists: ({ body: { sourceAccount, destinationAccount } }) => ({
        accountId: identifier(sourceAccount),
        creditAccountId: destinationAccount ? identifier(destinationAccount) : undefined,
      }),
    },
  ),
];
