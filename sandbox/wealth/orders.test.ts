/*
 * Sends orders for one investment account to the sandbox bank, then checks the reasons for
 * refusals and the effects of orders that were accepted. The refusals share base bodies that each
 * case varies. The other tests read the sandbox's own list of orders, where the newest is last, so
 * no other order may be placed between the request and `orders.at(-1)`.
 */
import { expect, test } from "vitest";
import { bank, send } from "@/test/bank";
import { inr } from "../data/amounts";
import { day } from "../data/dates";
import { identifier } from "../data/parties";
import { orders } from "./data/orders";
import { holdingsOf } from "./data/portfolio";

const accountId = "100160004131";
const investmentAccountNumber = identifier(accountId);
const debitAccountId = identifier("100100004121");

/**
 * `more` is spread last, so it replaces the defaults. The default of 1000 is exactly the minimum
 * for `SGRCB`.
 */
const purchase = (more: object = {}) => ({
  investmentAccountNumber,
  fundHouseCode: "SGR",
  scheme: { schemeCode: "SGRCB" },
  dividendOption: "REINVEST",
  instructionTypeCode: "ONE_TIME",
  debitAccountId,
  txnAmount: inr(1000),
  ...more,
});

/**
 * There is no quantity by default: a case has to bring units, an amount or both.
 */
const redemption = (more: object) => ({
  investmentAccountNumber,
  accountHoldingId: "HBNYLQ5101001",
  fundHouseCode: "BNY",
  instructionTypeCode: "ONE_TIME",
  ...more,
});

const place = async (list: string, body: object) =>
  (await send("retail", `POST accounts/investmentAccounts/${accountId}/${list}`, body)).body;

// Dates are relative to today, so the cases don't age. 999 is one below the minimum, and day 31 is
// one past the limit of 30. Folio 5101001 is the one in the `BNY` holding that `redemption` names,
// hence the refusal for an `SGR` scheme.
test.each([
  ["less than the minimum amount", "holdings", purchase({ txnAmount: inr(999) }), "The minimum amount for this scheme is 1000."],
  ["a scheme that is closed", "holdings", purchase({ scheme: { schemeCode: "MNSOL" } }), "This scheme isn't accepting new investments."],
  ["a scheduled order for today", "holdings", purchase({ scheduledDate: day(0) }), "An order for later needs a future date."],
  [
    "an order that is scheduled too far ahead",
    "holdings",
    purchase({ scheduledDate: day(31) }),
    "An order can be placed up to 30 days ahead.",
  ],
  [
    "an investment plan without dates",
    "holdings",
    purchase({ instructionTypeCode: "SIP" }),
    expect.stringContaining("Please enter the first date, frequency"),
  ],
  ["a folio of another fund house", "holdings", purchase({ folioNumber: "5101001" }), expect.stringContaining("no such folio")],
  // The account has 506 units, and a switch is going to take 100 of them.
  ["units that another order needs", "redemptions", redemption({ txnUnits: 407 }), "Only 406 units are available."],
  [
    "both units and money",
    "redemptions",
    redemption({ txnUnits: 20, txnAmount: inr(5000) }),
    "Please enter a number of units or an amount.",
  ],
])("the bank refuses %s", async (_, list, body, reason) => {
  // `toEqual` takes plain text as well as `expect.stringContaining`, and the table mixes the two.
  expect((await place(list, body)).message.detail).toEqual(reason);
});

// The liquid fund stays at 100 per unit because its growth and swing are 0. So 10,000 buys 100
// units, and two instalments of 2000 take 20 units each. That leaves 60 units, or 6000, and moves
// 4000.
test("if a switch in instalments starts with a purchase, the fund is bought once and then switched with each instalment", async () => {
  const side = { investmentAccountNumber, fundHouseCode: "BNY" };
  await place("switches", {
    switchOutDetails: { ...side, scheme: { schemeCode: "BNYLQ" }, purchaseAmount: inr(10_000), debitAccountId },
    switchInDetails: {
      ...side,
      scheme: { schemeCode: "BNYLC" },
      dividendOption: "PAYOUT",
      instructionTypeCode: "PSTP",
      txnAmount: inr(2000),
      startDate: day(0),
      frequency: "DAILY",
      installments: 3,
    },
  });
  // Neither side named a folio, so both have new numbers, which are read from the order.
  const { folioNumber, switchIn } = orders.at(-1)!;
  const invested = (folio: string) =>
    holdingsOf([accountId]).find((one) => one.folioNumber === folio)?.investmentSummary.amountInvested.amount;
  bank.moveOn(2);
  // The figures are read with `holdingsOf` directly, so a request is sent to the bank after the
  // clock has moved and before they are compared.
  await send("retail", "GET accounts/investmentAccounts");
  expect([invested(folioNumber), invested(switchIn!.folioNumber)]).toEqual([6000, 4000]);
});

test("a switch into a new folio can be changed before it's carried out", async () => {
  const side = { investmentAccountNumber, fundHouseCode: "BNY" };
  const { referenceNumber } = (
    await place("switches", {
      switchOutDetails: { ...side, folioNumber: "5101001", scheme: { schemeCode: "BNYLQ" } },
      switchInDetails: {
        ...side,
        scheme: { schemeCode: "BNYLC" },
        dividendOption: "REINVEST",
        instructionTypeCode: "LATER",
        txnUnits: 50,
        scheduledDate: day(3),
      },
    })
  ).status;
  const address = `v1/accounts/investmentAccounts/${accountId}/instructions/${referenceNumber}`;
  const { orderInstructionDTO } = (await send("retail", `GET ${address}`)).body;
  const { switchOutDetails, switchInDetails } = orderInstructionDTO.switchResponseDTO;
  // The details go back as they were read, apart from the units. The new folio has no holding yet,
  // so `folioOf` can find it only through the pending order.
  await send("retail", `PUT ${address}`, { switchOutDetails, switchInDetails: { ...switchInDetails, txnUnits: 60 } });
  // A change keeps the order's reference number and its place in the list.
  expect(orders.at(-1)).toMatchObject({ instructionRefId: referenceNumber, units: 60 });
});
