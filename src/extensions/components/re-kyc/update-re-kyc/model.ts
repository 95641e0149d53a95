import { showMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { fetchOwnParty } from "@/records/parties";
import { nls } from "./texts";

const version = "cz/v1";

export interface KycDetails {
  customerId: string;
  name: string;
  birthDate?: string;
  address: string;
  mobileNumber: string;
  email: string;
}

export interface Due {
  isDue: boolean;
  dueOn?: string;
}

/** What the customer has given the bank anew, with the days. */
export interface KycDocuments {
  datObtFrIdProof: string | null;
  datObtFrAddProof: string | null;
  datObtNewPhotoGraph: string | null;
}

export const update = { url: "KYC/reKYCUpdate", version } as const;

/** Says whose KYC is meant: the user's own, or his company's. */
const askHost = async (url: string) => {
  const { id } = await fetchOwnParty();
  return { url, version, onlyAsks: true, body: { customerId: id.value } };
};

export const fetchDetails = async (): Promise<KycDetails> => baseService.add(await askHost("KYC/FetchDetails"));
export const fetchDue = async (): Promise<Due> => baseService.add(await askHost("KYC/reKYC"));

/** Who confirms it when, with what he has given the bank anew. */
export interface KycUpdate extends KycDocuments {
  sessionContext: { userId: string };
  reKYCSubDat: string;
}

/** The host's record: it wants every member, though most are empty. */
const recordOf = ({ sessionContext: { userId }, reKYCSubDat, ...documents }: KycUpdate) => ({
  operation: "",
  service: "",
  sessionContext: {
    supervisorContext: { primaryPassword: "", userId: "" },
    bankCode: "",
    channel: "",
    externalBatchNumber: "",
    externalReferenceNo: "",
    externalSystemAuditTrailNumber: "",
    localDateTimeText: "",
    originalReferenceNo: "",
    overridenWarnings: "",
    postingDateText: "",
    serviceCode: "",
    sessionTicket: "",
    transactionBranch: "",
    userId,
    userReferenceNumber: "",
    valueDateText: "",
  },
  customerId: "",
  ...documents,
  reKYCSubDat,
  docUpdForReKYC: "",
  makerId: "",
  checkerId: "",
});

interface Updated {
  reKYCUpdateResponse?: { status: { errorCode: string; extendedReply?: { messagesArray?: string[] } } };
  status?: { message?: { code?: string } };
}

/** The host answers in a way of its own. */
export async function updateReKYC(given: KycUpdate): Promise<Answer | undefined> {
  const answer: Answer<Updated> = await baseService.add({ ...update, body: recordOf(given) });
  const host = answer.reKYCUpdateResponse?.status;
  if (host ? host.errorCode === "0" : [undefined, "0"].includes(answer.status?.message?.code)) return answer;
  const reasons = host?.extendedReply?.messagesArray ?? [];
  showMessages(null, [reasons.join(" ") || nls.label.failed]);
  return undefined;
}
