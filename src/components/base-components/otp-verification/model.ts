import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { CodeResource } from "@/framework/elements/api/forms/verification";

/** The response to a one-time code. Each process adds its own record. */
export interface Verified {
  /** False if the code is wrong. Some processes return this with a successful status instead of refusing the code. */
  tokenValid?: boolean;
  passwordPolicyDTO?: object;
}

/** The code is sent in a header. */
export const submitOTP = (baseUrl: CodeResource, code: string, repeatable: boolean, showMessage: boolean): Promise<Answer<Verified>> =>
  baseService.update({ url: `${baseUrl}/authentication`, repeatable, showMessage, headers: { TOKEN_ID: code } });

export const resendRegistrationCode = (baseUrl: CodeResource): Promise<object> => baseService.patch({ url: baseUrl, repeatable: true });
