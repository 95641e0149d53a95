/*
 * Handles recurring deposits, which are saved up in monthly instalments: it lists their products,
 * runs two calculators and takes payments. One calculator goes from an instalment to the maturity
 * amount, the other goes back from a savings goal to the instalment, and both rest on savedUp.
 * Regular instalments and top-ups share payRecurring, where a flag decides which limits apply. The
 * calculators change nothing, while a payment takes money from the current or savings account and
 * then adds it to the deposit.
 */
import { rounded, sumOf, toMinorUnits } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import { accountOf } from "../data/accounts";
import { inMonths, later } from "../data/dates";
import { pay } from "../data/ledger";
import { localCurrency } from "../data/market";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { get, type Lists, own, post, task } from "../server/resource";
import { interestOnAll } from "./data/deposit-interest";
import { depositProducts, rateFor } from "./data/deposit-products";
import { money, partsOf, payIn, runningDeposit } from "./data/deposits";

/** The amount that a monthly instalment grows to over a number of months. */
function savedUp(productId: string, instalment: number, months: number) {
  const product = findOrRefuse(depositProducts, productId, "productId");
  const maturityDate = later(today(), { months });
  const interestRate = rateFor(product, today(), maturityDate);
  // Each instalment earns interest from its own month. Over 12 months the first counts from today
  // and the last from 11 months ahead, so that the last one still earns for a month before
  // maturity.
  const parts = Array.from({ length: months }, (_, month) => ({ amount: instalment, since: inMonths(today(), month) }));
  const interest = interestOnAll(parts, interestRate, maturityDate, product.compounding);
  // With 1,000 a month for 12 months, this is 12,000 paid in plus the interest on all the parts.
  return { product, interestRate, maturityDate, maturityAmount: sumOf([instalment * months, interest], localCurrency()) };
}

/** The most that can be paid into a recurring deposit in a month, as a number of instalments. */
const mostInstalments = 10;

interface Payment {
  user: User;
  body: { rdAccount: string; casaAccount: string; topupAmt: Amount };
}

/** Pays from a current or savings account into a recurring deposit. */
function payRecurring({ user, body }: Payment, topUp: boolean): void {
  const deposit = runningDeposit(user, body.rdAccount);
  // Having instalment details is what marks a deposit as recurring here. Any other deposit is
  // refused before amounts are compared.
  const instalment = deposit.installmentDetails?.installmentAmount.amount ?? refuse("PERN_RD_0001", "This isn't a recurring deposit.");
  const amount = rounded(Number(body.topupAmt.amount), deposit.currencyCode);
  if (body.topupAmt.currency !== deposit.currencyCode) refuse("PERN_RD_0006", say`This deposit is in ${deposit.currencyCode}.`);
  // A regular payment has to match the instalment exactly. A top-up skips this check and may be
  // several instalments at once.
  if (!topUp && amount !== instalment) refuse("PERN_RD_0002", "Payment amount is not equal to Installment Amount.");
  // With an instalment of 5,000, a top-up of 10,000 passes and one of 7,500 is refused. Zero needs
  // its own check, because its remainder is zero too.
  if (amount <= 0 || toMinorUnits(amount, deposit.currencyCode) % toMinorUnits(instalment, deposit.currencyCode))
    refuse("PERN_RD_0003", "Payment amount should be multiple of the Installment Amount.");
  // The first seven characters of a date are its year and month, so this keeps what was paid in
  // during the current calendar month.
  const paid = partsOf(deposit).filter(({ since }) => since.slice(0, 7) === today().slice(0, 7));
  // Regular instalments of this month count towards the limit as well. With an instalment of 5,000
  // the limit is 50,000: after 5,000 already paid, a top-up of 45,000 just fits and one of 50,000
  // doesn't.
  if (topUp && sumOf([...paid.map((part) => part.amount), amount], deposit.currencyCode) > mostInstalments * instalment)
    refuse("PERN_RD_0004", say`You can pay up to ${mostInstalments} times the Installment Amount in a month.`);
  // The payment comes before the deposit is credited, so a payment that throws leaves the deposit
  // as it was.
  pay(accountOf(user, body.casaAccount, "CSA"), body.topupAmt, `${deposit.productDTO.name} ${deposit.id.displayValue}`);
  payIn(deposit, amount, topUp ? "Top up" : "Installment", topUp);
}

const payment = { rdAccount: "text", casaAccount: "text", topupAmt: "amount" } as const;

/**
 * Looks both numbers up among the user's accounts, since the request carries plain text and the
 * task is given account ids.
 */
const lists: Lists = ({ user, body }) => ({
  amount: body.topupAmt,
  accountId: accountOf(user, body.casaAccount).id,
  creditAccountId: accountOf(user, body.rdAccount).id,
});

export default [
  get("cz/v1/DepositProducts/listRDProduct", ({ query }) => ({
    tdProductDTOList: where(
      depositProducts.filter(({ kind }) => kind === "RD"),
      query,
      { depositProductType: ({ type }, wanted) => type === wanted },
    ),
  })),
  post(
    "calculators/deposit/installments",
    {
      productId: "text",
      maturityAmount: "amount",
      inflationRate: "number",
      tenure: { year: "text", month: "text", day: "text" },
    },
    ({ body: { productId, maturityAmount, inflationRate, tenure } }) => {
      const months = Number(tenure.year) * 12 + Number(tenure.month);
      // Catches a tenure of zero as well as text that isn't a number, before the months are used
      // to build instalments and to divide.
      if (!months) refuse("PERN_RD_0005", "Please enter how long you want to save.");
      // Raises the goal by inflation, compounded yearly: 100,000 at 6% over 24 months becomes
      // 112,360.
      const target = Number(maturityAmount.amount) * (1 + inflationRate / 100) ** (months / 12);
      // Tries an instalment of 10,000 and scales it to the goal, which works because the maturity
      // amount grows in proportion to the instalment. If 10,000 a month grew to 125,000 and the
      // goal were 127,200, the instalment would be 10,176.
      const installmentAmount = money((target / savedUp(productId, 10_000, months).maturityAmount) * 10_000, maturityAmount.currency);
      return { installmentAmount };
    },
  ),
  own(
    post(
      "cz/v1/rdcalculator/calculate",
      { productId: "text", amount: "number", years: "number", months: "number" },
      ({ body: { productId, amount, years, months } }) => {
        const { interestRate, maturityDate, maturityAmount } = savedUp(productId, amount, years * 12 + months);
        return { interestRate, maturityDate, maturityAmount: money(maturityAmount) };
      },
    ),
  ),
  task(
    "TD_F_ARD",
    "Payment of RD Installment",
    post("cz/v1/arrearsadvpay", { ...payment, rdInstallType: "text", productId: "text", installmentAmount: "amount" }, (call) =>
      payRecurring(call, false),
    ),
    { lists },
  ),
  task(
    "TD_F_TRD",
    "Top Up Recurring Deposit",
    post("cz/v1/tolvrdtopup", { ...payment, rdInstallType: "text" }, (call) => payRecurring(call, true)),
    { lists },
  ),
];
