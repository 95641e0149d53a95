import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { CodeResource } from "@/framework/elements/api/forms/use-verification";

/** What the bank says of a verified user. Each flow adds its own record. */
export interface Verified {
  /** Some flows get a wrong code told so, inside an answer of success. */
  tokenValid?: boolean;
  passwordPolicyDTO?: object;
}

/** The code travels in a header. */
export const submitOTP = (baseUrl: CodeResource, code: string, repeatable: boolean, showMessage: boolean): Promise<Answer<Verified>> =>
  baseService.update({ url: `${baseUrl}/authentication`, repeatable, showMessage, headers: { TOKEN_ID: code } });

export const resendRegistrationCode = (baseUrl: CodeResource): Promise<object> => baseService.patch({ url: baseUrl, repeatable: true });
