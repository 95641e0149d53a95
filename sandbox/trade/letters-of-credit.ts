/*
 * Serves applications for letters of credit, together with the products, incoterms and other
 * choices that such an application refers to. An application has the shape in `takes` and goes
 * through `checked`, which refuses it or returns it with the exposure worked out. It also exports
 * shapes for addresses, amounts, goods and documents; the guarantees reuse the first two, so a
 * change to those affects both kinds of application.
 */
import { compare } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { LetterOfCredit } from "@/records/trade-finance";
import { accountOf } from "../data/accounts";
import { branches } from "../data/branches";
import type { User } from "../data/users";
import { checkSwiftCode } from "../places/financial-institutions";
import { dayAsked, today } from "../server/clock";
import { enumeration } from "../server/lookup";
import { findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get } from "../server/resource";
import { listOf, recordOf } from "../server/shape";
import { drawableOf, worthOf } from "./data/amounts";
import { applicationResources } from "./data/application-resources";
import { goodsTypes, incoterms, letterOfCreditProducts } from "./data/products";

/**
 * Every line is optional, so an address that is only partly filled in still fits.
 */
export const addressShape = { "line1?": "text", "line2?": "text", "line3?": "text", "country?": "text" } as const;
/**
 * An amount without a number or a currency fits this shape, while `checked` below counts on both
 * being there.
 */
export const moneyShape = { "amount?": "number", "currency?": "text" } as const;
const clause = { id: "text", name: "text", description: "text" } as const;

const license = {
  licenseNumber: "text",
  type: "text",
  currency: "text",
  "amount?": "number",
  "balance?": "number",
  "issueDate?": "date",
  "expiryDate?": "date",
} as const;

/**
 * Only the code is required. It is also what `checked` uses to tell whether two rows are the same
 * goods.
 */
export const goodsShape = {
  code: "text",
  "description?": "text",
  "noOfUnits?": "number",
  "pricePerUnit?": "number",
  "underLicense?": "flag",
  "licenseDetailsDTOs?": listOf(license),
} as const;

/**
 * `originals` is text but `copies` is a number, and each row must have both.
 */
export const documentShape = {
  id: "text",
  name: "text",
  docType: "text",
  originals: "text",
  copies: "number",
  "clause?": listOf(clause),
} as const;

/**
 * All members are optional at the top level, so an unfinished form fits; `needed` names the
 * required ones. An `exposure` can be sent, but `checked` replaces it with its own result.
 */
const takes = {
  "counterPartyName?": "text",
  "counterPartyAddress?": addressShape,
  "amount?": moneyShape,
  "toleranceAbove?": "number",
  "toleranceUnder?": "number",
  "exposure?": moneyShape,
  "expiryDate?": "date",
  "expiryPlace?": "text",
  "transferableType?": "text",
  "availableWith?": "text",
  "validBICCode?": "flag",
  "bankAddress?": "text",
  "swiftId?": "text",
  "confirmationInstruction?": "text",
  "requestedConfirmationParty?": "text",
  "requestedConfirmationPartyDetails?": { "name?": "text", "branchAddress?": addressShape },
  "advisingThroughBankCode?": "text",
  "confirmingBankCode?": "text",
  "draftsRequired?": "flag",
  "billingDrafts?": listOf({
    id: "number",
    amount: moneyShape,
    "draftName?": "text",
    "draweeBankId?": "text",
    "otherInformation?": "text",
    "tenor?": "number",
  }),
  "revolving?": "text",
  "revolvingDetails?": "record",
  "transferable?": "text",
  "incoterm?": "text",
  "goods?": listOf(goodsShape),
  "document?": listOf(documentShape),
  "presentationDays?": "number",
  "shipmentDetails?": recordOf(),
  "chargesBorneBy?": "text",
  "chargingAccountId?": "id",
  "chargesFromBeneficiary?": "text",
  "modeOfDelivery?": "text",
  "paymentClause?": "text",
} as const;

/** Refuses a letter of credit that the bank doesn't accept, and calculates how much can be drawn under it. */
function checked(user: User, form: LetterOfCredit): LetterOfCredit {
  // Without goods the list is empty, so the check for duplicates passes.
  const { amount, expiryDate, goods = [], shipmentDetails, chargesBorneBy, chargingAccountId } = form;
  const product = findOrRefuse(letterOfCreditProducts, form.productId);
  // Compares days as text, which works because the year comes first. The last acceptable moment to
  // send an application is the day before it expires.
  if (expiryDate.slice(0, 10) <= today()) refuse("PERN_TFL_0004", "The letter of credit must expire after today.");
  // The set keeps each code once, so it is smaller than the list as soon as a code repeats: two
  // rows of YARN give 1 < 2. This must come before the check of the total, or duplicates that also
  // change the total would be refused for the wrong reason.
  if (new Set(goods.map(({ code }) => code)).size < goods.length)
    refuse("PERN_TFL_0005", "Duplicate goods selected. Please choose different goods");
  // A total of 0 means that there is nothing to compare, either because the product doesn't
  // support multiple goods or because the goods add up to nothing.
  const total = product.multiGoodsSupported ? worthOf(goods, amount.currency) : 0;
  // `compare` is given the currency, and any result but 0 is a difference. Don't replace it with a
  // plain comparison of numbers: 3 units at 0.1 must match an amount of 0.3, though JavaScript
  // calculates 0.30000000000000004.
  if (total && compare(total, amount.amount!, amount.currency))
    refuse("PERN_TFL_0006", "Total goods amount should be equal to LC Contract Amount");
  // Either one may be given, or neither.
  if (shipmentDetails?.latestShipmentDate && shipmentDetails.shipmentPeriod)
    refuse("PERN_TFL_0007", "Enter either latest shipment date or shipment period, not both");
  // The account is looked up only if the applicant bears the charges; for other values of
  // `chargesBorneBy` it isn't checked here.
  if (chargesBorneBy === "BYAPPLICANT" && chargingAccountId) accountOf(user, chargingAccountId.value!);
  // Returns a copy and leaves the form that was passed in as it was. An amount of 1,000 with a
  // tolerance of 10 above gives an exposure of 1,100.
  return { ...form, exposure: drawableOf(amount as Amount, form.toleranceAbove) };
}

/**
 * Undefined for an unknown id, so a list can still show an application whose product isn't found.
 */
const productName = (id: string) => letterOfCreditProducts.find((product) => product.id === id)?.name;

/**
 * The branch date doesn't depend on the branch: `findOrRefuse` only makes sure that the code
 * exists, and `&&` then passes on the result of `dayAsked`.
 */
export default by(
  ["CORP"],
  [
    get("products/letterofcredits", () => ({ letterOfCreditProductDTOs: letterOfCreditProducts.map(({ id, name }) => ({ id, name })) })),
    get("products/letterofcredits/{productId}", ({ productId }) => ({
      letterOfCreditProductDTO: findOrRefuse(letterOfCreditProducts, productId),
    })),
    get("letterofcredits/incoterms", ({ query }) => ({
      incotermDTOs: where(
        Object.entries(incoterms).map(([code, description]) => ({ code, description })),
        query,
        "code",
      ),
    })),
    get("branchdate/{branchCode}", ({ branchCode }) => ({ branchDate: findOrRefuse(branches, branchCode) && dayAsked() })),
    enumeration("goodsType", goodsTypes),
    enumeration("creditAvailableByType", {
      ACCEPTANCE: "Acceptance",
      DEFFEREDPAYMENT: "Deferred Payment",
      MIXEDPAYMENT: "Mixed Payment",
      NEGOTIATION: "Negotiation",
      PAYMENT: "Payment",
      SIGHTPAYMENT: "Sight Payment",
    }),
    applicationResources<LetterOfCredit>("letterofcredits", {
      type: "LETTER_OF_CREDIT",
      many: "letterOfCreditDTOs",
      one: "letterOfCredit",
      takes,
      needed: ["counterPartyName", "counterPartyAddress", "amount", "expiryDate", "transferableType"],
      // Each of the four can be undefined. `forEach` also passes the index and the array to
      // `checkSwiftCode`, so a second parameter added to that function would receive the index.
      savable: ({ availableWith, swiftId, advisingThroughBankCode, confirmingBankCode }) =>
        [availableWith, swiftId, advisingThroughBankCode, confirmingBankCode].forEach(checkSwiftCode),
      checked,
      // Spreading `false` adds nothing, so only templates show the counterparty and the
      // visibility.
      listed: ({ status, form: { productId, counterPartyName, visibility } }) => ({
        productName: productName(productId),
        ...(status === "TEMPLATE" && { counterPartyName, visibility }),
      }),
      tellsSaved: true,
      task: ["TF_N_CLC", "Initiate Letter Of Credit"],
    }),
  ],
);
