import { withDetails } from "@/base-models/calls/with-details";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { extendedField } from "@/records/deposits";
import type { DeliveryAddress, PostalAddress } from "@/records/locations";

export type PayeeType = "INTERNAL" | "DOMESTIC" | "INTERNATIONAL" | "DEMANDDRAFT" | "PEERTOPEER" | "VPA";

/** Additional fields of a payee, which not all banks have. */
type PayeeExtensions = { nameValuePairDTOArray?: { genericName: string; value: string }[] }[];

/** A payee, i.e. one way to pay a person or company. Members that don't apply to its type are missing. */
export interface Payee {
  id: string;
  groupId: string;
  payeeType: PayeeType;
  payeeName: string;
  nickName: string;
  /** `ACT` once the payee is confirmed. Lists only contain confirmed payees. */
  status?: "ACT" | (string & {});
  accessType?: "SHARED" | "NONSHARED";
  creatorName?: { firstName: string; lastName?: string };
  contentId?: Identifier;
  accountNumber?: string;
  accountName?: string;
  accountType?: string;
  /** How the payee's bank is identified. `SWI`: by its SWIFT code, `NAC`: by its national clearing code, `SPE`: by its name and address. */
  network?: "SWI" | "NAC" | "SPE" | (string & {});
  bankDetails?: { code?: string; codeType?: string; name?: string; city?: string; country?: string; address?: string };
  address?: Partial<PostalAddress>;
  domesticPayeeType?: keyof typeof regions;
  dictionaryArray?: PayeeExtensions;
  demandDraftPayeeType?: "DOM" | "INT";
  payAtCity?: string;
  payAtCountry?: string;
  delivery?: { mode: "BRN" | "MAI" | (string & {}); branchCode?: string; address?: Partial<DeliveryAddress> };
  transferMode?: "EMAIL" | "MOBILE";
  transferValue?: string;
  vpaId?: string;
}

/** A person or company, with a payee for each way to pay them. */
export interface PayeeGroup {
  groupId: string;
  name: string;
  contentId?: Identifier;
  listPayees?: Payee[];
}

const regions = { INDIA: "indiaDomesticPayee", UK: "ukDomesticPayee", SEPA: "sepaDomesticPayee" } as const;

/** A payee as returned by the bank. Most details of a domestic payee are in a record for its region, e.g. `indiaDomesticPayee`. */
type ToldPayee = Partial<Payee> & { [Region in (typeof regions)[keyof typeof regions]]?: Partial<Payee> };

/** A single payee, as returned by the bank. The review has to show who the payee is and how they are paid, as approvers decide by that. */
interface NamedPayee extends Partial<Payee> {
  payeeName: string;
}
interface AccountPayee extends NamedPayee {
  accountNumber: string;
}
type PayeeIn<Region extends keyof typeof regions> = { status?: Payee["status"]; domesticPayeeType: Region } & {
  [Name in (typeof regions)[Region]]: AccountPayee;
};
export type OwnPayee =
  | { internalPayee: AccountPayee }
  | { domesticPayee: PayeeIn<"INDIA"> | PayeeIn<"UK"> | PayeeIn<"SEPA"> }
  | { internationalPayee: AccountPayee }
  | { demandDraftPayee: NamedPayee }
  | { peerToPeerPayee: NamedPayee & { transferValue: string } }
  | { vpaPayee: NamedPayee & { vpaId: string } };

/**
 * Completes a payee. Lists contain fewer details than the response for a single payee, which in turn doesn't repeat the keys that it was
 * requested by.
 */
function completePayee(told: ToldPayee, asked: Partial<Payee>, groupName = ""): Payee {
  const { indiaDomesticPayee, ukDomesticPayee, sepaDomesticPayee, ...own } = told;
  const details = own.domesticPayeeType && told[regions[own.domesticPayeeType]];
  const payee = { ...details, ...own, ...asked } as Payee;
  const payeeName = payee.payeeName ?? payee.accountName ?? groupName;
  return { ...payee, payeeName, nickName: payee.nickName ?? payeeName };
}

/** The account number of payees who are paid by mobile number and MMID. */
export const payeeByMobile = "000000000000";

/** The email addresses and mobile numbers that money can be sent to if the receiver's account isn't known. */
export const payeeAddresses = { EMAIL: /^\S+@\S+\.\S+$/, MOBILE: /^\d{10}$/ };
export const isPayeeAddress = (text: string): boolean => payeeAddresses.EMAIL.test(text) || payeeAddresses.MOBILE.test(text);

const extension = "com.welk.pern.cz.bnk.domain.payment.entity.payee.IndiaDomesticPayee";

/** Returns a field that only Indian payees at this bank have. */
export const payeeExtension = (payee: Pick<Payee, "dictionaryArray">, name: "impsValue" | "impsValue1" | "impsType"): string | undefined =>
  extendedField(payee, `${extension}.${name}`);

export const payeeExtensionsWith = (values: Partial<Record<"impsValue" | "impsValue1" | "impsType", string>>): PayeeExtensions => [
  { nameValuePairDTOArray: Object.entries(values).map(([name, value]) => ({ genericName: `${extension}.${name}`, value })) },
];

/** The types of payees, as they are written in request addresses. */
export const payeeSegments = {
  INTERNAL: "internal",
  DOMESTIC: "domestic",
  INTERNATIONAL: "international",
  DEMANDDRAFT: "demandDraft",
  PEERTOPEER: "peerToPeer",
  VPA: "vpa",
} as const satisfies Record<PayeeType, string>;

const payeeTypes = Object.keys(payeeSegments) as PayeeType[];

/** The member that contains a payee in the bank's response, by type. */
const payeeRecords = {
  INTERNAL: "internalPayee",
  DOMESTIC: "domesticPayee",
  INTERNATIONAL: "internationalPayee",
  DEMANDDRAFT: "demandDraftPayee",
  PEERTOPEER: "peerToPeerPayee",
  VPA: "vpaPayee",
} as const satisfies Record<PayeeType, string>;

/** The keys that identify a payee. */
export interface PayeePlace {
  groupId: string;
  payeeId: string;
  payeeType: PayeeType;
}

export const payeePlaceOf = ({ id, groupId, payeeType }: Pick<Payee, "id" | "groupId" | "payeeType">): PayeePlace => ({
  groupId,
  payeeId: id,
  payeeType,
});

/** Returns a payee's keys, as used in request addresses. */
export const placedPayee = ({ payeeType, ...place }: PayeePlace) => ({ ...place, payeeType: payeeSegments[payeeType] });

export type PlacedPayee = ReturnType<typeof placedPayee>;

export const payeeUrl = "payments/payeeGroup/{groupId}/payees/{payeeType}/{payeeId}";

/** Returns a payee's request address with its keys filled in. */
export const payeePath = ({ groupId, payeeId, payeeType }: PayeePlace) =>
  `payments/payeeGroup/${groupId}/payees/${payeeSegments[payeeType]}/${payeeId}` as const;

/** Completes a payee who is paid by email address or mobile number. Lists don't contain that address or number. */
export const withAddress = async (payee: Payee): Promise<Payee> =>
  payee.payeeType === "PEERTOPEER" ? (await withDetails([payee], "transferValue", () => readPayee(payeePlaceOf(payee))))[0]! : payee;

/** Reads the groups of payees, either with all payees or only with those of the types that these codes stand for. */
export async function fetchPayeeGroups(types?: string): Promise<PayeeGroup[]> {
  const groups: (Omit<PayeeGroup, "listPayees"> & { listPayees?: (ToldPayee & Pick<Payee, "id" | "payeeType">)[] })[] = await fetchList(
    "payeeGroups",
    types ? { url: "payments/payeeGroup", query: { expand: "ALL", types } } : { url: "payments/payeeGroup?expand=ALL" },
  );
  return groups.map(({ listPayees, ...group }) => ({
    ...group,
    listPayees: listPayees?.map((payee) => completePayee(payee, { groupId: group.groupId }, group.name)),
  }));
}

/** Reads all groups of payees, with the email addresses and mobile numbers that payees are paid by. */
export const fetchAddressedGroups = async (): Promise<PayeeGroup[]> =>
  Promise.all(
    (await fetchPayeeGroups()).map(async (group) => ({
      ...group,
      listPayees: group.listPayees && (await Promise.all(group.listPayees.map(withAddress))),
    })),
  );

/**
 * The codes of all types of payees that have accounts. The only other code is `VPA`: payees of other types are only returned if no codes
 * are given.
 */
export const payeesWithAccounts = "INTERNAL,INTERNATIONAL,INDIADOMESTIC,UKDOMESTIC,SEPADOMESTIC";

/** The picture of a group, if it has one. */
export async function fetchGroupPicture(groupId: string): Promise<Identifier | undefined> {
  const group: Partial<PayeeGroup> | undefined = await fetchRecord("payeeGroup", { url: "payments/payeeGroup/{groupId}" }, { groupId });
  return group?.contentId;
}

export async function readPayee(place: PayeePlace): Promise<Payee> {
  const { groupId, payeeId: id, payeeType } = place;
  const answer: OwnPayee = await baseService.fetch({ url: payeeUrl }, placedPayee(place));
  const payee = (answer as Record<string, ToldPayee | undefined>)[payeeRecords[payeeType]] ?? {};
  return completePayee(payee, { id, groupId, payeeType });
}

/** Reads a payee by its keys, as used in request addresses. */
export const readPlaced = ({ payeeType, ...place }: PlacedPayee): Promise<Payee> =>
  readPayee({ ...place, payeeType: payeeTypes.find((type) => payeeSegments[type] === payeeType)! });

export const confirmPayee = (place: PayeePlace): Promise<Answer<{ tokenAvailable?: boolean }>> =>
  baseService.patch({ url: payeeUrl }, placedPayee(place));

export const updatePayee = (place: PayeePlace, payee: object): Promise<Answer<{ tokenAvailable?: boolean }>> =>
  baseService.update({ url: payeeUrl, body: payee }, placedPayee(place));

export const deletePayee = (place: PayeePlace): Promise<Answer> => baseService.remove({ url: payeeUrl }, placedPayee(place));

/** Withdraws a payee that was never confirmed. */
export const withdrawPayee = (place: PayeePlace): Promise<Answer> =>
  baseService.remove({ url: `${payeeUrl}/creation` }, placedPayee(place));

export async function createPayeeGroup(name: string, contentId: string): Promise<string> {
  const body = { name, contentId };
  // This can safely be repeated: a payee and its group have no effect until the payee is confirmed.
  const { payeeGroup }: { payeeGroup: Pick<PayeeGroup, "groupId"> } = await baseService.add({
    url: "payments/payeeGroup",
    body,
    repeatable: true,
  });
  return payeeGroup.groupId;
}

export const deletePayeeGroup = (groupId: string): Promise<Answer> =>
  baseService.remove({ url: "payments/payeeGroup/{groupId}" }, { groupId });

export async function addPayee(groupId: string, payeeType: PayeeType, payee: object): Promise<string> {
  const { payeeId }: { payeeId: string } = await baseService.add(
    { url: "payments/payeeGroup/{groupId}/payees/{payeeType}", body: payee, repeatable: true },
    { groupId, payeeType: payeeSegments[payeeType] },
  );
  return payeeId;
}

/** Uploads the photo of a payee, and returns its ID. */
export async function uploadPayeeImage(file: File): Promise<string> {
  const form = { file, moduleIdentifier: "PAYEE", isThumbnail: "true", isShared: "true" };
  const { contentDTOList }: { contentDTOList?: { contentId: Identifier }[] } = await baseService.uploadFile({
    url: "contents",
    form,
    saysResult: "contentDTOList.0.contentId.value",
  });
  return contentDTOList![0]!.contentId.value;
}

/**
 * Returns what a payee is paid by, as shown in lists: an account number, an email address, a mobile number, a VPA or, for a demand draft, a
 * city.
 */
export function payeeAccount(payee: Payee): string | undefined {
  if (payee.accountNumber === payeeByMobile) return payeeExtension(payee, "impsValue");
  return payee.accountNumber ?? payee.transferValue ?? payee.vpaId ?? payee.payAtCity;
}

/** The limits that users set for their own payments to one payee. */
export interface PayeeLimits {
  daily?: Amount;
  monthly?: Amount;
}

/** The limits that apply now. If they were changed, `next` contains those that apply from the next day on. */
export interface CurrentLimits extends PayeeLimits {
  next?: PayeeLimits;
}

export const fetchPayeeLimits = (place: PayeePlace): Promise<CurrentLimits> => fetchPlacedLimits(placedPayee(place));

export const fetchPlacedLimits = ({ groupId, payeeId, payeeType }: PlacedPayee): Promise<CurrentLimits> =>
  baseService.fetch({ url: `${payeeUrl}/limits`, optional: true }, { groupId, payeeId, payeeType });
