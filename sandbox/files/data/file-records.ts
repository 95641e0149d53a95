/*
 * Turns records of files into transfers, payees, billers and invoices. Each template has a sample
 * record, a check that returns its faults in words, and a run that carries out one record and
 * returns its reference or id. A record must pass check before run gets it, because run takes the
 * fields as present and valid without testing them again. Payees and invoices are built by the
 * same function in both steps, so what was checked is also what is added. The file's identifier
 * can narrow what is accepted and can name the account to debit.
 */
import type { Amount } from "@/base-models/values";
import type { NewInvoice } from "@/records/supply-chain";
import { type Biller, billers, categories } from "../../bills/data/billers";
import { type Account, accountNumbered, accounts, accountsOf } from "../../data/accounts";
import { day, isDay } from "../../data/dates";
import { openKey } from "../../data/parties";
import type { User } from "../../data/users";
import { plan } from "../../payments/data/instructions";
import { networksFor } from "../../payments/data/networks";
import { addGroup, addPayee, checkNew, type PayeeFields } from "../../payments/data/payees";
import { type Order, settle } from "../../payments/data/payments";
import { quote } from "../../payments/data/quote";
import { now, today } from "../../server/clock";
import { checked as checkedInvoice, raise } from "../../supply-chain/data/raising";
import { codeOf, type FileIdentifier, type TransactionType } from "./files";
import type { Fields, Template } from "./template";
import { virtualTemplates } from "./virtual-records";

/**
 * An empty value counts as missing, just like a column that isn't there.
 */
const missing = (fields: Fields, ...names: string[]) => names.filter((name) => !fields[name]).map((name) => `${name} is missing`);

/**
 * A record without a bank code is taken as one for this bank, so its creditAccount is then looked
 * up among the bank's own accounts.
 */
const isOwnBank = ({ bankCode }: Fields) => !bankCode || bankCode.startsWith("BRIM");

/**
 * Gives undefined for anything but a positive number of at most twelve digits and two decimals.
 * "48500.00" becomes 48500, while "48,500", "-5", "0.00" and "1.234" are no amounts.
 */
export const amountOf = ({ amount = "", currency = "INR" }: Fields): Amount | undefined =>
  /^\d{1,12}(\.\d{1,2})?$/.test(amount) && Number(amount) > 0 ? { amount: Number(amount), currency } : undefined;

/** The key of the account to debit: the file identifier's if one account pays for all records, else the record's own. */
const debitOf = ({ debitAccount }: Fields, { debitAccountNumber }: FileIdentifier) => debitAccountNumber?.value ?? debitAccount ?? "";

/**
 * Relies on check having passed: the assertions below would otherwise hide a missing account or
 * amount until a property of it is read.
 */
function orderOf(fields: Fields, identifier: FileIdentifier, user: User): Order {
  const own = isOwnBank(fields);
  const number = fields.creditAccount!;
  const amount = amountOf(fields)!;
  const from = accounts.find(({ id }) => id.value === debitOf(fields, identifier))!;
  // Spreading false adds nothing. The quote is therefore there only if the currencies differ, and
  // network and bankDetails only for another bank, whose name is the start of its code: NRTH for
  // NRTH0000101.
  return {
    transactionType: own ? "INTERNALFT" : "DOMESTICFT",
    partyId: user.party.id.value,
    createdBy: user.userName,
    task: codeOf(identifier.transactionType),
    amount,
    ...(amount.currency !== from.currencyCode && quote(amount, from.currencyCode)),
    debitAccountId: from.id,
    creditAccountId: accountNumbered(number)?.id ?? openKey(number),
    payeeNickName: fields.beneficiaryName,
    payeeAccountName: fields.beneficiaryName,
    ...(!own && {
      network: fields.network as Order["network"],
      bankDetails: { code: fields.bankCode!, name: fields.bankCode!.slice(0, 4) },
    }),
    remarks: fields.remarks,
  };
}

/**
 * An account that wasn't found is undefined and gives false here, so callers needn't test for it.
 */
const canBePaid = (account?: Account) => account?.type === "CSA" && account.status !== "CLOSED";

const transfers: Template = {
  sample: {
    debitAccount: "100300009001",
    creditAccount: "330055667788",
    beneficiaryName: "Cotton Mills",
    bankCode: "NRTH0000101",
    network: "NEFT",
    amount: "48500.00",
    currency: "INR",
    valueDate: today(),
    remarks: "Invoice 1021",
  },
  // Faults are collected rather than returned at the first one, so a customer can correct a record
  // in one go.
  check(fields, identifier, user) {
    const faults = missing(fields, "creditAccount", "beneficiaryName", "amount", "valueDate");
    const { creditAccount = "", amount, currency, valueDate = "", network, bankCode = "" } = fields;
    // Kinds of file that aren't listed give undefined and accept both sorts of bank, which is why
    // the test below compares with false. For ITG, a record with NRTH0000101 gives false and is a
    // fault.
    const kinds: Partial<Record<TransactionType, boolean>> = { ITG: isOwnBank(fields), DTF: !isOwnBank(fields) };
    // The account must be an active one of the user, whether the file or the record names it. A
    // record may repeat the file's account but can't name a different one.
    if (!accountsOf(user, "CSA").some(({ id, status }) => id.value === debitOf(fields, identifier) && status === "ACTIVE"))
      faults.push("debitAccount isn't one of yours");
    else if (fields.debitAccount && fields.debitAccount !== debitOf(fields, identifier))
      faults.push("debitAccount isn't the one from which files of this kind are paid");
    if (amount && !amountOf(fields)) faults.push(`amount "${amount}" isn't an amount`);
    if (currency && currency !== "INR") faults.push("currency must be INR");
    // Dates written as year, month and day sort as text, so they can be compared without parsing,
    // but only after isDay has accepted the form.
    if (valueDate && !isDay(valueDate)) faults.push("valueDate must be written as 2026-12-31");
    else if (valueDate && valueDate < today()) faults.push("valueDate has passed");
    if (kinds[identifier.transactionType] === false) faults.push("bankCode doesn't suit files of this kind");
    else if (isOwnBank(fields) && creditAccount && !canBePaid(accountNumbered(creditAccount)))
      faults.push("creditAccount isn't known to the bank");
    else if (!isOwnBank(fields)) {
      // An offer may be found and still carry a refusal, because of the amount or the bank. The
      // form of the code is tested first, so that a misspelt code isn't reported as a fault of the
      // network.
      const offer = networksFor(amountOf(fields)?.amount, bankCode).find(({ networkType }) => networkType === network);
      if (!/^[A-Z]{4}0[A-Z0-9]{6}$/.test(bankCode)) faults.push("bankCode isn't an IFSC code");
      else if (!offer) faults.push("network must be NEFT, RTGS or IMPS");
      else if (offer.refusal) faults.push(`${network} doesn't take this ${offer.refusal === "AMOUNT" ? "amount" : "bank"}`);
    }
    return faults;
  },
  run(fields, identifier, user) {
    const order = orderOf(fields, identifier, user);
    // A date that has come by the time the record is run is settled at once, even if it was still
    // ahead when it was checked. Later dates become a planned instruction, and both ways return a
    // reference number.
    if (fields.valueDate! <= today()) return settle(order).referenceNumber;
    return Object.assign(plan(order, { startDate: fields.valueDate! }), { status: "ACT" }).referenceNumber;
  },
};

/** Turns a record of a file into the fields of a payee. */
function payeeOf({ beneficiaryType = "", ...fields }: Fields): PayeeFields {
  // Empty cells arrive as empty text, which ?? would keep, so || is needed for the nickname to
  // fall back to the name.
  const common = {
    payeeName: fields.beneficiaryName!,
    nickName: fields.nickname || fields.beneficiaryName!,
    accessType: fields.accessType === "Private" ? ("NONSHARED" as const) : ("SHARED" as const),
  };
  const type = beneficiaryType.toUpperCase();
  // A draft is paid out at a place and not into an account, so it returns early without account
  // number or bank details.
  if (fields.accountType === "Demand Draft")
    return {
      ...common,
      payeeType: "DEMANDDRAFT",
      demandDraftPayeeType: type === "INTERNATIONAL" ? "INT" : "DOM",
      payAtCity: fields.payableAt,
      payAtCountry: fields.country || undefined,
      delivery: { mode: "BRN", branchCode: fields.branch },
    };
  const bankDetails = { code: fields.bankCode!, name: fields.bankName ?? "", city: fields.city ?? "", country: fields.country ?? "" };
  // The cast only satisfies the type checker. At run time the type may also be DOMESTIC or
  // INTERNATIONAL, which check has let through.
  return {
    ...common,
    payeeType: type as "INTERNAL",
    domesticPayeeType: type === "DOMESTIC" ? "INDIA" : undefined,
    accountNumber: fields.accountNumber,
    accountName: fields.accountName || fields.beneficiaryName,
    network: fields.payVia,
    bankDetails: type === "INTERNAL" ? undefined : bankDetails,
  };
}

const payees: Template = {
  sample: {
    beneficiaryType: "Domestic",
    accountType: "Bank Account",
    beneficiaryName: "Ring Spinners",
    nickname: "Spinners",
    accountNumber: "330077665544",
    accountName: "Ring Spinners Ltd",
    bankCode: "HARB0000303",
    bankName: "Harbour Bank",
    payVia: "NEFT",
    accessType: "Public",
    payableAt: "",
    city: "Kochi",
    country: "IN",
  },
  check(fields, { transactionType }, user) {
    const isDraft = fields.accountType === "Demand Draft";
    const faults = missing(fields, "beneficiaryType", "beneficiaryName", isDraft ? "payableAt" : "accountNumber");
    const type = fields.beneficiaryType?.toUpperCase() ?? "";
    // Only these two kinds of file fix the type of payee. Others may mix all three types.
    const wanted: Partial<Record<TransactionType, string>> = { IP: "INTERNAL", DP: "DOMESTIC" };
    if (type && !["INTERNAL", "DOMESTIC", "INTERNATIONAL"].includes(type))
      faults.push(`beneficiaryType "${fields.beneficiaryType}" isn't known`);
    else if (wanted[transactionType] && wanted[transactionType] !== type) faults.push("beneficiaryType doesn't suit files of this kind");
    else if (!isDraft && type !== "INTERNAL") faults.push(...missing(fields, "bankCode"));
    // The steps below build a payee from these fields, so they must not start while one is missing
    // or unknown.
    if (faults.length) return faults;
    try {
      // checkNew reports a problem by throwing, and its message becomes the fault of this record.
      checkNew(user, payeeOf(fields));
      return [];
    } catch (error) {
      return [(error as Error).message];
    }
  },
  run(fields, _, user) {
    const payee = payeeOf(fields);
    // Each payee gets a group of its own under its nickname. The group must exist first, because
    // its id is needed to add the payee.
    const added = addPayee(user, addGroup(user, payee.nickName).groupId, payee);
    const since = now().toISOString();
    Object.assign(added, { status: "ACT", activeSince: since, addedOn: since });
    return added.id;
  },
};

/**
 * The words must match exactly, capitals included: "Payment" is known and "payment" isn't.
 */
const types: Record<string, Biller["type"]> = { Presentment: "PRESENTMENT", Payment: "PAYMENT", Recharge: "RECHARGE" };

const billerRecords: Template = {
  sample: { billerName: "Meadow Gas", category: "Electricity", type: "Payment", location: "Pune", accountNumber: "100100004121" },
  check(fields) {
    const faults = missing(fields, "billerName", "category", "type", "location");
    if (fields.category && !categories.some(({ name }) => name === fields.category))
      faults.push(`category "${fields.category}" isn't known`);
    if (fields.type && !types[fields.type]) faults.push("type must be Presentment, Payment or Recharge");
    if (billers.some(({ name }) => name === fields.billerName)) faults.push("billerName is there already");
    return faults;
  },
  run(fields) {
    const [pattern] = billers;
    const category = categories.find(({ name }) => name === fields.category)!;
    // The new id is one above the highest, so 302 would be followed by 303. Every biller's id must
    // be numeric, since a single other one would make this NaN.
    const id = `${Math.max(...billers.map((biller) => Number(biller.id))) + 1}`;
    // The first biller supplies the fields that a record doesn't have. It is cloned deeply so that
    // the two share no nested objects, and its own name, logo, bill and address are replaced.
    billers.push({
      ...structuredClone(pattern!),
      id,
      name: fields.billerName!,
      type: types[fields.type!]!,
      logo: null,
      sampleBill: null,
      accountNumber: fields.accountNumber,
      areaCategoryDetails: [{ categoryId: category.id, categoryName: category.name, operationalAreaId: "22" }],
      address: { city: fields.location },
    });
    return id;
  },
};

/** Turns a record of a file into an invoice. The bank calculates its total. */
const invoiceOf = ({ invoiceAmount, discountPercentage, taxPercentage, ...fields }: Fields) =>
  ({
    ...fields,
    amount: Number(invoiceAmount),
    discountPercentage: Number(discountPercentage || 0),
    taxPercentage: Number(taxPercentage || 0),
  }) as unknown as NewInvoice;

const invoices: Template = {
  sample: {
    invoiceNumber: "ST-3001",
    invoiceDate: today(),
    invoiceDueDate: day(60).slice(0, 10),
    buyerId: "000922",
    programCode: "PRG1002",
    currency: "INR",
    invoiceAmount: "125000.00",
    discountPercentage: "0",
    taxPercentage: "5",
    poNumber: "NR-78",
    paymentTerms: "60 days net",
  },
  check(fields, _, user) {
    const faults = missing(fields, "invoiceNumber", "buyerId", "programCode", "currency", "invoiceAmount");
    for (const name of ["invoiceDate", "invoiceDueDate"])
      if (!isDay(fields[name] ?? "")) faults.push(`${name} must be written as 2026-12-31`);
    // Missing fields end the check here, before an absent amount would be turned into NaN.
    if (faults.length) return faults;
    try {
      // Only whether this throws matters. The result is dropped, and run builds the invoice again
      // from the same fields.
      checkedInvoice(user, invoiceOf(fields));
      return [];
    } catch (error) {
      return [(error as Error).message];
    }
  },
  run: (fields, _, user) => raise(user, invoiceOf(fields)).invoiceRefNo,
};

/**
 * The virtual templates are spread last, so one with the same key as an entry above would replace
 * it.
 */
export const templates: Record<string, Template> = {
  TRANSFER: transfers,
  PAYEE: payees,
  BILLER: billerRecords,
  INVOICE: invoices,
  ...virtualTemplates,
};
