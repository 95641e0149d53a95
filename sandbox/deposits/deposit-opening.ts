import { accountOf, type Deposit, deposit } from "../data/accounts";
import { suffices } from "../data/cover";
import { later, monthsBetween } from "../data/dates";
import { costIn } from "../data/forex";
import { newNumber, openAccount, pay } from "../data/ledger";
import type { User } from "../data/users";
import { checkLimits, countUse } from "../payments/data/limit-use";
import { isLater, now, today } from "../server/clock";
import { enumeration, properties } from "../server/lookup";
import { findOrRefuse, pick, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, type Call, get, type Lists, post, task } from "../server/resource";
import { oneOf, type Shaped } from "../server/shape";
import { written } from "../server/sheet";
import { detailsOf } from "./data/deposit-details";
import { checkInstructions, checkRenewal, instructionWords } from "./data/deposit-instructions";
import { interestOn } from "./data/deposit-interest";
import { checkTerms, depositCategories, depositProducts, productShown, productsFor, rateFor } from "./data/deposit-products";
import { amount, payouts, tenure } from "./data/deposit-shapes";
import { maturityOf, money, payers, reckon } from "./data/deposits";
import { checkNominee, nomineeShape, register } from "./data/nominees";

const openRecord = {
  "partyName?": "text",
  "partyId?": "any",
  "parties?": "any",
  "holdingPattern?": "text",
  "module?": "text",
  productDTO: { productId: "text", "name?": "text", "depositProductModule?": "text" },
  principalAmount: "amount",
  "tenure?": tenure,
  "maturityDate?": "date",
  "interestRate?": "number",
  "maturityAmount?": amount,
  "interestPayPlan?": oneOf("MATURITY", "QUARTERLY"),
  "rollOverType?": "text",
  "rollOverAmount?": amount,
  "payInInstruction?": "any",
  "payoutInstructions?": payouts,
  "nomineeDTO?": nomineeShape,
  "dictionaryArray?": "any",
} as const;

type OpenRecord = Shaped<typeof openRecord>;

/** The new deposit as it would be opened today. Refused if the user can't open it or the product doesn't allow its terms. */
function planned(user: User, body: OpenRecord): Deposit {
  const product =
    productsFor(user).find(({ productId }) => productId === body.productDTO.productId) ??
    refuse("PERN_TD_0024", "You can't open this deposit.");
  const principal = money(Number(body.principalAmount.amount), body.principalAmount.currency);
  const from = today();
  // The request may have waited for approval. If it names a term, this starts today, and the maturity date in the request is ignored.
  const maturityDate = body.tenure || !body.maturityDate ? later(from, body.tenure ?? {}) : body.maturityDate.slice(0, 10);
  checkTerms(product, principal, maturityDate);
  const { months, days } = monthsBetween(from, maturityDate);
  const recurring = product.kind === "RD";
  const debited = debitAccount(user, body);
  return {
    ...deposit(
      user.party,
      newNumber(branchOf(body) || debited?.branchCode || "1001", "TRD"),
      product.name,
      0,
      0,
      rateFor(product, from, maturityDate),
      { currencyCode: principal.currency },
    ),
    module: product.module,
    productDTO: { productId: product.productId, name: product.name, description: product.name },
    holdingPattern: (body.holdingPattern as Deposit["holdingPattern"]) ?? debited?.holdingPattern ?? "SINGLE",
    openingDate: now().toISOString(),
    maturityDate,
    tenure: { years: Math.floor(months / 12), months: months % 12, days },
    principalAmount: principal,
    rollOverType: body.rollOverType ?? "A",
    rollOverAmount: body.rollOverAmount?.amount ? money(body.rollOverAmount.amount, principal.currency) : undefined,
    installmentDetails: recurring ? { installmentAmount: principal, noOfPaidInstallments: 0, nextInstallmentDate: "" } : undefined,
  };
}

/** The branch that the customer has chosen for the deposit. Undefined if they haven't chosen one. */
const branchOf = ({ dictionaryArray, payoutInstructions }: OpenRecord) =>
  dictionaryArray
    ? (dictionaryArray as { nameValuePairDTOArray: { value: string }[] }[])[0]?.nameValuePairDTOArray[0]?.value
    : payoutInstructions?.[0]?.branchId;

function debitAccount(user: User, { payInInstruction }: OpenRecord) {
  const number = (payInInstruction as { accountId?: { value?: string } }[] | undefined)?.[0]?.accountId?.value;
  return number ? accountOf(user, number, "CSA") : undefined;
}

/**
 * Refuses a deposit if the interest rate that the customer has confirmed no longer applies. The maturity amount isn't compared, as it also
 * changes slightly with the day on which the deposit starts, e.g. after midnight. After an approval the rate doesn't matter: the approver has
 * seen that of the day.
 */
function checkRate(confirmed: OpenRecord, { interestRate, maturityAmount }: Deposit): void {
  if ((confirmed.interestRate ?? interestRate) !== interestRate && !isLater())
    refuse(
      "PERN_TD_0025",
      say`The interest rate is now ${interestRate}%, and the maturity amount ${written(maturityAmount)}. Please go back and review the deposit again.`,
    );
}

/** Opens a deposit and debits the account that pays for it. A trial only returns the figures. */
function open({ user, body, trial }: Pick<Call<never, OpenRecord>, "user" | "body" | "trial">) {
  const account = planned(user, body);
  const { principalAmount, holdingPattern } = account;
  const { nomineeDTO } = body;
  // Everything that can be refused is checked before money is moved.
  if (nomineeDTO) checkNominee({ holdingPattern }, nomineeDTO);
  Object.assign(account, trial ? checkRenewal(account, body) : checkInstructions(user, account, body));
  const first = [{ amount: principalAmount.amount, since: today() }];
  const foreseen = { ...account, maturityAmount: maturityOf(account, first) };
  if (!trial) checkRate(body, foreseen);
  const figures = () => ({ ...pick(foreseen, "interestRate", "maturityDate", "maturityAmount"), parties: detailsOf(account).parties });
  const debited = debitAccount(user, body);
  if (debited) {
    const cost = costIn(principalAmount, debited.currencyCode);
    if (!account.installmentDetails) checkLimits(user, principalAmount, { task: "TD_F_OTD" });
    if (!suffices(debited, cost.amount)) refuse("PERN_PAY_0001", "The account's balance is too low.");
    if (!trial && !account.installmentDetails) countUse(user, principalAmount, "TD_F_OTD");
    if (!trial) pay(debited, cost, `${account.productDTO.name} ${account.id.displayValue}`);
  } else if (!trial) refuse("PERN_TD_0023", "Please choose the account to debit.");
  if (trial) return { termDepositDetails: { ...figures(), ...(body.interestPayPlan && plannedInterest(foreseen, body)) } };

  openAccount(account, [principalAmount.amount, account.installmentDetails ? "Installment" : "Deposit opened"]);
  if (debited && account.installmentDetails) payers.set(account.id.value, debited.id.value);
  if (nomineeDTO) register(account, nomineeDTO);
  reckon(account);
  return { termDepositDetails: { ...figures(), id: account.id } };
}

/**
 * The interest that a deposit earns in all. If it's paid out every quarter, it earns no interest itself and isn't part of the maturity
 * amount.
 */
function plannedInterest({ principalAmount, maturityAmount, maturityDate, interestRate, currencyCode }: Deposit, body: OpenRecord) {
  if (body.interestPayPlan !== "QUARTERLY") return { interestAmount: money(maturityAmount.amount - principalAmount.amount, currencyCode) };
  const interest = interestOn({ amount: principalAmount.amount, since: today() }, interestRate, maturityDate, false);
  return { interestAmount: money(interest, currencyCode), maturityAmount: principalAmount };
}

const lists: Lists = ({ body }) => ({
  amount: body.principalAmount,
  accountId: body.payInInstruction?.[0]?.accountId,
  creditAccountName: findOrRefuse(depositProducts, body.productDTO.productId, "productId").name,
});

export default [
  enumeration("payOutOption", { O: "Own Account", I: "Internal Account", E: "Domestic Bank Account" }),
  enumeration("depositCategory", depositCategories),
  properties("dayoneconfig", {
    CZ_TD_PRODUCTS_NOT_ROLLOVER_I: "TD02",
    CZ_TD_PRODUCTS_ROLLOVER_A_ONLY: "TD03",
    CZ_TD_PRODUCTS_333_DAYS: "TD04",
    CZ_TD_PRODUCTS_444_DAYS: "TD05",
  }),

  // Visitors' calculators need these, too.
  by("anyone", [
    enumeration("rollOverType", instructionWords),
    get("products/deposit", ({ query, visit }) => ({
      tdProductDTOList: where(productsFor(visit.session?.user), query, {
        productModule: ({ kind }, wanted) => kind === wanted,
        depositProductType: ({ type }, wanted) => type === wanted,
        productCurrency: ({ amountParameters }, wanted) => amountParameters.some(({ currency }) => currency === wanted),
      }).map(productShown),
    })),
  ]),
  get("products/deposit/{productId}", ({ productId }) => ({
    tdProductDTOList: [productShown(findOrRefuse(depositProducts, productId, "productId"))],
  })),
  get("products/deposit/{productId}/interestRates", ({ productId }) => {
    const product = findOrRefuse(depositProducts, productId, "productId");
    return { tdProductDTOList: [{ ...productShown(product), tdinterestRate: { slabs: [{ interestRateList: product.slabs }] } }] };
  }),

  task("TD_F_OTD", "Open New Term Deposit", post("accounts/deposit", openRecord, open), {
    trial: true,
    lists,
  }),
  task("TD_F_CRT_RD", "Open Recurring Deposit", post("cz/v1/tddetails/rdOpen", openRecord, open), {
    trial: true,
    lists,
  }),
];
