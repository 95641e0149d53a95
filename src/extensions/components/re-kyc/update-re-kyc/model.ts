import type { Answer, ServerMessage } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { fetchOwnParty } from "@/records/parties";
import { nls } from "./texts";

const version = "cz/v1";

/** The customer's details, as far as the bank returns them. */
export interface KycDetails {
  customerId: string;
  name?: string;
  birthDate?: string;
  /** The home address, even if letters go to another one. */
  address?: string;
  mobileNumber?: string;
  email?: string;
}

export interface Due {
  /** False if there is nothing to renew. If the bank omits this, the customer can send the renewal, and the bank decides on it. */
  isDue?: boolean;
  dueOn?: string;
}

/** The days on which the customer gave the bank new documents. Empty for documents that haven't changed. */
export interface KycDocuments {
  datObtFrIdProof: string;
  datObtFrAddProof: string;
  datObtNewPhotoGraph: string;
}

export const update = { url: "KYC/reKYCUpdate", version } as const;

/** Reads KYC data of the user, or of the user's company, from the host. */
async function askHost<Told extends object, Url extends string>(url: Url): Promise<Told & { customerId: string }> {
  const { id } = await fetchOwnParty();
  const whose = { customerId: id.value! };
  return { ...(await baseService.add<Told>({ url, version, readOnly: true, body: whose })), ...whose };
}

export const fetchDetails = (): Promise<KycDetails> => askHost("KYC/FetchDetails");
export const fetchDue = (): Promise<Due> => askHost("KYC/reKYC");

/** The customer's confirmation of their details, with its day and the days of new documents. */
export interface KycUpdate extends KycDocuments {
  sessionContext: { userId: string };
  reKYCSubDat: string;
}

/** Returns the record for the host, which requires every member, though most are empty. */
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

/** The host's response. */
interface HostsWord {
  reKYCUpdateResponse?: {
    status?: {
      /** "0" if the update was successful. */
      errorCode?: "0" | (string & {});
      /** The reasons for a refusal. */
      extendedReply?: { messagesArray?: (string | Pick<ServerMessage, "detail">)[] };
    };
  };
}

export const updateReKYC = (given: KycUpdate): Promise<Answer> =>
  baseService.add<HostsWord>({ ...update, refusedText: nls.label.failed, body: recordOf(given) });
