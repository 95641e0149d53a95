/*
 * Builds the trade contracts that the bank starts with (letters of credit, bills and guarantees,
 * with amendments) and prepares the data of new ones. Samples take their common part from `issued`
 * and are spread into lists, so nothing is debited for them. A contract that is issued later also
 * goes through `charged`, which books its costs to the customer's account before it's added to one
 * of the same lists. The lists are shared: the contract rules append to them, and the daily
 * settlement changes statuses and advices in place. Records refer to each other by number only, so
 * a changed number must be changed wherever it's mentioned.
 */
import type { Amount, Identifier } from "@/base-models/values";
import type {
  ContractCharge,
  GuaranteeAmendment,
  IssuedGuarantee,
  IssuedLetterOfCredit,
  LetterOfCreditAmendment,
  TradeBill,
  TradeContract,
} from "@/records/trade-finance";
import { accounts } from "../../data/accounts";
import { inr } from "../../data/amounts";
import { proforma } from "../../data/contents";
import { cover } from "../../data/cover";
import { day } from "../../data/dates";
import { costIn } from "../../data/forex";
import { book } from "../../data/ledger";
import { identifier, type Party, parties } from "../../data/parties";
import { today } from "../../server/clock";
import { stored } from "../../server/state";

/**
 * Keeps only the first ten characters, the date without a time, because the contract rules and the
 * daily settlement compare dates as text of that length. Negative offsets lie in the past: an
 * expiry of `on(-12)` counts as expired.
 */
const on = (offset: number) => day(offset).slice(0, 10);
const dollars = (amount: number): Amount => ({ amount, currency: "USD" });

/**
 * The account that stands in each new charge until `charged` puts the chosen one there. Samples
 * never pass through `charged`, so they keep it.
 */
const operations = identifier("100300009001");

/**
 * The data that all contracts have when they're issued: the commission, the charges, the message to the other bank, and the advice for the
 * customer.
 */
export const issued = (id: string, amount: Amount, date = today(), message = "ISSUE OF A DOCUMENTARY CREDIT"): TradeContract => {
  // Charges and commissions share one series of numbers, here 1 to 3, so that an id such as
  // 1003ILC00041-3 is unique within the contract. `more` comes last and can replace the defaults.
  const charge = (at: number, description: string, one: Amount, more: Partial<ContractCharge> = {}): ContractCharge => ({
    id: `${id}-${at}`,
    description,
    date,
    accountId: operations,
    amount: one,
    ...more,
  });
  // The commission is 0.25 percent, rounded to two decimals: 125,000 times 0.25 is 31,250, and
  // divided by 100 that gives 312.50. In the message, the date loses its hyphens and century
  // (2031-05-09 becomes 310509), and the amount gets a decimal comma. The first advice ends in A1,
  // and the settlement numbers the next one by the length of the list, so it becomes A2. Callers
  // spread this object first and can then replace any part of it.
  return {
    contractStatus: "ACTIVE",
    authStatus: "AUTHORIZED",
    charges: [charge(1, "Courier", inr(750)), charge(2, "SWIFT message", inr(500))],
    commissions: [charge(3, "Issuance", { ...amount, amount: Math.round(amount.amount * 0.25) / 100 }, { percentage: 0.25 })],
    swiftMessages: [
      {
        id: `${id}-700`,
        dcnNo: `DCN${id.slice(-6)}`,
        eventDate: date,
        eventDesc: "Issue",
        message: `:20:${id}\n:31C:${date.replaceAll("-", "").slice(2)}\n:32B:${amount.currency}${String(amount.amount).replace(".", ",")}\n:72:  /${message}/`,
      },
    ],
    advices: [{ id: `${id}-A1`, eventDate: date, eventDesc: "Issue" }],
  };
};

/** Debits the costs of a new contract from the chosen account, in that account's currency. If no account was chosen, there are no costs. */
export function charged(id: string, contract: TradeContract, chosen: Identifier | null): TradeContract {
  // With null, the value to look for is undefined, so no account is found. Collections rely on
  // this, as they pass null to stay free of charge.
  const account = accounts.find((one) => one.id.value === chosen?.value);
  // Only the costs are emptied. The status, the message and the advice stay, because the contract
  // is issued all the same.
  if (!account) return { ...contract, charges: [], commissions: [] };
  // Handles one charge completely before the next one, so each call of `cover` comes after the
  // earlier charges were booked.
  const taken = (charge: ContractCharge): ContractCharge => {
    // The converted amount is both booked and kept in the contract, so the charges that the
    // customer sees agree with the entries in the account. A percentage stays as it was, since it
    // doesn't depend on the currency.
    const amount = costIn(charge.amount, account.currencyCode);
    cover(account, amount.amount);
    // The amount is negative because this is a debit, while `cover` takes the same amount as a
    // positive number.
    book(account, -amount.amount, `${charge.description} for ${id}`);
    return { ...charge, accountId: account.id, amount };
  };
  // Books the charges first and then the commissions: courier, SWIFT message, issuance. Callers
  // evaluate this inside their `push`, so if an error is thrown here, the contract isn't added to
  // the list.
  return { ...contract, charges: contract.charges?.map(taken), commissions: contract.commissions?.map(taken) };
}

/**
 * Four members must be given because no default would suit them. Any other member of a letter can
 * be given to replace its default.
 */
type Sample = Partial<IssuedLetterOfCredit> & Pick<IssuedLetterOfCredit, "id" | "lcType" | "amount" | "counterPartyName">;

/** A sample letter of credit. Everything that isn't given is the same for all samples. */
function letter(party: Party, issuedOn: number, given: Sample): IssuedLetterOfCredit {
  // The goods are read here, and not just spread with the rest, because the shipment details below
  // depend on them.
  const { amount, goods = [{ code: "COTTON", description: "Raw cotton in bales", noOfUnits: null, pricePerUnit: null }] } = given;
  // A single kind of goods is repeated in the shipment details. With several, as in 1003ILC00042
  // with looms and dyes, the code and description there stay blank. The list must not be empty, or
  // reading `only!.code` throws an error.
  const [only, ...others] = goods;
  // The order of the spreads matters: `issued` comes first and `given` last, so that a sample's
  // own values win, such as the status HOLD of 1003ILC00043 over ACTIVE. Members are replaced
  // whole and not merged: an address given without a second line doesn't keep "Dock 3". The latest
  // shipment follows a given expiry date; otherwise it's day 60, a month before the default expiry
  // on day 90.
  return {
    ...issued(given.id, amount, on(issuedOn)),
    versionNo: 1,
    state: "INITIATED",
    applicationDate: on(issuedOn - 3),
    issueDate: on(issuedOn),
    partyId: party.id,
    branchId: "1003",
    productId: given.lcType === "Import" ? "ILSN" : "", // an export has a product of another bank
    counterPartyAddress: { line1: "4 Quay Street", line2: "Dock 3", country: "GB" },
    toleranceAbove: 0,
    toleranceUnder: 0,
    exposure: amount,
    expiryDate: on(90),
    expiryPlace: "London",
    transferableType: "SIGHTPAYMENT",
    availableWith: "THMSGB2LXXX",
    validBICCode: true,
    swiftId: "THMSGB2LXXX",
    ...(given.lcType === "Import" ? { advisingBankCode: "THMSGB2LXXX" } : { issuingBankCode: "HDSNUS33XXX" }),
    confirmationInstruction: "WITHOUT",
    requestedConfirmationParty: null,
    requestedConfirmationPartyDetails: null,
    advisingThroughBankCode: null,
    confirmingBankCode: null,
    draftsRequired: false,
    billingDrafts: [],
    revolving: "false",
    transferable: "false",
    incoterm: "CIF",
    goods,
    document: [
      { id: "INV", name: "Commercial Invoice", docType: "INVOICE", originals: "2/3", copies: 1 },
      {
        id: "BOL",
        name: "Bill of Lading",
        docType: "TRANSPORT",
        originals: "3/3",
        copies: 2,
        clause: [{ id: "BOL2", name: "FREIGHT", description: "Marked freight prepaid at London" }],
      },
    ],
    presentationDays: 21,
    shipmentDetails: {
      source: "London",
      loadingPort: "Port of London",
      destination: "Coimbatore",
      dischargePort: "Port of Chennai",
      latestShipmentDate: given.expiryDate ?? on(60),
      shipmentPeriod: "",
      partial: "ALLOWED",
      transShipment: "NOTALLOWED",
      goodsCode: others.length ? "" : only!.code,
      description: others.length ? "" : only!.description,
    },
    chargesBorneBy: "BYAPPLICANT",
    chargingAccountId: operations,
    modeOfDelivery: "SWIFT",
    remarks: "",
    ...given,
  };
}

/**
 * Letters of credit for imports and exports: undrawn, partly and fully drawn, on hold and expired, in rupees and dollars, and one of a
 * linked company.
 */
export const letters = stored((): IssuedLetterOfCredit[] => {
  // New letters get the number 45 plus the length of this list. With these seven, the next is
  // 1003ILC00052, so a change in the number of samples moves it. The bills below draw on some of
  // them: 1,000,000 of 2,400,000 under 1003ILC00042 makes it partly drawn, and 980,000 of 980,000
  // under 1003ILC00029 fully drawn, since closed bills count too.
  const { company, dyeWorks } = parties;
  return [
    letter(company, -20, {
      id: "1003ILC00041",
      lcType: "Import",
      amount: dollars(125_000),
      counterPartyName: "Thames Cotton Traders",
      attachedDocuments: [
        { contentId: proforma, fileName: "Proforma invoice.txt", category: "Application", type: "TXT", remarks: "Signed", date: on(-23) },
      ],
    }),
    letter(company, -45, {
      id: "1003ILC00042",
      lcType: "Import",
      amount: inr(2_400_000),
      counterPartyName: "Scheldt Machines",
      counterPartyAddress: { line1: "11 Dam Road", country: "BE" },
      productId: "ILUN",
      advisingThroughBankCode: "PARBFRPPXXX",
      versionNo: 2,
      expiryDate: on(8),
      goods: [
        { code: "LOOMS", description: "Weaving machines with spare parts", noOfUnits: 2, pricePerUnit: 1_000_000 },
        { code: "DYES", description: "Reactive dyes in drums", noOfUnits: 400, pricePerUnit: 1000 },
      ],
    }),
    letter(company, -10, {
      id: "1003ILC00043",
      lcType: "Import",
      amount: dollars(60_000),
      counterPartyName: "Hudson Dyes",
      contractStatus: "HOLD",
      authStatus: "UNAUTHORIZED",
      expiryDate: on(25),
    }),
    letter(company, -200, {
      id: "1003ILC00029",
      lcType: "Import",
      amount: inr(980_000),
      counterPartyName: "Thames Cotton Traders",
      expiryDate: on(-12),
    }),
    letter(dyeWorks, -30, { id: "1003ILC00044", lcType: "Import", amount: inr(640_000), counterPartyName: "Hudson Dyes" }),
    letter(company, -35, {
      id: "1003ELC00017",
      lcType: "Export",
      amount: dollars(90_000),
      counterPartyName: "Hudson Home Stores",
      counterPartyAddress: { line1: "200 Mill Avenue", line2: "New York", country: "US" },
      expiryDate: on(12),
    }),
    letter(company, -70, {
      id: "1003ELC00018",
      lcType: "Export",
      amount: inr(1_500_000),
      counterPartyName: "Seine Linen",
      counterPartyAddress: { line1: "8 Rue du Port", line2: "Paris", country: "FR" },
      expiryDate: on(28),
    }),
  ];
});

/** An amendment that was made, and one that awaits the customer's answer. */
export const amendments = stored((): LetterOfCreditAmendment[] => [
  {
    id: "1",
    lcId: "1003ILC00042",
    versionNo: 1,
    counterPartyName: "Scheldt Machines",
    newAmount: inr(2_400_000),
    newExpiryDate: on(8),
    narrative: "Shipment was late.",
    amendmentDate: on(-15),
  },
  {
    id: "1",
    lcId: "1003ELC00017",
    versionNo: 1,
    counterPartyName: "Hudson Home Stores",
    newAmount: dollars(75_000),
    newExpiryDate: on(40),
    narrative: "Fewer sets are ordered.",
    amendmentDate: on(-2),
  },
]);

/**
 * By default a bill is active, has no discrepancies and matures in 30 days, so the daily
 * settlement pays it then without an answer from the customer. A discrepancy without a resolution
 * holds it back, and a given status such as CLOSED keeps it out of the settlement altogether.
 */
const bill = (given: Pick<TradeBill, "id" | "billType" | "amount" | "counterPartyName"> & Partial<TradeBill>): TradeBill => ({
  ...issued(given.id, given.amount, on(-8), "ACKNOWLEDGEMENT"),
  partyId: parties.company.id,
  receivedDate: on(-8),
  maturityDate: on(30),
  discrepancies: [],
  ...given,
});

/** Bills with and without a letter of credit, to pay and to be paid, two of them with discrepancies. */
export const bills = stored((): TradeBill[] => [
  bill({
    id: "1003IBC00051",
    billType: "Import",
    lcRefNo: "1003ILC00042",
    amount: inr(1_000_000),
    counterPartyName: "Scheldt Machines",
    negotiationRefNo: "NEG-5501",
    negotiationDate: on(-10),
    discrepancies: [
      { id: "1", description: "Bill of lading is dated after the latest shipment", notes: "Two days late" },
      { id: "2", description: "The invoice doesn't show the credit's number" },
    ],
  }),
  bill({ id: "1003IBC00052", billType: "Import", amount: inr(820_000.5), counterPartyName: "Thames Cotton Traders" }),
  bill({
    id: "1003IBC00053",
    billType: "Import",
    lcRefNo: "1003ILC00029",
    amount: inr(980_000),
    counterPartyName: "Thames Cotton Traders",
    contractStatus: "CLOSED",
    receivedDate: on(-45),
    maturityDate: on(-15),
  }),
  bill({
    id: "1003EBC00061",
    billType: "Export",
    lcRefNo: "1003ELC00018",
    amount: inr(600_000),
    counterPartyName: "Seine Linen",
    discrepancies: [{ id: "1", description: "The insurance covers 100 percent only" }],
  }),
  bill({
    id: "1003EBC00062",
    billType: "Export",
    lcRefNo: "1003ELC00018",
    amount: inr(350_000),
    counterPartyName: "Seine Linen",
    receivedDate: on(-3),
  }),
  bill({ id: "1003EBC00063", billType: "Export", amount: dollars(15_000), counterPartyName: "Hudson Home Stores" }),
]);

/**
 * The guarantee stays open for 15 days after it expires (days 120 and 135), and the daily
 * settlement closes it by `closureDate`, not by `expiryDate`. A sample that gives one of these
 * dates should give the other too, as 1003OGB00072 does with days 9 and 24.
 */
const guarantee = (
  given: Pick<IssuedGuarantee, "bgId" | "contractAmount" | "beneName" | "guaranteeType"> & Partial<IssuedGuarantee>,
): IssuedGuarantee => ({
  ...issued(given.bgId, given.contractAmount, on(-60), "ISSUE OF A GUARANTEE"),
  state: "INITIATED",
  partyId: parties.company.id,
  branchId: "1003",
  productId: "OGPB",
  beneAddress: { line1: "2 Secretariat Road", line2: "Chennai", country: "IN" },
  applicationDate: on(-64),
  issueDate: on(-60),
  effectiveDate: on(-60),
  validityType: "LIMITED",
  expiryDate: on(120),
  closureDate: on(135),
  expiryPlace: "Chennai",
  expiryCondition: "",
  applicantContractRefNo: "ST-2210",
  beneContractRefNo: "",
  remarks: "",
  advisingBankCode: null,
  chargingAccountId: operations,
  bankGuaranteeContract: [{ contractId: "CLAIM", description: "Claims are made in writing before the expiry date" }],
  ...given,
});

/**
 * New guarantees get the number 71 plus the length of this list, so after these three comes
 * 1003OGB00074. Keep the samples numbered from 71 without gaps, or a new number can repeat one of
 * them. The unlimited guarantee has null for both dates, so it's neither listed as expiring nor
 * closed by the settlement.
 */
export const guarantees = stored((): IssuedGuarantee[] => [
  guarantee({ bgId: "1003OGB00071", guaranteeType: "PERFORMANCE", contractAmount: inr(500_000), beneName: "State Textile Board" }),
  guarantee({
    bgId: "1003OGB00072",
    guaranteeType: "FINANCIAL",
    contractAmount: dollars(20_000),
    beneName: "Hudson Dyes",
    lcRefNo: "1003ILC00041",
    waybillNo: "176-40210035",
    expiryDate: on(9),
    closureDate: on(24),
  }),
  guarantee({
    bgId: "1003OGB00073",
    guaranteeType: "PERFORMANCE",
    contractAmount: inr(250_000),
    beneName: "Port of Chennai",
    validityType: "UNLIMITED",
    expiryDate: null,
    closureDate: null,
  }),
]);

/**
 * The guarantee 1003OGB00071 already has this amount and this expiry date, the latter from the
 * defaults of `guarantee`. Change them together, or the amendment no longer agrees with its
 * contract.
 */
export const guaranteeAmendments = stored((): GuaranteeAmendment[] => [
  {
    id: "1",
    bgId: "1003OGB00071",
    amendmentDate: on(-14),
    newAmount: inr(500_000),
    newExpiryDate: on(120),
    narrative: "The works take longer.",
  },
]);
