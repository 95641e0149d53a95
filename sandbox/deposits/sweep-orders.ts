import { accountOf } from "../data/accounts";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { digits } from "../server/digits";
import { one } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post, put, type Shows, task } from "../server/resource";
import { oneOf, type Shaped } from "../server/shape";
import { stored } from "../server/state";
import { later } from "./data/deposit-interest";
import { depositProducts } from "./data/deposit-products";

const sweepIn = { providerAccount: "text", targetAccount: "text" } as const;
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
    startDate: later(today(), { months: -2 }),
    endDate: later(today(), { months: 10 }),
    thresholdAmount: 200_000,
    minAmount: 10_000,
    maxAmount: 100_000,
    frequency: "Monthly",
    narrative: "Savings above two lakhs",
  },
]);

const shownAccount = (user: User, number: string) => {
  const { id, partyName, productDTO } = accountOf(user, number);
  return { id, partyName, productDTO };
};

/** An order with what the customer may see of its accounts. */
function shown(user: User, order: Order) {
  if (order.type === "SWEEPIN")
    return { ...order, provider: shownAccount(user, order.providerAccount), target: shownAccount(user, order.targetAccount) };
  const { destinationAccount, productId } = order;
  return {
    ...order,
    source: shownAccount(user, order.sourceAccount),
    destination: destinationAccount && shownAccount(user, destinationAccount),
    productName: productId && one(depositProducts, productId, "productId").name,
  };
}

function checkAccounts(user: User, from: string, to?: string): void {
  accountOf(user, from, "CSA");
  if (to) accountOf(user, to, "CSA");
  if (from === to) refuse("PERN_SWO_0001", "Source Account and Destination Account cannot be same");
}

function checkOut(user: User, order: SweepOut): void {
  checkAccounts(user, order.sourceAccount, order.destinationType === "CASA" ? (order.destinationAccount ?? "") : undefined);
  if (order.destinationType === "TD") one(depositProducts, order.productId ?? "", "productId");
  if (order.minAmount > order.maxAmount) refuse("PERN_SWO_0002", "From Amount cannot be greater than To Amount.");
  if (order.startDate > order.endDate) refuse("PERN_SWO_0003", "The order can't end before it starts.");
}

/** What an approver needs to see beside the bare keys. */
const showsIn: Shows = ({ user, body }) => ({
  provider: shownAccount(user, body.providerAccount),
  target: shownAccount(user, body.targetAccount),
});
const showsOut: Shows = ({ user, body }) => {
  const { source, destination, productName } = shown(user, { ...body, type: "SWEEPOUT" }) as Record<string, unknown>;
  return { source, destination, productName };
};

const own = ({ party }: User) => orders.filter(({ partyId }) => partyId === party.id.value);

export default [
  get("cz/v1/sweepOrders", ({ user }) => ({ sweepOrders: own(user).map((order) => shown(user, order)) })),
  task(
    "CH_N_SIO",
    "Sweep In Order",
    [
      post("cz/v1/sweepOrders/in", sweepIn, ({ user, body }) => {
        checkAccounts(user, body.providerAccount, body.targetAccount);
        orders.push({ id: digits(6), partyId: user.party.id.value, type: "SWEEPIN", ...body });
      }),
      put("cz/v1/sweepOrders/in/{orderId}", sweepIn, ({ user, orderId, body }) => {
        checkAccounts(user, body.providerAccount, body.targetAccount);
        Object.assign(one(own(user), orderId), body);
      }),
    ],
    { shows: showsIn },
  ),
  task(
    "CH_N_SOO",
    "Sweep Out Order",
    [
      post("cz/v1/sweepOrders/out", sweepOut, ({ user, body }) => {
        checkOut(user, body);
        orders.push({ id: digits(6), partyId: user.party.id.value, type: "SWEEPOUT", ...body });
      }),
      put("cz/v1/sweepOrders/out/{orderId}", sweepOut, ({ user, orderId, body }) => {
        checkOut(user, body);
        Object.assign(one(own(user), orderId), body);
      }),
    ],
    { shows: showsOut },
  ),
];
