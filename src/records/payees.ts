import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchRecord } from "@/framework/base-models/service-base";
import type { DeliveryAddress } from "@/framework/elements/api/places/delivery";
import type { PostalAddress } from "@/records/locations";
import type { Amount, Identifier } from "@/records/values";

export type PayeeType = "INTERNAL" | "DOMESTIC" | "INTERNATIONAL" | "DEMANDDRAFT" | "PEERTOPEER" | "VPA";

/** The bank's own fields of a record. */
type PayeeExtensions = { nameValuePairDTOArray: { genericName: string; value: string }[] }[];

/** One way of paying somebody. What a kind has no use for is missing. */
export interface Payee {
  id: string;
  groupId: string;
  payeeType: PayeeType;
  payeeName: string;
  nickName: string;
  status: string;
  accessType: "SHARED" | "NONSHARED";
  createdBy?: string;
  creatorName?: { firstName: string; lastName: string };
  contentId?: Identifier;
  accountNumber?: string;
  accountName?: string;
  accountType?: string;
  network?: string;
  bankDetails?: { code?: string; codeType?: string; name?: string; city?: string; country?: string; address?: string };
  address?: Partial<PostalAddress>;
  domesticPayeeType?: "INDIA" | "UK" | "SEPA";
  indiaDomesticPayee?: RegionPayee;
  ukDomesticPayee?: RegionPayee;
  sepaDomesticPayee?: RegionPayee;
  demandDraftPayeeType?: "DOM" | "INT";
  payAtCity?: string;
  payAtCountry?: string;
  delivery?: { mode: string; branchCode?: string; address?: Partial<DeliveryAddress> };
  transferMode?: "EMAIL" | "MOBILE";
  transferValue?: string;
  vpaId?: string;
}

/** What the region of a domestic payee says of it. */
type RegionPayee = Omit<Payee, "indiaDomesticPayee" | "ukDomesticPayee" | "sepaDomesticPayee"> & {
  dictionaryArray?: PayeeExtensions;
};

/** A person or firm, with each way of paying it. */
export interface PayeeGroup {
  groupId: string;
  name: string;
  contentId?: Identifier;
  listPayees?: Payee[];
}

const regions = { INDIA: "indiaDomesticPayee", UK: "ukDomesticPayee", SEPA: "sepaDomesticPayee" } as const;

/** The record that holds a payee's picture and details: of a domestic one, that of its region. */
export const payeeDetails = (payee: Payee): RegionPayee => (payee.domesticPayeeType && payee[regions[payee.domesticPayeeType]]) || payee;

/** The account number of who is paid by mobile number and MMID. */
export const payeeByMobile = "000000000000";

const extension = "com.welk.pern.cz.bnk.domain.payment.entity.payee.IndiaDomesticPayee";

/** A field that only this bank's Indian payees have. */
export const payeeExtension = ({ dictionaryArray = [] }: RegionPayee, name: "impsValue" | "impsValue1" | "impsType"): string | undefined =>
  dictionaryArray.flatMap(({ nameValuePairDTOArray }) => nameValuePairDTOArray).find((pair) => pair.genericName === `${extension}.${name}`)
    ?.value;

export const payeeExtensionsWith = (values: Partial<Record<"impsValue" | "impsValue1" | "impsType", string>>): PayeeExtensions => [
  { nameValuePairDTOArray: Object.entries(values).map(([name, value]) => ({ genericName: `${extension}.${name}`, value })) },
];

/** How each kind stands in an address and, with "Payee" behind it, in the answer that tells of one. */
export const payeeSegments = {
  INTERNAL: "internal",
  DOMESTIC: "domestic",
  INTERNATIONAL: "international",
  DEMANDDRAFT: "demandDraft",
  PEERTOPEER: "peerToPeer",
  VPA: "vpa",
} as const satisfies Record<PayeeType, string>;

/** Where a payee stands. */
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

/** The place as an address has it. */
export const placedPayee = ({ payeeType, ...place }: PayeePlace) => ({ ...place, payeeType: payeeSegments[payeeType] });

export type PlacedPayee = ReturnType<typeof placedPayee>;

export const payeeUrl = "payments/payeeGroup/{groupId}/payees/{payeeType}/{payeeId}";

/** A payee's resource as it stands, for what works on addresses. */
export const payeePath = ({ groupId, id, payeeType }: Payee): string =>
  `payments/payeeGroup/${groupId}/payees/${payeeSegments[payeeType]}/${id}`;

/** The groups with the payees of these kinds, or with all of them. */
export async function fetchPayeeGroups(types?: string): Promise<PayeeGroup[]> {
  const { payeeGroups }: { payeeGroups: PayeeGroup[] | null } = await (types
    ? baseService.fetch({ url: "payments/payeeGroup", query: { expand: "ALL", types } })
    : baseService.fetch({ url: "payments/payeeGroup?expand=ALL" }));
  return payeeGroups ?? [];
}

/** Kinds of payees with an account. */
export const payeesWithAccounts = "INTERNAL,INTERNATIONAL,INDIADOMESTIC,UKDOMESTIC,SEPADOMESTIC";

/** A group by itself, for its picture. */
export const fetchPayeeGroup = (groupId: string): Promise<Omit<PayeeGroup, "listPayees">> =>
  fetchRecord("payeeGroup", { url: "payments/payeeGroup/{groupId}" }, { groupId });

export const readPayee = (place: PayeePlace): Promise<Payee> => readPlaced(placedPayee(place));

export async function readPlaced({ groupId, payeeId, payeeType }: PlacedPayee): Promise<Payee> {
  const answer: Record<string, Payee> = await baseService.fetch({ url: payeeUrl }, { groupId, payeeId, payeeType });
  return answer[`${payeeType}Payee`]!;
}

export const confirmPayee = (place: PayeePlace): Promise<Answer<{ tokenAvailable?: boolean }>> =>
  baseService.patch({ url: payeeUrl }, placedPayee(place));

export const updatePayee = (place: PayeePlace, payee: object): Promise<Answer<{ tokenAvailable?: boolean }>> =>
  baseService.update({ url: payeeUrl, data: JSON.stringify(payee) }, placedPayee(place));

export const deletePayee = (place: PayeePlace): Promise<Answer> => baseService.remove({ url: payeeUrl }, placedPayee(place));

/** Takes back a payee that was never confirmed. */
export const withdrawPayee = (place: PayeePlace): Promise<Answer> =>
  baseService.remove({ url: `${payeeUrl}/creation` }, placedPayee(place));

export async function createPayeeGroup(name: string, contentId: string): Promise<string> {
  const data = JSON.stringify({ name, contentId });
  // Until it is confirmed, a payee and its group count for nothing.
  const { payeeGroup }: { payeeGroup: PayeeGroup } = await baseService.add({ url: "payments/payeeGroup", data, repeatable: true });
  return payeeGroup.groupId;
}

export const deletePayeeGroup = (groupId: string): Promise<Answer> =>
  baseService.remove({ url: "payments/payeeGroup/{groupId}" }, { groupId });

export async function addPayee(groupId: string, payeeType: PayeeType, payee: object): Promise<string> {
  const { payeeId }: { payeeId: string } = await baseService.add(
    { url: "payments/payeeGroup/{groupId}/payees/{payeeType}", data: JSON.stringify(payee), repeatable: true },
    { groupId, payeeType: payeeSegments[payeeType] },
  );
  return payeeId;
}

/** Keeps a payee's photo. Returns the id under which the bank has it. */
export async function uploadPayeeImage(file: File): Promise<string> {
  const formData = new FormData();
  formData.append("file", file);
  for (const [name, value] of Object.entries({ moduleIdentifier: "PAYEE", isThumbnail: "true", isShared: "true" }))
    formData.append(name, value);
  const { contentDTOList }: { contentDTOList?: { contentId: Identifier }[] } = await baseService.uploadFile({ url: "contents", formData });
  return contentDTOList?.[0]?.contentId.value ?? "";
}

/** By what a payee is paid, as lists show it. */
export function payeeAccount(payee: Payee): string | undefined {
  if (payee.accountNumber === payeeByMobile) return payeeExtension(payeeDetails(payee), "impsValue");
  return payee.accountNumber ?? payee.transferValue ?? payee.vpaId ?? payee.payAtCity;
}

/** What the user allows himself to send to one payee. */
export interface PayeeLimits {
  daily?: Amount;
  monthly?: Amount;
}

/** A change counts from the next day on. */
export interface CurrentLimits extends PayeeLimits {
  next?: PayeeLimits;
}

export const fetchPayeeLimits = (place: PayeePlace): Promise<CurrentLimits> => fetchPlacedLimits(placedPayee(place));

export const fetchPlacedLimits = ({ groupId, payeeId, payeeType }: PlacedPayee): Promise<CurrentLimits> =>
  baseService.fetch({ url: `${payeeUrl}/limits`, mayLack: true }, { groupId, payeeId, payeeType });
