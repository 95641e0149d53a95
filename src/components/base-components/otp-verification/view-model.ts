import { showMessages } from "@/base-models/messages";
import type { Answer, FailedCall } from "@/base-models/request";
import type { CodeResource, CodeWords } from "@/framework/elements/api/forms/use-verification";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls as otp } from "@/resources/nls/otp-screen";
import { resendRegistrationCode, submitOTP, type Verified } from "./model";
import { nls } from "./texts";

interface OtpVerification {
  /** The resource of what is being verified, such as "registration/4711". */
  baseUrl: CodeResource;
  /** The right code has the bank do what it was asked for, such as a payment. Without it, it only proves a number or an address. */
  carriesOut?: boolean;
  /** Goes on once the code was right. */
  callback(answer: Answer<Verified>): unknown;
  callbackFailure?(failed: FailedCall): void;
  /** In place of the way back to the screen before. */
  cancelCallback?(): void;
  /** In the page; without it in a window over the page. */
  templateDefault?: boolean;
  /** Where the code went, if that is known. */
  message?: string;
  words?: CodeWords;
}

const usual: CodeWords = {
  message: nls.sentEitherWay,
  code: nls.verificationLabel,
  missing: nls.codeNotReceived,
  again: nls.resendButton,
  wrong: otp.invalidOTP,
};

/** What the bank refuses a wrong code with. */
const wrongCode = "PERN_AUTH_0005";

/** The flow that verifies the user. Its `response` gets the password policy. */
interface Opener {
  response?: Verified;
}

export const otpVerification = ({ params, rootModel, dashboard }: ComponentParams<OtpVerification, Opener>) =>
  viewModel({
    templateDefault: params.templateDefault,
    words: { ...usual, ...(params.message && { message: params.message }), ...params.words },
    verificationCode: "",
    /** How often another code was asked for. The bank sends one more, then none. */
    resendCode: 0,

    async submitOTP() {
      const { baseUrl, carriesOut, words } = params;
      const answer = await submitOTP(baseUrl, this.verificationCode, !carriesOut, !words).catch((failed: FailedCall) => {
        if (words) showMessages(failed, failed.responseJSON?.message?.code === wrongCode ? [words.wrong] : null);
        params.callbackFailure?.(failed);
        throw failed;
      });
      if (answer.tokenValid === false) return showMessages(null, [this.words.wrong]);
      if (rootModel.response) rootModel.response.passwordPolicyDTO = answer.passwordPolicyDTO;
      await params.callback(answer);
    },
    async resendOTP() {
      if (this.resendCode === 0) {
        await resendRegistrationCode(params.baseUrl);
        this.verificationCode = "";
      }
      this.resendCode++;
    },
    cancel() {
      (params.cancelCallback ?? dashboard.hideDetails)();
    },
  });
