/*
 * Handles the bills that a company collects: applications for new collections, the list and
 * details of existing bills, and answers to discrepancies. An application goes through `checked`,
 * which compares it with its product and, if it names one, with the letter of credit it draws on.
 * Bills are turned into rows by `listed` before they're filtered, so a query can also use derived
 * values such as the customer's name or the state of the discrepancies. Answering discrepancies
 * writes to the kept bill, and this changes that state.
 */
import { compare, sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { Collection, TradeBill } from "@/records/trade-finance";
import { countedIn } from "../data/forex";
import type { User } from "../data/users";
import { checkSwiftCode } from "../places/financial-institutions";
import { findOrRefuse, pick, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, task } from "../server/resource";
import { listOf, oneOf, recordOf } from "../server/shape";
import { worthOf } from "./data/amounts";
import { applicationResources } from "./data/application-resources";
import { contractResources, termsOf } from "./data/contract-resources";
import { between, billOf, drawnUnder, isExpired, letterOf, nameOf, ownOf } from "./data/contract-rules";
import { bills } from "./data/contracts";
import { collectionProducts } from "./data/products";
import { addressShape, documentShape, goodsShape, moneyShape } from "./letters-of-credit";

/**
 * All fields are optional here. The four that a collection can't do without are named in `needed`
 * below.
 */
const takes = {
  "counterPartyName?": "text",
  "counterPartyAddress?": addressShape,
  "customerRefNo?": "text",
  "bankRefNo?": "text",
  "paymentType?": "text",
  "lcRefNo?": "text",
  "lcCustomer?": "id",
  "swiftId?": "text",
  "bankName?": "text",
  "bankAddress?": addressShape,
  "amount?": moneyShape,
  "maturityDate?": "date",
  "shipmentDetails?": recordOf(),
  "goods?": listOf(goodsShape),
  "document?": listOf(documentShape),
  "instructions?": listOf({ id: "text", description: "text" }),
  "chargesBorneBy?": "text",
} as const;

/**
 * Refuses a collection that the bank doesn't accept, and adds the customer of the letter of credit. Under a letter of credit, the total of
 * several goods has to be the amount of the bill.
 */
function checked(user: User, form: Collection): Collection {
  const { amount, goods = [], lcRefNo, shipmentDetails: shipment } = form;
  const product = findOrRefuse(collectionProducts, form.productId);
  // Without a reference there's no letter, and the checks on its type, expiry, balance and goods
  // are all skipped.
  const letter = lcRefNo ? letterOf(user, lcRefNo) : undefined;
  if (letter?.lcType === "Import") refuse("PERN_TFB_0008", "You can't draw on a letter of credit that your company has opened.");
  if (letter && isExpired(letter)) refuse("PERN_TFB_0009", "This letter of credit has expired.");
  if (letter) {
    const { amount: most, currency } = letter.exposure as Amount;
    // The new bill is converted to the letter's currency before it's added to what was drawn
    // earlier. With an exposure of 10,000 and 7,000 drawn, a bill worth 3,000 passes, because only
    // a total above the exposure is refused.
    const drawn = sumOf([drawnUnder(letter).amount, countedIn(currency, amount as Amount)], currency);
    if (compare(drawn, most, currency) > 0) refuse("PERN_TFB_0010", "This exceeds the balance left on the letter of credit.");
  }
  const total = worthOf(goods, amount.currency);
  // `compare` gives zero only for equal amounts, so a total that is too low is refused just like
  // one that is too high. A bill without any goods passes.
  if (letter && product.multiGoodsSupported && goods.length && compare(total, amount.amount!, amount.currency))
    refuse("PERN_TFB_0004", "Total goods amount should be equal to Bill Amount");
  // The limit applies to both names together: 40 and 24 characters make 64 and pass, 40 and 25
  // don't. If either is missing, nothing is measured.
  const isLong = (one = "", other = "") => !!one && !!other && one.length + other.length > 64;
  if (isLong(shipment?.source, shipment?.loadingPort) || isLong(shipment?.destination, shipment?.dischargePort))
    refuse("PERN_TFB_0005", "The shipment's places are too long.");
  // The letter's party replaces any customer that was sent, and without a letter it's null. The
  // form itself isn't changed.
  return { ...form, lcCustomer: letter?.partyId ?? null };
}

/** A bill as it's returned in lists, with its letter of credit and the state of its discrepancies, if there are any. */
const listed = (bill: TradeBill) => ({
  id: bill.id,
  billType: bill.billType,
  lcRefNo: bill.lcRefNo,
  customerName: nameOf(bill.partyId.value!),
  counterPartyName: bill.counterPartyName,
  amount: bill.amount,
  receivedDate: bill.receivedDate,
  maturityDate: bill.maturityDate,
  contractStatus: bill.contractStatus,
  discrepancyStatus: bill.discrepancies.length ? (bill.discrepancies.some(({ resolution }) => !resolution) ? "OPEN" : "RESOLVED") : "NONE",
});

/**
 * A description and notes may come with an answer, but only its resolution is stored.
 */
const answers = { discrepancyDTO: listOf({ id: "text", "description?": "text", "notes?": "text", resolution: oneOf("ACCEPT", "REJECT") }) };

export default by(
  ["CORP"],
  [
    get("products/bills", () => ({ billProductDTOs: collectionProducts.map(({ id, name }) => ({ id, name })) })),
    get("products/bills/{productId}", ({ productId }) => ({ billProductDTO: findOrRefuse(collectionProducts, productId) })),
    applicationResources<Collection>("bills", {
      type: "BILLS",
      many: "billDTOs",
      one: "bill",
      takes,
      needed: ["counterPartyName", "paymentType", "amount", "maturityDate"],
      savable: ({ swiftId }) => checkSwiftCode(swiftId),
      checked,
      // An unknown product leaves the name undefined instead of refusing, so one such application
      // can't break the whole list.
      listed: ({ form }) => ({
        ...pick(form, "counterPartyName", "partyId", "visibility"),
        productName: collectionProducts.find(({ id }) => id === form.productId)?.name,
        applicantName: form.partyId?.value && nameOf(form.partyId.value),
      }),
      task: ["TF_N_CLC", "Initiate Collection"],
    }),
    get("bills", ({ user, query }) => ({
      billDTOs: where(
        ownOf(user, bills).map(listed),
        query,
        "billType",
        "id~",
        "lcRefNo~",
        "customerName~",
        "counterPartyName~",
        "contractStatus",
        "discrepancyStatus",
        between,
      ),
    })),
    get("bills/{billId}", ({ user, billId }) => ({ bill: termsOf(billOf(user, billId)) })),
    contractResources<TradeBill>("bills", { find: billOf, charges: "billChargesDTOs" }),
    task(
      "TF_N_CAD",
      "Customer Acceptance",
      post("bills/discrepancies/{billId}/customeracceptance", answers, ({ user, billId, body }) => {
        const { id, discrepancies } = billOf(user, billId);
        // Discrepancies that were resolved before are left out, so they need no new answer and one
        // that is sent for them has no effect.
        const open = discrepancies.filter(({ resolution }) => !resolution);
        if (!open.length) refuse("PERN_TFB_0006", "There is no request to answer for this bill.");
        for (const discrepancy of open) {
          // Answers are matched by ID, so their order doesn't matter.
          const answer = body.discrepancyDTO.find((one) => one.id === discrepancy.id);
          if (!answer) refuse("PERN_TFB_0007", "Please accept or reject every discrepancy.");
          discrepancy.resolution = answer.resolution;
        }
        return { bill: { id } };
      }),
      {
        single: true,
        // The body holds only resolutions, so the amount and the counterparty are read from the
        // bill.
        lists: ({ user, billId }) => {
          const { counterPartyName, amount } = billOf(user as User, billId);
          return { amount, creditAccountName: counterPartyName };
        },
      },
    ),
  ],
);
