import { withDetails } from "@/base-models/calls/with-details";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { extendedField } from "@/records/deposits";
import type { DeliveryAddress, PostalAddress } from "@/records/locations";

export type PayeeType = "INTERNAL" | "DOMESTIC" | "INTERNATIONAL" | "DEMANDDRAFT" | "PEERTOPEER" | "VPA";

/** The bank's own fields of a record. */
type PayeeExtensions = { nameValuePairDTOArray?: { genericName: string; value: string }[] }[];

/** One way of paying somebody. What a kind has no use for is missing. */
export interface Payee {
  id: string;
  groupId: string;
  payeeType: PayeeType;
  payeeName: string;
  nickName: string;
  /** "ACT" once it is confirmed. Lists tell only of those. */
  status?: "ACT" | (string & {});
  accessType?: "SHARED" | "NONSHARED";
  creatorName?: { firstName: string; lastName?: string };
  contentId?: Identifier;
  accountNumber?: string;
  accountName?: string;
  accountType?: string;
  /** By what his bank is known: its SWIFT code, its national clearing code, or its name and address. */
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

/** A person or firm, with each way of paying it. */
export interface PayeeGroup {
  groupId: string;
  name: string;
  contentId?: Identifier;
  listPayees?: Payee[];
}

const regions = { INDIA: "indiaDomesticPayee", UK: "ukDomesticPayee", SEPA: "sepaDomesticPayee" } as const;

/** A payee as the bank tells of it: of a domestic one, the most in a record of its region. */
type ToldPayee = Partial<Payee> & { [Region in (typeof regions)[keyof typeof regions]]?: Partial<Payee> };

/** What a payee's own address tells: his review has to say who he is and by what he is paid, and an approver decides by it. */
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

/** A list tells less of a payee than its own address, and that leaves out by what it was asked for. */
function completePayee(told: ToldPayee, asked: Partial<Payee>, groupName = ""): Payee {
  const { indiaDomesticPayee, ukDomesticPayee, sepaDomesticPayee, ...own } = told;
  const details = own.domesticPayeeType && told[regions[own.domesticPayeeType]];
  const payee = { ...details, ...own, ...asked } as Payee;
  const payeeName = payee.payeeName ?? payee.accountName ?? groupName;
  return { ...payee, payeeName, nickName: payee.nickName ?? payeeName };
}

/** The account number of whoever is paid by mobile number and MMID. */
export const payeeByMobile = "000000000000";

/** By what somebody can be paid whose account nobody knows. */
export const payeeAddresses = { EMAIL: /^\S+@\S+\.\S+$/, MOBILE: /^\d{10}$/ };
export const isPayeeAddress = (text: string): boolean => payeeAddresses.EMAIL.test(text) || payeeAddresses.MOBILE.test(text);

const extension = "com.welk.pern.cz.bnk.domain.payment.entity.payee.IndiaDomesticPayee";

/** A field that only this bank's Indian payees have. */
export const payeeExtension = (payee: Pick<Payee, "dictionaryArray">, name: "impsValue" | "impsValue1" | "impsType"): string | undefined =>
  extendedField(payee, `${extension}.${name}`);

export const payeeExtensionsWith = (values: Partial<Record<"impsValue" | "impsValue1" | "impsType", string>>): PayeeExtensions => [
  { nameValuePairDTOArray: Object.entries(values).map(([name, value]) => ({ genericName: `${extension}.${name}`, value })) },
];

/** How each kind stands in an address. */
export const payeeSegments = {
  INTERNAL: "internal",
  DOMESTIC: "domestic",
  INTERNATIONAL: "international",
  DEMANDDRAFT: "demandDraft",
  PEERTOPEER: "peerToPeer",
  VPA: "vpa",
} as const satisfies Record<PayeeType, string>;

const payeeTypes = Object.keys(payeeSegments) as PayeeType[];

/** Under which name the bank tells of one. */
const payeeRecords = {
  INTERNAL: "internalPayee",
  DOMESTIC: "domesticPayee",
  INTERNATIONAL: "internationalPayee",
  DEMANDDRAFT: "demandDraftPayee",
  PEERTOPEER: "peerToPeerPayee",
  VPA: "vpaPayee",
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
export const payeePath = ({ groupId, id, payeeType }: Payee) =>
  `payments/payeeGroup/${groupId}/payees/${payeeSegments[payeeType]}/${id}` as const;

/** Of who is paid by e-mail or mobile number, lists don't say by which one. */
export const withAddress = async (payee: Payee): Promise<Payee> =>
  payee.payeeType === "PEERTOPEER" ? (await withDetails([payee], "transferValue", () => readPayee(payeePlaceOf(payee))))[0]! : payee;

/** The groups with the payees of the kinds that these codes name, or with all of them. */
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

/** The same of all kinds, for lists that show by what each is paid. */
export const fetchAddressedGroups = async (): Promise<PayeeGroup[]> =>
  Promise.all(
    (await fetchPayeeGroups()).map(async (group) => ({
      ...group,
      listPayees: group.listPayees && (await Promise.all(group.listPayees.map(withAddress))),
    })),
  );

/** The codes of payees with an account. Besides them there is only "VPA": other kinds stand in the whole list alone. */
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

/** Reads a payee by the place as an address has it. */
export const readPlaced = ({ payeeType, ...place }: PlacedPayee): Promise<Payee> =>
  readPayee({ ...place, payeeType: payeeTypes.find((type) => payeeSegments[type] === payeeType)! });

export const confirmPayee = (place: PayeePlace): Promise<Answer<{ tokenAvailable?: boolean }>> =>
  baseService.patch({ url: payeeUrl }, placedPayee(place));

export const updatePayee = (place: PayeePlace, payee: object): Promise<Answer<{ tokenAvailable?: boolean }>> =>
  baseService.update({ url: payeeUrl, body: payee }, placedPayee(place));

export const deletePayee = (place: PayeePlace): Promise<Answer> => baseService.remove({ url: payeeUrl }, placedPayee(place));

/** Takes back a payee that was never confirmed. */
export const withdrawPayee = (place: PayeePlace): Promise<Answer> =>
  baseService.remove({ url: `${payeeUrl}/creation` }, placedPayee(place));

export async function createPayeeGroup(name: string, contentId: string): Promise<string> {
  const body = { name, contentId };
  // Until it is confirmed, a payee and its group count for nothing.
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

/** Keeps a payee's photo. Returns the id under which the bank has it. */
export async function uploadPayeeImage(file: File): Promise<string> {
  const form = { file, moduleIdentifier: "PAYEE", isThumbnail: "true", isShared: "true" };
  const { contentDTOList }: { contentDTOList?: { contentId: Identifier }[] } = await baseService.uploadFile({
    url: "contents",
    form,
    saysResult: "contentDTOList.0.contentId.value",
  });
  return contentDTOList![0]!.contentId.value;
}

/** By what a payee is paid, as lists show it. */
export function payeeAccount(payee: Payee): string | undefined {
  if (payee.accountNumber === payeeByMobile) return payeeExtension(payee, "impsValue");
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
  baseService.fetch({ url: `${payeeUrl}/limits`, optional: true }, { groupId, payeeId, payeeType });
