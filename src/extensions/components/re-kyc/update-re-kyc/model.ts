import type { Answer, ServerMessage } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { fetchOwnParty } from "@/records/parties";
import { nls } from "./texts";

const version = "cz/v1";

/** What the bank knows of a customer, as far as it tells. */
export interface KycDetails {
  customerId: string;
  name?: string;
  birthDate?: string;
  /** Where he lives, wherever his letters go. */
  address?: string;
  mobileNumber?: string;
  email?: string;
}

export interface Due {
  /** `false` where there is nothing to renew. A bank that doesn't say so decides once it is asked to renew it. */
  isDue?: boolean;
  dueOn?: string;
}

/** What the customer has given the bank anew, with the days. */
export interface KycDocuments {
  datObtFrIdProof: string;
  datObtFrAddProof: string;
  datObtNewPhotoGraph: string;
}

export const update = { url: "KYC/reKYCUpdate", version } as const;

/** Asks the host about the user's own KYC, or his company's. */
async function askHost<Told extends object, Url extends string>(url: Url): Promise<Told & { customerId: string }> {
  const { id } = await fetchOwnParty();
  const whose = { customerId: id.value! };
  return { ...(await baseService.add<Told>({ url, version, readOnly: true, body: whose })), ...whose };
}

export const fetchDetails = (): Promise<KycDetails> => askHost("KYC/FetchDetails");
export const fetchDue = (): Promise<Due> => askHost("KYC/reKYC");

/** Who confirms his details when, with what he has given the bank anew. */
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

/** What the host says to it. */
interface HostsWord {
  reKYCUpdateResponse?: {
    status?: {
      /** "0" says that it was done. */
      errorCode?: "0" | (string & {});
      /** Why it was refused. */
      extendedReply?: { messagesArray?: (string | Pick<ServerMessage, "detail">)[] };
    };
  };
}

export const updateReKYC = (given: KycUpdate): Promise<Answer> =>
  baseService.add<HostsWord>({ ...update, refusedText: nls.label.failed, body: recordOf(given) });
