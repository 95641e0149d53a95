import { showMessages } from "@/framework/base-models/messages";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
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
  datObtFrIdProof: string;
  datObtFrAddProof: string;
  datObtNewPhotoGraph: string;
}

export const update = { url: "KYC/reKYCUpdate", version } as const;

export const fetchDetails = (): Promise<KycDetails> => baseService.add({ url: "KYC/FetchDetails", version, onlyAsks: true });
export const fetchDue = (): Promise<Due> => baseService.add({ url: "KYC/reKYC", version, onlyAsks: true });

interface Updated {
  reKYCUpdateResponse?: { status: { errorCode: string; extendedReply?: { messagesArray?: string[] } } };
  status?: { message?: { code?: string } };
}

/** The host answers in a way of its own. The bank adds to the request who the customer is, and what else the host asks for. */
export async function updateReKYC(documents: KycDocuments): Promise<Answer | undefined> {
  const answer: Answer<Updated> = await baseService.add({ ...update, data: JSON.stringify(documents) });
  const host = answer.reKYCUpdateResponse?.status;
  if (host ? host.errorCode === "0" : [undefined, "0"].includes(answer.status?.message?.code)) return answer;
  const reasons = host?.extendedReply?.messagesArray ?? [];
  showMessages(null, [reasons.join(" ") || nls.label.failed]);
  return undefined;
}
