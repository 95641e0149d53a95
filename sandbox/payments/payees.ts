import type { Identifier } from "@/base-models/values";
import { accountNumbered } from "../data/accounts";
import { raise } from "../data/alerts";
import { day } from "../data/dates";
import { holds } from "../data/entitlements";
import { openKey } from "../data/parties";
import type { User } from "../data/users";
import { judges } from "../server/approval";
import { now } from "../server/clock";
import { digits } from "../server/digits";
import { checkCode, sendCode } from "../server/factor";
import { checkTask } from "../server/gate";
import { enumeration, maintenance, properties } from "../server/lookup";
import { discard, findOrRefuse, pick } from "../server/records";
import { newReference } from "../server/reference";
import { refuse, say } from "../server/refusal";
import { type Area, get, type Lists, patch, post, put, remove, task } from "../server/resource";
import { type Fields, listOf, oneOf, type Shaped } from "../server/shape";
import { stored } from "../server/state";
import { follow } from "./data/instructions";
import {
  addGroup,
  addPayee,
  branchOf,
  byMobile,
  checkNew,
  limitsOf,
  type Payee,
  type PayeeFields,
  type PayeeType,
  payeeGroups,
  payeeGroupsOf,
  payeeOf,
  payees,
  payeesOf,
  targetOf,
} from "./data/payees";

/** Members that all types of payees have. */
const commonMembers = { payeeName: "text", nickName: "text", "accessType?": oneOf("SHARED", "NONSHARED"), "contentId?": "text" } as const;

const extensions = { nameValuePairDTOArray: listOf({ genericName: "text", value: "text" }) };
const bank = { "code?": "text", "codeType?": "text", "name?": "text", "address?": "text", "city?": "text", "country?": "text" } as const;
const place = { "line1?": "text", "line2?": "text", "city?": "text", "state?": "text", "country?": "text", "zipCode?": "text" } as const;
const deliveryPlace = { ...place, "line3?": "text", "line4?": "text", "branch?": "text", "branchName?": "text" } as const;

/** Each type of payee: its part of an address, the member that returns it, and what is sent for it. */
const kinds = {
  INTERNAL: { segment: "internal", record: "internalPayee", takes: { ...commonMembers, accountNumber: "text", "accountName?": "text" } },
  DOMESTIC: {
    segment: "domestic",
    record: "domesticPayee",
    takes: {
      indiaDomesticPayee: {
        ...commonMembers,
        payeeType: oneOf("DOMESTIC"),
        accountNumber: "text",
        "accountName?": "text",
        "accountType?": "text",
        "network?": "text",
        "bankDetails?": bank,
        "dictionaryArray?": listOf(extensions),
      },
    },
  },
  INTERNATIONAL: {
    segment: "international",
    record: "internationalPayee",
    takes: {
      ...commonMembers,
      accountNumber: "text",
      "accountName?": "text",
      network: oneOf("SWI", "NAC", "SPE"),
      bankDetails: bank,
      "address?": place,
    },
  },
  DEMANDDRAFT: {
    segment: "demandDraft",
    record: "demandDraftPayee",
    takes: {
      ...commonMembers,
      demandDraftPayeeType: oneOf("DOM", "INT"),
      payAtCity: "text",
      "payAtCountry?": "text",
      delivery: { mode: oneOf("BRN", "MAI", "OTH"), "address?": deliveryPlace, "branchCode?": "text" },
    },
  },
  PEERTOPEER: {
    segment: "peerToPeer",
    record: "peerToPeerPayee",
    takes: { ...commonMembers, transferMode: oneOf("EMAIL", "MOBILE"), transferValue: "text" },
  },
  VPA: { segment: "vpa", record: "vpaPayee", takes: { ...commonMembers, vpaId: "text" } },
} as const satisfies Record<PayeeType, { segment: string; record: string; takes: Fields }>;

/** Names of the bank's additional fields for a payee at another bank in the country. `extended` has the members that they belong to. */
const extension = "com.welk.pern.cz.bnk.domain.payment.entity.payee.IndiaDomesticPayee.";
const extended = { impsValue: "mobileNo", impsValue1: "mmid" } as const;

/** The bank's additional fields of a domestic payee, as they are sent. */
function extensionsOf({ network, mobileNo, mmid }: Payee) {
  const pairs = Object.entries({ impsType: network === "IMPS" && "IMPS-I", impsValue: mobileNo, impsValue1: mmid });
  const nameValuePairDTOArray = pairs.flatMap(([name, value]) => (value ? [{ genericName: extension + name, value }] : []));
  return nameValuePairDTOArray.length ? [{ nameValuePairDTOArray }] : [];
}

/** Lists return only the key of a picture. */
const pictureOf = ({ contentId }: { contentId?: Identifier }) => ({ contentId: contentId && { value: contentId.value } });

/** A payee as lists return it. */
function listed(payee: Payee): object {
  return {
    ...pick(payee, "id", "groupId", "nickName", "payeeType", "accountNumber", "accountName", "bankDetails", "vpaId"),
    ...pick(payee, "demandDraftPayeeType", "payAtCity", "payAtCountry", "accessType", "creatorName"),
    ...(payee.payeeType === "DOMESTIC"
      ? { domesticPayeeType: "INDIA", indiaDomesticPayee: { ...pictureOf(payee), dictionaryArray: extensionsOf(payee) } }
      : pictureOf(payee)),
  };
}

/** A single payee with the members that were sent for it. Those of a domestic payee are in the record of its region. */
function single(payee: Payee): object {
  const { status, payeeType } = payee;
  const { takes } = kinds[payeeType];
  const names = Object.keys("indiaDomesticPayee" in takes ? takes.indiaDomesticPayee : takes).map((name) => name.replace("?", ""));
  const sent = pick(payee, ...(names as (keyof Payee)[]));
  if (payeeType !== "DOMESTIC") return { ...sent, status };
  return { status, domesticPayeeType: "INDIA", indiaDomesticPayee: { ...sent, dictionaryArray: extensionsOf(payee) } };
}

/** Turns what was sent for a payee into the members that the bank stores. */
function fieldsOf(payeeType: PayeeType, body: object): PayeeFields {
  const sent = "indiaDomesticPayee" in body ? (body.indiaDomesticPayee as object) : body;
  const { contentId, dictionaryArray, ...fields } = sent as Shaped<typeof kinds.DOMESTIC.takes>["indiaDomesticPayee"];
  const pairs = dictionaryArray?.flatMap(({ nameValuePairDTOArray }) => nameValuePairDTOArray) ?? [];
  const own = Object.entries(extended).map(([name, field]) => [
    field,
    pairs.find(({ genericName }) => genericName === extension + name)?.value,
  ]);
  return {
    ...(fields as PayeeFields),
    ...Object.fromEntries(own.filter(([, value]) => value)),
    ...(payeeType === "DOMESTIC" && { domesticPayeeType: "INDIA" as const }),
    ...(payeeType === "INTERNAL" && { bankDetails: branchOf(fields.accountNumber) }),
    payeeType,
    contentId: contentId ? openKey(contentId) : undefined,
  };
}

/** The type of a payee as queries name it, e.g. `INTERNAL` or `INDIADOMESTIC`: domestic ones begin with their region. */
const kindOf = ({ payeeType, domesticPayeeType }: Payee) => `${domesticPayeeType ?? ""}${payeeType}`;
const codes = ["INTERNAL", "INTERNATIONAL", "INDIADOMESTIC", "UKDOMESTIC", "SEPADOMESTIC", "VPA"];

const groupOf = (user: User, groupId: string) => findOrRefuse(payeeGroupsOf(user), groupId, "groupId");

/** Finds a payee of a group. Users who decide on a request about it can read it even if it isn't shared. */
function payeeIn(user: User, groupId: string, payeeId: string, payeeType: PayeeType): Payee {
  const payee = judges(user, "payeeId", payeeId) ? findOrRefuse(payees, payeeId) : payeeOf(user, payeeId);
  return payee.groupId === groupId && payee.payeeType === payeeType ? payee : refuse("PERN_PY_0001", "There is no such beneficiary.", 404);
}

const tasks: Record<PayeeType, [create: string, update: string, remove: string, words: string]> = {
  INTERNAL: ["PC_N_CIP", "PC_N_UIP", "PC_N_DIP", "Internal Beneficiary"],
  DOMESTIC: ["PC_N_DOP", "PC_N_UDOP", "PC_N_DDOP", "Domestic Beneficiary"],
  INTERNATIONAL: ["PC_N_CITP", "PC_N_UITP", "PC_N_DITP", "International Beneficiary"],
  DEMANDDRAFT: ["PC_N_CDD", "PC_N_UDD", "PC_N_DDD", "Demand Draft Beneficiary"],
  PEERTOPEER: ["PC_N_CPP", "PC_N_UPP", "PC_N_DPP", "Peer to Peer Beneficiary"],
  VPA: ["PC_N_CVPA", "PC_N_UVPA", "PC_N_DVPA", "UPI Beneficiary"],
};

/** The transactions that pay each type of payee. */
const transfers: Record<PayeeType, string[]> = {
  INTERNAL: ["PC_F_INTRNL"],
  DOMESTIC: ["PC_F_DOM"],
  INTERNATIONAL: ["PC_F_IT"],
  DEMANDDRAFT: ["PC_F_DOMDRAFT", "PC_F_ID"],
  PEERTOPEER: ["PC_F_P2P"],
  VPA: ["PC_F_UPI"],
};

const actions = ["Perform", "Approve", "View"] as const;

/**
 * True if the user's roles allow paying this type of payee. If it isn't needed for a payment, any right to pay, add, change or delete it is
 * enough.
 */
function concerns(user: User, payeeType: PayeeType, toPay: boolean): boolean {
  if (toPay) return transfers[payeeType].some((code) => holds(user, code, "Perform"));
  return [...transfers[payeeType], ...tasks[payeeType].slice(0, 3)].some((code) => actions.some((action) => holds(user, code, action)));
}

/**
 * True if adding the payee takes a code. Money sent to a mobile number arrives at once, so customers without a second factor have to prove
 * who they are.
 */
const needsCode = ({ factor, duty }: User, { mobileNo }: Payee) => !!mobileNo && !factor && !duty;

function confirm(user: User, payee: Payee): { externalReferenceId: string } {
  if (payee.status === "ACT") refuse("PERN_PY_0004", "This beneficiary is already confirmed.");
  checkNew(user, payee, payee);
  const since = now().toISOString();
  Object.assign(payee, { status: "ACT", activeSince: since, addedOn: since });
  raise(user, "PC_PAYEE", { payee: payee.payeeName ?? payee.nickName });
  return { externalReferenceId: newReference(16) };
}

/**
 * Resources for one type of payee. A new one is created unconfirmed, read back for the review, and then confirmed. Of these steps, only the
 * last is a transaction.
 */
const maintained = (payeeType: PayeeType): Area => {
  const { segment, record, takes } = kinds[payeeType];
  const [creation, update, deletion, words] = tasks[payeeType];
  const all = `payments/payeeGroup/{groupId}/payees/${segment}` as const;
  const address = `${all}/{payeeId}` as const;
  const find = ({ user, groupId, payeeId }: { user: User; groupId: string; payeeId: string }) => payeeIn(user, groupId, payeeId, payeeType);
  /** Describes the payee in lists of requests, including any changes that are requested. */
  const lists: Lists = (call) => {
    const payee = {
      ...find(call as never),
      ...(call.body?.payeeName || call.body?.indiaDomesticPayee ? fieldsOf(payeeType, call.body) : {}),
    };
    const { payeeName, nickName, mobileNo, accountNumber, vpaId, transferValue } = payee;
    const more = { payeeName, nickName, payeeType, accountNumber: mobileNo ?? accountNumber ?? vpaId ?? transferValue };
    return { creditAccountName: payeeName, more };
  };
  return [
    get(address, (call) => ({ [record]: single(find(call)) })),
    post(all, takes, ({ user, groupId, body }) => {
      checkTask(user, creation);
      groupOf(user, groupId);
      const fields = fieldsOf(payeeType, body);
      return { payeeId: addPayee(user, groupId, fields).id };
    }),
    task(
      creation,
      `Add ${words}`,
      /** If a code is needed, this doesn't confirm the payee yet. Sending the request again sends another code. */
      patch(address, (call) => {
        const payee = find(call);
        if (!needsCode(call.user, payee)) return confirm(call.user, payee);
        sendCode(call.user.userName, `Add ${words}`, `PAYEE ${payee.id}`);
        return { tokenAvailable: true };
      }),
      { lists },
    ),
    task(
      creation,
      `Add ${words}`,
      put(`${address}/authentication`, (call) => {
        const payee = find(call);
        checkCode(`PAYEE ${payee.id}`, call.headers.get("TOKEN_ID"));
        return confirm(call.user, payee);
      }),
      { challenge: false, lists },
    ),
    task(
      update,
      `Edit ${words}`,
      put(address, takes, (call) => {
        const payee = find(call);
        const fields = fieldsOf(payeeType, call.body);
        checkNew(call.user, fields, payee);
        const moved = targetOf({ ...payee, ...fields }) !== targetOf(payee);
        const at = now().toISOString();
        Object.assign(payee, fields, moved && { activeSince: at, movedOn: at });
        follow(payee);
        return { externalReferenceId: newReference(16) };
      }),
      { lists },
    ),
    task(
      deletion,
      `Delete ${words}`,
      remove(address, (call) => void discard(payees, find(call).id)),
      { lists },
    ),
    /** Deletes a payee that was never confirmed. This needs no approval. */
    remove(`${address}/creation`, (call) => {
      const payee = find(call);
      if (payee.status === "ACT") refuse("PERN_PY_0004", "This beneficiary is already confirmed.");
      discard(payees, payee.id);
    }),
  ];
};

const withLimits = "payments/payeeGroup/{groupId}/payees/{payeeType}/{payeeId}/limits";
const limited = ({ user, groupId, payeeId, payeeType }: { user: User; groupId: string; payeeId: string; payeeType: string }) =>
  payeeIn(user, groupId, payeeId, (Object.keys(kinds) as PayeeType[]).find((kind) => kinds[kind].segment === payeeType)!);

/** Results of checks of accounts at other banks, by reference number. */
const validations = stored(() => new Map<string, { api_sts_msg: string; txn_sts_msg: string }>());

/** The result of checking an account. At other banks, some endings of account numbers stand for what can go wrong. */
function validationOf(account: string, code: string) {
  if (account === byMobile) return ["SUCCESS", ""];
  const isOurs = code ? code.startsWith("BRIM") : /^\d{12}$/.test(account); // a foreign bank may have no code
  if (isOurs) return accountNumbered(account) ? ["SUCCESS", ""] : ["FAILED", "The account does not exist"];
  if (account.endsWith("0000")) return ["FAILED", "The account is closed"];
  if (account.endsWith("9999")) return ["PENDING", ""];
  return ["SUCCESS", ""];
}

export default [
  get("payments/payeeGroup", ({ user, query }) => {
    const types = query.get("types")?.split(","); // types that the requesting page can pay
    const unknown = types?.find((type) => !codes.includes(type));
    if (unknown) refuse("PERN_PY_0008", say`There are no beneficiaries of type ${unknown}.`);
    const found = payeesOf(user).filter(
      (payee) => payee.status === "ACT" && (!types || types.includes(kindOf(payee))) && concerns(user, payee.payeeType, !!types),
    );
    const groups = payeeGroupsOf(user).map((group) => ({
      ...pick(group, "groupId", "name"),
      ...pictureOf(group),
      listPayees: found.filter(({ groupId }) => groupId === group.groupId).map(listed),
    }));
    const filled = groups.filter(({ listPayees }) => listPayees.length);
    return { payeeGroups: filled.length ? filled : null };
  }),
  get("payments/payeeGroup/{groupId}", ({ user, groupId }) => ({ payeeGroup: pick(groupOf(user, groupId), "contentId") })),
  post("payments/payeeGroup", { name: "text", "contentId?": "text" }, ({ user, body: { name, contentId } }) => {
    const photo = contentId ? openKey(contentId) : undefined;
    return { payeeGroup: pick(addGroup(user, name, photo), "groupId") };
  }),
  remove("payments/payeeGroup/{groupId}", ({ user, groupId }) => {
    const group = groupOf(user, groupId);
    const members = payees.filter((payee) => payee.groupId === groupId);
    if (members.some(({ status }) => status === "ACT")) refuse("PERN_PY_0005", "This group still has beneficiaries.");
    for (const { id } of members) discard(payees, id);
    payeeGroups.splice(payeeGroups.indexOf(group), 1);
  }),
  (Object.keys(kinds) as PayeeType[]).map(maintained),
  get(withLimits, (call) => limitsOf(limited(call))),
  task(
    "PC_N_LIM",
    "Beneficiary Limits",
    /** The first limits apply at once, changes from the next day. */
    put(withLimits, { "daily?": "amount", "monthly?": "amount" }, (call) => {
      const { daily, monthly } = call.body;
      if (daily && monthly && daily.amount > monthly.amount) refuse("PERN_PY_0007", "The daily limit is higher than the monthly one.");
      const payee = limited(call);
      const { next, ...limits } = limitsOf(payee);
      const isFirst = !limits.daily && !limits.monthly;
      payee.limits = isFirst ? call.body : { ...limits, next: { ...call.body, effectiveDate: day(1).slice(0, 10) } };
      return payee.limits;
    }),
    {
      lists: (call) => {
        const { payeeName, nickName, payeeType } = limited(call as never);
        return { creditAccountName: payeeName, more: { payeeName, nickName, payeeType } };
      },
    },
  ),

  post(
    "cz/v1/payments/beneficiaryValidation",
    {
      "chnl_txn_id?": "text",
      "auth_key?": "text",
      "rem_acc?": "text",
      "txn_service?": "text",
      ben_acc: "text",
      ben_name: "text",
      "rem_name?": "text",
      "ben_ifsc?": "text",
      "ben_mmid?": "text",
      "rem_mmid?": "text",
      "data_type?": "text",
      "rem_mob?": "text",
      "ben_acctype?": "text",
    },
    ({ body }) => {
      const rrn = digits(12);
      if (body.ben_acc.endsWith("8888")) return { rrn, responseCode: "503" };
      const [api_sts_msg = "", txn_sts_msg = ""] = validationOf(body.ben_acc, body.ben_ifsc ?? "");
      validations.set(rrn, { api_sts_msg, txn_sts_msg });
      return { rrn, responseCode: "200" };
    },
  ),
  post("cz/v1/payments/beneficiaryValidation/status", { rrn: "text" }, ({ body: { rrn } }) => validations.get(rrn)),

  enumeration("payeeAccountType", { SAVINGS: "Savings Account", CURRENT: "Current Account", LOAN: "Loan Account", NRE: "NRE Account" }),
  enumeration("paymentType", { NEFT: "NEFT", RTGS: "RTGS", IMPS: "IMPS" }),
  enumeration("networkType", { NEFT: "NEFT", RTGS: "RTGS", IMPS: "IMPS" }),
  maintenance("payments", { PAYEE_ACCESS: "Y", PAYEE_PHOTO: "Y" }),
  properties("ExtSystemsConfig", { "extsystem.branch.code.mask.position": "1,4" }),
];
