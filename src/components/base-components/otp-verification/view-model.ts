import { showMessages } from "@/base-models/messages";
import type { Answer, FailedCall } from "@/base-models/request";
import type { CodeResource, CodeWords } from "@/framework/elements/api/forms/verification";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { nls as otp } from "@/resources/nls/otp-screen";
import { resendRegistrationCode, submitOTP, type Verified } from "./model";
import { nls } from "./texts";

interface OtpVerification {
  /** The resource that is being verified, e.g. "registration/4711". */
  baseUrl: CodeResource;
  /**
   * True if the bank carries out a request after the right code, e.g. a payment. Otherwise, the code only verifies a number or an address.
   */
  carriesOut?: boolean;
  /** Called after the right code. */
  callback(answer: Answer<Verified>): unknown;
  callbackFailure?(failed: FailedCall): void;
  /** Called on "Cancel". Without it, the user returns to the previous screen. */
  cancelCallback?(): void;
  /** True if the form is part of the page. Otherwise it opens in a dialog. */
  templateDefault?: boolean;
  /** Says where the code was sent, if that is known. */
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

/** The bank's error code for a wrong one-time code. */
const wrongCode = "PERN_AUTH_0005";

/** The process that verifies the user. Its `response` receives the password policy. */
interface Opener {
  response?: Verified;
}

export const otpVerification = ({ params, rootModel, dashboard }: ComponentParams<OtpVerification, Opener>) =>
  viewModel({
    templateDefault: params.templateDefault,
    words: { ...usual, ...(params.message && { message: params.message }), ...params.words },
    verificationCode: "",
    /** How often the user has asked for another code. The bank sends one more, then none. */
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
